import { declareChange, sets } from '@/core/graphql/change';
import { SetPushNotificationSettingsDocument } from './pushSettings.generated';

export const PUSH_SETTINGS = 'push settings';

export const setPushSettings = declareChange(SetPushNotificationSettingsDocument, {
  means: ({ pushNotificationSettings }) => sets(PUSH_SETTINGS, pushNotificationSettings),
  // The store has them, and the settings sheet reloads it.
  touches: [],
});
