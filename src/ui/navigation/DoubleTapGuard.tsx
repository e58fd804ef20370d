import type { PropsWithChildren } from 'react';
import { Events, useEventListener } from '@/core/events';
import { TouchGate } from '@/ui/layout/TouchGate';
import { filterTap, guardAgainstDoubleTap, isStrayTap } from './doubleTap';

/** Around the whole application: keeps a double tap from landing on the next screen or modal. */
export const DoubleTapGuard = ({ children }: PropsWithChildren) => {
  useEventListener(Events.SCREEN_CHANGED, guardAgainstDoubleTap);
  return (
    <TouchGate stopsTouch={filterTap} stopsFocus={isStrayTap}>
      {children}
    </TouchGate>
  );
};
