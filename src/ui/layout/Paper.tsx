// The raised surface that cards and panels are made of.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { globalStyles } from '@/ui/theme/palette';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  borderRadius?: number;
  flatTop?: boolean;
  flatBottom?: boolean;
  fullHeight?: boolean;
  automationId?: string;
}

export const Paper = ({
  children,
  style,
  borderRadius = Sizing.borderRadius.base,
  flatTop = false,
  flatBottom = false,
  fullHeight = false,
  automationId,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <View
      style={[
        { backgroundColor: colorThemeTokens.backgroundWhiteDefault, borderRadius },
        style,
        flatTop && styles.flatTop,
        flatBottom && styles.flatBottom,
        fullHeight && globalStyles.flex,
      ]}
      {...testID(automationId)}
    >
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  flatTop: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  flatBottom: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
});
