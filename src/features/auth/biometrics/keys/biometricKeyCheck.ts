// Biometric sign-in works only while the phone's sensor, its key pair and the bank's record of the key agree.
// Any of them can change outside the application; this check disables what no longer works.
import { useEffect } from 'react';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import {
  changeConfiguration,
  configurationOperations,
  getConfiguration,
} from '@/core/configuration/configurationRecord';
import { AuthenticationMethods } from '@/core/enumerations';
import { isTokenExpired } from '@/core/network/tokens';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { CERTIFICATES_VALID, getItemData } from '@/core/storage';
import { setBioCheckLoading } from '@/core/store/misc';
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
  checkIfBiometricKeysExistOnDatabase,
  checkIfBiometricsAvailable,
  checkIfBiometricsHardwareAvailable,
  checkIfKeysExist,
  deleteBiometricKey,
  isBiometricsEnrolled,
} from './deviceBiometrics';

/** Lets the signed-out screens render first. */
const MESSAGE_DELAY = 1500;

/** The application has started or been in the background since the last check. */
let isPending = true;
let showsLoader = true;
/** An invalidation hides the loader itself. */
let keepsLoader = false;

/** The check right after a biometric sign-in shows no loader. */
export const skipNextLoader = () => {
  showsLoader = false;
};

const switchOffBiometrics = () =>
  changeConfiguration(({ lastPerson }) => ({
    lastPerson: lastPerson && { ...lastPerson, bioEnabled: false },
  }));

const deleteKey = async (accessToken: string) => {
  await deleteBiometricKey(accessToken);
  switchOffBiometrics();
};

type Invalidation = { keepLoader?: boolean; failure?: string; method?: AuthenticationMethods };

const signOutBiometricUser = async (failure: string) => {
  signOut();
  const message = await fallbackUnknownKey(failure);
  setTimeout(() => showFailure(message), MESSAGE_DELAY);
};

export const invalidateBiometricData = ({
  keepLoader = false,
  failure = 'BIO_SIGNATURE_INVALIDATED',
  method,
}: Invalidation = {}) => {
  keepsLoader = keepLoader;
  if (getConfiguration().lastPerson?.authenticationMethod === AuthenticationMethods.bio) {
    void signOutBiometricUser(failure);
  }
  captureMessage('Reset biometric because of invalidation', 'warning');
  configurationOperations.resetBiometricLastPerson(method === AuthenticationMethods.bio ? undefined : method);
  setTimeout(() => {
    dispatch(setBioCheckLoading(false));
    keepsLoader = false;
    switchOffBiometrics();
  }, MESSAGE_DELAY);
};

const report = (invalidation: 1 | 2 | 3) =>
  captureMessage(`Reset biometric because of invalidation ${invalidation}`);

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
  const [isEnrolled, { isTurnedOnServer }, registrationRuns] = await Promise.all([
    isBiometricsEnrolled(),
    checkIfBiometricKeysExistOnDatabase(accessToken),
    getItemData('skipBioKeyDelete'),
  ]);
  return { isEnrolled, isRegistered: isTurnedOnServer, isRegistering: registrationRuns === 'true' };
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

const compareWithBank = async (accessToken: string) => {
  const session = currentSession();
  const { authenticated } = getState().authentication;
  const { mayOffer, hasKeys, isAvailable } = await readPhone();
  if (session.aborted) return;
  dispatch(updateBiometricHardwareSettings(mayOffer));

  const { authenticationMethod: method, bioEnabled } = getConfiguration().lastPerson ?? {};
  const isSensorLost = hasKeys && !isAvailable && method === AuthenticationMethods.bio;
  if (isSensorLost) {
    report(1);
    invalidateBiometricData({ keepLoader: true });
  }

  if (authenticated && bioEnabled) {
    const facts = { hasKeys, isAvailable, ...(await readRegistration(accessToken)) };
    if (session.aborted && !isSensorLost) return;
    const { isDroppedByBank, isUnusable } = findMismatches(facts);
    if (isDroppedByBank) {
      report(2);
      invalidateBiometricData({ failure: 'BIO_USER_NOT_FOUND', method });
    }
    if (isUnusable) {
      report(3);
      invalidateBiometricData();
    }
    if (isUnusable || (isDroppedByBank && hasKeys)) {
      registerMatomoEvent(
        'Delete Biometrics',
        `DELETE biometrics on checkBioPublicKey: ${JSON.stringify(facts)}`,
      );
      deleteKey(accessToken).catch(noop);
    }
    if (isUnusable) return;
  }
  if (!keepsLoader) dispatch(setBioCheckLoading(false));
};

/** One check. Does nothing in the background or while signed out. */
export const checkBioPublicKey = async (newState?: appState.ApplicationState) => {
  if (newState && newState !== 'active') isPending = true;
  const { accessToken, exp } = getState().tokens;
  if (!accessToken || isTokenExpired(exp) || appState.currentState() !== 'active') return;

  if (showsLoader) dispatch(setBioCheckLoading(true));
  isPending = false;
  try {
    await compareWithBank(accessToken);
    showsLoader = true;
  } catch {
    // Without a response the key's state is unknown, so nothing is deleted.
    dispatch(setBioCheckLoading(false));
  }
};

/** Checks after every sign-in, when biometrics are switched on or off, and on each return to the foreground. */
export const useBiometricKeyCheck = () => {
  const { authenticated } = useAuthenticationStateSelector();
  const tokens = useAuthenticationTokenSelector();
  const bioEnabled = useConfiguration().state.lastPerson?.bioEnabled;

  useEffect(() => {
    void checkBioPublicKey();
  }, [authenticated, bioEnabled]);

  useEffect(() => {
    const subscription = appState.addListener((state) => void checkBioPublicKey(state));
    if (isPending) void checkBioPublicKey();
    return () => subscription.remove();
  }, [tokens]);
};
