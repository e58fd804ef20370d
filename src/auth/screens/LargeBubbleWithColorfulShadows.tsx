// The large white bubble at the top of a page that explains one thing.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bubble } from '../../ui/Bubble';
import { Sizing } from '../../ui/sizing';
import { useTheme } from '../../ui/theme';

export const LargeBubbleWithColorfulShadows = ({ children }: { children?: ReactNode }) => {
  const { colorThemeTokens } = useTheme();
  return (
    <View style={styles.place}>
      <Bubble color={colorThemeTokens.backgroundWhiteDefault} opacity={1} sizeConstant={0.65}>
        {children}
      </Bubble>
    </View>
  );
};

const styles = StyleSheet.create({ place: { alignItems: 'center', paddingTop: Sizing.spacer.large } });
