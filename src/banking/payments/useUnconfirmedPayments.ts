import { Events, emitAndWait } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { selectProfile } from '@/core/store/profile';
import { useAuthenticatedNameSelector } from '@/core/store/selectors';
import { dispatch, getState } from '@/core/store/store';
import { compareObjects } from '@/core/values';
import { noteLists } from './enteredPayments';
import { type PaymentLists, toPaymentLists } from './paymentLists';
import { GetUnconfirmedPaymentsDocument } from './paymentLists.generated';

export const reloadPayments = () => emitAndWait(Events.RELOAD_PAYMENTS);

/** Home's notices go with their cause: the lists are newer than what the profile has said. */
const updateNotices = (lists: PaymentLists) => {
  noteLists(lists);
  const { hasUnconfirmedPayments, hasFailedOperations, hasAwaitingOperations } = lists;
  const { currentProfile } = getState().profile;
  const updated = { ...currentProfile, hasUnconfirmedPayments, hasFailedOperations, hasAwaitingOperations };
  if (!compareObjects(currentProfile, updated)) dispatch(selectProfile(updated));
};

/** All lists of pending payments. */
export const useUnconfirmedPayments = () => {
  const userName = useAuthenticatedNameSelector();
  return useBankQuery(GetUnconfirmedPaymentsDocument, {
    select: (data) => toPaymentLists(data, userName),
    reloadOn: [Events.RELOAD_PAYMENTS],
    cache: true,
    onData: updateNotices,
  });
};
