// A radio option that is pressable as a whole and highlighted when selected.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable } from '@/ui/buttons/Pressable';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * The row holds no selection of its own; the caller changes `isSelected` in answer to `onPress`.
 */
interface Props {
  /** `checkbox` where several can be chosen. */
  role?: 'radio' | 'checkbox';
  isSelected: boolean;
  /**
   * Also called when the row is already selected, and without the new state.
   */
  onPress: () => void;
  onLongPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The selected colours come after the caller's `style` and so win over a background or border
 * colour given there.
 */
export const ChoiceRow = ({ role = 'radio', isSelected, onPress, onLongPress, style, children }: Props) => {
  const { bgFormChampFocus, borderChamp300 } = useTheme().colorThemeTokens;
  return (
    <Pressable
      role={role}
      aria-checked={isSelected}
      onPress={onPress}
      onLongPress={onLongPress}
      style={({ pressed }) => [
        styles.row,
        style,
        isSelected && { backgroundColor: bgFormChampFocus, borderColor: borderChamp300 },
        pressed && styles.pressed,
      ]}
    >
      {children}
    </Pressable>
  );
};

/**
 * The transparent border holds the place of the coloured one, so selecting a row doesn't move its
 * content.
 */
const styles = StyleSheet.create({
  row: {
    padding: Sizing.spacer.medium,
    borderRadius: Sizing.borderRadius.base,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  pressed: { opacity: 0.5 },
});
