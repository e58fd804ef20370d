/*
 * Holds the orders in which payments can be listed and the titles under which the user picks one.
 * An option's id must be a key of the comparator table, so the compiler rejects an option that has
 * no comparator. It doesn't notice a comparator that no option offers.
 */
import { compareDays } from '@/core/dates';
import { compareAmounts, isDecimal } from '@/core/money/decimal';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { Translate } from '@/i18n/keys';

/**
 * An amount that isn't a decimal is compared as 0, so `compareAmounts` isn't handed text that
 * `isDecimal` has turned down.
 */
const amountOf = ({ amount }: PaymentOrder) => (isDecimal(amount.value) ? amount.value : 0);

const comparators = {
  '0': (a, b) => compareDays(a.dueDate, b.dueDate),
  '1': (a, b) => compareAmounts(amountOf(b), amountOf(a)),
  '2': (a, b) => a.beneficiaryName.localeCompare(b.beneficiaryName),
  '3': (a, b) => a.description.localeCompare(b.description),
} satisfies Record<string, (a: PaymentOrder, b: PaymentOrder) => number>;

export type SortId = keyof typeof comparators;

export const getPaymentFilterOptions = (t: Translate): { id: SortId; title: string }[] => [
  { id: '0', title: t('paymentsView.bulkConfirmation.filter.dueDate') },
  { id: '1', title: t('paymentsView.bulkConfirmation.filter.amount') },
  { id: '2', title: t('paymentsView.bulkConfirmation.filter.beneficiary') },
  { id: '3', title: t('paymentsView.bulkConfirmation.filter.description') },
];

/** Returns a sorted copy. */
export const sortPayments = <Payment extends PaymentOrder>(payments: readonly Payment[], id: SortId) =>
  [...payments].sort(comparators[id]);
