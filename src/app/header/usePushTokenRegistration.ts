// Registers this phone's push token with the bank, once per session.

import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { registerPushToken } from '@/banking/settings/pushSettings';
import { setPushNotificationTokenIsSet } from '@/core/store/misc';
import {
  useDispatch,
  useIsPushNotificationTokenSent,
  useProfileSelector,
  useUsernameSelector,
} from '@/core/store/selectors';
import { noop } from '@/core/values';
import { getNotificationPermission } from '@/platform/notifications';

export const usePushTokenRegistration = () => {
  const dispatch = useDispatch();
  const isSent = useIsPushNotificationTokenSent();
  const username = useUsernameSelector();
  const { customerNumber, isFakeVarnelProfile } = useProfileSelector();

  const register = async () => {
    if (isSent || !username || !customerNumber || isFakeVarnelProfile) return;
    if (!(await getNotificationPermission()).granted) return;
    if ((await registerPushToken())?.ok) dispatch(setPushNotificationTokenIsSet());
  };

  // A failure leaves the flag off, so that the next visit to the screen tries again.
  const isFocused = useIsFocused();
  const registerLatest = useEffectEvent(register);
  useEffect(() => {
    if (isFocused) registerLatest().catch(noop);
  }, [isFocused, isSent, username, customerNumber]);
};
