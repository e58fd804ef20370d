// Offers to stay signed in on this phone.
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { getItemData } from '@/core/storage';
import { noop } from '@/core/values';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { deleteLongSessionToken } from '@/features/auth/tokens/longSession';
import { useTranslation } from '@/i18n/useTranslation';
import { hasScreenLock } from '@/platform/localAuthentication';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ExtendedLoginNotAllowedView } from './ExtendedLoginNotAllowedView';
import { ScreenLockPage } from './ScreenLockPage';

export const AskExtendedLoginView = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { setExtendedLoginIsOffered } = useConfiguration();
  const { createLongSessionToken } = useAuthenticationApi();
  const { showTechnicalError } = useErrorMessages();
  const [isLockable, setIsLockable] = useState(true);
  const [isBusy, setIsBusy] = useState(false);

  useEffect(() => {
    hasScreenLock().then(setIsLockable, noop);
  }, []);

  const runAction = async (action: () => Promise<void>) => {
    setIsBusy(true);
    try {
      await action();
      navigation.navigate('Overview');
      // Marking the offer as answered removes this screen.
      setExtendedLoginIsOffered(true);
    } catch {
      showTechnicalError();
    }
    setIsBusy(false);
  };

  const onAccepted = () => {
    registerMatomoEvent('Extended Login', 'Long session confirm button click', t('extendedlogin.yes'));
    void runAction(async () => {
      const clientId = await getItemData('clientId');
      await createLongSessionToken(clientId ?? '');
    });
  };

  const onDeclined = () => {
    registerMatomoEvent('Extended Login', 'Long session decline button click', t('extendedlogin.notNow'));
    void runAction(deleteLongSessionToken);
  };

  if (!isLockable) return <ExtendedLoginNotAllowedView />;
  return (
    <ScreenLockPage
      title={t('extendedlogin.1')}
      text={t('extendedlogin.2')}
      acceptTitle={t('extendedlogin.yes')}
      onAccepted={onAccepted}
      declineTitle={t('extendedlogin.notNow')}
      onDeclined={onDeclined}
      isBusy={isBusy}
      automationId="session-screen"
    />
  );
};
