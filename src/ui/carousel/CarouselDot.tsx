// One pagination dot. For touch only: screen readers adjust the row of dots as a whole.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pressable } from '@/ui/buttons/Pressable';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

interface Props {
  index: number;
  activeIndex: number;
  onPress: (index: number) => void;
  icon?: ReactNode;
  /**
   * Applied over the default colour but under the active one, so a background given here shows
   * only while the dot is inactive.
   */
  style?: StyleProp<ViewStyle>;
}

const DOT = 10;
const MARGIN = 5;

/**
 * `tabIndex` goes with `aria-hidden`: without it, the keyboard could focus an element that screen
 * readers cannot see.
 */
export const CarouselDot = ({ index, activeIndex, onPress, icon, style }: Props) => {
  const { colorThemeTokens } = useTheme();
  const activeColor = colorThemeTokens.textIconPrimary;
  return (
    <Pressable tabIndex={-1} aria-hidden onPress={() => onPress(index)} style={styles.spot}>
      <View
        style={[
          styles.dot,
          { backgroundColor: colorThemeTokens.borderBlack300 },
          style,
          index === activeIndex && { backgroundColor: activeColor },
        ]}
      >
        {icon}
      </View>
    </Pressable>
  );
};

/**
 * The negative vertical margins offset the height of the touch area. Whatever `MIN_TOUCH_SIZE` is,
 * a spot takes up 10 + 2 * 5 = 20 in the layout, and its touch area reaches beyond that.
 */
const styles = StyleSheet.create({
  spot: {
    height: MIN_TOUCH_SIZE,
    marginVertical: (DOT + 2 * MARGIN - MIN_TOUCH_SIZE) / 2,
    paddingHorizontal: MARGIN,
    justifyContent: 'center',
  },
  dot: { width: DOT, height: DOT, borderRadius: DOT, alignItems: 'center', justifyContent: 'center' },
});
