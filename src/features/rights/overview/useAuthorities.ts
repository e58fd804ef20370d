import { useRef } from 'react';
import { Events, useEventListener } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { Authority } from '@/core/store/limitsAndRights';
import { getState } from '@/core/store/store';
import { useTimeout } from '@/core/useTimeout';
import { GetCustomerAuthoritiesDocument } from '@/features/rights/authorities.generated';
import { storeAuthority } from '@/features/rights/editor/useStoredAuthority';

const SCROLL_DELAY = 500;

/** The profile's authorities. `onPendingListed` is called once a change that waits for the bank is among them. */
export const useAuthorities = (onPendingListed: () => void) => {
  const timeout = useTimeout();
  const checkedId = useRef<number>(undefined);
  const hasNewPending = useRef(false);

  useEventListener(Events.RELOAD_AUTHORITIES, (authorityId) => {
    checkedId.current = authorityId;
  });
  useEventListener(Events.SIGNED_AUTHORITY, () => {
    hasNewPending.current = true;
  });

  const onData = (authorities: Authority[]) => {
    // An editor that has stayed open goes on from the new record, unless it has turned to somebody else by now.
    const successor = authorities.find(({ parentId }) => parentId === checkedId.current);
    if (successor?.authorized.code === getState().limitsAndRights.authority.authorized.code)
      storeAuthority(successor);
    checkedId.current = undefined;
    if (hasNewPending.current) timeout.start(onPendingListed, SCROLL_DELAY);
    hasNewPending.current = false;
  };

  return useBankQuery(GetCustomerAuthoritiesDocument, {
    select: (data) => data.getCustomerAuthorities,
    reloadOn: [Events.RELOAD_AUTHORITIES],
    onData,
  });
};
