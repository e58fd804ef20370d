import { Events, emitAndWait } from '@/core/events';
import { type BankQuery, useBankQuery } from '@/core/graphql/useBankQuery';
import { useAuthenticatedNameSelector } from '@/core/store/selectors';
import { noteLists } from './enteredPayments';
import { LIST_NAMES, type ListName, type PaymentLists, toPaymentLists } from './paymentLists';
import { GetUnconfirmedPaymentsDocument } from './paymentLists.generated';

export const reloadPayments = () => emitAndWait(Events.RELOAD_PAYMENTS);

/** All lists of pending payments, with an `error` beside them if the bank couldn't read a `needed` one. */
export const usePendingPayments = (needed: readonly ListName[] = LIST_NAMES): BankQuery<PaymentLists> => {
  const userName = useAuthenticatedNameSelector();
  const query = useBankQuery(GetUnconfirmedPaymentsDocument, {
    select: (data, errors) => toPaymentLists(data, userName, errors),
    reloadOn: [Events.RELOAD_PAYMENTS],
    cache: true,
    onData: noteLists,
  });
  const lacksNeeded = !query.loading && query.data?.missing.some((name) => needed.includes(name));
  // A gap in another list is no failure: it is mentioned where that list is shown.
  return {
    ...query,
    isPartial: false,
    error: query.error ?? (lacksNeeded ? { kind: 'refused' } : undefined),
  };
};
