/*
 * Two small markers: a number in the theme's error colours, and a plain dot whose colour the
 * caller picks and whose style the caller can override.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/theme';

export const Badge = ({ value }: { value: number }) => {
  const { errorStatusText, errorBackground } = useTheme().colorThemeTokens;
  return (
    <View style={[styles.badge, { backgroundColor: errorStatusText }]}>
      <Text variant="L12Bold" style={{ color: errorBackground }}>
        {value}
      </Text>
    </View>
  );
};

export const NotificationDot = ({ color, style }: { color: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.dot, { backgroundColor: color }, style]} />
);

/**
 * The badge's radius is half its minimum width; a longer number widens it into a pill.
 */
const styles = StyleSheet.create({
  badge: { minWidth: 22, paddingVertical: 1, paddingHorizontal: 6, borderRadius: 11, alignItems: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
