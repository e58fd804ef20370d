import type { MouseEvent, PropsWithChildren } from 'react';
import { createPortal } from 'react-dom';
import { controlAt } from '@/ui/accessibility/controlAt';
import type { Tap } from '@/ui/navigation/doubleTap';

type Props = PropsWithChildren<{
  stopsTouch: (tap?: Tap) => boolean;
  stopsFocus?: (tap: Tap) => boolean;
  isClosed?: boolean;
}>;

/** Above every modal window. */
const coversPage = { position: 'fixed', inset: 0, zIndex: 1001 } as const;

const toTap = (event: MouseEvent) => ({ x: event.clientX, y: event.clientY, time: event.timeStamp });

/** The control on which the mouse has gone down, and where it was then. */
let pressed: { control: HTMLElement; place: DOMRect } | undefined;

const notePress = ({ target }: MouseEvent) => {
  const control = controlAt(target);
  pressed = control ? { control, place: control.getBoundingClientRect() } : undefined;
};

/**
 * A browser reports a press that ends beside its control as one on what is around both. If it was the control that
 * moved, as below a field whose error has just appeared, the press still counts; otherwise it is given up.
 */
const returnToControl = (click: MouseEvent) => {
  const { control, place } = pressed ?? {};
  pressed = undefined;
  if (click.detail === 0 || !control?.isConnected || !place) return;
  if (click.target instanceof Node && control.contains(click.target)) return;
  click.stopPropagation();
  const { clientX, clientY, detail } = click;
  const isInPlace =
    clientX >= place.left && clientX <= place.right && clientY >= place.top && clientY <= place.bottom;
  const again = { bubbles: true, cancelable: true, clientX, clientY, detail };
  if (isInPlace) control.dispatchEvent(new window.MouseEvent('click', again));
};

// In a browser a press is a click, with a finger as well as with the keyboard.
export const TouchGate = ({ stopsTouch, stopsFocus, isClosed = false, children }: Props) => {
  const onMouseDown = (event: MouseEvent) => {
    notePress(event);
    if (stopsFocus?.(toTap(event))) event.preventDefault();
  };
  const onClick = (event: MouseEvent) => {
    const isByKey = event.detail === 0;
    if (!stopsTouch(isByKey ? undefined : toTap(event))) return returnToControl(event);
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
