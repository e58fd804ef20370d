// A loader that covers the screen.
import { StyleSheet, View } from 'react-native';
import { appearLate } from '@/ui/motion/appearLate';
import { MotionView } from '@/ui/motion/motion';
import { useTheme } from '@/ui/theme/theme';
import { CustomLoader } from './CustomLoader';

/**
 * Fills its parent, not necessarily the window, so where it is mounted decides what it covers.
 */
export const FullScreenLoader = () => {
  const { colorThemeTokens } = useTheme();
  return (
    <View style={[styles.layer, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}>
      <MotionView style={[styles.loader, appearLate]}>
        <CustomLoader />
      </MotionView>
    </View>
  );
};

/**
 * `zIndex` 6 keeps the layer under the toast, snack bar and service overlay, which use 10,
 * wherever they share a parent.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 6 },
  loader: { flex: 1 },
});
