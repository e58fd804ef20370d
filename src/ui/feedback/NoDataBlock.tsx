// Replaces a list that is empty or can't be shown.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  icon: ReactNode;
  title: string;
  style?: StyleProp<ViewStyle>;
  /** Actions, such as a button. */
  children?: ReactNode;
}

export const NoDataBlock = ({ icon, title, style, children }: Props) => {
  return (
    <Paper style={[styles.card, style]}>
      <View style={styles.icon}>{icon}</View>
      <Text variant="P14" align="center" style={styles.title}>
        {title}
      </Text>
      {children}
    </Paper>
  );
};

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingVertical: Sizing.spacer.large },
  icon: { marginBottom: Sizing.spacer.medium },
  title: { maxWidth: '90%' },
});
