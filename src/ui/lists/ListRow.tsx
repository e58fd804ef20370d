/*
 * Draws the same row in one of two ways: as a plain view when there is nothing to press, or as a
 * button with an arrow. Both share one look and one automation id.
 */
import type { ReactNode } from 'react';
import { type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { Pressable } from '@/ui/buttons/Pressable';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { RightArrowIcon } from './StateWithIcon';

interface Props extends Pick<PressableProps, 'aria-busy' | 'disabled' | 'tabIndex'> {
  /** What the row opens. */
  onPress?: () => void;
  /** A card of its own, rather than a row of one. */
  isCard?: boolean;
  /**
   * The opacity while the row is held down; a row that isn't a button ignores it.
   */
  pressedOpacity?: number;
  automationId?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A row of a list. One that opens something is a button, and ends in an arrow. */
export const ListRow = ({
  onPress,
  isCard = false,
  pressedOpacity = 0.5,
  automationId,
  style,
  children,
  ...button
}: Props) => {
  const { backgroundWhiteDefault: backgroundColor } = useTheme().colorThemeTokens;
  // The card's colour comes from the theme, so it is added here and not in the static styles. The
  // caller's `style` is last and wins.
  const look = [styles.row, isCard && [styles.card, { backgroundColor }], style];
  // A disabled row is no button either: it loses its arrow, and `aria-busy` and `tabIndex` aren't
  // passed on.
  if (!onPress || button.disabled)
    return (
      <View style={look} {...testID(automationId)}>
        {children}
      </View>
    );
  return (
    <Pressable
      {...button}
      role="button"
      onPress={onPress}
      style={({ pressed }) => [look, pressed && { opacity: pressedOpacity }]}
      {...testID(automationId)}
    >
      {children}
      <RightArrowIcon />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    minHeight: 64,
    paddingVertical: Sizing.spacer.small,
  },
  card: {
    paddingVertical: Sizing.spacer.medium,
    paddingHorizontal: Sizing.spacer.base,
    borderRadius: Sizing.borderRadius.base,
  },
});
