/*
 * Lists the accounts from the store as cards with their name, number and booked balance. A tap
 * hands the parent just the account's number and currency, which are enough to find it in the
 * store again. The pane itself neither navigates nor remembers the choice.
 */
import { StyleSheet, View } from 'react-native';
import type { AccountReference } from '@/banking/accounts/accountSelection';
import { formatMoney } from '@/core/money/amount';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { StepLayout } from '@/ui/flow/StepLayout';
import { AmountLine } from '@/ui/lists/AmountLine';
import { ListRow } from '@/ui/lists/ListRow';
import { Text } from '@/ui/text/Text';
import { IS_NARROW, SCREEN_WIDTH } from '@/ui/theme/sizing';

/**
 * An account without a name has its number as the title, in P14Bold instead of P16Bold, and no
 * second line, so the number isn't shown twice. A balance that formats to nothing is replaced by a
 * text.
 */
const AccountRow = ({ account, onPress }: { account: BankAccount; onPress: () => void }) => {
  const { accountName, accountNumber, balance } = account;
  const { t } = useTranslation();
  return (
    <ListRow isCard onPress={onPress} automationId="account-number">
      <AmountLine
        narrowestTexts={ACCOUNT_NUMBER}
        amount={
          <View style={styles.balance}>
            <Text>{formatMoney(balance) || t('statementView.noAmount')}</Text>
            <Text variant="P12" tone="secondary" testID="selectable-option-sub-title">
              {t('balances.booked')}
            </Text>
          </View>
        }
      >
        <Text variant={accountName ? 'P16Bold' : 'P14Bold'}>{accountName || accountNumber}</Text>
        {accountName ? (
          <Text variant="P12" tone="secondary">
            {accountNumber}
          </Text>
        ) : null}
      </AmountLine>
    </ListRow>
  );
};

export const AccountsPane = ({ onAccountPress }: { onAccountPress: (account: AccountReference) => void }) => {
  const accounts = useAccountsSelector();
  return (
    <StepLayout>
      {accounts.map((account) => {
        // The number alone doesn't identify a row: the same number in EUR and in USD gives two
        // keys, and two different references for the parent.
        const { accountNumber, currency } = account;
        return (
          <AccountRow
            key={accountNumber + currency}
            account={account}
            onPress={() => onAccountPress({ accountNumber, currency })}
          />
        );
      })}
    </StepLayout>
  );
};

/** In points: the account number stays on one line. On a narrow phone only an empty account's balance would fit beside it. */
const ACCOUNT_NUMBER = IS_NARROW ? SCREEN_WIDTH : 136;

/**
 * The automatic margin pushes the balance to the far end of its line.
 */
const styles = StyleSheet.create({
  balance: { alignItems: 'flex-end', marginLeft: 'auto' },
});
