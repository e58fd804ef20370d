// Sign-in and re-authentication with Smart-ID or Mobile-ID.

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
import { beginSession, type Callback, reportFailedIdentification } from './outcome';
import { beginRun, cancelRun } from './run';

/** Ninety days after such a sign-in a biometric one is no longer enough. */
const BIOMETRIC_PERIOD = 90 * 24 * 60 * 60 * 1000;

type Identification = {
  name: 'Smart-ID' | 'Mobile-ID';
  initiate: (requestId: string, language: string) => Promise<string>;
  wait: (requestId: string) => Promise<AuthenticationResult>;
  person: { authenticationMethod: AuthenticationMethods; personalCode: string; phoneNumber?: string };
  purpose: Purpose;
  callback?: Callback;
};

const identify = async ({ name, initiate, wait, person, purpose, callback }: Identification) => {
  const run = beginRun(person.personalCode, purpose);
  dispatch({ type: 'AUTH_STARTED' });
  dispatch({ type: 'SET_CANCELLATION_FINISHED', payload: false });

  const askUser = async () => {
    const verificationCode = await initiate(run.requestId, i18n.language);
    if (run.isOver()) return undefined;
    dispatch({ type: 'CODE_RECEIVED', payload: verificationCode });
    return wait(run.requestId);
  };

  const onUnsuccessful = () => {
    registerMatomoEvent('Authentication', `${name} - Log in was unsuccessfully`);
    dispatch({ type: 'AUTH_FAILED' });
    dispatch({ type: 'SET_CANCELLATION_FINISHED', payload: true });
  };

  const onFailed = async (failure: unknown) => {
    if (run.isOver()) return;
    if (callback) {
      dispatch({ type: 'CANCEL_LOGIN' });
      callback(false);
      return;
    }
    onUnsuccessful();
    if (!run.isCancelled()) await reportFailedIdentification(failure);
  };

  const onResult = async (result?: AuthenticationResult) => {
    if (!result || run.isOver()) return;
    const { authenticated, accessToken, authenticationCode } = result;
    if (!authenticated || run.isCancelled()) {
      onUnsuccessful();
    } else if (accessToken && !callback) {
      registerMatomoEvent('Authentication', `${name} - Log in was successfully`);
      const bioEnabledTimer = new Date(Date.now() + BIOMETRIC_PERIOD);
      await beginSession(result, { ...person, personalCodeCountry: 'EE', bioEnabledTimer }, run);
      if (run.isCancelled() && !run.isOver()) onUnsuccessful();
    } else {
      dispatch({ type: 'REAUTH_SUCCESS', payload: authenticationCode });
      if (accessToken) callback?.(true, accessToken);
      else callback?.();
    }
  };

  await askUser().then(onResult, onFailed);
};

export const startSmartId = (
  personalCode: string,
  purpose: Purpose = PIN_OR_PAN.NONE,
  callback?: Callback,
) => {
  void identify({
    name: 'Smart-ID',
    initiate: (requestId, language) =>
      initiateSmartIdAuthentication(personalCode, requestId, language, purpose),
    wait: waitSmartIdAuthenticationResult,
    person: { authenticationMethod: AuthenticationMethods.sID, personalCode },
    purpose,
    callback,
  });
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
    callback,
  });
};

/** Takes effect before the next poll; the identification then ends as unsuccessful. */
export const cancel = (callback?: () => void) => {
  cancelRun();
  if (callback) callback();
  else dispatch({ type: 'CANCEL_LOGIN' });
};
