// Turns the money notifications off at the bank once the phone's notification permission has been revoked.
import { areNotificationsOn, changePushSettings } from '@/banking/settings/pushSettings';
import { backgroundBank } from '@/core/graphql/bank';
import { selectUsername } from '@/core/graphql/request';
import { isTokenExpired } from '@/core/network/tokens';
import { getItemData, removeItemData, setItemData } from '@/core/storage';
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

/** Whom this phone may show notifications. One that never could says nothing about the person's others. */
const MAY_NOTIFY = 'mayNotify';

/** After a failure the next call tries again. */
export const withdrawPushSettings = async () => {
  if (appState.currentState() !== 'active' || isTokenExpired(getState().tokens.exp)) return;
  const username = selectUsername(getState());
  if ((await getNotificationPermission()).granted) return setItemData(MAY_NOTIFY, username);
  if ((await getItemData(MAY_NOTIFY)) !== username) return;
  const areOn = await areNotificationsOn();
  const isOff = areOn ? (await changePushSettings(backgroundBank, switchedOff)).ok : areOn === false;
  if (isOff) await removeItemData(MAY_NOTIFY);
};
