import { Events, useEventListener } from '@/core/events';
import { failure } from '@/core/graphql/request';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import type { CharityAgreement } from '@/core/store/donation';
import { useGetAdditionalProfileData } from '@/features/profiles/reservations';

// Stable reference: avoids re-renders.
const NO_AGREEMENTS: CharityAgreement[] = [];

export const useCharityAgreements = (): BankQuery<CharityAgreement[]> => {
  const query = useGetAdditionalProfileData();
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
