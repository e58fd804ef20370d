// The large white bubble at the top of a page that explains one thing.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bubble } from '@/ui/shapes/Bubble';
import { fh, fw, SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/** On a short screen the picture makes room for the text. */
const DIAMETER = Math.min(fw(244), fh(244));

export const LargeBubbleWithColorfulShadows = ({ children }: { children?: ReactNode }) => {
  const { colorThemeTokens } = useTheme();
  return (
    <View style={styles.place}>
      <Bubble
        color={colorThemeTokens.backgroundWhiteDefault}
        opacity={1}
        sizeConstant={DIAMETER / SCREEN_WIDTH}
      >
        {children}
      </Bubble>
    </View>
  );
};

const styles = StyleSheet.create({ place: { alignItems: 'center', paddingTop: Sizing.spacer.large } });
