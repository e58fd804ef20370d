// Safe-area insets.
import { createContext, type ReactNode, useContext } from 'react';
import { StatusBar, type StyleProp, View, type ViewStyle } from 'react-native';
import { initialWindowMetrics, useSafeAreaInsets } from 'react-native-safe-area-context';
import { SCREEN_HEIGHT, SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';

const noInsets = { top: 0, left: 0, bottom: 0, right: 0 };

/** In a browser the insets are measured only after the first render, which needn't wait for them. */
export const firstMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width: SCREEN_WIDTH, height: SCREEN_HEIGHT },
  insets: noInsets,
};

export const CustomSafeAreaContext = createContext(noInsets);

export const useCustomSafeAreaInsets = () => useContext(CustomSafeAreaContext);

export const CustomSafeAreaProvider = ({ children }: { children: ReactNode }) => {
  const { bottom } = useSafeAreaInsets();
  const insets = {
    ...noInsets,
    top: Sizing.spacer.base + (StatusBar.currentHeight ?? 0),
    bottom: bottom || Sizing.spacer.large,
  };
  return <CustomSafeAreaContext value={insets}>{children}</CustomSafeAreaContext>;
};

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Keeps a screen's content within the safe area. */
export const CustomSafeArea = ({ children, style }: Props) => {
  const { top, bottom } = useCustomSafeAreaInsets();
  const { base } = Sizing.spacer;
  return (
    <View style={[{ paddingTop: top, paddingHorizontal: base, paddingBottom: bottom || base }, style]}>
      {children}
    </View>
  );
};
