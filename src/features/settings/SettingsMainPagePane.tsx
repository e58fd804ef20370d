// The first page of the settings sheet: for whom the user acts, and what else can be set.
import SettingsIcon from 'lucide-react-native/icons/settings';
import UserKeyIcon from 'lucide-react-native/icons/user-round-key';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SettingsContentProps } from '@/banking/settings/settingsSheet';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import { expoVersion } from '@/core/device/device';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Profile } from '@/core/store/profileRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { ProfileBubbleSection, ProfileRow, useSelectProfile } from '@/features/profiles/profileSwitching';
import { useTranslation } from '@/i18n/useTranslation';
import { nativeVersion } from '@/platform/application';
import { ErrorToast } from '@/ui/errors/ErrorToast';
import { SearchInput } from '@/ui/form/SearchInput';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { utilizeFocusAndBlur } from '@/ui/layout/screenHelpers';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

/**
 * The number of profiles from which the list gets a search field: 9 profiles have none, 10 have
 * one.
 */
const SEARCHED_FROM = 10;

interface ListProps {
  profiles: Profile[];
  /**
   * The page's own result of useSelectProfile. It is passed down, not called again here, so that
   * the list and the page's error toast speak of the same switch.
   */
  selectProfile: ReturnType<typeof useSelectProfile>;
}

/**
 * Shows the profiles as a radio group that can be narrowed by name. Only the search text and the
 * input's ref belong to the list, so they are lost when the page closes it.
 */
const ProfileList = ({ profiles, selectProfile }: ListProps) => {
  const [searchText, setSearchText] = useState('');
  // The function is passed without being called: React runs it once as the initializer, and the
  // same ref is kept for as long as the list is mounted.
  const [input] = useState(utilizeFocusAndBlur);
  const currentProfile = useProfileSelector();
  const { t } = useTranslation();
  const { selectedRow, loading, onSelectProfile } = selectProfile;
  // Looks in the customer's name only and ignores case, so "AN" finds both "Anna" and "Joanna".
  // The index given to a row counts within this result, not within profiles: if only the seventh
  // profile matches, its row has index 0.
  const found = profiles.filter(({ customerName }) =>
    customerName.toLowerCase().includes(searchText.toLowerCase()),
  );

  return (
    <View style={styles.list} {...testID('profile-list')}>
      {profiles.length >= SEARCHED_FROM ? (
        <SearchInput
          value={searchText}
          placeholder={t('statementView.search.inputPlaceholder')}
          inputRef={input}
          handleInputChange={setSearchText}
          handleFieldClick={() => registerMatomoEvent('Settings', 'Profile search field click')}
          crossClearsInput
        />
      ) : null}
      <Paper borderRadius={12}>
        <View role="radiogroup" aria-label={t('settings.selectProfile')}>
          {found.map((profile, index) => (
            <ProfileRow
              key={profile.customerNumber}
              profile={profile}
              currentProfile={currentProfile}
              index={index}
              selectedRow={selectedRow}
              loading={loading}
              onSelectProfile={onSelectProfile}
            />
          ))}
        </View>
        {found.length === 0 ? (
          <Text tone="secondary" align="center" style={styles.nothing}>
            {t('statementView.search.noResults')}
          </Text>
        ) : null}
      </Paper>
    </View>
  );
};

/**
 * The parts of the sheet's props that this page uses, and a way to ask the parent for another
 * step.
 */
type Props = Pick<SettingsContentProps, 'profiles' | 'onClose' | 'navigation' | 'overView'> & {
  onButtonPress: (step: SettingsSteps) => void;
};

/**
 * With overView the page is there for choosing a profile: the list opens by itself, the rows for
 * settings and limits are left out, and the profile section is told that there are several
 * profiles even if there is only one.
 */
export const SettingsMainPagePane = ({ profiles, onClose, navigation, overView, onButtonPress }: Props) => {
  const currentProfile = useProfileSelector();
  // Held by the page because it is needed while the list is closed: the section's button opens the
  // list through it, and its error is shown above everything else.
  const selectProfile = useSelectProfile(onClose, navigation);
  const { isProfileSelectOpen, setIsProfileSelectOpen } = selectProfile;

  const toggleProfileSelect = () => {
    registerMatomoEvent('Settings', 'Profile select button click');
    setIsProfileSelectOpen(!isProfileSelectOpen);
  };

  // Unlike the settings row, which only asks the parent for another step, this one goes to a route
  // of the navigation and therefore closes the sheet too. Its row is left out for a profile
  // without accounts.
  const openLimitsAndRights = () => {
    registerMatomoEvent('Limits and rights', 'Limits and rights button click');
    navigation.navigate('LimitsAndRightsOverview', { fromSettingsPane: true });
    onClose();
  };

  // As an effect event it reads the latest values without being a dependency of the effect below.
  // It only ever opens the list: when overView becomes false, the list stays as it is.
  const openProfileSelectIfAsked = useEffectEvent(() => {
    if (overView) setIsProfileSelectOpen(true);
  });
  // Runs on mounting and when overView changes, not after each render. Otherwise a list that the
  // user has closed by hand would open again at once.
  useEffect(() => openProfileSelectIfAsked(), [overView]);

  return (
    <View style={styles.page}>
      <ErrorToast message={selectProfile.error} onClose={() => selectProfile.setError('')} />
      <ProfileBubbleSection
        currentProfile={currentProfile}
        hasMultipleProfiles={overView || profiles.length > 1}
        isProfileSelectOpen={isProfileSelectOpen}
        toggleProfileSelect={toggleProfileSelect}
        overView={overView}
      />
      {isProfileSelectOpen ? <ProfileList profiles={profiles} selectProfile={selectProfile} /> : null}
      {overView ? null : (
        <SettingsRow
          title="settings.subSettings"
          icon={<Icon icon={SettingsIcon} />}
          onPress={() => onButtonPress(SettingsSteps.SUB_SETTINGS)}
          automationId="settings"
        />
      )}
      {overView || currentProfile.accounts.length === 0 ? null : (
        <SettingsRow
          title="settings.limitsAndRightsSettings"
          icon={<Icon icon={UserKeyIcon} />}
          onPress={openLimitsAndRights}
          automationId="limits-and-rights"
        />
      )}
      <Text variant="L12" tone="secondary" align="center" {...testID('app-version')}>
        {nativeVersion} ({expoVersion})
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { gap: Sizing.spacer.base, paddingHorizontal: Sizing.spacer.base },
  list: { gap: Sizing.spacer.small },
  nothing: { padding: Sizing.spacer.base },
});
