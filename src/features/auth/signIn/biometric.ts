// Sign-in and re-authentication with this phone's biometric key.

import { AuthenticationMethods, type PersonalCodeCountry } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { dispatch, getState } from '@/core/store/store';
import { skipNextLoader } from '@/features/auth/biometrics/keys/biometricKeyCheck';
import { createBiometricSignature } from '@/features/auth/biometrics/keys/deviceBiometrics';
import {
  completeBiometricAuthentication,
  initiateBiometricAuthentication,
  waitBiometricAuthenticationResult,
} from '@/features/auth/identification/biometricIdentification';
import { PIN_OR_PAN, type Purpose } from '@/features/auth/identification/purpose';
import type { AuthenticationResult } from '@/features/auth/tokens/tokenExchange';
import { t } from '@/i18n/i18n';
import {
  beginSession,
  type Callback,
  type Identity,
  rememberPerson,
  reportFailedIdentification,
} from './outcome';
import { beginRun, endRun } from './run';

/**
 * What one biometric attempt needs. `isReauthentication` follows from the presence of a callback
 * in `startBiometric`; it picks the prompt's wording and whether the result may open a session.
 */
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

/**
 * Runs one attempt in two steps: `askUser` talks to the bank and the phone, then `onResult` or
 * `onFailed` turns its outcome into an `Identity`. `askUser` resolves to undefined when it stops
 * early without an error, and `onResult` then tells a superseded run, which ends as `cancelled`,
 * from an unsuccessful one.
 */
const identify = async (identification: Identification): Promise<Identity> => {
  const { clientId, personalCode, personalCodeCountry, purpose, isReauthentication } = identification;
  const run = beginRun(personalCode, purpose);
  dispatch({ type: 'SET_CANCELLATION_FINISHED', payload: true });
  dispatch({ type: 'BIO_AUTH_STARTED' });
  skipNextLoader();

  /** For analytics: what the identification ends with, if it ends now. */
  let ending: string | undefined;

  // Reads `ending` when called, so the event carries the label of the step that was under way.
  const onUnsuccessful = (): Identity => {
    registerMatomoEvent('Authentication', 'Biometrics - Log in was unsuccessful', ending);
    dispatch({ type: 'AUTH_BIO_CANCELLED' });
    return {};
  };

  // Each label is set before its step is awaited, because a rejection reaches `onFailed` without
  // saying which step it came from.
  const askUser = async () => {
    ending = 'initiateBiometricAuthentication failed';
    const { sessionId, challenge } = await initiateBiometricAuthentication(
      clientId,
      personalCode,
      run.requestId,
      personalCodeCountry,
    );
    ending = 'cancelled before the prompt';
    // Checked before `sign`, so that an attempt already given up doesn't open the phone's prompt.
    if (run.isOver() || run.isCancelled()) return undefined;

    ending = 'signature creation failed on device';
    const signature = await sign(challenge, isReauthentication);
    ending = 'signature was empty';
    if (run.isOver() || !signature) return undefined;

    ending = 'bio/complete BE status call failed';
    const response = await completeBiometricAuthentication(sessionId, challenge, signature, purpose);
    if (run.isOver()) return undefined;
    if (!response) throw new Error('errors.noResponse');
    // The status itself becomes the error's message, which `onFailed` hands on to be reported. An
    // empty status falls back to the general title.
    if (response.bioCompleteStatus !== 'COMPLETED')
      throw new Error(response.bioCompleteStatus || 'bioAuthFailedForm.BIO.title');

    ending = undefined;
    return waitBiometricAuthenticationResult(run.requestId, purpose);
  };

  const onFailed = async (failure: unknown): Promise<Identity> => {
    // A superseded run must not touch the store, which by now may describe its successor.
    if (run.isOver()) return 'cancelled';
    onUnsuccessful();
    return reportFailedIdentification(failure, isReauthentication);
  };

  const onResult = async (result?: AuthenticationResult): Promise<Identity> => {
    if (run.isOver()) return 'cancelled';
    if (!result?.authenticated) return onUnsuccessful();
    const person = { authenticationMethod: AuthenticationMethods.bio, personalCode, personalCodeCountry };
    // Only a full sign-in opens a session. A re-authentication keeps the present one, even if
    // tokens have come, and passes on just the authentication code.
    if (result.accessToken && !isReauthentication) {
      registerMatomoEvent('Authentication', 'Biometrics - Log in was successfully');
      await beginSession(result, person, run);
    } else {
      rememberPerson(person);
      dispatch({ type: 'REAUTH_SUCCESS', payload: result.authenticationCode });
    }
    return 'confirmed';
  };

  // `onFailed` is the second argument, not a `catch`: it handles what `askUser` throws, not what
  // `onResult` does.
  return askUser().then(onResult, onFailed);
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
  // Without an attempt under way there is nothing to end, and `endRun` would supersede a Smart-ID
  // or Mobile-ID run instead.
  if (!getState().authentication.bioInProgress) return;
  endRun();
  // The superseded attempt ends silently as `cancelled`, so the state has to be reset here.
  dispatch({ type: 'AUTH_BIO_CANCELLED' });
};
