import { useEffect } from 'react';
import { Events, useEventListener } from '@/core/events';
import { failure } from '@/core/graphql/request';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import {
  type CharityAgreement,
  setCharityAgreements,
  setCharityAgreementsLoaded,
} from '@/core/store/donation';
import { dispatch } from '@/core/store/store';
import type { useGetAdditionalProfileData } from '@/features/profiles/reservations';

// Stable reference: avoids re-renders.
const NO_AGREEMENTS: CharityAgreement[] = [];

/** The agreements' part of the additional profile data, reloaded when they change. The store keeps what was read last. */
export const useCharityAgreements = (
  query: ReturnType<typeof useGetAdditionalProfileData>,
): BankQuery<CharityAgreement[]> => {
  useEventListener(Events.RELOAD_CHARITY_AGREEMENTS, query.refetch);

  const { data, error, loading } = query;
  const isSkipped = !data && !error && !loading;
  const agreements = isSkipped ? NO_AGREEMENTS : (data?.charityAgreements ?? undefined);

  useEffect(() => {
    if (!agreements) return;
    dispatch(setCharityAgreements(agreements));
    dispatch(setCharityAgreementsLoaded());
  }, [agreements]);

  // Null is a part of the response that failed, not "no agreements".
  const hasFailed = data?.charityAgreements === null && !loading;
  return {
    ...query,
    data: agreements,
    error: hasFailed ? failure('refused').error : error,
  };
};
