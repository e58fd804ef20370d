// The parts of a profile picker: the switching hook, the current profile's avatar and a list row.

import CheckIcon from 'lucide/dist/esm/icons/check.mjs';
import ChevronDownIcon from 'lucide/dist/esm/icons/chevron-down.mjs';
import ChevronUpIcon from 'lucide/dist/esm/icons/chevron-up.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { Events, emit } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { isCompany, type Profile } from '@/core/store/profileRecords';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { announce } from '@/platform/announce';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Icon } from '@/ui/icons/Icon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useIsInFront } from '@/ui/navigation/decisions';
import { Avatar } from '@/ui/shapes/Avatar';
import { Text } from '@/ui/text/Text';
import { Colors } from '@/ui/theme/palette';
import { fwc, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { Typography } from '@/ui/theme/typography';
import { switchCustomer } from './switchCustomer';

/**
 * State and actions for a profile picker. A pick goes through onSelectProfile, which keeps count
 * of running switches, to switchTo, which asks switchCustomer and closes the picker once that has
 * succeeded. The caller's onClose is not called after a failed switch.
 */
export const useSelectProfile = (onClose: () => void) => {
  const { showErrorMessage } = useErrorMessages();
  const { whenClosed } = useModalProvider();
  const isInFront = useIsInFront();
  // A count and not a flag, as picks may overlap: with two running, the end of the first leaves 1,
  // and loading stays true until the second ends too.
  const [running, setRunning] = useState(0);
  // -1 until a row is picked. It isn't reset after a switch, so it has to be read together with
  // loading.
  const [selectedRow, setSelectedRow] = useState(-1);
  const [isProfileSelectOpen, setIsProfileSelectOpen] = useState(false);

  /** Others see it in the header. */
  const sayOnceClosed = async (name: string) => {
    if (await whenClosed()) announce(name);
  };

  const switchTo = async ({ customerNumber, customerName, isFakeVarnelProfile }: Profile) => {
    // Without a successful switch the open screens and the picker stay as they are.
    if (!(await switchCustomer(customerNumber, { isInFront, showErrorMessage }))) return;
    // The open screens belong to the previous customer.
    if (isFakeVarnelProfile) {
      finishFlow({ name: 'overviewTab' });
      emit(Events.CLOSE_MODAL);
    } else finishFlow();
    setIsProfileSelectOpen(false);
    onClose();
    // Not awaited, or the row would count as loading until the modal has closed.
    void sayOnceClosed(customerName);
  };

  const onSelectProfile = async (profile: Profile, row: number) => {
    // Sent before the outcome is known, so picks whose switch fails are counted as well.
    registerMatomoEvent('Settings', `Selected profile ${profile.customerNumber}`);
    setSelectedRow(row);
    // Works from the latest count, since the value of running in this closure may be out of date
    // when picks overlap.
    setRunning((count) => count + 1);
    await switchTo(profile);
    // Also reached after an unsuccessful switch, because switchTo then returns early without
    // throwing.
    setRunning((count) => count - 1);
  };

  return {
    loading: running > 0,
    selectedRow,
    isProfileSelectOpen,
    setIsProfileSelectOpen,
    onSelectProfile,
  };
};

interface ProfileAvatarProps {
  profile: Profile;
  /**
   * Before scaling: fwc turns it into the size that the avatar gets.
   */
  diameter: number;
  variant: 'P16' | 'P26';
}

/**
 * Background and text colour depend on the same isCompany test and belong together: white on blue
 * for a company, black on olive green for anyone else. The text colours are fixed, while the
 * backgrounds come from the theme.
 */
const ProfileAvatar = ({ profile, diameter, variant }: ProfileAvatarProps) => {
  const { backgroundPrimaryBlue, backgroundOliveGreen } = useTheme().colorThemeTokens;
  return (
    <Avatar
      name={profile.customerName}
      size={fwc(diameter)}
      color={isCompany(profile) ? backgroundPrimaryBlue : backgroundOliveGreen}
      style={[
        Typography.paragraphText[variant],
        isCompany(profile) ? Colors.textColor.white : Colors.textColor.black,
      ]}
    />
  );
};

interface ProfileBubbleSectionProps {
  currentProfile: Profile;
  /** Shows the button that opens the list. */
  hasMultipleProfiles: boolean;
  /**
   * Held by the caller, as the section has no state of its own. It sets the direction of the
   * chevron and what screen readers hear as expanded.
   */
  isProfileSelectOpen: boolean;
  toggleProfileSelect: () => void;
}

export const ProfileBubbleSection = ({
  currentProfile,
  hasMultipleProfiles,
  isProfileSelectOpen,
  toggleProfileSelect,
}: ProfileBubbleSectionProps) => {
  const { t } = useTranslation();
  const { customerName, personalCode, regNumber } = currentProfile;
  // Without a personal code or a registration number, an empty one included, the button shows just
  // the prompt to change profile in place of the customer's name. A person with a single profile
  // sees the name either way.
  const isKnown = Boolean(personalCode || regNumber);

  return (
    <View style={styles.section}>
      <ProfileAvatar profile={currentProfile} diameter={80} variant="P26" />
      {hasMultipleProfiles ? (
        <Pressable
          role="button"
          aria-expanded={isProfileSelectOpen}
          onPress={toggleProfileSelect}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
          {...testID(AutomationIds.settings.profileSelectionArrow)}
        >
          <View style={styles.names}>
            {isKnown ? (
              <Text variant="L12" tone="secondary" align="center">
                {t('settings.changeProfile')}
              </Text>
            ) : null}
            <Text variant="P18Bold" align="center">
              {isKnown ? customerName : t('settings.changeProfile')}
            </Text>
          </View>
          <Icon icon={isProfileSelectOpen ? ChevronUpIcon : ChevronDownIcon} />
        </Pressable>
      ) : (
        <Text variant="P18Bold" align="center">
          {customerName}
        </Text>
      )}
    </View>
  );
};

interface ProfileRowProps {
  profile: Profile;
  isSelected: boolean;
  /**
   * Takes precedence over the selection mark: a row that is both selected and loading shows the
   * loader and no check, though it is still announced as checked.
   */
  loading: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * One choice in a radio group. It keeps no state, so the list that renders it decides which row is
 * selected, loading or disabled.
 */
export const ProfileRow = ({ profile, isSelected, loading, disabled, onPress }: ProfileRowProps) => {
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      aria-busy={loading}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <ProfileAvatar profile={profile} diameter={50} variant="P16" />
      <Text style={styles.rowName} {...testID(AutomationIds.settings.profile)}>
        {profile.customerName}
      </Text>
      {loading ? <CustomLoader style={styles.loader} /> : null}
      {isSelected && !loading ? <Icon icon={CheckIcon} tone="interactive" /> : null}
    </Pressable>
  );
};

/**
 * In the header button, the names may shrink and the whole is at most as wide as its parent, which
 * leaves room for the chevron beside a long name. In a row, the name takes all the free width,
 * which puts the loader or the check at the far end.
 */
const styles = StyleSheet.create({
  section: { alignItems: 'center', gap: Sizing.spacer.medium },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.small,
    minHeight: MIN_TOUCH_SIZE,
    maxWidth: '100%',
  },
  names: { flexShrink: 1 },
  pressed: { opacity: 0.5 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    paddingVertical: Sizing.spacer.small,
  },
  rowName: { flex: 1 },
  loader: { width: 24, height: 24 },
});
