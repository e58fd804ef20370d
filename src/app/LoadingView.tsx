// Placeholder shown while the application starts.
import { StyleSheet, View } from 'react-native';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { useTheme } from '@/ui/theme/theme';

export const LoadingView = () => {
  const { colorThemeTokens } = useTheme();
  return (
    <View style={[styles.screen, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}>
      <CustomLoader />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
