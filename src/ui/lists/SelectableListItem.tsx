// A row that is a radio option.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Checkbox } from '@/ui/form/Checkbox';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props<Id> {
  title: ReactNode;
  details?: string;
  /**
   * Handed back to `onSelected` as it is; the component neither compares nor prints it.
   */
  id: Id;
  isSelected: boolean;
  /**
   * Reached in two ways: by a press on the row, and by the checkbox when it turns on.
   */
  onSelected: (id: Id) => void;
  onLongPress?: () => void;
}

/**
 * Holds no selection of its own: the mark follows `isSelected`, so the parent has to pass the new
 * value after `onSelected`. An empty `details` leaves out the second line.
 */
export const SelectableListItem = <Id,>({
  title,
  details,
  id,
  isSelected,
  onSelected,
  onLongPress,
}: Props<Id>) => {
  // The checkbox reports only a change to checked. Toggling the mark of the chosen option
  // therefore calls nothing, as a radio option can't be cleared by itself.
  return (
    <ChoiceRow
      isSelected={isSelected}
      onPress={() => onSelected(id)}
      onLongPress={onLongPress}
      style={styles.row}
    >
      <View style={styles.texts}>
        {typeof title === 'string' ? <Text>{title}</Text> : title}
        {details ? (
          <Text variant="L12" tone="secondary" style={styles.details}>
            {details}
          </Text>
        ) : null}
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
    </ChoiceRow>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: Sizing.spacer.small,
    width: '100%',
  },
  texts: { flex: 1, justifyContent: 'center' },
  details: { paddingRight: Sizing.spacer.small },
  mark: { justifyContent: 'center' },
});
