// Identifies the last user with the method that they used last.
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { AuthenticationMethods } from '@/core/enumerations';
import { dispatch } from '@/core/store/store';
import { PIN_OR_PAN, type Purpose } from '@/features/auth/identification/purpose';
import { OAUTH_CLIENT_ID } from '@/features/auth/tokens/oauthClient';
import { activateBackend, Backend, setAccessToken } from '@/features/auth/tokens/tokenExchange';
import { startBiometric } from './biometric';
import type { Callback } from './outcome';
import { startMobileId, startSmartId } from './remote';

/**
 * Picks the start function by the remembered method. With nobody remembered no run begins, and the
 * callback gets an empty failure at once, before this function returns.
 */
export const startLastKnownAuthentication = (
  purpose: Purpose = PIN_OR_PAN.NONE,
  backend: Backend = Backend.OAUTH2,
  callback?: Callback,
) => {
  const { lastPerson } = getConfiguration();
  if (!lastPerson) return callback?.({});
  const { authenticationMethod, personalCode, personalCodeCountry, phoneNumber } = lastPerson;
  // Chosen before the start, because `beginRun` may still override it: any truthy purpose switches
  // to `Backend.EAPI`, also after the biometric case has set OAUTH2.
  activateBackend(backend);
  switch (authenticationMethod) {
    case AuthenticationMethods.mID:
      startMobileId(personalCode, phoneNumber, purpose, callback);
      break;
    case AuthenticationMethods.sID:
      startSmartId(personalCode, purpose, callback);
      break;
    case AuthenticationMethods.bio:
      // A plain identification with the key is a full sign-in, regardless of the caller.
      activateBackend(Backend.OAUTH2);
      startBiometric(OAUTH_CLIENT_ID, personalCode, personalCodeCountry, purpose, callback);
  }
};

export interface Reauthentication {
  purpose?: Purpose;
  /**
   * Its presence is what makes the start functions treat the identification as a
   * re-authentication. Without it, a result with an access token opens a session.
   */
  callback?: Callback;
  /** In place of the method that the user last signed in with. */
  method?: 'SMARTID' | 'MOBILEID';
}

/** Identifies the signed-in user. */
export const startReAuthentication = (
  accessToken: string,
  { purpose = PIN_OR_PAN.NONE, callback, method }: Reauthentication,
) => {
  dispatch({ type: 'SET_REAUTHENTICATE' });
  setAccessToken(accessToken);
  const { lastPerson } = getConfiguration();
  // A given method still needs the remembered person's code. Without that person this path is
  // taken too, and the callback gets an empty failure.
  if (!method || !lastPerson) return startLastKnownAuthentication(purpose, Backend.EAPI, callback);
  activateBackend(Backend.EAPI);
  if (method === 'SMARTID') startSmartId(lastPerson.personalCode, purpose, callback);
  else startMobileId(lastPerson.personalCode, lastPerson.phoneNumber, purpose, callback);
};
