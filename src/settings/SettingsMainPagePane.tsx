// The first page of the settings sheet: for whom the user acts, and what else can be set.
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { registerMatomoEvent } from '../core/analytics';
import { expoVersion } from '../core/device';
import type { Profile } from '../core/store/profileRecords';
import { useProfileSelector } from '../core/store/selectors';
import { testID } from '../core/testID';
import { useTranslation } from '../i18n/useTranslation';
import { nativeVersion } from '../platform/application';
import { ProfileBubbleSection, ProfileRow, useSelectProfile } from '../profiles/profileSwitching';
import { ErrorToast } from '../ui/ErrorToast';
import type { SettingsContentProps } from '../ui/headers/settingsSheet';
import { Icon } from '../ui/icons/Icon';
import { Paper } from '../ui/Paper';
import { SearchInput } from '../ui/SearchInput';
import { utilizeFocusAndBlur } from '../ui/screenHelpers';
import { Sizing } from '../ui/sizing';
import { useTheme } from '../ui/theme';
import { Typography } from '../ui/typography';
import { SettingsRow } from './SettingsRow';
import { SettingsSteps } from './settingsSteps';

/**
 * Compared with the number of all profiles, not of those found, so the field doesn't vanish while
 * its text narrows the list. Nine profiles show no field, ten do.
 */
const SEARCHED_FROM = 10;

interface ListProps {
  profiles: Profile[];
  selectProfile: ReturnType<typeof useSelectProfile>;
}

/**
 * The search text lives here and is lost when the list closes, because the page then unmounts it.
 * The state of the selection comes from the page, which also shows its error.
 */
const ProfileList = ({ profiles, selectProfile }: ListProps) => {
  const [searchText, setSearchText] = useState('');
  // The function itself is passed, so React calls it on the first render and keeps the result.
  // With `utilizeFocusAndBlur()` it would be called again on each render.
  const [input] = useState(utilizeFocusAndBlur);
  const currentProfile = useProfileSelector();
  const { t } = useTranslation();
  const { colorThemeTokens } = useTheme();
  const { selectedRow, loading, onSelectProfile } = selectProfile;
  // Matches any part of the name, ignoring case: `mari` finds `Anna-Maria`. The empty text is part
  // of every name, so all profiles show at first. Spaces count: `mari ` with a space at its end
  // doesn't find `Maria Tamm`. The rows get their `index` within this result, so a profile's index
  // can change as the user types.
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
          <Text style={[styles.nothing, { color: colorThemeTokens.textIconSecondary }]}>
            {t('statementView.search.noResults')}
          </Text>
        ) : null}
      </Paper>
    </View>
  );
};

/**
 * Taken from the sheet's own props, so that `SettingsModalContent` can spread what it was given
 * into this page.
 */
type Props = Pick<SettingsContentProps, 'profiles' | 'username' | 'onClose' | 'navigation' | 'overView'> & {
  onButtonPress: (step: SettingsSteps) => void;
};

export const SettingsMainPagePane = ({
  profiles,
  username,
  onClose,
  navigation,
  overView,
  onButtonPress,
}: Props) => {
  const currentProfile = useProfileSelector();
  // Called here rather than in `ProfileList`, because the parts of the page share one state: the
  // toast reads `error`, the section above the list reads whether it's open, and the rows read
  // `selectedRow` and `loading`. A call in the list would make a separate state, lost on closing.
  const selectProfile = useSelectProfile(onClose, navigation, username);
  const { colorThemeTokens } = useTheme();
  const { isProfileSelectOpen, setIsProfileSelectOpen } = selectProfile;

  // Registers the press whether it opens or closes the list. The effect below opens the list
  // without passing through here, so that isn't counted as a click.
  const toggleProfileSelect = () => {
    registerMatomoEvent('Settings', 'Profile select button click');
    setIsProfileSelectOpen(!isProfileSelectOpen);
  };

  // Opens the list without a press in the overview. It depends on `overView` alone: if it also ran
  // when the list is toggled, the user could never close it. When `overView` turns false, the list
  // stays as it is.
  useEffect(() => {
    if (overView) setIsProfileSelectOpen(true);
  }, [overView]);

  // In the overview the section is told that there are multiple profiles even if there's just one,
  // and the row to further settings is left out. Elsewhere it takes at least two profiles.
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
          icon={<Icon name="settings" />}
          onPress={() => onButtonPress(SettingsSteps.SUB_SETTINGS)}
          automationId="settings"
        />
      )}
      <Text
        style={[styles.version, { color: colorThemeTokens.textIconSecondary }]}
        {...testID('app-version')}
      >
        {nativeVersion} ({expoVersion})
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { gap: Sizing.spacer.base, paddingHorizontal: Sizing.spacer.base },
  list: { gap: Sizing.spacer.small },
  nothing: { ...Typography.paragraphText.P16, padding: Sizing.spacer.base, textAlign: 'center' },
  version: { ...Typography.label.L12, textAlign: 'center' },
});
