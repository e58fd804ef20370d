// One row of a deposit's statement. A press opens the transaction.

import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useSyncExternalStore } from 'react';
import { DirectionMark } from '@/banking/statements/DirectionMark';
import { MoneyRow, RowAmount } from '@/banking/statements/MoneyRow';
import { dateFormat, formatDateCloseRangeNamely, toCalendarDay } from '@/core/dates';
import { type Amount, formatDecimal } from '@/core/money/amount';
import type { AccountReference } from '@/core/store/profileRecords';
import { i18n } from '@/i18n/i18n';
import { Text } from '@/ui/text/Text';

/**
 * The row takes plain values instead of a deposit record, so the caller decides what counts as
 * beneficiary and income.
 */
interface Props {
  id: string;
  icon: ReactNode;
  beneficiary: string | null;
  amount: Amount;
  date: string | null;
  /** The account whose statement lists the transaction. */
  remitterAccount?: AccountReference | null;
  /**
   * Sets both the direction mark and the plus sign. It isn't derived from the amount, so the two
   * must agree.
   */
  income: boolean;
  numberOfTitleLines?: number;
}

/**
 * The day text is read through a subscription to `i18n`, so the row renders again when a
 * notification from there changes the text. Being a string, it compares by value and causes no
 * needless renders.
 */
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
  // It may say "today" or "yesterday".
  const dayText = useSyncExternalStore(i18n.subscribe, () =>
    formatDateCloseRangeNamely(toCalendarDay(date), dateFormat),
  );

  // The details screen gets the transaction's id together with the account. Without a remitter
  // account, both of its fields are empty strings.
  const openTransaction = () =>
    navigation.navigate('AccountStatementDetails', {
      transactionId: id,
      accountNumber: remitterAccount?.accountNumber ?? '',
      currency: remitterAccount?.currency ?? '',
      disableStartNewPayment: true,
    });

  // An empty amount stays empty instead of becoming a lone plus sign. Runs of white space in the
  // beneficiary, line breaks included, shrink to one space, so they don't use up the limited title
  // lines.
  return (
    <MoneyRow
      icon={
        <>
          {icon}
          <DirectionMark direction={income ? 'in' : 'out'} />
        </>
      }
      amount={
        <RowAmount
          text={amount.value && `${income ? '+' : ''}${formatDecimal(amount.value)}`}
          currency={amount.currency}
        />
      }
      onPress={openTransaction}
    >
      <Text variant="P14" numberOfLines={numberOfTitleLines}>
        {beneficiary?.replace(/\s+/g, ' ').trim()}
      </Text>
      <Text variant="L12Tight" tone="secondary">
        {dayText}
      </Text>
    </MoneyRow>
  );
};
