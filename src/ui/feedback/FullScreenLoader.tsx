// A loader that covers the screen.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { CustomLoader } from './CustomLoader';

export const FullScreenLoader = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { colorThemeTokens } = useTheme();
  return (
    <View style={[styles.layer, { backgroundColor: colorThemeTokens.backgroundChampDefault }, style]}>
      <CustomLoader />
    </View>
  );
};

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 6 } });
