// Safe-area insets.
import { createContext, type ReactNode, useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Sizing } from '@/ui/theme/sizing';

/** What screens leave free around their content. */
export const insetsOf = ({ top, bottom }: { top: number; bottom: number }) => ({
  top: Sizing.spacer.base + top,
  left: 0,
  bottom: bottom || Sizing.spacer.large,
  right: 0,
});

/**
 * Without a provider, screens get the base spacing at the top and the large one at the bottom.
 */
export const CustomSafeAreaContext = createContext(insetsOf({ top: 0, bottom: 0 }));

export const useCustomSafeAreaInsets = () => useContext(CustomSafeAreaContext);

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Keeps a screen's content within the safe area. */
export const CustomSafeArea = ({ children, style }: Props) => {
  // A provider may give a bottom of 0, and the base spacing then stands in for it. The caller's
  // `style` comes after these paddings, so it can replace them.
  const { top, bottom } = useCustomSafeAreaInsets();
  const { base } = Sizing.spacer;
  return (
    <View style={[{ paddingTop: top, paddingHorizontal: base, paddingBottom: bottom || base }, style]}>
      {children}
    </View>
  );
};
