// A phone that no longer shows notifications needs none: the bank is told to stop sending them.
import { mutateBank } from '@/core/graphql/request';
import { isTokenExpired } from '@/core/network/tokens';
import { CLIENT_PUSH_NOTIFICATION_SETTINGS, getParsedItem, setItemData } from '@/core/storage';
import { type PushNotificationSettings, updatePushNotificationSettings } from '@/core/store/settings';
import { dispatch, getState } from '@/core/store/store';
import * as appState from '@/platform/appState';
import { getNotificationPermission } from '@/platform/notifications';
import { isCurrentCustomer } from './currentCustomer';
import { SetPushNotificationSettingsDocument } from './pushPermission.generated';

const switchedOff = (settings: PushNotificationSettings): PushNotificationSettings => ({
  ...settings,
  isActive: false,
  incoming: { ...settings.incoming, isActive: false },
  outgoing: { ...settings.outgoing, isActive: false },
});

/** After a failure the next call tries again. */
export const withdrawPushSettings = async () => {
  const { profile, tokens } = getState();
  if (appState.currentState() !== 'active' || isTokenExpired(tokens.exp)) return;
  const saved = await getParsedItem<PushNotificationSettings>(CLIENT_PUSH_NOTIFICATION_SETTINGS);
  if (!saved?.isActive || (await getNotificationPermission()).granted) return;

  const { customerNumber } = profile.currentProfile;
  const pushNotificationSettings = switchedOff(saved);
  const outcome = await mutateBank(SetPushNotificationSettingsDocument, {
    customerNumber,
    variables: { pushNotificationSettings },
    select: (data) => data.setPushNotificationSettings,
  });
  if (!outcome.ok) return;
  await setItemData(CLIENT_PUSH_NOTIFICATION_SETTINGS, pushNotificationSettings);
  if (isCurrentCustomer(customerNumber)) dispatch(updatePushNotificationSettings(pushNotificationSettings));
};
