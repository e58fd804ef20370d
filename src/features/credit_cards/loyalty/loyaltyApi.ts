import { type ActionOptions, useAction } from '@/banking/requests/useAction';
import { Events } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { changeOvCreditLimit, LOYALTY_CONTRACT } from './loyalty.changes';
import { GetOvContractDocument } from './loyalty.generated';
import { repaymentPercentage } from './loyaltyRules';

export const trackLoyaltyCredit = (action: string, name?: string) =>
  registerMatomoEvent('OV+ credit settings', action, name);

const noCredit = { newPaymentDay: null, paymentAmount: null, creditLimit: null };

/** Reloads together with the cards, so that the limit and the available credit belong together. */
export const useGetOVContract = ({ cache = true } = {}) =>
  useBankQuery(GetOvContractDocument, {
    select: (data) => data.getOVContract ?? noCredit,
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
const changeCredit = async (bank: Bank, { creditLimitAmount, paymentAmountPrc }: CreditChange) => {
  const contract = await bank.query(GetOvContractDocument, { select: (data) => data.getOVContract });
  if (!contract.ok) return contract;
  const limit = contract.data.creditLimit?.value ?? '';
  // The repayment was chosen as an amount.
  if (paymentAmountPrc !== undefined && Number(limit) !== creditLimitAmount)
    return failure('refused', 'ovCard.repaymentAmount.limitHasChanged');
  const share = paymentAmountPrc ?? repaymentPercentage(limit, contract.data.paymentAmount?.value ?? '');
  return bank.change(changeOvCreditLimit, {
    variables: { creditLimitAmount, paymentAmountPrc: share },
    select: (data) => data.changeOVCreditLimit,
  });
};

export const useChangeOVCreditLimit = (name: ActionOptions<[CreditChange]>['name']) =>
  useAction((bank, change: CreditChange) => bank.inTurn(LOYALTY_CONTRACT, () => changeCredit(bank, change)), {
    name,
  });
