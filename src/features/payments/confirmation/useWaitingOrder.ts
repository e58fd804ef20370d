import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { type ListedPayment, toLists } from '@/banking/payments/paymentLists';
import { GetUnconfirmedPaymentsDocument } from '@/banking/payments/paymentLists.generated';
import { hasSameTerms } from '@/banking/payments/paymentTerms';
import { Events, useEventListener } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { type InitiatedOrder, setPaymentOrder } from '@/core/store/paymentOrder';
import { dispatch } from '@/core/store/store';
import { pausePresses } from '@/ui/navigation/pressPause';

const isSame = (shown: InitiatedOrder, current: ListedPayment) =>
  hasSameTerms(shown, current) && shown.state?.signedByName === current.state?.signedByName;

/**
 * Others may change, sign or cancel a payment while its confirmation is open and the phone put away. On the return, it
 * shows what has become of it, but never under a change that is being made. Returns whether it waits no more.
 */
export const useWaitingOrder = (order: InitiatedOrder, isBusy: boolean) => {
  const isFocused = useIsFocused();
  const [hasReturned, setReturned] = useState(false);
  useEventListener(Events.RETURNED, () => setReturned(true));

  // What waits for its day has been confirmed already: any state says so.
  const isConfirmed = Boolean(order.status);
  const { data } = useBankQuery(GetUnconfirmedPaymentsDocument, {
    skip: !hasReturned || isConfirmed || isBusy || !isFocused,
    select: toLists,
    onData: ({ singles, hasAllUnconfirmed }) => {
      const current = singles?.find(({ id }) => id === order.id);
      if (!current || !hasAllUnconfirmed || isSame(order, current)) return;
      dispatch(setPaymentOrder({ ...order, ...current }));
      pausePresses();
    },
  });
  return data?.hasAllUnconfirmed === true && !data.singles?.some(({ id }) => id === order.id);
};
