// The first pane of the settings sheet: the current profile, the menu and the version.
import { StyleSheet, View } from 'react-native';
import type { SettingsSteps } from '@/banking/settings/settingsSteps';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAgreementSelector, useProfileSelector } from '@/core/store/selectors';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { ProfileList } from '@/features/profiles/ProfileList';
import { ProfileBubbleSection, useSelectProfile } from '@/features/profiles/profileSwitching';
import { useBiometricEnrolmentCheck } from '@/features/settings/useBiometricEnrolmentCheck';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { Sizing } from '@/ui/theme/sizing';
import { AppVersion } from './AppVersion';
import { SettingsMenu } from './SettingsMenu';

interface Props {
  onButtonPress: (step: SettingsSteps) => void;
  onClose: () => void;
}

/**
 * Puts the profile, the menu and the version in the scrolling order of one step, with logging out
 * as its footer. Moving to another pane is left to the parent through onButtonPress.
 */
export const SettingsMainPagePane = ({ onButtonPress, onClose }: Props) => {
  const currentProfile = useProfileSelector();
  // Without an agreement there are no profiles, and the section is told that there is nothing to
  // switch between. It takes at least two.
  const profiles = useAgreementSelector()?.profiles ?? [];
  // One switch for the whole pane: the section opens and closes the list through it, and the list
  // gets the same object.
  const switching = useSelectProfile(onClose);
  const { logout } = useAuthenticationApi();
  const { t } = useTranslation();
  const { isProfileSelectOpen, setIsProfileSelectOpen } = switching;

  // Called for what it does, as it returns nothing that is used here.
  useBiometricEnrolmentCheck();

  // Used for the button and for the report, so the report carries the title in the user's
  // language.
  const logOutTitle = t('settings.logOutButton');

  // The list is only mounted while it is open, so closing it also discards what it keeps in its
  // own state.
  const toggleProfileSelect = () => {
    registerMatomoEvent('Settings', 'Profile select button click');
    setIsProfileSelectOpen(!isProfileSelectOpen);
  };

  // The sheet is closed first and doesn't wait for the logout, whose promise is left to run on its
  // own.
  const logOut = () => {
    registerMatomoEvent('Settings', 'Log out button click', logOutTitle);
    onClose();
    void logout();
  };

  return (
    <StepLayout
      contentStyle={styles.content}
      footer={<PrimaryButton title={logOutTitle} handleClick={logOut} automationId="log-out-btn" />}
    >
      <View style={styles.profile}>
        <ProfileBubbleSection
          currentProfile={currentProfile}
          hasMultipleProfiles={profiles.length > 1}
          isProfileSelectOpen={isProfileSelectOpen}
          toggleProfileSelect={toggleProfileSelect}
        />
      </View>
      {isProfileSelectOpen ? <ProfileList switching={switching} /> : null}
      <SettingsMenu onButtonPress={onButtonPress} onClose={onClose} />
      <AppVersion />
    </StepLayout>
  );
};

const styles = StyleSheet.create({
  content: { paddingTop: 0 },
  profile: { marginBottom: Sizing.spacer.small },
});
