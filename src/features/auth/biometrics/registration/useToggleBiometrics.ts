// Turns biometric sign-in on or off, once the user has confirmed it.

import FingerprintPatternIcon from 'lucide/dist/esm/icons/fingerprint-pattern.mjs';
import { useAction } from '@/banking/requests/useAction';
import { getConfiguration, resetBiometricLastPerson } from '@/core/configuration/configurationRecord';
import { openSecuritySettingsView } from '@/core/device/permissions';
import { AuthenticationMethods, BiometricsType } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { SHOULD_DELETE_BIO, setItemData } from '@/core/storage';
import { setBiometricsToggleLoading } from '@/core/store/misc';
import { dispatch, getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import {
  checkIfBiometricKeysExistOnDatabase,
  checkIfCorrectBioTypeIsEnrolled,
  deleteBiometricKey,
  getBiometricsType,
} from '@/features/auth/biometrics/keys/deviceBiometrics';
import { failureText } from '@/features/auth/failureMessage';
import { t } from '@/i18n/i18n';
import { captureMessage } from '@/platform/errorReports';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';

/**
 * Read at the moment of each call rather than kept, so a request carries the token that the store
 * holds then.
 */
const accessToken = () => getState().tokens.accessToken ?? '';

/**
 * The texts have no variant for `none`, so an unknown type gets the Android wording. A failed
 * lookup counts as `none` and takes the same way, so a question can still be asked.
 */
const typeInTexts = async () => {
  const type = await getBiometricsType().catch(() => BiometricsType.none);
  return type === BiometricsType.none ? BiometricsType.android : type;
};

/** If the request to delete the key fails, it is deleted after the next sign-in. */
const disableKey = () =>
  deleteBiometricKey(accessToken()).catch((error: unknown) => {
    // Only this failure sets the flag; others are dropped. Because the rejection is handled here,
    // `turnOff` can leave the promise unawaited.
    if (failureText(error) === 'BIO_KEYS_NOT_DELETED_DB') void setItemData(SHOULD_DELETE_BIO, 'true');
  });

/** A phone has only one key, and deleting the old one later would delete the new one too. */
const dropRegisteredKey = async () => {
  // The bank is asked rather than the local configuration, which may say that biometrics are off
  // while a key is still registered.
  const { isTurnedOnServer } = await checkIfBiometricKeysExistOnDatabase(accessToken());
  if (isTurnedOnServer) {
    registerMatomoEvent('Disable Biometrics', 'Disable biometrics before registering a new one');
    // A failed deletion is ignored, and the registration goes ahead.
    await deleteBiometricKey(accessToken()).catch(noop);
  }
  // `turnOn` starts a registration only on exactly `true`, so a run that ends without this value
  // starts none.
  return true;
};

/**
 * Gives one action for both directions. The configuration decides which way it goes, and the busy
 * flag in the store covers the time from the user's consent until the registration ends.
 */
export const useToggleBiometrics = () => {
  const { closeAllOpenModals } = useModalProvider();
  const { confirm } = useDialogs();
  const { showTechnicalError } = useErrorMessages();
  const { logout } = useAuthenticationApi();
  const preparation = useAction((bank) => bank.waitFor(dropRegisteredKey));

  // Resolves to whether the user confirmed. The text keys combine the question with the biometrics
  // type, as in `settings.biometrics.notset.<type>.title`. Only the offer to enable has the
  // fingerprint icon; the other two are shown with the failure status.
  const ask = async (
    question: 'enable.confirmation' | 'delete.confirmation' | 'notset',
    showCloseButton = true,
  ) => {
    closeAllOpenModals();
    const texts = `settings.biometrics.${question}.${await typeInTexts()}` as const;
    return confirm({
      title: t(`${texts}.title`),
      details: t(`${texts}.details`),
      showCloseButton,
      ...(question === 'enable.confirmation' ? { icon: FingerprintPatternIcon } : { status: 'failure' }),
    });
  };

  // Changes nothing until the user confirms. After that the local state is reset without waiting
  // for the bank, so biometrics are off here even if the deletion fails.
  const turnOff = async () => {
    const isConfirmed = await ask('delete.confirmation', false);
    const button = isConfirmed ? 'confirm' : 'cancel';
    registerMatomoEvent('Disable Biometrics', `Disable biometrics modal ${button} button click`);
    registerMatomoEvent('Settings', 'Biometrics toggled OFF');
    if (!isConfirmed) return;

    // Must be read before `resetBiometricLastPerson`, which changes the method; read later, it
    // would no longer show that this session began with biometrics.
    const method = getConfiguration().lastPerson?.authenticationMethod;
    // Started before `logout`, because the access token is taken from the store as this call is
    // made.
    void disableKey();
    captureMessage('Reset biometric after customer turned it off manually', 'warning');
    resetBiometricLastPerson();
    // At once: by the time of a late answer the user may be signing something, or in the next session.
    if (method === AuthenticationMethods.bio) logout();
  };

  const offerSecuritySettings = async () => {
    const isConfirmed = await ask('notset');
    const answer = isConfirmed ? 'confirmed' : 'declined';
    registerMatomoEvent('Enable Biometrics', `OS biometrics not set, redirect settings ${answer}`);
    if (isConfirmed) openSecuritySettingsView();
  };

  /** Returns whether a registration has started; it then clears the busy flag itself. */
  const turnOn = async () => {
    // The second check runs only if the first is negative; one positive result is enough to go on.
    const isReady = (await checkIfCorrectBioTypeIsEnrolled()) || (await checkIfCorrectBioTypeIsEnrolled());
    if (!isReady) {
      await offerSecuritySettings();
      return false;
    }
    const isConfirmed = await ask('enable.confirmation');
    const button = isConfirmed ? 'confirm' : 'cancel';
    registerMatomoEvent('Enable Biometrics', `Enable biometrics modal ${button} button click`);
    if (!isConfirmed) return false;
    // Not before: the offer after a sign-in would vanish from behind the question.
    dispatch(setBiometricsToggleLoading(true));
    // Waits until the old key has been dealt with, since the registration may begin only after
    // that.
    const isStarting = (await preparation.run()) === true;
    if (isStarting) emit(Events.START_BIOMETRIC_KEY_REGISTRATION);
    return isStarting;
  };

  // Without a last person `bioEnabled` is undefined, and the toggle turns biometrics on.
  const toggleBiometrics = async () => {
    const toggling = getConfiguration().lastPerson?.bioEnabled ? turnOff() : turnOn();
    const isRegistering = await toggling.catch(() => showTechnicalError());
    // `turnOff` returns nothing and a declined `turnOn` returns false, so both clear the flag
    // here. After `true` it stays set for the registration to clear.
    if (!isRegistering) dispatch(setBiometricsToggleLoading(false));
  };

  return { toggleBiometrics };
};
