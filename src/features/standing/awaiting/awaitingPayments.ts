import { listKeyOf } from '@/banking/payments/paymentLists';
import { usePendingPayments } from '@/banking/payments/usePendingPayments';
import { addAmounts, isDecimal, roundAmount } from '@/core/money/decimal';
import type { PaymentOrder } from '@/core/store/paymentOrder';

/** Nothing where a payment has another currency, or no amount: a sum without it would mislead. */
export const totalOf = (payments: readonly Pick<PaymentOrder, 'amount'>[], currency: string) =>
  payments.every(({ amount }) => amount.currency === currency && isDecimal(amount.value))
    ? { value: roundAmount(addAmounts(...payments.map(({ amount }) => amount.value))), currency }
    : undefined;

/** A payment that waits for its day, or that the bank has tried in vain. */
export const useAwaitingPayment = (key: string) => {
  const query = usePendingPayments();
  const {
    eBills = [],
    recurringPayments = [],
    confirmedFuturePayments = [],
    failedPayments = [],
  } = query.data ?? {};
  const payment = [...eBills, ...recurringPayments, ...confirmedFuturePayments, ...failedPayments].find(
    (listed) => listKeyOf(listed) === key,
  );
  return { ...query, data: payment, isPartial: query.data?.isWhole === false };
};
