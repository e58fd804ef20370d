import { useUnconfirmedPayments } from '@/banking/payments/useUnconfirmedPayments';
import { addAmounts, roundAmount } from '@/core/money/decimal';
import type { PaymentOrder } from '@/core/store/paymentOrder';

export const totalOf = (payments: readonly Pick<PaymentOrder, 'amount'>[], currency: string) => {
  const amounts = payments.map(({ amount }) => amount).filter((amount) => amount.currency === currency);
  return { value: roundAmount(addAmounts(...amounts.map(({ value }) => value))), currency };
};

/** A payment that waits for its day, or that the bank has tried in vain. */
export const useAwaitingPayment = (id: string) => {
  const query = useUnconfirmedPayments();
  const {
    eBills = [],
    recurringPayments = [],
    confirmedFuturePayments = [],
    failedPayments = [],
  } = query.data ?? {};
  const payment = [...eBills, ...recurringPayments, ...confirmedFuturePayments, ...failedPayments].find(
    (listed) => listed.id === id,
  );
  return { ...query, data: payment };
};
