// Stands where a list would be: for a list that is empty, or that can't be shown.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Paper } from '@/ui/layout/Paper';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

interface Props {
  icon: ReactNode;
  title: string;
  style?: StyleProp<ViewStyle>;
  /** What can be done about it. */
  children?: ReactNode;
}

export const NoDataBlock = ({ icon, title, style, children }: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Paper style={[styles.card, style]}>
      <View style={styles.icon}>{icon}</View>
      <Text style={[styles.title, { color: colorThemeTokens.textIconPrimary }]}>{title}</Text>
      {children}
    </Paper>
  );
};

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingVertical: Sizing.spacer.large },
  icon: { marginBottom: Sizing.spacer.medium },
  title: { ...Typography.paragraphText.P14, maxWidth: '90%', textAlign: 'center' },
});
