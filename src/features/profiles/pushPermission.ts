// Turns the money notifications off at the bank once the phone's notification permission has been revoked.
import { areNotificationsOn, changePushSettings } from '@/banking/settings/pushSettings';
import { backgroundBank } from '@/core/graphql/bank';
import { isTokenExpired } from '@/core/network/tokens';
import type { PushNotificationSettings } from '@/core/store/settings';
import { getState } from '@/core/store/store';
import * as appState from '@/platform/appState';
import { getNotificationPermission } from '@/platform/notifications';

const switchedOff = (settings: PushNotificationSettings): PushNotificationSettings => ({
  ...settings,
  isActive: false,
  incoming: { ...settings.incoming, isActive: false },
  outgoing: { ...settings.outgoing, isActive: false },
});

/** After a failure the next call tries again. */
export const withdrawPushSettings = async () => {
  if (appState.currentState() !== 'active' || isTokenExpired(getState().tokens.exp)) return;
  if ((await areNotificationsOn()) && !(await getNotificationPermission()).granted)
    await changePushSettings(backgroundBank, switchedOff);
};
