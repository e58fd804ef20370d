// Stands in for the application while something that it needs isn't there yet.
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
