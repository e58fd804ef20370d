// Sign-in and re-authentication with this phone's biometric key.

import { AuthenticationMethods, type PersonalCodeCountry } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { dispatch, getState } from '@/core/store/store';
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
import {
  beginSession,
  type Callback,
  type Identity,
  rememberPerson,
  reportFailedIdentification,
} from './outcome';
import { beginRun, endRun } from './run';

type Identification = {
  clientId: string;
  personalCode: string;
  personalCodeCountry: PersonalCodeCountry;
  purpose: Purpose;
  isReauthentication: boolean;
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

const identify = async (identification: Identification): Promise<Identity> => {
  const { clientId, personalCode, personalCodeCountry, purpose, isReauthentication } = identification;
  const run = beginRun(personalCode, purpose);
  dispatch({ type: 'SET_CANCELLATION_FINISHED', payload: true });
  dispatch({ type: 'BIO_AUTH_STARTED' });
  skipNextLoader();

  const onUnsuccessful = (reason?: string) => {
    registerMatomoEvent('Authentication', 'Biometrics - Log in was unsuccessful', reason);
    dispatch({ type: 'AUTH_BIO_CANCELLED' });
    return 'failed' as const;
  };

  const onPhoneFailed = (reason: string) => async (failure: unknown) => {
    if (run.isOver()) return;
    onUnsuccessful(reason);
    const text = failureText(failure);
    if (!isReauthentication && text !== 'BIO_SIGNATURE_CANCELED') showFailure(await fallbackUnknownKey(text));
  };

  const onBankFailed = async (failure: unknown) => {
    if (run.isOver()) return;
    onUnsuccessful();
    if (!isReauthentication) await reportFailedIdentification(failure);
  };

  const started = await initiateBiometricAuthentication(
    clientId,
    personalCode,
    run.requestId,
    personalCodeCountry,
  ).catch(onPhoneFailed('initiateBiometricAuthentication failed'));
  if (run.isOver()) return 'cancelled';
  if (!started) return 'failed';
  if (run.isCancelled()) return onUnsuccessful('cancelled before the prompt');

  const { sessionId, challenge } = started;
  const signature = await sign(challenge, isReauthentication).catch(
    onPhoneFailed('signature creation failed on device'),
  );
  if (run.isOver()) return 'cancelled';
  if (signature === undefined) return 'failed';
  if (!signature) return onUnsuccessful('signature was empty');

  const response = await completeBiometricAuthentication(sessionId, challenge, signature, purpose);
  if (run.isOver()) return 'cancelled';
  if (response?.bioCompleteStatus !== 'COMPLETED') {
    onUnsuccessful('bio/complete BE status call failed');
    const reason = response
      ? response.bioCompleteStatus || 'bioAuthFailedForm.BIO.title'
      : 'errors.noResponse';
    showFailure(await fallbackUnknownKey(reason));
    return 'failed';
  }

  const result = await waitBiometricAuthenticationResult(run.requestId, purpose).catch(onBankFailed);
  if (run.isOver()) return 'cancelled';
  if (!result) return 'failed';
  if (!result.authenticated) return onUnsuccessful();

  const person = { authenticationMethod: AuthenticationMethods.bio, personalCode, personalCodeCountry };
  if (result.accessToken && !isReauthentication) {
    registerMatomoEvent('Authentication', 'Biometrics - Log in was successfully');
    await beginSession(result, person, run);
  } else {
    rememberPerson(person);
    dispatch({ type: 'REAUTH_SUCCESS', payload: result.authenticationCode });
  }
  return 'confirmed';
};

export const startBiometric = (
  clientId: string,
  personalCode: string,
  personalCodeCountry: PersonalCodeCountry,
  purpose: Purpose = PIN_OR_PAN.NONE,
  callback?: Callback,
) => {
  const isReauthentication = callback !== undefined;
  void identify({ clientId, personalCode, personalCodeCountry, purpose, isReauthentication }).then(callback);
};

/** For whoever goes on to another way to sign in. The prompt would open over it. */
export const leaveBiometric = () => {
  if (!getState().authentication.bioInProgress) return;
  endRun();
  dispatch({ type: 'AUTH_BIO_CANCELLED' });
};
