import { CardClass } from '@/core/enumerations';
import { decimalOf } from '@/core/money/amount';
import {
  addAmounts,
  compareAmounts,
  divideAmount,
  isDecimal,
  multiplyAmount,
  subtractAmounts,
} from '@/core/money/decimal';
import type { CreditCard, Orvandi } from '@/core/store/cardRecords';

const larger = (a: string, b: string) => (compareAmounts(a, b) >= 0 ? a : b);

/** The used share of the total, rounded up; a full ring for an overdrawn credit. */
const usedPercentage = (total: string, available: string) => {
  if (compareAmounts(available, 0) < 0) return 100;
  if (compareAmounts(total, available) <= 0) return 0;
  return Math.ceil(Number(divideAmount(multiplyAmount(subtractAmounts(total, available), 100), total)));
};

/** What the bank leaves out isn't 0: all of the limit would seem to be used, and be offered for repayment. */
const unknown = { available: '', used: '', percentage: 0 };

/** What the credit ring shows. `ovMonthlyLimit` is the limit from a loyalty card's contract, where it is known. */
export const creditUsageOf = (card: CreditCard | Orvandi, ovMonthlyLimit?: string | number) => {
  if (card.cardClass === CardClass.CREDIT) {
    const [total, available] = [card.loanMonthlyLimit.value, card.loanMonthlyAvailable.value];
    if (!isDecimal(total) || !isDecimal(available)) return { ...unknown, total, available };
    const used = larger(subtractAmounts(total, available), '0');
    return { total, available, used, percentage: usedPercentage(total, available) };
  }
  const total =
    ovMonthlyLimit && isDecimal(ovMonthlyLimit)
      ? String(ovMonthlyLimit)
      : decimalOf(card.contractLimits.monthlyLimit);
  const available = card.usageLimits.monthlyLimit?.value;
  if (!isDecimal(available)) return { total, ...unknown };
  const withOwnMoney = addAmounts(available, larger(decimalOf(card.ownPaidBalance), '0'));
  const used = larger(decimalOf(card.usedBalance), '0');
  return { total, available, used, percentage: usedPercentage(total, withOwnMoney) };
};
