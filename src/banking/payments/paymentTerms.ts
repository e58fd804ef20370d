// Compares a payment with the one that was shown or sent: the bank may write the same in another way.
import { nowInModelFormat } from '@/core/dates';
import type { Amount } from '@/core/money/amount';
import { toOneLine } from '@/core/oneLine';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { normalizeReference } from './orderValidation';
import { moneyOf, nameOfPayment } from './paymentRecords';

const descriptionOf = ({ description }: PaymentOrder) => toOneLine(description).trim().toUpperCase();

/** The receiver's account decides who is paid, not the name. */
const transferOf = (payment: PaymentOrder) =>
  `${nameOfPayment(payment).transfer} ${normalizeReference(payment.beneficiaryReference)}`;

/** A payment whose day has passed is made today. */
const isSameDay = (...days: [string, string]) =>
  days[0] === days[1] || days.every((day) => day <= nowInModelFormat());

/** A value that one of them doesn't have (yet) is no difference. */
const isSameOrUnknown = (...values: [string | undefined, string | undefined]) =>
  !values[0] || !values[1] || values[0] === values[1];

const isSameMoney = (...amounts: [Amount | undefined, Amount | undefined]) =>
  isSameOrUnknown(moneyOf(amounts[0]), moneyOf(amounts[1]));

/** Whether the same money moves. The description doesn't count: the bank may keep it in another form. */
export const movesSameMoney = (shown: PaymentOrder, current: PaymentOrder) =>
  transferOf(shown) === transferOf(current) &&
  isSameOrUnknown(shown.remitterAccount.currency, current.remitterAccount.currency) &&
  isSameDay(shown.dueDate, current.dueDate) &&
  isSameMoney(shown.charges, current.charges) &&
  // With another exchange rate, only the total changes.
  isSameMoney(shown.total, current.total);

/** Whether they are one payment. Two of the same amount to the same receiver differ in their descriptions. */
export const hasSameTerms = (one: PaymentOrder, other: PaymentOrder) =>
  movesSameMoney(one, other) && descriptionOf(one) === descriptionOf(other);
