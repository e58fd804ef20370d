// Registers this phone's push token with the bank, once per session.

import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { setPushToken } from '@/banking/settings/pushToken.changes';
import { backgroundBank } from '@/core/graphql/bank';
import { setPushNotificationTokenIsSet } from '@/core/store/misc';
import {
  useDispatch,
  useIsPushNotificationTokenSent,
  useProfileSelector,
  useUsernameSelector,
} from '@/core/store/selectors';
import { noop } from '@/core/values';
import { getNotificationPermission } from '@/platform/notifications';
import { getPushToken } from '@/platform/push';

export const usePushTokenRegistration = () => {
  const dispatch = useDispatch();
  const isSent = useIsPushNotificationTokenSent();
  const username = useUsernameSelector();
  const { customerNumber, isFakeVarnelProfile } = useProfileSelector();

  const register = async () => {
    if (isSent || !username || !customerNumber || isFakeVarnelProfile) return;
    if (!(await getNotificationPermission()).granted) return;
    const token = await getPushToken();
    if (token === null) return;
    const outcome = await backgroundBank.change(setPushToken, {
      variables: { token },
    });
    if (outcome.ok) dispatch(setPushNotificationTokenIsSet());
  };

  // A failure leaves the flag off, so that the next visit to the screen tries again.
  const isFocused = useIsFocused();
  const registerLatest = useEffectEvent(register);
  useEffect(() => {
    if (isFocused) registerLatest().catch(noop);
  }, [isFocused, isSent, username, customerNumber]);
};
