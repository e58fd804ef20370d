// The layout of a list row with an amount: a transaction, or a payment that is still to be made.
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  /** The avatar, with any badge positioned over it. */
  icon: ReactNode;
  /** Usually a `RowAmount`. */
  amount: ReactNode;
  /** Without it the row is not a button. */
  onPress?: () => void;
  pressedOpacity?: number;
  automationId?: string;
  style?: StyleProp<ViewStyle>;
  /** The title and the lines under it. */
  children: ReactNode;
}

export const MoneyRow = ({
  icon,
  amount,
  onPress,
  pressedOpacity = 0.5,
  automationId,
  style,
  children,
}: Props) => (
  <Pressable
    role={onPress && 'button'}
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && { opacity: pressedOpacity }, style]}
    {...testID(automationId)}
  >
    <View>{icon}</View>
    <View style={styles.texts}>{children}</View>
    {amount}
  </Pressable>
);

interface AmountProps {
  text: string;
  currency: string;
  tone?: 'primary' | 'secondary' | 'error';
}

export const RowAmount = ({ text, currency, tone = 'primary' }: AmountProps) => (
  <View style={styles.amount}>
    <Text variant="P16Bold" tone={tone}>
      {text}
    </Text>
    <Text variant="L12Tight" tone={tone === 'error' ? 'error' : 'secondary'}>
      {currency}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    minHeight: 64,
    paddingVertical: Sizing.spacer.small,
  },
  texts: { flex: 1, gap: Sizing.spacer.micro },
  amount: { alignItems: 'flex-end' },
});
