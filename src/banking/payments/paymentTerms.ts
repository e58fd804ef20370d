// Whether a payment still is what was shown.
import { nowInModelFormat } from '@/core/dates';
import type { Amount } from '@/core/money/amount';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { moneyOf } from './paymentRecords';

const termsOf = (payment: PaymentOrder) =>
  JSON.stringify([
    payment.remitterAccount.accountNumber,
    payment.beneficiaryName.trim(),
    payment.beneficiaryAccount.accountNumber,
    moneyOf(payment.amount),
    payment.beneficiaryReference,
    payment.description.trim(),
  ]);

/** A payment whose day has passed is made today. */
const isSameDay = (...days: [string, string]) =>
  days[0] === days[1] || days.every((day) => day <= nowInModelFormat());

/** With another exchange rate, only the total changes. Until the bank has said it, there is nothing to compare. */
const isSameMoney = (...amounts: [Amount | undefined, Amount | undefined]) => {
  const [shown, current] = amounts.map(moneyOf);
  return !shown || !current || shown === current;
};

export const hasSameTerms = (shown: PaymentOrder, current: PaymentOrder) =>
  termsOf(shown) === termsOf(current) &&
  isSameDay(shown.dueDate, current.dueDate) &&
  isSameMoney(shown.charges, current.charges) &&
  isSameMoney(shown.total, current.total);
