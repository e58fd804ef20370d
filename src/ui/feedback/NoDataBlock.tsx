// Replaces what is empty, or can't be shown.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  icon: IconSource;
  title: string;
  /** Smaller, under the title: a text, or an element inside it. */
  details?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** What the user can do about it, such as a button. */
  children?: ReactNode;
}

export const NoDataBlock = ({ icon, title, details, style, children }: Props) => {
  return (
    <Paper style={[styles.card, style]}>
      <View style={styles.icon}>
        <SmallBubble diameter={56}>
          <Icon icon={icon} />
        </SmallBubble>
      </View>
      <Text variant="P14" align="center" style={styles.text}>
        {title}
      </Text>
      {details ? (
        <Text variant="P14" tone="secondary" align="center" style={[styles.text, styles.details]}>
          {details}
        </Text>
      ) : null}
      {children}
    </Paper>
  );
};

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingVertical: Sizing.spacer.large },
  icon: { marginBottom: Sizing.spacer.medium },
  text: { maxWidth: '90%' },
  details: { marginTop: Sizing.spacer.small },
});
