// A radio option with details under the whole row, optionally shown only when selected.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Checkbox } from '@/ui/form/Checkbox';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props<Id> {
  title: ReactNode;
  id: Id;
  isSelected: boolean;
  onSelected: (id: Id) => void;
  /**
   * A string gets the small secondary text style, while an element is drawn as it came, without a
   * wrapper.
   */
  details?: ReactNode;
  /**
   * Hides both kinds of details. To show them only for the chosen option, the parent passes the
   * same value here as in `isSelected`.
   */
  detailsVisible?: boolean;
}

export const SelectableListItemRow = <Id,>({
  title,
  id,
  isSelected,
  onSelected,
  details,
  detailsVisible = true,
}: Props<Id>) => {
  // The two checks on `details` exclude each other by type, so the details are drawn at most once,
  // and an empty string draws nothing. They are siblings of the first line rather than of the
  // title, which lets them run under the mark too.
  return (
    <ChoiceRow isSelected={isSelected} onPress={() => onSelected(id)} style={styles.card}>
      <View style={styles.firstLine}>
        <View style={styles.title}>
          {typeof title === 'string' ? <Text style={styles.titleText}>{title}</Text> : title}
        </View>
        <View style={styles.mark}>
          <Checkbox
            isPartOfRow
            seablue
            onWhiteBackground
            checked={isSelected}
            onToggle={(checked) => checked && onSelected(id)}
          />
        </View>
      </View>
      {details && detailsVisible && typeof details === 'string' ? (
        <Text variant="L12" tone="secondary" style={styles.details}>
          {details}
        </Text>
      ) : null}
      {detailsVisible && typeof details !== 'string' ? details : null}
    </ChoiceRow>
  );
};

/**
 * The negative margin of `card` widens the row by a medium spacer on both sides, beyond the
 * padding of what contains it.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: -Sizing.spacer.medium },
  firstLine: { flexDirection: 'row' },
  title: { flex: 1, justifyContent: 'center' },
  titleText: { maxWidth: '90%' },
  mark: { justifyContent: 'center' },
  details: { paddingRight: Sizing.spacer.small },
});
