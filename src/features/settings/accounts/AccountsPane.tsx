import ChevronRightIcon from 'lucide-react-native/icons/chevron-right';
import { Pressable, StyleSheet, View } from 'react-native';
import type { AccountReference } from '@/banking/accounts/accountSelection';
import { formatMoney } from '@/core/money/amount';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { StepLayout } from '@/ui/flow/StepLayout';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

const AccountRow = ({ account, onPress }: { account: BankAccount; onPress: () => void }) => {
  const { accountName, accountNumber, balance } = account;
  const { t } = useTranslation();
  return (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => pressed && styles.pressed}>
      <Paper style={styles.row} automationId="account-number">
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
        <Icon icon={ChevronRightIcon} size={20} />
      </Paper>
    </Pressable>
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
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.small,
    minHeight: 68,
    padding: Sizing.spacer.mediumBase,
  },
  pressed: { opacity: 0.5 },
  names: { flex: 1 },
  balance: { alignItems: 'flex-end' },
});
