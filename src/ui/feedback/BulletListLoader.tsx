// The skeleton of a list row.
import { StyleSheet, View } from 'react-native';
import { appearLate } from '@/ui/motion/appearLate';
import { looping, MotionView } from '@/ui/motion/motion';
import { fw, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * Ends at the opacity it starts with, so the loop repeats without a jump.
 */
const breathing = looping(
  { '0%': { opacity: 0.9 }, '50%': { opacity: 0.4 }, '100%': { opacity: 0.9 } },
  1600,
);

/**
 * Two nested views, because each has a motion style of its own: the outer one for the late
 * appearance, the inner one for breathing. On a single view one could override the other. Screen
 * readers skip the whole skeleton.
 */
export const BulletListLoader = () => {
  const { borderBlack200 } = useTheme().colorThemeTokens;
  const colour = { backgroundColor: borderBlack200 };
  return (
    <MotionView aria-hidden style={appearLate}>
      <MotionView style={[styles.row, breathing]}>
        <View style={[styles.circle, colour]} />
        <View style={styles.bars}>
          <View style={[styles.bar, colour]} />
          <View style={[styles.bar, styles.shortBar, colour]} />
        </View>
      </MotionView>
    </MotionView>
  );
};

/**
 * The short bar's style comes after the common one, so its 35% replaces the 60%.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 64 },
  circle: { width: fw(38), height: fw(38), borderRadius: fw(19) },
  bars: { flex: 1, gap: Sizing.spacer.small, marginLeft: Sizing.spacer.medium },
  bar: { height: 12, width: '60%', borderRadius: 3 },
  shortBar: { width: '35%' },
});
