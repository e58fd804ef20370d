// A row that is one answer of a single choice.
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Checkbox } from './Checkbox';
import { Sizing } from './sizing';
import { useTheme } from './theme';
import { Typography } from './typography';

/**
 * The type of the id is the caller's choice, and onSelected gets the id back in that same type.
 */
interface Props<Id> {
  title: ReactNode;
  details?: string;
  id: Id;
  isSelected: boolean;
  /**
   * A press on the row calls this even when the row is selected already, so a repeated call with
   * the same id must do no harm.
   */
  onSelected: (id: Id) => void;
}

/**
 * The row keeps no state: it looks selected only once the parent passes isSelected back as true.
 * The comma in the type parameter keeps TSX from reading it as a tag. The checkbox reports the
 * same id as the row, but only when it is toggled on, since one answer of a single choice isn't
 * taken back by pressing it again.
 */
export const SelectableListItem = <Id,>({ title, details, id, isSelected, onSelected }: Props<Id>) => {
  const { colorThemeTokens } = useTheme();
  const { textIconPrimary, textIconSecondary, bgFormChampFocus, borderChamp300 } = colorThemeTokens;
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={() => onSelected(id)}
      style={({ pressed }) => [
        styles.row,
        isSelected && { backgroundColor: bgFormChampFocus, borderColor: borderChamp300 },
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.texts}>
        {typeof title === 'string' ? (
          <Text style={[styles.title, { color: textIconPrimary }]}>{title}</Text>
        ) : (
          title
        )}
        {details ? <Text style={[styles.details, { color: textIconSecondary }]}>{details}</Text> : null}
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
    </Pressable>
  );
};

/**
 * The border is there, transparent, before selection too. Selecting changes only its colour, so
 * the texts don't shift by its width.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: '100%',
    padding: Sizing.spacer.medium,
    borderRadius: Sizing.borderRadius.base,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  pressed: { opacity: 0.5 },
  texts: { flex: 1, justifyContent: 'center' },
  title: { ...Typography.paragraphText.P16, maxWidth: '90%' },
  details: { ...Typography.label.L12, paddingRight: Sizing.spacer.small },
  mark: { justifyContent: 'center' },
});
