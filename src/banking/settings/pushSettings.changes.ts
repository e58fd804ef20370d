import { declareChange, sets } from '@/core/changes/change';
import { SetPushNotificationSettingsDocument } from './pushSettings.generated';

export const PUSH_SETTINGS = 'push settings';

export const setPushSettings = declareChange(SetPushNotificationSettingsDocument, {
  means: ({ pushNotificationSettings }) => sets(PUSH_SETTINGS, pushNotificationSettings),
  // Nothing to reload: `changePushSettings` puts what it has saved into the store.
  touches: [],
});
