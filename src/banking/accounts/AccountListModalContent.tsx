// The customer's accounts to choose from, the current one on top.
import { View } from 'react-native';
import { formatAmountForUser } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector, useCurrentAccountsSelector } from '@/core/store/selectors';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { afterModalCloses } from '@/ui/modal/afterModalCloses';
import { getAccountLabel, isSameAccount } from './accountSelection';
import { shareAccountNumber } from './shareAccountNumber';

const getDetails = ({ accountName, accountNumber, usable }: BankAccount) => {
  const amount = formatAmountForUser(usable);
  return accountName ? `${accountNumber}\n${amount}` : amount;
};

interface Props {
  onClose: () => void;
  onAccountSelect: (account: BankAccount) => void;
  /** Defaults to the current account. */
  selectedAccount?: BankAccount;
  eurAccountsOnly?: boolean;
}

export const AccountListModalContent = ({
  onClose,
  onAccountSelect,
  selectedAccount,
  eurAccountsOnly,
}: Props) => {
  const accounts = useAccountsSelector();
  const currentAccount = useCurrentAccountsSelector();
  const current = selectedAccount ?? currentAccount;
  const isCurrent = (account: BankAccount) => current !== null && isSameAccount(account, current);

  const choose = (account: BankAccount) => {
    registerMatomoEvent('Account select modal', 'Account selected from account list');
    onAccountSelect(account);
    onClose();
  };

  const share = ({ accountNumber }: BankAccount) => {
    onClose();
    afterModalCloses(() => shareAccountNumber(accountNumber));
  };

  return (
    <View role="radiogroup">
      {accounts
        .filter(({ currency }) => !eurAccountsOnly || currency === systemCurrency)
        .sort((a, b) => Number(isCurrent(b)) - Number(isCurrent(a)))
        .map((account) => (
          <SelectableListItem
            key={account.accountNumber + account.currency}
            id={account}
            title={getAccountLabel(accounts, account.accountNumber, account.currency)}
            details={getDetails(account)}
            isSelected={isCurrent(account)}
            onSelected={choose}
            onLongPress={() => share(account)}
          />
        ))}
    </View>
  );
};
