// The content of a screen, kept clear of the phone's edges.
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { testID } from '../core/testID';
import { useCustomSafeAreaInsets } from '../ui/safeArea';
import { Sizing } from '../ui/sizing';

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  excludesTopInset?: boolean;
  /** Fills a modal, which keeps clear of the sides and the bottom by itself. */
  modalMode?: boolean;
  automationId?: string;
}

export const CustomSafeArea = ({
  children,
  style,
  excludesTopInset = false,
  modalMode = false,
  automationId,
}: Props) => {
  const { top, bottom } = useCustomSafeAreaInsets();
  const { base } = Sizing.spacer;
  const sides = modalMode ? { flex: 1 } : { paddingHorizontal: base, paddingBottom: bottom || base };
  return (
    <View style={[{ paddingTop: excludesTopInset ? 0 : top }, sides, style]} {...testID(automationId)}>
      {children}
    </View>
  );
};
