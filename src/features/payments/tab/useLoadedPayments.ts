import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { PaymentLists } from '@/banking/payments/paymentLists';
import { forgetFollowedMessage, getPushNotificationConfig } from '@/core/device/deviceState';
import { PushGroup } from '@/core/enumerations';
import { selectCustomerNumber } from '@/core/graphql/request';
import type { PushHandOffRecord } from '@/core/push/pushRecords';
import { setPaymentOrder } from '@/core/store/paymentOrder';
import { dispatch, getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { pausePresses } from '@/ui/navigation/pressPause';

/** With each fresh response: opens the payment that a push message has named. */
export const useLoadedPayments = (lists: PaymentLists | undefined) => {
  const navigation = useNavigation();

  const onLoaded = useEffectEvent((loaded: PaymentLists, record: PushHandOffRecord | null) => {
    // The push flow may be about to switch to another customer.
    if (record?.pushNotificationFlow) return;
    const data = record?.remoteMessage ? record.remoteMessage.data : undefined;
    const isForThisCustomer = record?.personId === selectCustomerNumber(getState());
    if (data?.group !== PushGroup.UNCONFIRMED_PAYMENTS || !isForThisCustomer || !navigation.isFocused())
      return;
    const payment = loaded.paymentsWaitingForUserApproval.find(({ id }) => id === data.reference);
    // The list couldn't be read whole: a retry may find the payment.
    if (!payment && loaded.missing.includes('singles')) return;
    forgetFollowedMessage().catch(noop);
    if (!payment) return;
    dispatch(setPaymentOrder(payment));
    navigation.navigate('PaymentConfirmation', { id: payment.id, fromMainView: true, canBeChanged: true });
    pausePresses();
  });

  // Once the user has gone on to something else, the payment no longer opens by itself: it is in the list.
  useEffect(() => navigation.addListener('blur', () => forgetFollowedMessage().catch(noop)), [navigation]);

  useEffect(() => {
    if (!lists) return;
    let isCurrent = true;
    void getPushNotificationConfig()
      .catch(() => null)
      .then((record) => isCurrent && onLoaded(lists, record));
    return () => {
      isCurrent = false;
    };
  }, [lists]);
};
