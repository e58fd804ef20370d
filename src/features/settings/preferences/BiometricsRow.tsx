// Shows whether biometric sign-in is on, and toggles it.

import FingerprintPatternIcon from 'lucide/dist/esm/icons/fingerprint-pattern.mjs';
import ScanFaceIcon from 'lucide/dist/esm/icons/scan-face.mjs';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { BiometricsType } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import {
  useBiometricHardwareSelector,
  useBiometricToggleLoading,
  useBioTypeSelector,
  useProfileSelector,
} from '@/core/store/selectors';
import { useToggleBiometrics } from '@/features/auth/biometrics/registration/useToggleBiometrics';
import { Icon } from '@/ui/icons/Icon';
import { SettingsRow } from '@/ui/lists/SettingsRow';

/**
 * The row is a pure view of the store and the configuration: a press only starts the toggle, and
 * the new position arrives through the hooks.
 */
export const BiometricsRow = () => {
  const { bioType } = useBioTypeSelector();
  const { isFakeVarnelProfile } = useProfileSelector();
  const isUsable = useBiometricHardwareSelector();
  const isBusy = useBiometricToggleLoading();
  const isOn = useConfiguration('lastPerson')?.bioEnabled;
  const { toggleBiometrics } = useToggleBiometrics();
  // A phone without a biometric type can still show this row while biometrics are on, so the type
  // none borrows the android texts; with isOn true its details key ends in androidOn.
  const type = bioType === BiometricsType.none ? BiometricsType.android : bioType;
  const [on, off] = type === BiometricsType.android ? ['androidOn', 'androidOff'] : ['on', 'off'];

  const onPress = () => {
    registerMatomoEvent('Settings', 'Biometrics toggle pressed');
    void toggleBiometrics();
  };

  // Biometrics that are on keep the row visible even when the hardware is unusable, so they can
  // still be turned off. The return stands after the hooks because React needs the same hook calls
  // on each render.
  if (isFakeVarnelProfile || !(isUsable || isOn)) return null;
  return (
    <SettingsRow
      title={`settings.biometrics.toggleTitle.${type}`}
      details={`settings.biometrics.toggleDetails.${isOn ? on : off}`}
      icon={<Icon icon={type === BiometricsType.faceId ? ScanFaceIcon : FingerprintPatternIcon} />}
      loading={isBusy}
      onPress={onPress}
    />
  );
};
