// Background checks run around a sign-in and on each return to the foreground. They never block a screen,
// and their failures are silent.

import { useEffect, useEffectEvent } from 'react';
import { askPendingPayments } from '@/app/session/pendingRequests';
import { appVersionUpdate } from '@/app/updates/versionReminder';
import { checkExpoUpdate } from '@/app/updates/whatsNew';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { useAgreementSelector } from '@/core/store/selectors';
import { getState } from '@/core/store/store';
import { noop } from '@/core/values';
import * as appState from '@/platform/appState';
import { isRooted } from '@/platform/device';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useOnReconnect } from '@/ui/feedback/useOnReconnect';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { pausePresses } from '@/ui/navigation/pressPause';
import { isInitialStart } from './firstStart';
import { deleteBio } from './keyStoreCheck';
import { tryLongSessionLogin } from './longSessionLogin';

const useOnForeground = (onReturn: () => void) => {
  const handleReturn = useEffectEvent(onReturn);
  useEffect(() => {
    const subscription = appState.addListener((state) => {
      if (state === 'active') handleReturn();
    });
    return () => subscription.remove();
  }, []);
};

/** Checks that show a message wait until the language has loaded. */
export const useShellChecks = (isStarting: boolean, isSignedIn: boolean) => {
  const modals = useModalProvider();
  const dialogs = useDialogs();
  const { showErrorMessage } = useErrorMessages();
  const appVersionInfo = useConfiguration('appVersionInfo');
  const lastPerson = useConfiguration('lastPerson');
  const personalCode = useAgreementSelector()?.authenticatedUserCode;
  const isInside = isSignedIn && !isStarting;

  useEffect(() => {
    if (isStarting) return;
    isRooted().then((rooted) => rooted && showErrorMessage('rootedDeviceWarningMessage'), noop);
  }, [isStarting, showErrorMessage]);

  useOnForeground(() => {
    if (isSignedIn) askPendingPayments();
    else tryLongSessionLogin().catch(noop);
  });

  const resumeLongSession = async () => {
    if (isSignedIn) return;
    await tryLongSessionLogin();
    // Home has come by itself, in place of what the user was about to press.
    if (getState().authentication.authenticated) pausePresses();
  };
  useOnReconnect(() => void resumeLongSession().catch(noop));

  const remindOfUpdate = useEffectEvent(() => appVersionUpdate(appVersionInfo, dialogs));
  // Only when the values change: a reminder on every refetch would close the user's open modals.
  useEffect(() => {
    if (!isStarting) remindOfUpdate();
  }, [isStarting, appVersionInfo.daysRemainingUntilUpdate, appVersionInfo.hasSdkNotification]);

  useEffect(() => {
    if (isInside) checkExpoUpdate(modals).catch(noop);
  }, [isInside, modals]);

  useEffect(() => {
    if (isInside) deleteBio().catch(noop);
  }, [isInside, lastPerson?.bioEnabled]);

  useEffect(() => {
    if (isInside && personalCode) isInitialStart(personalCode, modals).catch(noop);
  }, [isInside, personalCode, modals]);
};
