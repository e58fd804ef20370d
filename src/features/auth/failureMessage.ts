// The message for a failed identification. In the background it waits for the return to the foreground.
import { resetBiometricLastPerson } from '@/core/configuration/configurationRecord';
import { BiometricsType } from '@/core/enumerations';
import { addEventListener, Events } from '@/core/events';
import { replaceApolloError } from '@/core/values';
import { translateMessage } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/keys';
import * as appState from '@/platform/appState';
import { captureMessage } from '@/platform/errorReports';
import { getBiometricsType } from './biometrics/keys/deviceBiometrics';

/** What the texts call the phone's kind of biometrics. */
export const kindOfBiometrics = async () => {
  const type = await getBiometricsType().catch(() => BiometricsType.android);
  if (type === BiometricsType.faceId) return 'faceID';
  return type === BiometricsType.touchId ? 'touchID' : 'android';
};

/** The message of an error or of a plain error code. */
export const failureText = (failure: unknown) =>
  failure instanceof Error ? failure.message : String(failure);

const unusableKeys: Record<string, string> = {
  BIO_SIGNATURE_NO_KEYS: 'either no_keys or invalidated',
  BIO_SIGNATURE_INVALIDATED: 'either no_keys or invalidated',
  BIO_USER_NOT_FOUND: 'user_not_found',
};

/** After a failure that will repeat itself: the user signs in with another method from now on. */
export const resetUnusableKey = (failure: unknown) => {
  const reason = unusableKeys[failureText(failure)];
  if (!reason) return;
  captureMessage(`Reset biometric because errorkey was ${reason}`, 'warning');
  resetBiometricLastPerson();
};

/** Returns the translation key to show. Unknown failures get the technical error's. */
export const fallbackUnknownKey = async (failure: string): Promise<string> => {
  const verification = 'settings.biometrics.verification';
  switch (failure) {
    case 'BIO_SIGNATURE_NO_KEYS':
    case 'BIO_SIGNATURE_INVALIDATED':
      return `${verification}.invalidkeys.${await kindOfBiometrics()}.title` satisfies TextKey;
    case 'BIO_SIGNATURE_TOO_MANY_ATTEMPTS':
      return `${verification}.tooManyAttempts.${await kindOfBiometrics()}.longText` satisfies TextKey;
    case 'BIO_USER_NOT_FOUND':
      return `authentication.biometrics.userNotFound.${await kindOfBiometrics()}` satisfies TextKey;
    default: {
      const key = replaceApolloError(failure);
      return translateMessage(key) === key ? 'errors.technical' : failure;
    }
  }
};

/** Why it has failed, in the user's language. Undefined if nobody knows, or if the user has closed the prompt. */
export const explainFailure = async (failure: unknown) => {
  const key = await fallbackUnknownKey(failureText(failure));
  return key === 'errors.technical' ? undefined : translateMessage(key);
};

type FailureView = (message: string) => void;

let pending = '';
const views: FailureView[] = [];

const showPending = () => {
  if (pending && appState.currentState() === 'active') views.at(-1)?.(pending);
};

/** The user has seen the last failure, so the same one may show again. */
export const forgetFailure = () => {
  pending = '';
};

export const showFailure = (message: string) => {
  if (message === pending) return;
  pending = message;
  showPending();
};

/** The view that was registered last shows the failures. Returns the function that unregisters it. */
export const registerFailureView = (view: FailureView) => {
  views.push(view);
  const subscription = appState.addListener(showPending);
  const endListening = addEventListener(Events.RESET_ERROR_MESSAGE, forgetFailure);
  return () => {
    views.splice(views.lastIndexOf(view), 1);
    subscription.remove();
    endListening();
  };
};
