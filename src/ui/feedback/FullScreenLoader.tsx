// A loader that covers the screen.
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { CustomLoader } from './CustomLoader';

export const FullScreenLoader = () => {
  const { colorThemeTokens } = useTheme();
  return (
    <View style={[styles.layer, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}>
      <CustomLoader />
    </View>
  );
};

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 6 } });
