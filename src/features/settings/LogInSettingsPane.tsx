// Lets the user stay signed in on this phone, or no longer.
import LockIcon from 'lucide-react-native/icons/lock';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SettingsContentProps } from '@/banking/settings/settingsSheet';
import { Events, emit } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { getItemData } from '@/core/storage';
import { noop } from '@/core/values';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import {
  deleteLongSessionToken,
  getActiveLongSessionToken,
  isLongSessionAllowed,
} from '@/features/auth/tokens/longSession';
import { useTranslation } from '@/i18n/useTranslation';
import { DecoratedToggle } from '@/ui/form/Toggle';
import { Icon } from '@/ui/icons/Icon';
import { Sizing } from '@/ui/theme/sizing';

const LongSessionToggle = ({ navigation }: Pick<SettingsContentProps, 'navigation'>) => {
  const { t } = useTranslation();
  const { createLongSessionToken } = useAuthenticationApi();
  // Undefined until the lookup of the token has ended. The toggle shows as loading meanwhile, so
  // that "not known yet" isn't taken for "off".
  const [isOn, setIsOn] = useState<boolean>();
  // The end of the queue of changes. It starts as a resolved promise, so the first change needn't
  // wait, and is a ref because nothing on the screen depends on it.
  const lastChange = useRef<Promise<void>>(Promise.resolve());

  useEffect(() => {
    // A failed lookup counts as off, so the loading state ends either way.
    getActiveLongSessionToken().then(
      (token) => setIsOn(token !== ''),
      () => setIsOn(false),
    );
  }, []);

  const turnOn = async () => {
    // A check that fails counts as not allowed. The toggle goes back to off, and the modal is told
    // to close before the other screen opens.
    if (!(await isLongSessionAllowed().catch(() => false))) {
      setIsOn(false);
      emit(Events.CLOSE_MODAL);
      navigation.navigate('ExtendedLoginNotAllowed');
      return;
    }
    const clientId = await getItemData('clientId');
    // onUpdate has already shown the toggle as on, so a failure here has to take that back.
    await createLongSessionToken(clientId ?? '').catch(() => setIsOn(false));
  };

  // The toggle moves at once, while the work is chained to the change before it: on, off, on runs
  // as create, delete, create, however fast the taps. The catch at the end keeps one failed change
  // from blocking those queued after it.
  const onUpdate = (value: boolean) => {
    registerMatomoEvent('Long session', 'Long session toggle interaction', `to ${value}`);
    setIsOn(value);
    // Whoever changes their mind while the bank still works on the first wish gets the second one.
    lastChange.current = lastChange.current.then(value ? turnOn : deleteLongSessionToken).catch(noop);
  };

  return (
    <DecoratedToggle
      image={<Icon icon={LockIcon} />}
      title="settings.longSession.toggleTitle"
      details={t('settings.longSession.toggleDetails')}
      value={isOn ?? false}
      loading={isOn === undefined}
      onUpdate={onUpdate}
    />
  );
};

export const LogInSettingsPane = (props: Pick<SettingsContentProps, 'navigation'>) => (
  <View style={styles.pane}>
    <LongSessionToggle {...props} />
  </View>
);

const styles = StyleSheet.create({ pane: { paddingHorizontal: Sizing.spacer.base } });
