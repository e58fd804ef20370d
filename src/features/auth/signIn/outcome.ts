// Handles an identification's result: opens a session and remembers the person, or shows an error.

import { restartDoubts } from '@/core/changes/doubts';
import { endAllWaits } from '@/core/changes/waits';
import type { LastPerson } from '@/core/configuration/configuration';
import {
  changeConfiguration,
  clearConfiguration,
  getConfiguration,
} from '@/core/configuration/configurationRecord';
import { removeItemData, removeItems } from '@/core/storage';
import { onAction } from '@/core/store/onAction';
import { getState } from '@/core/store/store';
import { checkIdentityCode } from '@/core/validation/personalCode';
import { noop } from '@/core/values';
import {
  failureText,
  fallbackUnknownKey,
  resetUnusableKey,
  showFailure,
} from '@/features/auth/failureMessage';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { openSession } from '@/features/auth/session/openSession';
import { getClientId, storeClientIdToStorage } from '@/features/auth/tokens/clientId';
import { endLongSessionOfOthers, renewLongSession } from '@/features/auth/tokens/longSession';
import { type AuthenticationResult, Refusal } from '@/features/auth/tokens/tokenExchange';
import { translateMessage } from '@/i18n/i18n';
import type { Run } from './run';

/**
 * `cancelled` also after a sign-out, and when another identification has taken this one's place. A failure has a
 * `reason`, in the user's language, unless nobody knows it or it was the user who has refused.
 */
export type Identity = 'confirmed' | 'cancelled' | { reason?: string };

/** Passed for a re-authentication, which leaves the session as it is. Called exactly once. */
export type Callback = (identity: Identity) => void;

type IdentifiedPerson = Pick<LastPerson, 'authenticationMethod' | 'personalCode' | 'personalCodeCountry'> &
  Partial<LastPerson>;

/** Another person inherits nothing: neither the phone number, which goes into every sign request, nor the key. */
export const rememberPerson = (person: IdentifiedPerson) =>
  changeConfiguration(({ lastPerson }) => ({
    lastPerson: {
      name: '',
      phoneNumber: '',
      ...(lastPerson?.personalCode === person.personalCode && lastPerson),
      ...person,
      previouslyAuthenticatedPersonId: lastPerson?.personalCode,
      userLoggedOut: false,
      manualLogout: false,
    },
  }));

/** What the signed-in person has entered: their personal code or the username that the bank has given them. */
let enteredId = '';
onAction(({ type }) => {
  if (type === 'LOGOUT') enteredId = '';
});

/** Whether the id, which the bank may know as a username, is what the person has signed in with. */
export const hasSignedInAs = (id: string) => id !== '' && id === enteredId;

/** The personal code of whoever has signed in with their username again. Otherwise it comes with their profile. */
const findPersonalCode = async (id: string, clientId: string) => {
  const isSamePerson = !checkIdentityCode(id) && clientId !== '' && clientId === (await getClientId());
  return (isSamePerson && getConfiguration().lastPerson?.personalCode) || id;
};

export const beginSession = async (
  result: AuthenticationResult,
  person: IdentifiedPerson,
  { isOver, isCancelled }: Run,
) => {
  const personalCode = await findPersonalCode(person.personalCode, result.clientId);
  const isKept = await keepTokens(result, () => isOver() || isCancelled());
  if (!isKept) return;
  // Also without one: the last person's must not stay.
  void storeClientIdToStorage(result.clientId);
  // A payment from elsewhere may have been confirmed before the sign-in.
  if (personalCode !== getConfiguration().lastPerson?.personalCode) {
    endAllWaits();
    restartDoubts();
  }
  // The name is filled in when the profile loads.
  rememberPerson({ ...person, personalCode, name: '' });
  enteredId = person.personalCode;
  openSession(result);
  // The user doesn't wait for it.
  endLongSessionOfOthers(result.clientId)
    .then(() => renewLongSession(result.clientId, result.accessToken))
    .catch(noop);
};

const TOLERATED_FAILURES = 10;
let failures = 0;

export const forgetFailures = () => {
  failures = 0;
};

/** Clears local data: after that many refused sign-ins, the phone may be in the wrong hands. */
const clearStorage = async () => {
  // First: a change of the configuration writes the whole of it.
  clearConfiguration();
  await removeItems(() => true);
  await Promise.all(['accessToken', 'codeVerifier'].map(removeItemData));
};

const countFailure = (failure: unknown) => {
  if (getState().authentication.authenticated || !(failure instanceof Refusal)) return;
  failures += 1;
  if (failures === TOLERATED_FAILURES) clearStorage().catch(noop);
};

/** Shows why a sign-in has failed. Whoever has asked the signed-in user to identify themselves shows it in their own place. */
export const reportFailedIdentification = async (
  failure: unknown,
  isReauthentication = false,
): Promise<Identity> => {
  countFailure(failure);
  const text = failureText(failure);
  const isRefusedByUser = text.endsWith('.user_cancelled');
  if (text === 'BIO_SIGNATURE_CANCELED' || (isReauthentication && isRefusedByUser)) return {};
  const key = await fallbackUnknownKey(text);
  // A signed-in user's key is left to its next check, which also ends the session.
  if (!isReauthentication) {
    resetUnusableKey(failure);
    showFailure(key);
  }
  return key === 'errors.technical' ? {} : { reason: translateMessage(key) };
};
