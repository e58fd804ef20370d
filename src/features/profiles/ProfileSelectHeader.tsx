// The title of every tab's header: the current profile's name, which opens the profile picker.

import ChevronDownIcon from 'lucide/dist/esm/icons/chevron-down.mjs';
import { StyleSheet, View } from 'react-native';
import { shortenedName } from '@/core/names';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAgreementSelector, useProfileSelector } from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon } from '@/ui/icons/Icon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { IS_TINY, Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { ProfilePicker } from './ProfilePicker';

/**
 * The limit handed to `shortenedName`. It is the same for the one-line and the two-line layout;
 * `numberOfLines` still cuts whatever does not fit the width.
 */
const LONGEST_NAME = 20;

/** `details` is a small line above the name, such as the tab's own. */
export const HeaderTitle = ({ details }: { details?: string }) => {
  const agreement = useAgreementSelector();
  const { customerName } = useProfileSelector();
  const { showDialog } = useModalProvider();
  const { t } = useTranslation();

  // The dialog supplies `onClose`, which goes through the picker to the switching hook, so the
  // dialog can be closed from there. The promise is ignored because the header follows the store
  // and needs no result. The analytics event counts openings, not completed switches.
  const openProfiles = () => {
    registerMatomoEvent('Overview', 'Profile select button click');
    void showDialog(({ onClose }) => <ProfilePicker onClose={onClose} />, {
      title: t('settings.selectProfile'),
      hasOwnScroll: true,
    });
  };

  // Until the agreement is loaded there are no profiles to choose from, so an empty view that
  // cannot be pressed takes the title's place. The check stands below the hooks, which must run on
  // every render.
  if (!agreement) return <View />;
  return (
    <Pressable
      role="button"
      onPress={openProfiles}
      style={({ pressed }) => [styles.title, pressed && styles.pressed]}
    >
      {details ? (
        <Text variant="L12Tight" tone="secondary">
          {details}
        </Text>
      ) : null}
      <View style={styles.name}>
        <Text
          numberOfLines={IS_TINY ? 2 : 1}
          variant={IS_TINY ? 'P12Bold' : 'P16Bold'}
          align="center"
          style={styles.nameText}
          {...testID('customer-name')}
        >
          {shortenedName(customerName, LONGEST_NAME)}
        </Text>
        <Icon icon={ChevronDownIcon} size={16} />
      </View>
    </Pressable>
  );
};

/**
 * The minimum height keeps the title easy to hit even without the line of details. `nameText` may
 * shrink within the row's full width, so a long name gives way and the chevron stays visible.
 */
const styles = StyleSheet.create({
  title: { flexShrink: 1, minHeight: MIN_TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  // Otherwise a long name would lie over the buttons beside it.
  name: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.macro, maxWidth: '100%' },
  nameText: { flexShrink: 1 },
});
