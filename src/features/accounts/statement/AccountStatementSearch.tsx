/*
 * Shows the search field of a statement, with a close button while the search is open. The text
 * lives in the store, where the list of bookings reads it, while the parent owns whether the
 * search is open. Each change of the text is dispatched at once. Closing happens by button, by
 * back press or on unmounting, and takes the same path each time, so that no query is left to
 * filter the next statement.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { setSearchQuery } from '@/core/store/search';
import { dispatch, useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { SearchInput } from '@/ui/form/SearchInput';
import { utilizeFocusAndBlur } from '@/ui/layout/screenHelpers';
import { useBackPress } from '@/ui/navigation/useBackPress';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

const changeQuery = (text: string) => {
  dispatch(setSearchQuery(text));
};

interface Props {
  isOpen: boolean;
  handleFieldClick: () => void;
  onClose: () => void;
}

export const AccountStatementSearch = ({ isOpen, handleFieldClick, onClose }: Props) => {
  const query = useSelector(({ search }) => search.searchQuery);
  // The function is passed uncalled, so React runs it on the first render only and the input keeps
  // one ref object.
  const [inputRef] = useState(utilizeFocusAndBlur);
  const { t } = useTranslation();

  // All three steps belong together: without clearing the query, the search results would remain
  // after the field has closed.
  const close = () => {
    inputRef.setBlur();
    changeQuery('');
    onClose();
  };

  // It goes without a press, too: when a tapped message opens another account.
  const closeAtLast = useEffectEvent(close);
  // The empty dependency list delays the cleanup until unmounting. The effect event still calls
  // the latest `onClose`, which a plain closure from the first render would not.
  useEffect(() => () => closeAtLast(), []);

  // While the header is hidden, the back button closes the search.
  useBackPress(() => {
    // The result tells whether the press was used up. With the search closed it is false, and the
    // back button works as usual.
    if (isOpen) close();
    return isOpen;
  });

  return (
    <View style={styles.row}>
      <SearchInput
        value={query}
        placeholder={t('statementView.search.inputPlaceholder')}
        handleInputChange={changeQuery}
        handleFieldClick={handleFieldClick}
        inputRef={inputRef}
        style={styles.field}
      />
      {isOpen ? (
        <Pressable
          role="button"
          onPress={close}
          style={({ pressed }) => [styles.close, pressed && styles.pressed]}
        >
          <Text variant="P16Bold" tone="interactive">
            {t('statementView.search.closeSearchButton')}
          </Text>
        </Pressable>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    paddingHorizontal: Sizing.spacer.base,
    paddingBottom: Sizing.spacer.small,
  },
  field: { flex: 1 },
  close: { minHeight: MIN_TOUCH_SIZE, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
