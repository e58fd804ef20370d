// Signs in silently with the phone's long session.

import { fetchLoggedInScreens } from '@/app/navigation/loggedInScreens';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { getParsedItem, LONG_SESSION_ENABLED } from '@/core/storage';
import { currentSession } from '@/core/store/session';
import { updateBiometricHardwareSettings } from '@/core/store/settings';
import { dispatch, getState } from '@/core/store/store';
import { noop } from '@/core/values';
import {
  checkIfBiometricsHardwareAvailable,
  isBiometricsEnrolled,
} from '@/features/auth/biometrics/keys/deviceBiometrics';
import { androidCertsPreCheck } from '@/features/auth/biometrics/keys/keyAttestation';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { openSession } from '@/features/auth/session/openSession';
import {
  deleteLongSessionToken,
  disableLongSession,
  getActiveLongSessionToken,
  registerLongSessionToken,
} from '@/features/auth/tokens/longSession';

/** The phone's secure store may need a moment after the start of the application. */
const RETRY_DELAY = 500;

/** A user is signed in, or a manual sign-in is in progress. */
const isSignedInOrSigningIn = () => {
  const { authenticated, inProgress, bioInProgress } = getState().authentication;
  return authenticated || inProgress || bioInProgress;
};

const onLongSessionResult = async (longSessionToken: string) => {
  const session = currentSession();
  const tokens = await registerLongSessionToken(longSessionToken);
  // After a network error the long session may still be valid, and a manual sign-in renews it.
  if (!tokens || isSignedInOrSigningIn()) return;
  if (!tokens.accessToken) {
    await deleteLongSessionToken();
    return;
  }
  if (!(await keepTokens(tokens, () => session.aborted || isSignedInOrSigningIn()))) return;
  changeConfiguration({ tourHasShown: true });
  // Nobody was identified, so this sign-in approves no card payment.
  dispatch({ type: 'AUTH_MASTERCARD_FLOW', payload: { masterCardAuth: false } });
  openSession(tokens);
};

/** Biometric sign-in makes the long session unnecessary. */
const canUseBiometrics = async (longSessionToken: string) => {
  if (!(await checkIfBiometricsHardwareAvailable())) return false;
  const isTrusted = await androidCertsPreCheck(longSessionToken);
  if (isTrusted) dispatch(updateBiometricHardwareSettings(true));
  if (await isBiometricsEnrolled()) {
    registerMatomoEvent('AndroidCertValidation', `Android preCheck function result ${isTrusted}`);
  }
  return isTrusted;
};

const signInWith = async (longSessionToken: string) => {
  if (await canUseBiometrics(longSessionToken)) {
    await deleteLongSessionToken();
    await disableLongSession(longSessionToken);
    return;
  }
  const isWanted = await getParsedItem<boolean>(LONG_SESSION_ENABLED).catch(noop);
  if (!isWanted) return;
  fetchLoggedInScreens().catch(noop);
  await onLongSessionResult(longSessionToken).catch(noop);
};

const checkForLongSessionAvailability = async () => {
  if (isSignedInOrSigningIn()) return;
  const token = await getActiveLongSessionToken();
  if (token) await signInWith(token);
};

const attempt = async () => {
  const token = await getActiveLongSessionToken();
  if (token) await signInWith(token);
  else setTimeout(() => checkForLongSessionAvailability().catch(noop), RETRY_DELAY);
};

let running: Promise<void> | undefined;

/** Resolves when the sign-in has succeeded or been given up. Rejects when the device checks fail. */
export const tryLongSessionLogin = async () => {
  if (isSignedInOrSigningIn()) return;
  running ??= attempt().finally(() => {
    running = undefined;
  });
  await running;
};
