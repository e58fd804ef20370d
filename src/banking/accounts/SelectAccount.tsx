/*
 * Shows one account as a form row and opens a dialog with those to choose from. The choice belongs
 * to the caller: the list passes it to setAccount and closes the dialog, and the row shows it once
 * it returns as selectedAccount.
 */
import { useState } from 'react';
import { systemCurrency } from '@/core/money/basics';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { PickerRow } from '@/ui/form/PickerRow';
import { Dialog } from '@/ui/modal/Dialog';
import { AccountListModalContent } from './AccountListModalContent';
import { isSameAccount } from './accountSelection';

interface Props {
  selectedAccount: BankAccount;
  setAccount: (account: BankAccount) => void;
  eurAccountsOnly?: boolean;
  /** Defaults to "Account linked to card". */
  label?: string;
}

/** The form field for one of the customer's accounts. It also works inside a sheet. */
export const SelectAccount = ({ selectedAccount, setAccount, eurAccountsOnly = false, label }: Props) => {
  const accounts = useAccountsSelector();
  const [isListOpen, setListOpen] = useState(false);
  const { t } = useTranslation();

  // Has to match the filter in AccountListModalContent, or the row could be enabled for a list
  // with nothing else to offer.
  const offered = accounts.filter(({ currency }) => !eurAccountsOnly || currency === systemCurrency);
  // If the USD entry of EE1 comes in with eurAccountsOnly, the search is for EE1 in the system
  // currency, and the row shows that entry.
  const reference = eurAccountsOnly ? { ...selectedAccount, currency: systemCurrency } : selectedAccount;
  // Without a match the passed account is shown as it is. A single offered account is then enough
  // to enable the row.
  const used = offered.find((account) => isSameAccount(account, reference)) ?? selectedAccount;
  const hasChoice = offered.some((account) => account !== used);
  const close = () => setListOpen(false);

  return (
    <>
      <PickerRow
        label={label ?? t('cardsView.cardNumberModal.servicingAccountLabel')}
        value={used.accountName || used.accountNumber}
        details={used.accountName ? used.accountNumber : undefined}
        disabled={!hasChoice}
        onPress={() => setListOpen(true)}
      />
      <Dialog visible={isListOpen} onClose={close} title={t('overview.accountSelect')}>
        <AccountListModalContent
          selectedAccount={used}
          eurAccountsOnly={eurAccountsOnly}
          onAccountSelect={setAccount}
          onClose={close}
        />
      </Dialog>
    </>
  );
};
