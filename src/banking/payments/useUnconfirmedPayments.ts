/*
 * Reads the pending payments as a cached query, which other code can have read again through the
 * RELOAD_PAYMENTS event without holding the query.
 */
import { Events, emitAndWait } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useAuthenticatedNameSelector } from '@/core/store/selectors';
import { noteLists } from './enteredPayments';
import { toPaymentLists } from './paymentLists';
import { GetUnconfirmedPaymentsDocument } from './paymentLists.generated';

/**
 * Returns the promise of `emitAndWait`, so callers can await the reload.
 */
export const reloadPayments = () => emitAndWait(Events.RELOAD_PAYMENTS);

/** All lists of pending payments. */
export const useUnconfirmedPayments = () => {
  const userName = useAuthenticatedNameSelector();
  return useBankQuery(GetUnconfirmedPaymentsDocument, {
    select: (data) => toPaymentLists(data, userName),
    reloadOn: [Events.RELOAD_PAYMENTS],
    cache: true,
    onData: noteLists,
  });
};
