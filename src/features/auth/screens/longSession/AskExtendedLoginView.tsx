// Offers to stay signed in on this phone.
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useAction } from '@/banking/requests/useAction';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { noop } from '@/core/values';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { getClientId } from '@/features/auth/tokens/clientId';
import { deleteLongSessionToken } from '@/features/auth/tokens/longSession';
import { useTranslation } from '@/i18n/useTranslation';
import { hasScreenLock } from '@/platform/localAuthentication';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useUnaskedScreen } from '@/ui/navigation/unasked';
import { ExtendedLoginNotAllowedView } from './ExtendedLoginNotAllowedView';
import { ScreenLockPage } from './ScreenLockPage';

export const AskExtendedLoginView = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { createLongSessionToken } = useAuthenticationApi();
  const { showTechnicalError } = useErrorMessages();
  // Starts as true, so the offer is shown while the phone is being asked. If that check fails, the
  // value stays true and the offer remains.
  const [isLockable, setIsLockable] = useState(true);
  useUnaskedScreen();

  useEffect(() => {
    hasScreenLock().then(setIsLockable, noop);
  }, []);

  // The session may be created after the user has moved on; without the focus check they would be
  // pulled from another screen to the overview.
  const leave = () => {
    if (navigation.isFocused()) navigation.navigate('Overview');
  };
  // Leaves first, because marking the offer removes the screen from which the navigation is made.
  const finish = () => {
    leave();
    // Marking the offer as answered removes this screen.
    changeConfiguration({ extendedLoginIsOffered: true });
  };

  // A failure in either step skips finish, so the offer stays unanswered and the user stays on the
  // screen.
  const creation = useAction(async (bank) => {
    const clientId = await getClientId();
    await bank.waitFor(() => createLongSessionToken(clientId));
    finish();
  });

  const onAccepted = () => {
    registerMatomoEvent('Extended Login', 'Long session confirm button click', t('extendedlogin.yes'));
    void creation.run();
  };

  // While the creation runs, declining just leaves; if it then succeeds, finish marks the offer
  // without navigating, as the screen has lost focus. Otherwise the stored token is deleted first,
  // and the offer counts as answered once that has worked. A failed deletion shows an error and
  // keeps the screen.
  const onDeclined = () => {
    registerMatomoEvent('Extended Login', 'Long session decline button click', t('extendedlogin.notNow'));
    // The bank may still create the session that the user no longer waits for.
    if (creation.isRunning) leave();
    else deleteLongSessionToken().then(finish, showTechnicalError);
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
      isBusy={creation.isRunning}
      automationId="session-screen"
    />
  );
};
