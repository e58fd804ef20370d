// A row that is one answer of a single choice.
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Checkbox } from '@/ui/form/Checkbox';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

interface Props<Id> {
  title: ReactNode;
  details?: string;
  id: Id;
  isSelected: boolean;
  onSelected: (id: Id) => void;
}

export const SelectableListItem = <Id,>({ title, details, id, isSelected, onSelected }: Props<Id>) => {
  const { colorThemeTokens } = useTheme();
  const { textIconPrimary, textIconSecondary } = colorThemeTokens;
  return (
    <ChoiceRow isSelected={isSelected} onPress={() => onSelected(id)} style={styles.row}>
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
    </ChoiceRow>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: '100%',
  },
  texts: { flex: 1, justifyContent: 'center' },
  title: { ...Typography.paragraphText.P16, maxWidth: '90%' },
  details: { ...Typography.label.L12, paddingRight: Sizing.spacer.small },
  mark: { justifyContent: 'center' },
});
