// Shows whether the user signs in with a finger, and leads to the other choice.
import { registerMatomoEvent } from '../core/analytics';
import { useConfiguration } from '../core/ConfigurationProvider';
import { BiometricsType } from '../core/enumerations';
import {
  useBiometricHardwareSelector,
  useBiometricToggleLoading,
  useBioTypeSelector,
  useProfileSelector,
} from '../core/store/selectors';
import { Icon } from '../ui/icons/Icon';
import { SettingsRow } from './SettingsRow';
import { useToggleBiometrics } from './useToggleBiometrics';

export const BiometricsRow = () => {
  const { bioType } = useBioTypeSelector();
  const { isFakeVarnelProfile } = useProfileSelector();
  const isUsable = useBiometricHardwareSelector();
  const isBusy = useBiometricToggleLoading();
  // Undefined while there's no last person, which then counts as off.
  const isOn = useConfiguration().state.lastPerson?.bioEnabled;
  const { toggleBiometrics } = useToggleBiometrics();
  // The type becomes part of the title's translation key, so `none` borrows Android's: the title
  // is then `settings.biometrics.toggleTitle.android`, with the fingerprint icon.
  const type = bioType === BiometricsType.none ? BiometricsType.android : bioType;

  const onPress = () => {
    registerMatomoEvent('Settings', 'Biometrics toggle pressed');
    // Not awaited: the row shows progress through `isBusy`, which comes from the store.
    void toggleBiometrics();
  };

  // Stands after the hooks, which have to run in the same order on each render. When the hardware
  // can't be used the row still shows if biometrics are on, so that the setting stays within
  // reach.
  if (isFakeVarnelProfile || !(isUsable || isOn)) return null;
  return (
    <SettingsRow
      title={`settings.biometrics.toggleTitle.${type}`}
      details={`settings.biometrics.toggleDetails.${isOn ? 'on' : 'off'}`}
      icon={<Icon name={type === BiometricsType.faceId ? 'faceId' : 'fingerprint'} />}
      loading={isBusy}
      onPress={onPress}
    />
  );
};
