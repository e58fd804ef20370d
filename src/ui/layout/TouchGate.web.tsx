import type { MouseEvent, PropsWithChildren } from 'react';
import type { Tap } from '@/ui/navigation/doubleTap';

type Props = PropsWithChildren<{ stopsTouch: (tap?: Tap) => boolean; stopsFocus?: (tap: Tap) => boolean }>;

const toTap = (event: MouseEvent) => ({ x: event.clientX, y: event.clientY, time: event.timeStamp });

// In a browser a press is a click, with a finger as well as with the keyboard.
export const TouchGate = ({ stopsTouch, stopsFocus, children }: Props) => {
  const onMouseDown = (event: MouseEvent) => {
    if (stopsFocus?.(toTap(event))) event.preventDefault();
  };
  const onClick = (event: MouseEvent) => {
    const isByKey = event.detail === 0;
    if (!stopsTouch(isByKey ? undefined : toTap(event))) return;
    event.preventDefault();
    event.stopPropagation();
  };
  return (
    <div style={{ display: 'contents' }} onMouseDownCapture={onMouseDown} onClickCapture={onClick}>
      {children}
    </div>
  );
};
