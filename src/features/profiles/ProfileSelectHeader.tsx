// The title of every tab's header: the current profile's name, which opens the profile picker.

import ChevronDownIcon from 'lucide-react-native/icons/chevron-down';
import { isValidElement, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Events, emit } from '@/core/events';
import { shortenedName } from '@/core/names';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { setFilteredProfiles, setSearchQuery } from '@/core/store/profile';
import { useAgreementSelector, useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { CloseButton } from '@/ui/buttons/CloseButton';
import { SearchInput } from '@/ui/form/SearchInput';
import { Icon } from '@/ui/icons/Icon';
import { utilizeFocusAndBlur } from '@/ui/layout/screenHelpers';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { MOST_PROFILES, ProfileSelectModalContent } from './ProfileSelectModalContent';
import { searchProfiles } from './profileRecords';

const LONGEST_NAME = 20;

export const ProfileListModalHeader = () => {
  const profiles = useAgreementSelector()?.profiles ?? [];
  const [query, setQuery] = useState('');
  const [input] = useState(utilizeFocusAndBlur);
  const { closeAllOpenModals } = useModalProvider();
  const { textIconPrimary } = useTheme().colorThemeTokens;
  const { t } = useTranslation();
  const placeholder = t('statementView.search.inputPlaceholder');

  const filterProfiles = useEffectEvent(() => {
    dispatch(setFilteredProfiles(searchProfiles(profiles, query)));
    emit(Events.SCROLL_TO_SCROLLABLE_MODAL_TOP);
  });
  useEffect(() => filterProfiles(), [query]);

  const search = (text: string) => {
    dispatch(setSearchQuery(text));
    setQuery(text);
  };

  return (
    <View style={styles.listHeader}>
      <View style={styles.listTitle}>
        <Text role="heading" variant="P16Bold">
          {t('settings.selectProfile')}
        </Text>
        <CloseButton onClose={closeAllOpenModals} fill={textIconPrimary} />
      </View>
      <SearchInput
        value={query}
        placeholder={placeholder}
        inputRef={input}
        handleInputChange={search}
        handleFieldClick={() => registerMatomoEvent('Settings', 'Profile search field click', placeholder)}
        crossClearsInput
        onDarkBackground={false}
      />
    </View>
  );
};

interface Props {
  disabled?: boolean;
  /** A small line above the name, such as the tab's own. */
  details?: string;
  /** An element in place of the name. */
  title?: ReactNode;
}

export const HeaderTitle = ({ disabled = false, details, title }: Props) => {
  const agreement = useAgreementSelector();
  const { customerName } = useProfileSelector();
  const { showScrollableModal } = useModalProvider();
  const { t } = useTranslation();

  const openProfiles = () => {
    registerMatomoEvent('Overview', 'Profile select button click');
    const isSearched = (agreement?.profiles.length ?? 0) > MOST_PROFILES;
    void showScrollableModal(({ onClose }) => <ProfileSelectModalContent onClose={onClose} />, {
      title: isSearched ? <ProfileListModalHeader /> : t('settings.selectProfile'),
    });
  };

  if (!agreement) return <View />;
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={openProfiles}
      style={({ pressed }) => [styles.title, pressed && styles.pressed]}
    >
      {details ? (
        <Text variant="L12Tight" tone="secondary">
          {details}
        </Text>
      ) : null}
      {isValidElement(title) ? (
        title
      ) : (
        <View style={styles.name}>
          <Text numberOfLines={1} variant="P16Bold" style={styles.nameText} {...testID('customer-name')}>
            {shortenedName(customerName, LONGEST_NAME)}
          </Text>
          <Icon icon={ChevronDownIcon} size={16} />
        </View>
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  listHeader: { gap: Sizing.spacer.base },
  listTitle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1, minHeight: MIN_TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  name: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.macro },
  nameText: { flexShrink: 1 },
});
