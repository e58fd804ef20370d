// The profile picker's list, rendered in a scrollable modal.
import { useEffect } from 'react';
import { View } from 'react-native';
import { Events, emit } from '@/core/events';
import { useAgreementSelector, useProfileSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorToast } from '@/ui/errors/ErrorToast';
import { ResultNotFound } from '@/ui/feedback/ResultNotFound';
import { SCREEN_HEIGHT } from '@/ui/theme/sizing';
import { ProfileRow, useSelectProfile } from './profileSwitching';

/** A longer list gets a search field. */
export const MOST_PROFILES = 10;

export const ProfileSelectModalContent = ({ onClose }: { onClose: () => void }) => {
  const currentProfile = useProfileSelector();
  // Without an agreement the list is empty, and the notice for no results is shown instead of
  // rows.
  const profiles = useAgreementSelector()?.profiles ?? [];
  // The search lives in the store, so the field that changes it need not be part of this
  // component.
  const { filteredProfiles, searchQuery } = useSelector(({ profile }) => profile);
  // One switch runs at a time: `loading` disables all rows, while `selectedRow` decides which of
  // them shows the progress.
  const { loading, selectedRow, error, setError, onSelectProfile } = useSelectProfile(onClose);
  const { t } = useTranslation();
  // The limit itself still counts as short: 10 profiles are listed whole, 11 get the search.
  const isSearched = profiles.length > MOST_PROFILES;
  // A short list ignores `filteredProfiles`, so a query left in the store cannot hide any of its
  // rows.
  const shownProfiles = isSearched ? filteredProfiles : profiles;

  // The effect does nothing at mount. It only returns a cleanup, which emits the event when the
  // list goes away.
  useEffect(() => () => emit(Events.SCROLL_TO_SCROLLABLE_MODAL_TOP), []);

  // A searched list keeps at least 80 % of the screen's height, so the window does not shrink as
  // the query narrows the results.
  return (
    <View style={isSearched && { minHeight: SCREEN_HEIGHT * 0.8 }}>
      <ErrorToast message={error} onClose={() => setError('')} />
      {shownProfiles.length === 0 ? (
        <ResultNotFound
          result={searchQuery}
          title={t('settings.notFound')}
          details="settings.notFoundDetails"
          iconWidth={19.5}
        />
      ) : null}
      {shownProfiles.map((profile, index) => (
        <ProfileRow
          key={profile.customerNumber}
          profile={profile}
          isSelected={profile.customerNumber === currentProfile.customerNumber}
          loading={loading && index === selectedRow}
          disabled={loading}
          onPress={() => onSelectProfile(profile, index)}
        />
      ))}
    </View>
  );
};
