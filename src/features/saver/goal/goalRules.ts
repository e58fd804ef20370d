// A saver's goal: as it is typed, and how near it is.
import type { DepositAgreement } from '@/banking/deposits/depositRecords';
import { decimalOf, isPositive, percentageFromFull } from '@/core/money/amount';
import { compareAmounts, parseAmount } from '@/core/money/decimal';

/** The goal in the bank's format. Empty means no goal; undefined means that the text is not an amount. */
export const parseGoal = (text: string) => (text.trim() === '' ? '' : parseAmount(text));

type Amounts = Pick<DepositAgreement, 'depositAmount' | 'depositBalanceAmount'>;

export const hasGoal = ({ depositAmount }: Pick<Amounts, 'depositAmount'>) => isPositive(depositAmount);

/** Without a goal there is nothing to measure against, and the ring is full. */
export const getProgress = (agreement: Amounts) => {
  if (!hasGoal(agreement)) return { percentage: 100, isReached: false };
  const [balance, goal] = [decimalOf(agreement.depositBalanceAmount), decimalOf(agreement.depositAmount)];
  return {
    percentage: Math.min(percentageFromFull(goal, balance), 100),
    isReached: compareAmounts(balance, goal) >= 0,
  };
};
