import { Events, emitAndWait } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useSelector } from '@/core/store/store';
import { toPaymentLists } from './paymentLists';
import { GetUnconfirmedPaymentsDocument } from './paymentLists.generated';

export const reloadPayments = () => emitAndWait(Events.RELOAD_PAYMENTS);

/** All lists of pending payments. */
export const useUnconfirmedPayments = () => {
  const customerName = useSelector(({ profile }) => profile.currentProfile.customerName);
  return useBankQuery(GetUnconfirmedPaymentsDocument, {
    select: (data) => toPaymentLists(data, customerName),
    reloadOn: [Events.RELOAD_PAYMENTS],
    cache: true,
  });
};
