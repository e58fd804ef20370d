import type { MouseEvent, PropsWithChildren } from 'react';
import { createPortal } from 'react-dom';
import { lastPressed } from '@/ui/accessibility/pressedControl';
import type { Tap } from '@/ui/navigation/doubleTap';

type Props = PropsWithChildren<{
  stopsTouch: (tap?: Tap) => boolean;
  onTouchEnd?: (tap: Tap) => void;
  stopsFocus?: (tap: Tap) => boolean;
  isClosed?: boolean;
}>;

/** Above every modal window. */
const coversPage = { position: 'fixed', inset: 0, zIndex: 1001 } as const;

const toTap = (event: MouseEvent) => ({ x: event.clientX, y: event.clientY, time: event.timeStamp });

/** In pixels. A pointer that moves farther between its press and its release is dragging. */
const STILL = 5;

/**
 * A browser reports a press that ends beside its control as one on what is around both. If it was the control that
 * moved, as below a field whose error has just appeared, the press still counts.
 */
const returnToControl = (click: MouseEvent) => {
  const { clientX, clientY, detail, target } = click;
  const press = lastPressed();
  if (detail === 0 || !press || Math.hypot(clientX - press.x, clientY - press.y) >= STILL) return;
  if (target instanceof Node && press.control.contains(target)) return;
  click.stopPropagation();
  const again = { bubbles: true, cancelable: true, clientX, clientY, detail };
  press.control.dispatchEvent(new window.MouseEvent('click', again));
};

// In a browser a press is a click, with a finger as well as with the keyboard.
export const TouchGate = ({ stopsTouch, onTouchEnd, stopsFocus, isClosed = false, children }: Props) => {
  const onMouseDown = (event: MouseEvent) => {
    if (stopsFocus?.(toTap(event))) event.preventDefault();
  };
  const onClick = (event: MouseEvent) => {
    const tap = event.detail === 0 ? undefined : toTap(event);
    if (stopsTouch(tap)) {
      event.preventDefault();
      event.stopPropagation();
    } else returnToControl(event);
    if (tap) onTouchEnd?.(tap);
  };
  return (
    <div style={{ display: 'contents' }} onMouseDownCapture={onMouseDown} onClickCapture={onClick}>
      {children}
      {isClosed ? createPortal(<div data-covers-page style={coversPage} />, document.body) : null}
    </div>
  );
};
