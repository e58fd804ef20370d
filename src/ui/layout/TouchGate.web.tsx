import type { MouseEvent, PropsWithChildren } from 'react';
import { createPortal } from 'react-dom';
import type { Tap } from '@/ui/navigation/doubleTap';

type Props = PropsWithChildren<{
  stopsTouch: (tap?: Tap) => boolean;
  stopsFocus?: (tap: Tap) => boolean;
  isClosed?: boolean;
}>;

/** Above every modal window. */
const coversPage = { position: 'fixed', inset: 0, zIndex: 1001 } as const;

const toTap = (event: MouseEvent) => ({ x: event.clientX, y: event.clientY, time: event.timeStamp });

// In a browser a press is a click, with a finger as well as with the keyboard.
export const TouchGate = ({ stopsTouch, stopsFocus, isClosed = false, children }: Props) => {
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
      {isClosed ? createPortal(<div data-covers-page style={coversPage} />, document.body) : null}
    </div>
  );
};
