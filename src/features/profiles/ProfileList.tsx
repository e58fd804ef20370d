/*
 * Filters the customer's profiles by a typed query and draws the matches as a radio group, in
 * which a press passes the profile and its position to the caller's `switching` object. That
 * object holds the progress of a switch, while the query lives here. The customer number in the
 * store decides which row is marked. The same rows go into the scrolling part of a dialog or into
 * a panel on a page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAgreementSelector, useCustomerNumberSelector } from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { FoundCount } from '@/ui/feedback/FoundCount';
import { ResultNotFound } from '@/ui/feedback/ResultNotFound';
import { SearchInput } from '@/ui/form/SearchInput';
import { Paper } from '@/ui/layout/Paper';
import { utilizeFocusAndBlur } from '@/ui/layout/screenHelpers';
import { ModalScroll } from '@/ui/modal/ModalScroll';
import { SCREEN_HEIGHT, Sizing } from '@/ui/theme/sizing';
import { searchProfiles } from './profileRecords';
import { ProfileRow, type useSelectProfile } from './profileSwitching';

/** With so many profiles, a list has a search field: the settings' page, and the dialog over a tab. */
const SEARCH_FROM = { page: 10, dialog: 11 };

interface Props {
  switching: ReturnType<typeof useSelectProfile>;
  /** In a dialog, only the rows scroll. */
  isDialog?: boolean;
}

/** The profiles to switch to, and their search field when there are many. */
export const ProfileList = ({ switching, isDialog = false }: Props) => {
  const { selectedRow, loading, onSelectProfile } = switching;
  const profiles = useAgreementSelector()?.profiles ?? [];
  const currentNumber = useCustomerNumberSelector();
  const [query, setQuery] = useState('');
  // The function is passed uncalled, so React runs it for the first render and `input` keeps that
  // result afterwards.
  const [input] = useState(utilizeFocusAndBlur);
  const { t } = useTranslation();
  const found = searchProfiles(profiles, query);
  // Counts all the profiles, not the matches, or the field would vanish as a query narrows the
  // list. Ten profiles give a field on the page (10 >= 10) but not in the dialog (10 < 11).
  const isSearchable = profiles.length >= SEARCH_FROM[isDialog ? 'dialog' : 'page'];
  const placeholder = t('statementView.search.inputPlaceholder');

  // `index` is a place among the matches: if two of twelve are found, they are 0 and 1. `loading`
  // goes to the pressed row alone, while `disabled` goes to each row until the switch is over.
  const rows =
    found.length === 0 ? (
      <ResultNotFound title={t('settings.notFound')} result={query} />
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
    );

  // The fixed height is for a dialog that can be searched; a shorter list has no results that
  // change.
  return (
    <View style={[styles.list, isDialog && isSearchable && styles.tall]} {...testID('profile-list')}>
      {isSearchable ? (
        <SearchInput
          value={query}
          placeholder={placeholder}
          inputRef={input}
          handleInputChange={setQuery}
          handleFieldClick={() => registerMatomoEvent('Settings', 'Profile search field click', placeholder)}
          onDarkBackground={!isDialog}
        />
      ) : null}
      {query && found.length > 0 ? <FoundCount count={found.length} /> : null}
      {isDialog ? (
        // Each search starts at the top.
        <ModalScroll key={query}>{rows}</ModalScroll>
      ) : (
        <Paper style={styles.panel}>{rows}</Paper>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { flexShrink: 1, gap: Sizing.spacer.small, marginBottom: Sizing.spacer.small },
  // Keeps its height while the results change.
  tall: { height: SCREEN_HEIGHT * 0.6 },
  panel: { paddingVertical: Sizing.spacer.small, paddingHorizontal: Sizing.spacer.base },
});
