// Biometric sign-in works only while the phone's sensor, its key pair and the bank's record of the key agree.
// Any of them can change outside the application; this check disables what no longer works.
import { useEffect, useEffectEvent, useRef } from 'react';
import {
  changeConfiguration,
  getConfiguration,
  resetBiometricLastPerson,
} from '@/core/configuration/configurationRecord';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { AuthenticationMethods } from '@/core/enumerations';
import { isTokenExpired } from '@/core/network/tokens';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { CERTIFICATES_VALID, getItemData } from '@/core/storage';
import { setBioCheckLoading } from '@/core/store/misc';
import { onSignOut } from '@/core/store/onSignOut';
import { useAuthenticationStateSelector, useAuthenticationTokenSelector } from '@/core/store/selectors';
import { currentSession } from '@/core/store/session';
import { updateBiometricHardwareSettings } from '@/core/store/settings';
import { dispatch, getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { fallbackUnknownKey, showFailure } from '@/features/auth/failureMessage';
import { signOut } from '@/features/auth/session/signOut';
import * as appState from '@/platform/appState';
import { isRooted } from '@/platform/device';
import { captureMessage } from '@/platform/errorReports';
import {
  checkIfBiometricsAvailable,
  checkIfBiometricsHardwareAvailable,
  checkIfKeysExist,
  deleteBiometricKey,
  isBiometricsEnrolled,
} from './deviceBiometrics';
import { isKeyRegistered } from './isKeyRegistered';

/** Only the first check of a session has a loader: later ones would take away what the user is in the middle of. */
let needsLoader = true;
onSignOut(() => {
  needsLoader = true;
});

/** A biometric sign-in has just proved the key. */
export const skipNextLoader = () => {
  needsLoader = false;
};

const switchOffBiometrics = () =>
  changeConfiguration(({ lastPerson }) => ({
    lastPerson: lastPerson && { ...lastPerson, bioEnabled: false },
  }));

const deleteKey = async (accessToken: string) => {
  await deleteBiometricKey(accessToken);
  switchOffBiometrics();
};

const signOutBiometricUser = async (failure: string) => {
  signOut();
  showFailure(await fallbackUnknownKey(failure));
};

type Invalidation = { failure?: string; method?: AuthenticationMethods };

const invalidateKey = (
  finding: 1 | 2 | 3,
  { failure = 'BIO_SIGNATURE_INVALIDATED', method }: Invalidation = {},
) => {
  captureMessage(`Reset biometric because of invalidation ${finding}`);
  if (getConfiguration().lastPerson?.authenticationMethod === AuthenticationMethods.bio) {
    void signOutBiometricUser(failure);
  }
  captureMessage('Reset biometric because of invalidation', 'warning');
  resetBiometricLastPerson(method === AuthenticationMethods.bio ? undefined : method);
  switchOffBiometrics();
};

const readPhone = async () => {
  const [hasHardware, certificatesValid, isBroken, hasKeys, isAvailable] = await Promise.all([
    checkIfBiometricsHardwareAvailable(),
    getItemData(CERTIFICATES_VALID),
    isRooted(),
    checkIfKeysExist(),
    checkIfBiometricsAvailable(),
  ]);
  return { mayOffer: hasHardware && certificatesValid === 'true' && !isBroken, hasKeys, isAvailable };
};

const readRegistration = async (accessToken: string) => {
  const [isEnrolled, isRegistered, registrationRuns] = await Promise.all([
    isBiometricsEnrolled(),
    isKeyRegistered(accessToken),
    getItemData('skipBioKeyDelete'),
  ]);
  return { isEnrolled, isRegistered, isRegistering: registrationRuns === 'true' };
};

type Facts = {
  hasKeys: boolean;
  isAvailable: boolean;
  isEnrolled: boolean;
  isRegistered: boolean;
  isRegistering: boolean;
};

export const findMismatches = (facts: Facts) => {
  const { hasKeys, isAvailable, isEnrolled, isRegistered, isRegistering } = facts;
  return {
    isDroppedByBank: !isRegistered && !isRegistering,
    isUnusable: hasKeys ? !isAvailable || !isEnrolled : isRegistered,
  };
};

const dropMismatchedKey = (facts: Facts, method: AuthenticationMethods | undefined, accessToken: string) => {
  const { isDroppedByBank, isUnusable } = findMismatches(facts);
  const { hasKeys, isAvailable, isEnrolled, isRegistered } = facts;
  const track = (action: string) => registerMatomoEvent('Delete Biometrics', `DELETE biometrics ${action}`);
  if (isDroppedByBank) {
    if (hasKeys) track('isAuthenticated and app knows its on but on the database its already off');
    invalidateKey(2, { failure: 'BIO_USER_NOT_FOUND', method });
  }
  if (isUnusable) {
    const isKeyUseless = `(${!isAvailable} || ${!isEnrolled}) && ${hasKeys}`;
    track(`on checkBioPublicKey: (${isKeyUseless}) || (${!hasKeys} && ${isRegistered})`);
    invalidateKey(3);
  }
  if (isUnusable || (isDroppedByBank && hasKeys)) deleteKey(accessToken).catch(noop);
};

const compareWithBank = async (accessToken: string) => {
  const session = currentSession();
  const { authenticated } = getState().authentication;
  const { mayOffer, ...key } = await readPhone();
  if (session.aborted) return;
  dispatch(updateBiometricHardwareSettings(mayOffer));
  // Nobody waits for what the bank knows of the key: payments need neither.
  dispatch(setBioCheckLoading(false));

  const { authenticationMethod: method, bioEnabled } = getConfiguration().lastPerson ?? {};
  const isSensorLost = key.hasKeys && !key.isAvailable && method === AuthenticationMethods.bio;
  if (isSensorLost) invalidateKey(1);

  const isRegistered = authenticated && bioEnabled;
  const facts = isRegistered && { ...key, ...(await readRegistration(accessToken)) };
  // The lost sensor has ended the session itself.
  if (session.aborted && !isSensorLost) return;
  if (facts) dropMismatchedKey(facts, method, accessToken);
};

const canCheck = () => {
  const { accessToken, exp } = getState().tokens;
  return Boolean(accessToken) && !isTokenExpired(exp) && appState.currentState() === 'active';
};

/** One check. Does nothing in the background or while signed out. */
export const checkBioPublicKey = async () => {
  if (!canCheck()) return;
  if (needsLoader) dispatch(setBioCheckLoading(true));
  needsLoader = false;
  try {
    await compareWithBank(getState().tokens.accessToken ?? '');
  } catch {
    // Without a response the key's state is unknown, so nothing is deleted.
  }
  dispatch(setBioCheckLoading(false));
};

/** Checks after every sign-in, when biometrics are switched on or off, and on each return to the foreground. */
export const useBiometricKeyCheck = () => {
  const { authenticated } = useAuthenticationStateSelector();
  const tokens = useAuthenticationTokenSelector();
  const bioEnabled = useConfiguration('lastPerson')?.bioEnabled;
  // Until it can run: with an expired token it waits for the next one.
  const isDue = useRef(true);

  const check = useEffectEvent(() => {
    if (canCheck()) isDue.current = false;
    void checkBioPublicKey();
  });

  useEffect(() => check(), [authenticated, bioEnabled]);

  useEffect(() => {
    const subscription = appState.addListener((state) => {
      if (state !== 'active') isDue.current = true;
      check();
    });
    if (isDue.current) check();
    return () => subscription.remove();
  }, [tokens]);
};
