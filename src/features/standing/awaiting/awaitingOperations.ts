/*
 * Picks the payments of one waiting group out of a mixed list, and adds up the amounts in one
 * currency. Neither function changes the list it is given.
 */
import { type ListedPayment, Status } from '@/banking/payments/paymentLists';
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import { addAmounts, roundAmount } from '@/core/money/decimal';

type Operation = Pick<ListedPayment, 'clazz' | 'status' | 'valueDate' | 'amount'>;

/** The waiting e-bills, or else the standing orders' payments and the confirmed future ones, by payment day. */
export const listAwaiting = <Row extends Operation>(operations: readonly Row[], group: Status) => {
  const ofClass = (wanted: string) => operations.filter(({ clazz }) => clazz === wanted);
  // A row of class RLP counts as confirmed only with a truthy status.
  const rows =
    group === Status.EBILL
      ? ofClass(PaymentClass.EBILL)
      : [
          ...ofClass(PaymentClass.STANDING_ORDER),
          ...ofClass(PaymentClass.RLP).filter(({ status }) => status),
        ];
  // The rows are already a new array, so sorting in place is harmless. A row without a day comes
  // first.
  return rows.sort((a, b) => (a.valueDate ?? '').localeCompare(b.valueDate ?? ''));
};

export const totalOf = (operations: readonly Operation[], currency: string) => {
  const amounts = operations.map(({ amount }) => amount).filter((amount) => amount.currency === currency);
  return { value: roundAmount(addAmounts(...amounts.map(({ value }) => value))), currency };
};
