import type { MouseEvent, PropsWithChildren } from 'react';
import type { Tap } from '@/ui/navigation/doubleTap';

type Props = PropsWithChildren<{ stopsTouch: (tap?: Tap) => boolean }>;

// In a browser a press is a click, with a finger as well as with the keyboard.
export const TouchGate = ({ stopsTouch, children }: Props) => {
  const onClick = (event: MouseEvent) => {
    const isByKey = event.detail === 0;
    const tap = isByKey ? undefined : { x: event.clientX, y: event.clientY, time: event.timeStamp };
    if (!stopsTouch(tap)) return;
    event.preventDefault();
    event.stopPropagation();
  };
  return (
    <div style={{ display: 'contents' }} onClickCapture={onClick}>
      {children}
    </div>
  );
};
