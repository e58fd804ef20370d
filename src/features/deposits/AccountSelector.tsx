// The euro account that a new deposit is linked to.
import { type ComponentProps, useState } from 'react';
import { fundsOf } from '@/banking/accounts/accountSelection';
import { useOpenAccountSelect } from '@/banking/accounts/useOpenAccountSelect';
import { decimalOf, formatMoney } from '@/core/money/amount';
import { compareAmounts } from '@/core/money/decimal';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsEurSelector, useCurrentAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Notification, NotificationType } from '@/ui/feedback/Notification';
import { PickerRow } from '@/ui/form/PickerRow';

/** The chosen account, or else the one that was the current or the first euro account when the form was opened. */
export const useLinkedAccount = (chosen: string | undefined) => {
  const accounts = useAccountsEurSelector();
  const current = useCurrentAccountsSelector();
  // An unknown or undefined number falls back to the first euro account, so the result is
  // undefined only when the list is empty.
  const find = (wanted: string | undefined) =>
    accounts.find(({ accountNumber }) => accountNumber === wanted) ?? accounts[0];
  // State keeps the value of the first render, so a later switch of the current account doesn't
  // move the form to another one.
  const [first] = useState(find(current?.accountNumber));
  // Looks the number up again in the present list instead of returning the held object, so the
  // balance shown is the store's latest, and an account that has left the list gives way to the
  // first one.
  return find(chosen ?? first?.accountNumber);
};

/**
 * A balance equal to the amount is enough: 100.00 covers a deposit of 100.
 */
export const hasFunds = (account: BankAccount, amount: number) =>
  compareAmounts(decimalOf(fundsOf(account)), amount) >= 0;

interface Props {
  label: string;
  account: BankAccount | undefined;
  disabled?: boolean;
  onSelect: (accountNumber: string) => void;
  error?: ComponentProps<typeof PickerRow>['error'];
  ref?: ComponentProps<typeof PickerRow>['ref'];
}

export const AccountSelector = ({ label, account, disabled, onSelect, ...field }: Props) => {
  // With a single euro account there is nothing to pick, so the row is shown but disabled.
  const hasChoice = useAccountsEurSelector().length > 1;
  const { t } = useTranslation();
  const openAccountSelect = useOpenAccountSelect({
    title: t('account'),
    selected: account,
    onSelect: ({ accountNumber }) => onSelect(accountNumber),
  });

  // Stays below the hooks, which React needs called in the same order on every render.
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
