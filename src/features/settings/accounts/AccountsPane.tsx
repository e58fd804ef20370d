import { StyleSheet, View } from 'react-native';
import type { AccountReference } from '@/banking/accounts/accountSelection';
import { formatMoney } from '@/core/money/amount';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { StepLayout } from '@/ui/flow/StepLayout';
import { ListRow } from '@/ui/lists/ListRow';
import { Text } from '@/ui/text/Text';

const AccountRow = ({ account, onPress }: { account: BankAccount; onPress: () => void }) => {
  const { accountName, accountNumber, balance } = account;
  const { t } = useTranslation();
  return (
    <ListRow isCard onPress={onPress} automationId="account-number">
      <View style={styles.names}>
        <Text variant={accountName ? 'P16Bold' : 'P14Bold'}>{accountName || accountNumber}</Text>
        {accountName ? (
          <Text variant="P12" tone="secondary">
            {accountNumber}
          </Text>
        ) : null}
      </View>
      <View style={styles.balance}>
        <Text>{formatMoney(balance)}</Text>
        <Text variant="P12" tone="secondary" testID="selectable-option-sub-title">
          {t('balances.booked')}
        </Text>
      </View>
    </ListRow>
  );
};

export const AccountsPane = ({ onAccountPress }: { onAccountPress: (account: AccountReference) => void }) => {
  const accounts = useAccountsSelector();
  return (
    <StepLayout>
      {accounts.map((account) => {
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

const styles = StyleSheet.create({
  names: { flex: 1 },
  balance: { alignItems: 'flex-end' },
});
