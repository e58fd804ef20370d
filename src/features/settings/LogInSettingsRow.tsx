// Leads to the long session, on phones that can't sign in with a finger.
import LockIcon from 'lucide-react-native/icons/lock';
import { useEffect, useState } from 'react';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useBiometricHardwareSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { isRooted } from '@/platform/device';
import { Icon } from '@/ui/icons/Icon';
import { SettingsRow } from '@/ui/lists/SettingsRow';

export const LogInSettingsRow = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation();
  const hasBiometrics = useBiometricHardwareSelector();
  const usesBiometrics = useConfiguration().state.lastPerson?.bioEnabled;
  // False until the check has answered, so the row doesn't flash up on a rooted phone. If the
  // check fails, noop leaves it false and the row stays hidden.
  const [isIntact, setIsIntact] = useState(false);

  useEffect(() => {
    isRooted().then((rooted) => setIsIntact(!rooted), noop);
  }, []);

  // The row needs a phone that isn't rooted, no biometric hardware and a last person without
  // biometrics turned on. Having no last person counts as not using them. The hooks above must
  // stay before this return, as React needs them in each render.
  if (!isIntact || hasBiometrics || usesBiometrics) return null;
  return (
    <SettingsRow
      title="settings.signInSettings"
      icon={<Icon icon={LockIcon} />}
      onPress={() => {
        registerMatomoEvent('Settings', 'Long session button click', t('settings.signInSettings'));
        onPress();
      }}
      automationId="log-in-settings"
    />
  );
};
