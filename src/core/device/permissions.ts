// Opens the phone's settings and requests permissions.

import { noop } from '@/core/values';
import { getNotificationPermission, requestNotificationPermission } from '@/platform/notifications';
import { openApplicationSettings, openSecuritySettings } from '@/platform/systemSettings';

/** For a permission that can no longer be asked for. */
export const openPermissionsSettingsView = () => {
  openApplicationSettings().catch(noop);
};

/** Where a screen lock and fingerprints are set up. */
export const openSecuritySettingsView = () => {
  openSecuritySettings().catch(noop);
};

/** Asks the user only when they haven't allowed notifications yet. */
export const requestUserPermissionsForNotifications = async () =>
  (await getNotificationPermission()).granted || (await requestNotificationPermission()).granted;
