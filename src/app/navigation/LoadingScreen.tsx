// Shown while a stack screen's code loads. Back works from the beginning.
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { ScreenHeader } from '@/ui/layout/ScreenHeader';
import { useCustomSafeAreaInsets } from '@/ui/layout/safeArea';
import { appearLate } from '@/ui/motion/appearLate';
import { MotionView } from '@/ui/motion/motion';
import { useBackPress } from '@/ui/navigation/useBackPress';
import { useTheme } from '@/ui/theme/theme';

/**
 * The header's arrow and the phone's own back press follow the same `canGoBack`, so neither offers
 * a way back when there is none.
 */
export const LoadingScreen = () => {
  const navigation = useNavigation();
  const { top } = useCustomSafeAreaInsets();
  const { backgroundChampDefault } = useTheme().colorThemeTokens;
  const canGoBack = navigation.canGoBack();

  // The result tells whether the press was used: true after going back, false when this is the
  // first screen and nothing happened here.
  useBackPress(() => {
    if (canGoBack) navigation.goBack();
    return canGoBack;
  });

  // The background sits on the outer view, so `appearLate` applies to the header and the loader
  // but not to the colour behind them.
  return (
    <View style={[styles.screen, { backgroundColor: backgroundChampDefault }]}>
      <MotionView style={[styles.screen, { paddingTop: top }, appearLate]}>
        {canGoBack ? <ScreenHeader back="arrow" onBack={navigation.goBack} /> : null}
        <CustomLoader />
      </MotionView>
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
