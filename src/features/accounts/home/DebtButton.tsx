// A row that shows how much is owed and leads to more about it.
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type Amount, formatDecimal } from '@/core/money/amount';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { CardDebtBubble } from './CardDebtBubble';

interface Props {
  title: string;
  /**
   * Undefined and an empty string both leave the second line out.
   */
  details?: string;
  /**
   * Value and currency are drawn as two texts, one above the other, and both in the error tone
   * whatever the value.
   */
  amount: Amount;
  onPressed: () => void;
  /**
   * Only null or undefined brings in CardDebtBubble; false counts as given and leaves the row
   * without an icon.
   */
  icon?: ReactNode;
  /** The card's style. */
  style?: StyleProp<ViewStyle>;
}

/**
 * The caller's style comes after the card's own and wins where they clash. The pressed style sits
 * on the outer Pressable, so the whole row dims.
 */
export const DebtButton = ({ title, details, amount, onPressed, icon, style }: Props) => {
  return (
    <Pressable role="button" onPress={onPressed} style={({ pressed }) => pressed && styles.pressed}>
      <Paper style={[styles.card, style]}>
        {icon ?? <CardDebtBubble />}
        <View style={styles.texts}>
          <Text variant="P16Bold">{title}</Text>
          {details ? (
            <Text variant="P12" tone="secondary">
              {details}
            </Text>
          ) : null}
        </View>
        <View style={styles.amount}>
          <Text variant="P16Bold" tone="error">
            {formatDecimal(amount.value)}
          </Text>
          <Text variant="L12Tight" tone="error">
            {amount.currency}
          </Text>
        </View>
      </Paper>
    </Pressable>
  );
};

/**
 * The texts take all the width that the icon and the amount leave.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.5 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    padding: Sizing.spacer.base,
  },
  texts: { flex: 1 },
  amount: { alignItems: 'flex-end' },
});
