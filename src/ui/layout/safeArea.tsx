// Safe-area insets.
import { createContext, type ReactNode, useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Sizing } from '@/ui/theme/sizing';

const noInsets = { top: 0, left: 0, bottom: 0, right: 0 };

export const CustomSafeAreaContext = createContext(noInsets);

export const useCustomSafeAreaInsets = () => useContext(CustomSafeAreaContext);

export const CustomSafeAreaProvider = ({ children }: { children: ReactNode }) => {
  const { top, bottom } = useSafeAreaInsets();
  const insets = {
    ...noInsets,
    top: Sizing.spacer.base + top,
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
