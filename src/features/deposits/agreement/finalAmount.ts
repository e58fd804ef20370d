import { type DepositAgreement, InterestPaymentFrequency } from '@/banking/deposits/depositRecords';
import { decimalOf } from '@/core/money/amount';
import { addAmounts, isDecimal } from '@/core/money/decimal';

type Terms = Pick<
  DepositAgreement,
  'depositAmount' | 'calculatedInterestAmount' | 'interestPaymentFrequencyType'
>;

/** What the deposit comes to on its last day, if that is known. Interest that is paid monthly has left it by then. */
export const getFinalAmount = (terms: Terms) => {
  const { depositAmount, calculatedInterestAmount, interestPaymentFrequencyType } = terms;
  if (interestPaymentFrequencyType === InterestPaymentFrequency.MONTHLY) return depositAmount;
  if (!isDecimal(calculatedInterestAmount.value)) return undefined;
  return { ...depositAmount, value: addAmounts(decimalOf(depositAmount), calculatedInterestAmount.value) };
};
