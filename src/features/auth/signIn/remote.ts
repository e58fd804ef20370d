// Sign-in and re-authentication with Smart-ID or Mobile-ID.

import { phoneTime } from '@/core/clock';
import { AuthenticationMethods } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { dispatch } from '@/core/store/store';
import {
  initiateMobileIdAuthentication,
  waitMobileIdAuthenticationResult,
} from '@/features/auth/identification/mobileId';
import { PIN_OR_PAN, type Purpose } from '@/features/auth/identification/purpose';
import {
  initiateSmartIdAuthentication,
  waitSmartIdAuthenticationResult,
} from '@/features/auth/identification/smartId';
import type { AuthenticationResult } from '@/features/auth/tokens/tokenExchange';
import { i18n } from '@/i18n/i18n';
import { beginSession, type Callback, type Identity, reportFailedIdentification } from './outcome';
import { beginRun, cancelRun } from './run';

/** Ninety days after such a sign-in a biometric one is no longer enough. */
const BIOMETRIC_PERIOD = 90 * 24 * 60 * 60 * 1000;

/**
 * What differs between the two methods. The start functions bind the codes and the purpose into
 * `initiate`, so that `identify` can treat both alike.
 */
type Identification = {
  name: 'Smart-ID' | 'Mobile-ID';
  initiate: (requestId: string, language: string) => Promise<string>;
  wait: (requestId: string) => Promise<AuthenticationResult>;
  /**
   * Smart-ID leaves the phone number out rather than empty: `rememberPerson` then keeps the number
   * already known for the same person.
   */
  person: { authenticationMethod: AuthenticationMethods; personalCode: string; phoneNumber?: string };
  purpose: Purpose;
  isReauthentication: boolean;
};

/**
 * Runs one attempt: `askUser` shows the verification code and waits for the user's answer, then
 * `onResult` or `onFailed` makes an `Identity` of it. A superseded run ends as `cancelled` without
 * touching the store; one cancelled by the user still resets it.
 */
const identify = async (identification: Identification): Promise<Identity> => {
  const { name, initiate, wait, person, purpose, isReauthentication } = identification;
  const run = beginRun(person.personalCode, purpose);
  dispatch({ type: 'AUTH_STARTED' });
  dispatch({ type: 'SET_CANCELLATION_FINISHED', payload: false });

  const askUser = async () => {
    const verificationCode = await initiate(run.requestId, i18n.language);
    // A late code must not replace the one that a newer run is showing.
    if (run.isOver()) return undefined;
    dispatch({ type: 'CODE_RECEIVED', payload: verificationCode });
    return wait(run.requestId);
  };

  const onUnsuccessful = (): Identity => {
    registerMatomoEvent('Authentication', `${name} - Log in was unsuccessfully`);
    dispatch({ type: 'AUTH_FAILED' });
    dispatch({ type: 'SET_CANCELLATION_FINISHED', payload: true });
    return run.isCancelled() ? 'cancelled' : {};
  };

  const onFailed = async (failure: unknown): Promise<Identity> => {
    if (run.isOver()) return 'cancelled';
    // A failed re-authentication sends no analytics event, and its state is reset by
    // `CANCEL_LOGIN` instead of `AUTH_FAILED`.
    if (isReauthentication) dispatch({ type: 'CANCEL_LOGIN' });
    else onUnsuccessful();
    // An error that follows the user's own cancellation is neither counted nor shown.
    return run.isCancelled() ? 'cancelled' : reportFailedIdentification(failure, isReauthentication);
  };

  const onResult = async (result?: AuthenticationResult): Promise<Identity> => {
    if (!result || run.isOver()) return 'cancelled';
    // Cancelling wins even over a confirmed result, as long as the session hasn't been opened.
    if (!result.authenticated || run.isCancelled()) return onUnsuccessful();
    if (result.accessToken && !isReauthentication) {
      registerMatomoEvent('Authentication', `${name} - Log in was successfully`);
      // The period is 7,776,000,000 ms, counted from the phone's time at this sign-in. A
      // re-authentication doesn't extend it, since that branch remembers nobody.
      const bioEnabledTimer = new Date(phoneTime() + BIOMETRIC_PERIOD);
      await beginSession(result, { ...person, personalCodeCountry: 'EE', bioEnabledTimer }, run);
      // `beginSession` returns quietly when the user cancels while the tokens are being stored, so
      // the check is repeated. If a newer run has begun meanwhile, the state is no longer this
      // run's to reset.
      if (run.isCancelled() && !run.isOver()) return onUnsuccessful();
    } else dispatch({ type: 'REAUTH_SUCCESS', payload: result.authenticationCode });
    return 'confirmed';
  };

  return askUser().then(onResult, onFailed);
};

export const startSmartId = (
  personalCode: string,
  purpose: Purpose = PIN_OR_PAN.NONE,
  callback?: Callback,
) => {
  // The promise isn't returned: the caller learns the outcome only through the callback, and
  // without one `then` passes the value on unused.
  void identify({
    name: 'Smart-ID',
    initiate: (requestId, language) =>
      initiateSmartIdAuthentication(personalCode, requestId, language, purpose),
    wait: waitSmartIdAuthenticationResult,
    person: { authenticationMethod: AuthenticationMethods.sID, personalCode },
    purpose,
    isReauthentication: callback !== undefined,
  }).then(callback);
};

export const startMobileId = (
  personalCode: string,
  phoneNumber: string,
  purpose: Purpose = PIN_OR_PAN.NONE,
  callback?: Callback,
) => {
  void identify({
    name: 'Mobile-ID',
    initiate: (requestId, language) =>
      initiateMobileIdAuthentication(personalCode, phoneNumber, requestId, language, purpose),
    wait: waitMobileIdAuthenticationResult,
    person: { authenticationMethod: AuthenticationMethods.mID, personalCode, phoneNumber },
    purpose,
    isReauthentication: callback !== undefined,
  }).then(callback);
};

/** Takes effect before the next poll; the identification then ends as unsuccessful. */
export const cancel = (callback?: () => void) => {
  // Marks the run first, so that whatever the callback or the dispatch sets off already finds it
  // cancelled.
  cancelRun();
  if (callback) callback();
  else dispatch({ type: 'CANCEL_LOGIN' });
};
