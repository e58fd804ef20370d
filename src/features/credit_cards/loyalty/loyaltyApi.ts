import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { useBankMutation } from '@/banking/requests/useBankMutation';
import { Events } from '@/core/events';
import type { OwnVariables } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import {
  ChangeOvCreditLimitDocument,
  type ChangeOvCreditLimitMutationVariables,
  GetOvContractDocument,
} from './loyalty.generated';

export const trackLoyaltyCredit = (action: string, name?: string) =>
  registerMatomoEvent('OV+ credit settings', action, name);

/** Reloads together with the cards, so that the limit and the available credit belong together. */
export const useGetOVContract = ({ cache = true } = {}) =>
  useBankQuery(GetOvContractDocument, {
    select: (data) => data.getOVContract,
    reloadOn: [Events.RELOAD_CARDS],
    cache,
  });

/** One operation changes the limit and the monthly repayment, and always carries both. */
export const useChangeOVCreditLimit = (
  name: (change: OwnVariables<ChangeOvCreditLimitMutationVariables>) => string,
) =>
  useBankMutation(ChangeOvCreditLimitDocument, {
    name,
    select: (data) => data.changeOVCreditLimit,
    reload: requestCardsRefresh,
  });
