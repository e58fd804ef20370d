// Turns the money notifications off at the bank once the phone's notification permission has been revoked.
import { savePushSettings, selectPushSettings } from '@/banking/settings/pushSettings';
import { GetPushNotificationSettingsDocument } from '@/banking/settings/pushSettings.generated';
import { queryBank } from '@/core/graphql/request';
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
  if (!saved?.isActive || (await getNotificationPermission()).granted) return;

  // The saved copy may be another customer's, so it is never sent.
  const current = await queryBank(GetPushNotificationSettingsDocument, { select: selectPushSettings });
  if (current.ok) await savePushSettings(switchedOff(current.data));
};
