// Error messages for a failed biometric key registration.

import { openPermissionsSettingsView } from '@/core/device/permissions';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { SignatureFailure } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { failureText, kindOfBiometrics } from '@/features/auth/failureMessage';
import type { SigningFailure } from '@/features/signing/signSession';
import { t } from '@/i18n/i18n';
import { captureMessage } from '@/platform/errorReports';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { RegistrationError } from './keyRegistration';

export const track = (action: string) => registerMatomoEvent('Biometrics registration', action);

/**
 * The satisfies check lets only real SignatureFailure names into the list, while the wider string
 * type lets includes take any failure text.
 */
const unusable: readonly string[] = [
  'BIO_SIGNATURE_TOO_MANY_ATTEMPTS',
  'BIO_SIGNATURE_INVALIDATED',
] satisfies SignatureFailure[];

/**
 * The start of a translation key, completed below with the kind of biometrics and then title or
 * details.
 */
const tooManyAttempts = 'settings.biometrics.verification.tooManyAttempts';

/**
 * The provider hands these handlers to its steps, which skip them once the user has signed out.
 * Where a handler waits for the user, the registration stays busy for as long.
 */
export const useRegistrationMessages = () => {
  const { showTechnicalError } = useErrorMessages();
  const { closeAllOpenModals, showToast } = useModalProvider();
  const { confirm, showResult } = useDialogs();

  // Closes what is open first, so that the message doesn't end up among older modals.
  const showFailure = async (title: string, details: string) => {
    closeAllOpenModals();
    await showResult({ status: 'failure', title, markup: details });
  };

  const offerNotificationSettings = async () => {
    closeAllOpenModals();
    const title = t('settings.biometrics.notifications.notAllowed');
    if (await confirm({ title, status: 'info' })) await openPermissionsSettingsView();
  };

  return {
    /** The key didn't reach the bank. Settles once the user has closed the message. */
    onOfferFailed: async (error: unknown) => {
      // Expected errors carry a RegistrationError value as their message, so the text is enough to
      // choose by. Any other text, such as 'No certificate chain', falls to the default and is
      // shown as a technical error.
      switch (failureText(error)) {
        case RegistrationError.NOT_READY:
          return;
        case RegistrationError.NO_KEY:
          await showFailure(
            t('settings.biometrics.createkey.error.title.android'),
            t('settings.biometrics.createkey.error.details.android'),
          );
          return;
        case RegistrationError.NOTIFICATIONS_NOT_ALLOWED:
          await offerNotificationSettings();
          return;
        default:
          track('Biometric registration failed');
          showTechnicalError();
      }
    },

    /** The key's signature failed. A cancelled prompt needs no message. */
    onPhoneSignatureFailed: async (error: unknown) => {
      // Tracked before the check below, so a cancelled prompt is counted too.
      track('Signature registration failed');
      if (!unusable.includes(failureText(error))) return;
      const kind = await kindOfBiometrics();
      // Not awaited, unlike the messages of onOfferFailed: the registration ends and its loader
      // goes while this one is still open.
      void showFailure(t(`${tooManyAttempts}.${kind}.title`), t(`${tooManyAttempts}.${kind}.details`));
    },

    /** The owner of the phone hasn't signed. */
    onNotSigned: (signing: SigningFailure | { status: 'cancelled' }) => {
      // The user's own choice is tracked under its own name and stays out of the error reports.
      if (signing.status === 'cancelled') return track('Biometric registration cancelled');
      captureMessage(`Biometric registration failed ${JSON.stringify(signing.detail)}`, 'info');
      track('Biometric registration failed');
    },

    /** The bank didn't activate the signed key. */
    onCompletionFailed: async (error: unknown) => {
      track('Biometric registration complete failed');
      // The outcome is unknown when neither the completion nor the lookup after it was answered.
      // The key may then be active, so the toast warns instead of reporting a failure.
      const isUnknown = failureText(error) === RegistrationError.OUTCOME_UNKNOWN;
      const text = isUnknown ? 'errors.outcomeUnknown' : 'settings.biometrics.failure.title';
      // The toast stays until it is dismissed, but the registration doesn't wait for that.
      void showToast(t(text), isUnknown ? ToastStyle.WARNING : ToastStyle.ERROR, { autoClose: false });
    },
  };
};
