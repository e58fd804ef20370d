import { StyleSheet, View } from 'react-native';
import type { AccountReference } from '@/banking/accounts/accountSelection';
import { formatMoney } from '@/core/money/amount';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { StepLayout } from '@/ui/flow/StepLayout';
import { ListRow } from '@/ui/lists/ListRow';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

const AccountRow = ({ account, onPress }: { account: BankAccount; onPress: () => void }) => {
  const { accountName, accountNumber, balance } = account;
  const { t } = useTranslation();
  return (
    <ListRow isCard onPress={onPress} automationId="account-number">
      <View style={styles.line}>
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

/** In points: the account number stays on one line. A balance that leaves it less goes under it. */
const ACCOUNT_NUMBER = 136;

const styles = StyleSheet.create({
  line: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Sizing.spacer.medium,
  },
  names: { flexGrow: 1, flexShrink: 1, flexBasis: ACCOUNT_NUMBER },
  balance: { alignItems: 'flex-end', marginLeft: 'auto' },
});
