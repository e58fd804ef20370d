// Checks that the bank trusts the phone's key store, and deletes a biometric key that was disabled while signed
// out.

import { registerMatomoEvent } from '@/core/reporting/analytics';
import { getItemData, removeItemData, SHOULD_DELETE_BIO } from '@/core/storage';
import { updateBiometricHardwareSettings } from '@/core/store/settings';
import { dispatch, getState } from '@/core/store/store';
import { deleteBiometricKey, isBiometricsEnrolled } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { androidCertsPreCheck } from '@/features/auth/biometrics/keys/keyAttestation';
import { addBreadcrumb } from '@/platform/errorReports';

const LONGEST_WAIT = 10_000;

const ask = async () => {
  const isTrusted = await androidCertsPreCheck(getState().tokens.accessToken ?? '');
  if (await isBiometricsEnrolled()) {
    registerMatomoEvent('AndroidCertValidation', `Android preCheck function result ${isTrusted}`);
  }
  const message = `certspreCheck function returned ${isTrusted}`;
  addBreadcrumb({ category: 'certsPreCheck', message, level: 'info' });
  if (isTrusted) dispatch(updateBiometricHardwareSettings(true));
  return isTrusted;
};

/** Undefined when the bank doesn't answer in time. */
export const isAndroidCertsValid = () =>
  Promise.race([
    ask().catch(() => undefined),
    new Promise<undefined>((resolve) => setTimeout(() => resolve(undefined), LONGEST_WAIT)),
  ]);

/** A deletion that fails is tried again after the next sign-in. */
export const deleteBio = async () => {
  const { accessToken } = getState().tokens;
  if (!accessToken || (await getItemData(SHOULD_DELETE_BIO)) !== 'true') return;
  registerMatomoEvent('Disable Biometrics', 'Disable biometrics because SHOULD_DELETE was true');
  await deleteBiometricKey(accessToken);
  await removeItemData(SHOULD_DELETE_BIO);
};
