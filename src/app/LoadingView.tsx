// Shown while a screen's code loads. The loader appears late: most code loads so soon that it would only flash.
import { StyleSheet, View } from 'react-native';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { MotionView, once } from '@/ui/motion/motion';
import { useTheme } from '@/ui/theme/theme';

const hidden = { opacity: 0 };
const appearLate = once({ '0%': hidden, '70%': hidden, '100%': { opacity: 1 } }, 700);

export const LoadingView = () => {
  const { colorThemeTokens } = useTheme();
  return (
    <View style={[styles.screen, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}>
      <MotionView style={[styles.screen, appearLate]}>
        <CustomLoader />
      </MotionView>
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
