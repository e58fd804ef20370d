/*
 * A controlled search field whose value also tells whether search mode is on. A click on the field
 * starts the mode by reporting a string, typing reports each new text, and the close button
 * reports undefined. The parent has to pass the reported value back, or the placeholder and the
 * close button won't follow.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { SearchInput } from '@/ui/form/SearchInput';
import { utilizeFocusAndBlur } from '@/ui/layout/screenHelpers';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  /** Undefined outside search mode, which starts with the field's focus and ends with the close button. */
  value: string | undefined;
  onChange: (value: string | undefined) => void;
  /** Shown outside search mode. */
  idlePlaceholder?: string;
}

export const RecipientSearchField = ({ value, onChange, idlePlaceholder }: Props) => {
  const { t } = useTranslation();
  // The function is passed, not called, so React runs it for the first render only and the same
  // input handle lasts for the life of the field.
  const [input] = useState(utilizeFocusAndBlur);
  const isSearching = value !== undefined;
  const placeholder = t('lastPayments.searchPlaceholder');
  const closeTitle = t('statementView.search.closeSearchButton');

  const start = () => {
    registerMatomoEvent('Payments', 'Search input field click', placeholder);
    // A click in the middle of a search keeps the text: only undefined becomes an empty string.
    onChange(value ?? '');
  };

  const close = () => {
    registerMatomoEvent('Payments', 'Close search button click', closeTitle);
    // Ending the mode doesn't take the focus away by itself, so the field is blurred here.
    input.setBlur();
    onChange(undefined);
  };

  return (
    <View style={styles.row}>
      <SearchInput
        value={value ?? ''}
        placeholder={isSearching ? placeholder : (idlePlaceholder ?? placeholder)}
        handleInputChange={onChange}
        handleFieldClick={start}
        inputRef={input}
        style={styles.field}
      />
      {isSearching ? <TransparentButton brandedButton title={closeTitle} handleClick={close} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: Sizing.spacer.medium,
    paddingHorizontal: Sizing.spacer.base,
    paddingVertical: Sizing.spacer.small,
  },
  field: { flex: 1 },
});
