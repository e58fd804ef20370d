// The raised surface that cards and panels are made of.
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { globalStyles } from '@/ui/theme/palette';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  borderRadius?: number;
  /**
   * Applied after `style`, so it prevails where both set the same property.
   */
  fullHeight?: boolean;
  automationId?: string;
}

/**
 * The background and the radius come first in the list, so `style` can replace either of them: a
 * `borderRadius` in `style` wins over the prop of that name.
 */
export const Paper = ({
  children,
  style,
  borderRadius = Sizing.borderRadius.base,
  fullHeight = false,
  automationId,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <View
      style={[
        { backgroundColor: colorThemeTokens.backgroundWhiteDefault, borderRadius },
        style,
        fullHeight && globalStyles.flex,
      ]}
      {...testID(automationId)}
    >
      {children}
    </View>
  );
};
