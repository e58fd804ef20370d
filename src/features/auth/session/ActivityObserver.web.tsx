import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';

type Props = PropsWithChildren<{ onActivity: () => void }>;

const deeds = ['pointerdown', 'keydown', 'input', 'click'] as const;

/**
 * Reports the focus that the user moves, for instance with a screen reader. When a script moves it, that script is
 * still running, and so microtasks wait until the event is over.
 */
const observeFocus = (onMoved: () => void, signal: AbortSignal) => {
  let isMovedByUser = false;
  const onFirst = () => {
    isMovedByUser = false;
    queueMicrotask(() => {
      isMovedByUser = true;
    });
  };
  const onLast = () => {
    if (isMovedByUser) onMoved();
  };
  window.addEventListener('focusin', onFirst, { capture: true, signal });
  window.addEventListener('focusin', onLast, { signal });
};

export const ActivityObserver = ({ onActivity, children }: Props) => {
  const report = useEffectEvent(onActivity);

  useEffect(() => {
    const observing = new AbortController();
    const { signal } = observing;
    const onDeed = () => report();
    const onMove = ({ buttons }: PointerEvent) => {
      if (buttons > 0) report();
    };
    for (const deed of deeds) window.addEventListener(deed, onDeed, { capture: true, signal });
    window.addEventListener('pointermove', onMove, { capture: true, signal });
    observeFocus(onDeed, signal);
    return () => observing.abort();
  }, []);

  return children;
};
