/*
 * Joins two reasons to drop a press: the pause after something opens by itself, and a tap that
 * `filterTap` takes for the rest of an earlier one. Each ended tap is remembered for comparison
 * with the next.
 */
import { type PropsWithChildren, useSyncExternalStore } from 'react';
import { Events, useEventListener } from '@/core/events';
import { TouchGate } from '@/ui/layout/TouchGate';
import { filterTap, guardAgainstDoubleTap, isStrayTap, rememberTap, type Tap } from './doubleTap';
import { isPressPaused, onPressPauseChange } from './pressPause';

/** Around the whole application: a second press must not land on what has just replaced its target. */
export const DoubleTapGuard = ({ children }: PropsWithChildren) => {
  const isClosed = useSyncExternalStore(onPressPauseChange, isPressPaused);
  useEventListener(Events.SCREEN_CHANGED, guardAgainstDoubleTap);
  // Taps during a pause aren't remembered, so the next is compared with the one before it.
  const endTap = (tap: Tap) => {
    if (!isPressPaused()) rememberTap(tap);
  };
  return (
    <TouchGate
      stopsTouch={(tap) => isPressPaused() || filterTap(tap)}
      onTouchEnd={endTap}
      stopsFocus={isStrayTap}
      isClosed={isClosed}
    >
      {children}
    </TouchGate>
  );
};
