// One row of a deposit's statement. A press opens the transaction.
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DirectionMark } from '@/banking/statements/DirectionMark';
import { dateFormat, formatDateCloseRangeNamely, toCalendarDay } from '@/core/dates';
import { type Amount, formatAmountForUser } from '@/core/money/amount';
import type { AccountReference } from '@/core/store/paymentOrder';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  id: string;
  icon: ReactNode;
  beneficiary: string | null;
  amount: Amount;
  date: string | null;
  /** The account in whose statement the transaction stands. */
  remitterAccount?: AccountReference | null;
  income: boolean;
  numberOfTitleLines?: number;
}

export const StatementRow = ({
  id,
  icon,
  beneficiary,
  amount,
  date,
  remitterAccount,
  income,
  numberOfTitleLines = 5,
}: Props) => {
  const navigation = useNavigation();

  const openTransaction = () =>
    navigation.navigate('AccountStatementDetails', {
      transactionId: id,
      accountNumber: remitterAccount?.accountNumber ?? '',
      currency: remitterAccount?.currency ?? '',
      disableStartNewPayment: true,
    });

  return (
    <Pressable
      role="button"
      onPress={openTransaction}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View>
        {icon}
        <DirectionMark direction={income ? 'in' : 'out'} />
      </View>
      <View style={styles.texts}>
        <Text variant="P14" numberOfLines={numberOfTitleLines}>
          {beneficiary?.replace(/\s+/g, ' ').trim()}
        </Text>
        <Text variant="L12Tight" tone="secondary">
          {formatDateCloseRangeNamely(toCalendarDay(date), dateFormat)}
        </Text>
      </View>
      <View style={styles.amount}>
        <Text variant="P16Bold">{`${income ? '+' : ''}${formatAmountForUser(amount.value)}`}</Text>
        <Text variant="L12Tight" tone="secondary">
          {amount.currency}
        </Text>
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    minHeight: 64,
    paddingVertical: Sizing.spacer.small,
  },
  pressed: { opacity: 0.5 },
  texts: { flex: 1, gap: Sizing.spacer.micro },
  amount: { alignItems: 'flex-end' },
});
