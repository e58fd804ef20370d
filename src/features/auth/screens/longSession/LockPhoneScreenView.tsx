// Recommends a screen lock. Only a link leads here.
import { useNavigation } from '@react-navigation/native';
import { openSecuritySettingsView } from '@/core/device/permissions';
import { useTranslation } from '@/i18n/useTranslation';
import { ScreenLockPage } from './ScreenLockPage';

/**
 * Stores nothing, whichever button is pressed: both lead to the overview, and accepting also opens
 * the phone's security settings.
 */
export const LockPhoneScreenView = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();

  const onAccepted = () => {
    // Goes first, so that the overview is what waits behind the settings when the user returns.
    navigation.navigate('Overview');
    openSecuritySettingsView();
  };

  return (
    <ScreenLockPage
      title={t('lockPhoneScreen.1')}
      text={t('lockPhoneScreen.2')}
      acceptTitle={t('lockPhoneScreen.yes')}
      onAccepted={onAccepted}
      declineTitle={t('lockPhoneScreen.notNow')}
      onDeclined={() => navigation.navigate('Overview')}
      automationId="lock-screen"
    />
  );
};
