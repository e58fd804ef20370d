// A row that shows how much is owed and leads to more about it.
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { type Amount, formatAmountForUser } from '@/core/money/amount';
import { Paper } from '@/ui/layout/Paper';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { CardDebtBubble } from './CardDebtBubble';

interface Props {
  title: string;
  details?: string;
  amount: Amount;
  onPressed: () => void;
  icon?: ReactNode;
  /** Of the card. */
  style?: StyleProp<ViewStyle>;
}

export const DebtButton = ({
  title,
  details,
  amount,
  onPressed,
  icon = <CardDebtBubble />,
  style,
}: Props) => {
  const { textIconPrimary, textIconSecondary, errorStatusText } = useTheme().colorThemeTokens;
  const amountColour = { color: errorStatusText };
  return (
    <Pressable role="button" onPress={onPressed} style={({ pressed }) => pressed && styles.pressed}>
      <Paper style={[styles.card, style]}>
        {icon}
        <View style={styles.texts}>
          <Text style={[Typography.paragraphText.P18, { color: textIconPrimary }]}>{title}</Text>
          {details ? (
            <Text style={[Typography.label.L12, { color: textIconSecondary }]}>{details}</Text>
          ) : null}
        </View>
        <View style={styles.amount}>
          <Text style={[Typography.paragraphText.P18Bold, amountColour]}>
            {formatAmountForUser(amount.value)}
          </Text>
          <Text style={[Typography.label.L12Tight, amountColour]}>{amount.currency}</Text>
        </View>
      </Paper>
    </Pressable>
  );
};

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
