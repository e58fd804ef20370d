// A choice among large bubbles, in two staggered columns.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Bubble } from './Bubble';

/**
 * A fraction of the screen's width. On a screen 400 wide, a bubble's side is 176 and the stagger
 * 70.4.
 */
const SIZE = 0.44;
const SIDE = SIZE * SCREEN_WIDTH;
const STAGGER = SIDE * 0.4;

interface GridProps<Item> {
  items: readonly Item[];
  /**
   * Used as the React key, so it must be unique among the items.
   */
  keyOf: (item: Item) => string;
  /** The content of an item's bubble. */
  renderItem: (item: Item) => ReactNode;
  onSelect: (item: Item) => void;
}

/**
 * Items fill the rows from left to right, and each odd index is lowered. That makes a right-hand
 * column only while exactly two bubbles fit in a row, which the grid's fixed width sees to.
 */
export const BubbleGrid = <Item,>({ items, keyOf, renderItem, onSelect }: GridProps<Item>) => {
  const { backgroundWhiteDefault } = useTheme().colorThemeTokens;
  return (
    <View style={[styles.grid, items.length === 1 && styles.single]}>
      {items.map((item, index) => (
        <Pressable
          key={keyOf(item)}
          role="button"
          onPress={() => onSelect(item)}
          style={({ pressed }) => [index % 2 === 1 && styles.lowered, pressed && styles.pressed]}
          {...testID(AutomationIds.cards.bubble)}
        >
          <Bubble sizeConstant={SIZE} color={backgroundWhiteDefault} shadow="small">
            <View style={styles.content}>{renderItem(item)}</View>
          </Bubble>
        </Pressable>
      ))}
    </View>
  );
};

/**
 * The width holds two bubbles and a small gap, so a third one wraps. `top` moves a lowered bubble
 * without changing the layout, so the bottom padding of one stagger keeps room for it in the last
 * row. A single bubble needs its own rule, since `space-between` would leave it at the left edge.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'center',
    justifyContent: 'space-between',
    rowGap: Sizing.spacer.base,
    width: 2 * SIDE + Sizing.spacer.extraSmall,
    paddingBottom: STAGGER,
  },
  single: { justifyContent: 'center' },
  lowered: { top: STAGGER },
  pressed: { opacity: 0.6 },
  content: { alignItems: 'center', gap: Sizing.spacer.macro, width: SIDE * 0.8 },
});
