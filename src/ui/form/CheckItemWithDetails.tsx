// A radio option with an icon and a bold title. Its details show once it is selected.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SelectableListItemRow } from '@/ui/lists/SelectableListItemRow';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

/**
 * `Id` is whatever type the caller identifies options by; `onSelect` gets it back with that type
 * intact.
 */
interface Props<Id> {
  id: Id;
  title: string;
  details?: ReactNode;
  /**
   * Comes from the caller, who has to see to it that one option at a time has it.
   */
  selected: boolean;
  onSelect: (id: Id) => void;
  icon?: ReactNode;
}

/**
 * The comma in `<Id,>` is needed: in a .tsx file a bare `<Id>` would be read as a JSX tag. The
 * details are handed over in any state, and `detailsVisible` decides whether they show.
 */
export const CheckItemWithDetails = <Id,>({ id, title, details, selected, onSelect, icon }: Props<Id>) => {
  const { colorThemeTokens } = useTheme();
  const color = colorThemeTokens.textIconPrimary;
  return (
    <SelectableListItemRow
      id={id}
      isSelected={selected}
      onSelected={onSelect}
      title={
        <View style={styles.title}>
          {icon ? <View style={styles.icon}>{icon}</View> : null}
          <Text variant="P16Bold" style={[styles.titleText, { color }]}>
            {title}
          </Text>
        </View>
      }
      details={details}
      detailsVisible={selected}
      detailsStyle={[styles.details, { color }]}
      checkBoxStyle={styles.mark}
    />
  );
};

/**
 * `flexShrink` lets a long title wrap beside the icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: Sizing.spacer.small },
  titleText: { flexShrink: 1 },
  details: { ...Typography.paragraphText.P14, marginTop: Sizing.spacer.small },
  mark: { width: 24, height: 24 },
});
