import { useRef } from 'react';
import { Events, useEventListener } from '@/core/events';
import { useTimeout } from '@/core/useTimeout';
import { useAuthorities } from '@/features/rights/authorityApi';

/** Lets the new row appear first. */
const SCROLL_DELAY = 500;

/** `onPendingListed` is called once a change that waits for the bank is among the authorities. */
export const useListedAuthorities = (onPendingListed: () => void) => {
  const timeout = useTimeout();
  const hasNewPending = useRef(false);

  useEventListener(Events.SIGNED_AUTHORITY, () => {
    hasNewPending.current = true;
  });

  return useAuthorities(() => {
    if (hasNewPending.current) timeout.start(onPendingListed, SCROLL_DELAY);
    hasNewPending.current = false;
  });
};
