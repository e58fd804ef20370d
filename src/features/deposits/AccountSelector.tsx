// The euro account that a new deposit is linked to.
import { type ComponentProps, useState } from 'react';
import { fundsOf } from '@/banking/accounts/accountSelection';
import { useOpenAccountSelect } from '@/banking/accounts/useOpenAccountSelect';
import { decimalOf, formatMoney } from '@/core/money/amount';
import { compareAmounts } from '@/core/money/decimal';
import type { AccountReference, BankAccount } from '@/core/store/profileRecords';
import { useAccountsEurSelector, useCurrentAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Notification, NotificationType } from '@/ui/feedback/Notification';
import { PickerRow } from '@/ui/form/PickerRow';

/** At first the current account, or else the first euro account. It stays, whichever of them is first later. */
export const useLinkedAccount = () => {
  const accounts = useAccountsEurSelector();
  const current = useCurrentAccountsSelector();
  const latest = (account: AccountReference | null | undefined) =>
    accounts.find(({ accountNumber }) => accountNumber === account?.accountNumber) ?? accounts[0];
  const [chosen, setChosen] = useState(latest(current));
  return [latest(chosen), setChosen] as const;
};

export const hasFunds = (account: BankAccount, amount: number) =>
  compareAmounts(decimalOf(fundsOf(account)), amount) >= 0;

interface Props {
  label: string;
  account: BankAccount | undefined;
  disabled?: boolean;
  onAccountSelect: (account: BankAccount) => void;
  error?: ComponentProps<typeof PickerRow>['error'];
  ref?: ComponentProps<typeof PickerRow>['ref'];
}

export const AccountSelector = ({ label, account, disabled, onAccountSelect, ...field }: Props) => {
  const hasChoice = useAccountsEurSelector().length > 1;
  const { t } = useTranslation();
  const openAccountSelect = useOpenAccountSelect({
    title: t('account'),
    selected: account,
    onSelect: onAccountSelect,
  });

  if (!account) return <Notification type={NotificationType.ERROR} title={t('deposits.euroAccountNeeded')} />;
  const balance = `${t('deposits.createDeposit.availableBalance')} ${formatMoney(fundsOf(account))}`;
  return (
    <PickerRow
      {...field}
      label={label}
      value={account.accountName || account.accountNumber}
      details={account.accountName ? `${account.accountNumber}\n${balance}` : balance}
      disabled={disabled || !hasChoice}
      onPress={openAccountSelect}
    />
  );
};
