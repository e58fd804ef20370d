import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { type ActionOptions, useBankAction } from '@/banking/requests/useBankAction';
import { Events } from '@/core/events';
import { failure, mutateBank, queryBank } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { ChangeOvCreditLimitDocument, GetOvContractDocument } from './loyalty.generated';
import { repaymentPercentage } from './loyaltyRules';

export const trackLoyaltyCredit = (action: string, name?: string) =>
  registerMatomoEvent('OV+ credit settings', action, name);

/** Reloads together with the cards, so that the limit and the available credit belong together. */
export const useGetOVContract = ({ cache = true } = {}) =>
  useBankQuery(GetOvContractDocument, {
    select: (data) => data.getOVContract,
    reloadOn: [Events.RELOAD_CARDS],
    cache,
  });

type CreditChange = {
  creditLimitAmount: number;
  /** A share of that limit. Without it, the monthly repayment keeps its own. */
  paymentAmountPrc?: number;
};

/**
 * One operation changes the limit and the monthly repayment, and always carries both: what isn't chosen is taken from
 * what the bank holds now.
 */
const changeCredit = async ({ creditLimitAmount, paymentAmountPrc }: CreditChange) => {
  const contract = await queryBank(GetOvContractDocument, {
    select: (data) => data.getOVContract,
    writtenBy: ChangeOvCreditLimitDocument,
  });
  if (!contract.ok) return contract;
  const limit = contract.data.creditLimit?.value ?? '';
  // The repayment was chosen as an amount.
  if (paymentAmountPrc !== undefined && Number(limit) !== creditLimitAmount)
    return failure('refused', 'ovCard.repaymentAmount.limitHasChanged');
  const share = paymentAmountPrc ?? repaymentPercentage(limit, contract.data.paymentAmount?.value ?? '');
  return mutateBank(ChangeOvCreditLimitDocument, {
    variables: { creditLimitAmount, paymentAmountPrc: share },
    select: (data) => data.changeOVCreditLimit,
  });
};

export const useChangeOVCreditLimit = (name: ActionOptions<[CreditChange]>['name']) =>
  useBankAction(changeCredit, { name, reload: requestCardsRefresh });
