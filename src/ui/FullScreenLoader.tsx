// Covers a screen while it waits.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CustomLoader } from './CustomLoader';
import { useTheme } from './theme';

export const FullScreenLoader = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { colorThemeTokens } = useTheme();
  // The caller's style comes last, so it can replace the background or the position.
  return (
    <View style={[styles.layer, { backgroundColor: colorThemeTokens.backgroundChampDefault }, style]}>
      <CustomLoader />
    </View>
  );
};

/**
 * Absolute, so the cover takes no room from its siblings, and drawn above those with a lower
 * zIndex.
 */
const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 6 } });
