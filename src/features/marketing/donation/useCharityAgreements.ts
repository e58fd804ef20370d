import { Events, useEventListener } from '@/core/events';
import { failure } from '@/core/graphql/request';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import type { CharityAgreement } from '@/core/store/donation';
import type { useGetAdditionalProfileData } from '@/features/profiles/reservations';

// Stable reference: avoids re-renders.
const NO_AGREEMENTS: CharityAgreement[] = [];

/** The agreements' part of the additional profile data, reloaded when they change. */
export const useCharityAgreements = (
  query: ReturnType<typeof useGetAdditionalProfileData>,
): BankQuery<CharityAgreement[]> => {
  useEventListener(Events.RELOAD_CHARITY_AGREEMENTS, query.refetch);

  const { data, error, loading } = query;
  const isSkipped = !data && !error && !loading;
  if (isSkipped) return { ...query, data: NO_AGREEMENTS };
  // Null is a part of the response that failed, not "no agreements".
  const hasFailed = data?.charityAgreements === null && !loading;
  return {
    ...query,
    data: data?.charityAgreements ?? undefined,
    error: hasFailed ? failure('refused').error : error,
  };
};
