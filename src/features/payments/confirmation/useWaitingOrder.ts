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
 * While the application is in the background, somebody else may change, sign or cancel the payment. When the
 * user returns, its confirmation shows that, unless they are in the middle of confirming or cancelling it.
 * `isOver`: the payment no longer waits.
 */
export const useWaitingOrder = (order: InitiatedOrder, isBusy: boolean) => {
  const isFocused = useIsFocused();
  const [hasReturned, setReturned] = useState(false);
  useEventListener(Events.RETURNED, () => setReturned(true));

  // An order with a status is confirmed for a later day. Missing among the unconfirmed, it would seem cancelled.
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
  return { isOver: data?.hasAllUnconfirmed === true && !data.singles?.some(({ id }) => id === order.id) };
};
