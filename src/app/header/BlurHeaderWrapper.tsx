// The surface of a header that lies over a scrolling screen.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  style?: StyleProp<ViewStyle>;
  /** Reports the header's height, so that the screen's content can start below it. */
  onHeight?: (height: number) => void;
  children: ReactNode;
}

export const BlurHeaderWrapper = ({ style, onHeight, children }: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <View
      style={[styles.surface, style]}
      onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}
    >
      <View style={[styles.veil, { backgroundColor: colorThemeTokens.backgroundChampDefault }]} />
      <View style={styles.content}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  surface: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 6 },
  veil: { ...StyleSheet.absoluteFill, opacity: 0.97 },
  content: { width: '100%', paddingBottom: Sizing.spacer.base },
});
