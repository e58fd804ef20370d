import { type DepositAgreement, InterestPaymentFrequency } from '@/banking/deposits/depositRecords';
import { decimalOf } from '@/core/money/amount';
import { addAmounts } from '@/core/money/decimal';

type Terms = Pick<
  DepositAgreement,
  'depositAmount' | 'calculatedInterestAmount' | 'interestPaymentFrequencyType'
>;

/** What the deposit comes to on its last day. Interest that is paid monthly has left it by then. */
export const getFinalAmount = (terms: Terms) => {
  const { depositAmount, calculatedInterestAmount, interestPaymentFrequencyType } = terms;
  if (interestPaymentFrequencyType === InterestPaymentFrequency.MONTHLY) return depositAmount;
  const value = addAmounts(decimalOf(depositAmount), decimalOf(calculatedInterestAmount));
  return { ...depositAmount, value };
};
