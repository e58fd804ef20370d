// Sign-in and re-authentication with this phone's biometric key.

import { AuthenticationMethods, type PersonalCodeCountry } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { dispatch } from '@/core/store/store';
import { skipNextLoader } from '@/features/auth/biometrics/keys/biometricKeyCheck';
import { createBiometricSignature } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { failureText, fallbackUnknownKey, showFailure } from '@/features/auth/failureMessage';
import {
  completeBiometricAuthentication,
  initiateBiometricAuthentication,
  waitBiometricAuthenticationResult,
} from '@/features/auth/identification/biometricIdentification';
import { PIN_OR_PAN, type Purpose } from '@/features/auth/identification/purpose';
import { t } from '@/i18n/i18n';
import { beginSession, type Callback, rememberPerson, reportFailedIdentification } from './outcome';
import { beginRun } from './run';

type Identification = {
  clientId: string;
  personalCode: string;
  personalCodeCountry: PersonalCodeCountry;
  purpose: Purpose;
  callback?: Callback;
};

const sign = (challenge: string, isSignedIn: boolean) =>
  isSignedIn
    ? createBiometricSignature(
        challenge,
        t('settings.biometrics.identify'),
        t('settings.biometrics.cancelButtonText'),
      )
    : createBiometricSignature(
        challenge,
        t('authentication.biometrics.loginPrompt'),
        t('authentication.biometrics.cancelButtonText'),
      );

const identify = async (identification: Identification) => {
  const { clientId, personalCode, personalCodeCountry, purpose, callback } = identification;
  const run = beginRun(personalCode, purpose);
  dispatch({ type: 'SET_CANCELLATION_FINISHED', payload: true });
  dispatch({ type: 'BIO_AUTH_STARTED' });
  skipNextLoader();

  const onUnsuccessful = (reason?: string) => {
    registerMatomoEvent('Authentication', 'Biometrics - Log in was unsuccessful', reason);
    dispatch({ type: 'AUTH_BIO_CANCELLED' });
    callback?.(false);
  };

  const onPhoneFailed = (reason: string) => async (failure: unknown) => {
    if (run.isOver()) return;
    onUnsuccessful(reason);
    const text = failureText(failure);
    if (!callback && text !== 'BIO_SIGNATURE_CANCELED') showFailure(await fallbackUnknownKey(text));
  };

  const onBankFailed = async (failure: unknown) => {
    if (run.isOver()) return;
    onUnsuccessful();
    if (!callback) await reportFailedIdentification(failure);
  };

  const started = await initiateBiometricAuthentication(
    clientId,
    personalCode,
    run.requestId,
    personalCodeCountry,
  ).catch(onPhoneFailed('initiateBiometricAuthentication failed'));
  if (!started || run.isOver()) return;

  const { sessionId, challenge } = started;
  const signature = await sign(challenge, callback !== undefined).catch(
    onPhoneFailed('signature creation failed on device'),
  );
  if (signature === undefined || run.isOver()) return;
  if (!signature) {
    onUnsuccessful('signature was empty');
    return;
  }

  const response = await completeBiometricAuthentication(sessionId, challenge, signature, purpose);
  if (run.isOver()) return;
  if (response?.bioCompleteStatus !== 'COMPLETED') {
    onUnsuccessful('bio/complete BE status call failed');
    showFailure(await fallbackUnknownKey(response?.bioCompleteStatus || 'bioAuthFailedForm.BIO.title'));
    return;
  }

  const result = await waitBiometricAuthenticationResult(run.requestId, purpose).catch(onBankFailed);
  if (!result || run.isOver()) return;
  if (!result.authenticated) {
    onUnsuccessful();
    return;
  }

  const person = { authenticationMethod: AuthenticationMethods.bio, personalCode, personalCodeCountry };
  if (result.accessToken && !callback) {
    registerMatomoEvent('Authentication', 'Biometrics - Log in was successfully');
    await beginSession(result, person, run);
    return;
  }
  rememberPerson(person);
  dispatch({ type: 'REAUTH_SUCCESS', payload: result.authenticationCode });
  callback?.();
};

export const startBiometric = (
  clientId: string,
  personalCode: string,
  personalCodeCountry: PersonalCodeCountry,
  purpose: Purpose = PIN_OR_PAN.NONE,
  callback?: Callback,
) => {
  void identify({ clientId, personalCode, personalCodeCountry, purpose, callback });
};
