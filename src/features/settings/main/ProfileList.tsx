/*
 * Lets the user pick a profile from a group of radio rows, with a search field above them when
 * there are many. The query belongs to this list, while the state of the switch comes from the
 * parent's useSelectProfile. Typing narrows the rows through searchProfiles, and a tap hands the
 * profile and its row number to onSelectProfile.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Profile } from '@/core/store/profileRecords';
import { useCustomerNumberSelector } from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { searchProfiles } from '@/features/profiles/profileRecords';
import { ProfileRow, type useSelectProfile } from '@/features/profiles/profileSwitching';
import { useTranslation } from '@/i18n/useTranslation';
import { SearchInput } from '@/ui/form/SearchInput';
import { Paper } from '@/ui/layout/Paper';
import { utilizeFocusAndBlur } from '@/ui/layout/screenHelpers';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

/**
 * Compared with all profiles, not with those found. With 12 profiles the field therefore stays
 * while a query narrows the rows to 2; with 9 it never appears.
 */
const SEARCH_FROM = 10;

interface Props {
  profiles: Profile[];
  switching: ReturnType<typeof useSelectProfile>;
}

export const ProfileList = ({ profiles, switching: { selectedRow, loading, onSelectProfile } }: Props) => {
  const [query, setQuery] = useState('');
  // An initializer, so the input keeps one ref through all renders of the list.
  const [input] = useState(utilizeFocusAndBlur);
  const currentNumber = useCustomerNumberSelector();
  const { t } = useTranslation();
  // Rows are counted within this result. During a switch all of them are disabled, but only the
  // one at selectedRow shows as loading: a selectedRow of 2 marks the third row found. If nothing
  // is found, a text takes the place of the radio group.
  const found = searchProfiles(profiles, query);
  const placeholder = t('statementView.search.inputPlaceholder');

  return (
    <View style={styles.list} {...testID('profile-list')}>
      {profiles.length >= SEARCH_FROM ? (
        <SearchInput
          value={query}
          placeholder={placeholder}
          inputRef={input}
          handleInputChange={setQuery}
          handleFieldClick={() => registerMatomoEvent('Settings', 'Profile search field click', placeholder)}
          crossClearsInput
        />
      ) : null}
      <Paper style={styles.panel}>
        {found.length === 0 ? (
          <Text tone="secondary" align="center" style={styles.nothing}>
            {t('statementView.search.noResults')}
          </Text>
        ) : (
          <View role="radiogroup" aria-label={t('settings.selectProfile')}>
            {found.map((profile, index) => (
              <ProfileRow
                key={profile.customerNumber}
                profile={profile}
                isSelected={profile.customerNumber === currentNumber}
                loading={loading && index === selectedRow}
                disabled={loading}
                onPress={() => onSelectProfile(profile, index)}
              />
            ))}
          </View>
        )}
      </Paper>
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: Sizing.spacer.small, marginBottom: Sizing.spacer.small },
  panel: { paddingVertical: Sizing.spacer.small },
  nothing: { padding: Sizing.spacer.small },
});
