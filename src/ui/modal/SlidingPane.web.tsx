import { type PointerEvent, useLayoutEffect, useRef, useState } from 'react';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { SLIDE_DURATION, type SlidingPaneProps } from './surfaces';

/** A touch that moves less is a tap. */
const DRAG_START = 8;

const fillsWindow = { display: 'flex', flexDirection: 'column', flex: 1, minWidth: 0, minHeight: 0 } as const;

const gripStyle = { touchAction: 'none', userSelect: 'none' } as const;

/** Scrolling and text selection handle their own drags. */
const hasOwnDrag = (element: Element | null, pane: Element): boolean => {
  if (!element || element === pane) return false;
  const overflows = element.scrollHeight > element.clientHeight;
  const scrolls = overflows && /auto|scroll/.test(getComputedStyle(element).overflowY);
  return scrolls || element.matches('input, textarea') || hasOwnDrag(element.parentElement, pane);
};

export const SlidingPane = ({
  children,
  leaving,
  handle,
  draggable,
  onDragEnd,
  automationId,
}: SlidingPaneProps) => {
  const isReducedMotion = useReducedMotion();
  const transition = isReducedMotion
    ? 'none'
    : `transform ${SLIDE_DURATION}ms cubic-bezier(0.2, 0.7, 0.3, 1)`;
  const pane = useRef<HTMLDivElement>(null);
  const drag = useRef({ from: 0, isPossible: false, isActive: false });
  const [hasEntered, setHasEntered] = useState(false);

  useLayoutEffect(() => {
    // Forces a reflow, so that the transition starts from below the edge.
    pane.current?.getBoundingClientRect();
    setHasEntered(true);
  }, []);

  const moveTo = (transform: string, how: string) => {
    if (pane.current) Object.assign(pane.current.style, { transform, transition: how });
  };

  const onPointerDown = ({ target, currentTarget, clientY }: PointerEvent<HTMLElement>) => {
    // Events of nested dialogs bubble here through the portal.
    const isOwn = target instanceof Element && currentTarget.contains(target);
    const isPossible = !leaving && isOwn && !hasOwnDrag(target, currentTarget);
    drag.current = { from: clientY, isPossible, isActive: false };
  };

  const onPointerMove = ({ currentTarget, pointerId, clientY, buttons }: PointerEvent<HTMLElement>) => {
    const { from, isPossible, isActive } = drag.current;
    if (!isPossible || buttons === 0) return;
    if (!isActive && Math.abs(clientY - from) < DRAG_START) return;
    if (!isActive) currentTarget.setPointerCapture(pointerId);
    drag.current.isActive = true;
    moveTo(`translateY(${Math.max(0, clientY - from)}px)`, 'none');
  };

  const endDrag = (distance: number) => {
    if (!drag.current.isPossible || !drag.current.isActive) return;
    drag.current.isPossible = false;
    const leavesNow = onDragEnd?.(distance, pane.current?.offsetHeight ?? 0);
    moveTo(leavesNow ? 'translateY(100%)' : 'translateY(0%)', transition);
  };

  const following = {
    // A finger's drag ends without a click, and the next press would be taken for that.
    onPointerDownCapture: ({ isPrimary }: PointerEvent) => {
      // A second finger would leave the pane hanging where the first has dragged it.
      if (isPrimary) drag.current = { from: 0, isPossible: false, isActive: false };
    },
    onPointerMove,
    onPointerUp: ({ clientY }: PointerEvent) => endDrag(clientY - drag.current.from),
    onPointerCancel: () => endDrag(0),
    // Suppresses the click that ends a drag.
    onClickCapture: (click: { stopPropagation: () => void }) => {
      if (drag.current.isActive) click.stopPropagation();
      drag.current.isActive = false;
    },
  };
  const grip = draggable ? { onPointerDown, style: gripStyle } : {};

  return (
    <div
      ref={pane}
      data-testid={automationId}
      {...following}
      onPointerDown={handle ? undefined : grip.onPointerDown}
      style={{
        ...fillsWindow,
        ...(handle ? undefined : grip.style),
        transition,
        transform: hasEntered && !leaving ? 'translateY(0%)' : 'translateY(100%)',
      }}
    >
      {handle && <div {...grip}>{handle}</div>}
      {children}
    </div>
  );
};
