// Everything that is checked around a sign-in and on each return to the application. None of it holds a screen back,
// and none of it is told to anybody when it fails.
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { useConfiguration } from '../core/ConfigurationProvider';
import { useAgreementSelector } from '../core/store/selectors';
import { useSelector } from '../core/store/store';
import { noop } from '../core/values';
import * as appState from '../platform/appState';
import { isRooted } from '../platform/device';
import { useErrorMessages } from '../ui/errors/GlobalErrorViewProvider';
import { useModalProvider } from '../ui/modal/ModalProvider';
import { isInitialStart } from './firstStart';
import { deleteBio } from './keyStoreCheck';
import { tryLongSessionLogin } from './longSessionLogin';
import { askPendingPayments } from './pendingRequests';
import { showImportantMessageIfNeeded } from './serviceNotice';
import { appVersionUpdate } from './versionReminder';
import { checkExpoUpdate } from './whatsNew';

/**
 * Subscribes once for the life of the component. The effect event runs the callback of the latest
 * render, so a return after a sign-in sees the new state without a new subscription.
 */
const useReturns = (onReturn: () => void) => {
  const handleReturn = useEffectEvent(onReturn);
  useEffect(() => {
    const subscription = appState.addListener((state) => {
      // Going to the background or becoming inactive is also reported, but isn't a return.
      if (state === 'active') handleReturn();
    });
    return () => subscription.remove();
  }, []);
};

export const useShellChecks = (isSignedIn: boolean) => {
  const client = useApolloClient();
  const modals = useModalProvider();
  const { showErrorMessage } = useErrorMessages();
  const { appVersionInfo, lastPerson } = useConfiguration().state;
  const personalCode = useAgreementSelector()?.authenticatedUserCode;
  // The first truthy value of the two, not turned into a boolean, so the effect that depends on it
  // also runs again when one truthy value replaces another.
  const hasNotice = useSelector(({ misc }) => misc.appWarning || misc.appDownTime);

  useEffect(() => {
    // Checked once per mount. `noop` takes a failed check, which then shows no warning.
    isRooted().then((rooted) => rooted && showErrorMessage('rootedDeviceWarningMessage'), noop);
  }, []);

  useReturns(() => {
    // A return either asks for payments that wait or tries to resume a session, never both.
    if (isSignedIn) askPendingPayments(client);
    else tryLongSessionLogin().catch(noop);
    showImportantMessageIfNeeded(showErrorMessage);
  });

  // Covers a notice that arrives while the application is open, without waiting for a return. When
  // it is withdrawn, nothing is called.
  useEffect(() => {
    if (hasNotice) showImportantMessageIfNeeded(showErrorMessage);
  }, [hasNotice]);

  // The same news on each return would close what the user has open.
  useEffect(() => {
    // The effect depends on two fields and not on the object, so new version information with the
    // same values doesn't repeat the reminder.
    appVersionUpdate(appVersionInfo, modals);
  }, [appVersionInfo.daysRemainingUntilUpdate, appVersionInfo.hasSdkNotification]);

  useEffect(() => {
    if (isSignedIn) checkExpoUpdate(modals).catch(noop);
  }, [isSignedIn]);

  // Runs at the sign-in and again if `bioEnabled` changes while the user is signed in.
  useEffect(() => {
    if (isSignedIn) deleteBio().catch(noop);
  }, [isSignedIn, lastPerson?.bioEnabled]);

  // The code comes from the agreement and may arrive after the sign-in, so the check waits for
  // both. Another code runs it again.
  useEffect(() => {
    if (isSignedIn && personalCode) isInitialStart(personalCode, modals).catch(noop);
  }, [isSignedIn, personalCode]);
};
