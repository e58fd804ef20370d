// Turns the money notifications off at the bank once the phone's notification permission has been revoked.
import { changePushSettings } from '@/banking/settings/pushSettings';
import { isTokenExpired } from '@/core/network/tokens';
import { CLIENT_PUSH_NOTIFICATION_SETTINGS, getParsedItem } from '@/core/storage';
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
  const saved = await getParsedItem<PushNotificationSettings>(CLIENT_PUSH_NOTIFICATION_SETTINGS);
  if (saved?.isActive && !(await getNotificationPermission()).granted) await changePushSettings(switchedOff);
};
