// The pages of the phone's own settings that the application sends its user to.
import { Linking } from 'react-native';

/** The details and permissions of this application. */
export const openApplicationSettings = (): Promise<void> => Linking.openSettings();

/** Where a screen lock and fingerprints are set up. */
export const openSecuritySettings = (): Promise<void> =>
  Linking.sendIntent('android.settings.SECURITY_SETTINGS');
