// Asks for a screen lock, which long sessions and sharing require.
import { useNavigation } from '@react-navigation/native';
import type { Routes } from '@/banking/navigation/routes';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { openSecuritySettingsView } from '@/core/device/permissions';
import { useTranslation } from '@/i18n/useTranslation';
import { ScreenLockPage } from './ScreenLockPage';

/**
 * The route is optional because AskExtendedLoginView renders this view in its own place, without
 * props. The text then falls back to the general description.
 */
interface Props {
  route?: { params?: Routes['ExtendedLoginNotAllowed'] };
}

export const ExtendedLoginNotAllowedView = ({ route }: Props) => {
  const { t } = useTranslation();
  const navigation = useNavigation();

  // The offer comes again after the next sign-in, when the phone may have its lock.
  const onAccepted = () => {
    // Moves to the overview before the settings open, so that the user comes back to it and not to
    // this request.
    navigation.navigate('Overview');
    openSecuritySettingsView();
  };

  // Unlike accepting, this marks the offer as answered. Somebody who goes to add a lock hasn't
  // answered it yet, so nothing is stored there.
  const onDeclined = () => {
    changeConfiguration({ extendedLoginIsOffered: true });
    navigation.navigate('Overview');
  };

  return (
    <ScreenLockPage
      title={t('extendedlogin.notAllowed.title')}
      text={t(
        route?.params?.hasMessageForSharing
          ? 'extendedlogin.notAllowed.screenLockForSharing'
          : 'extendedlogin.notAllowed.description',
      )}
      acceptTitle={t('extendedlogin.notAllowed.addScreenLock')}
      onAccepted={onAccepted}
      declineTitle={t('extendedlogin.notAllowed.notNow')}
      onDeclined={onDeclined}
      automationId="lock-screen"
    />
  );
};
