// The button in the main bar that opens the profiles and the settings.

import UserRoundIcon from 'lucide/dist/esm/icons/user-round.mjs';
import { StyleSheet } from 'react-native';
import {
  useAgreementRequestFailed,
  useAgreementsLoadingSelector,
  useProfileSelector,
} from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { showSettingsSheet } from '@/features/settings/sheets';
import { useTranslation } from '@/i18n/useTranslation';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon } from '@/ui/icons/Icon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { usePushTokenRegistration } from './usePushTokenRegistration';

/**
 * Renders the profile button, which opens the settings sheet, and starts the push token
 * registration along with it. The store's loading flag chooses between a text and the icon, and
 * together with the failure flag decides whether the button can be pressed.
 */
export const HeaderProfilePicker = () => {
  const modals = useModalProvider();
  const { rights, accounts } = useProfileSelector();
  const isLoading = useAgreementsLoadingSelector();
  const hasFailed = useAgreementRequestFailed();
  const { t } = useTranslation();
  const spoken = useSpokenText();

  // Tied to this button being mounted: `MainHeader` leaves the button out after a failed agreement
  // request, and then no registration is tried either.
  usePushTokenRegistration();

  // Accounts that the customer has no right to view count as none. It matters after a failure:
  // with accounts the button is disabled, without them it still opens the settings.
  const hasAccounts = rights.canViewAccounts && accounts.length > 0;
  // The spoken label is left out while loading, so that the visible text names the button instead.
  return (
    <Pressable
      role="button"
      aria-label={isLoading ? undefined : spoken('profile')}
      disabled={isLoading || (hasAccounts && hasFailed)}
      onPress={() => showSettingsSheet(modals)}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      {...testID('profile-icon')}
    >
      {isLoading ? (
        <Text variant="L14" style={styles.logOut}>
          {t('settings.logOutButton')}
        </Text>
      ) : (
        <Icon icon={UserRoundIcon} size={28} />
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: {
    minWidth: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
  logOut: { paddingBottom: Sizing.spacer.micro },
});
