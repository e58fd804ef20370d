/*
 * Returns a function that opens a dialog with the customer's accounts and passes the chosen one to
 * the caller. The hook reads the accounts from the store, and the dialog's list gets the marked
 * account, the filter and the callbacks from the options.
 */
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { AccountListModalContent } from './AccountListModalContent';
import { type AccountReference, getAccount } from './accountSelection';

interface Options {
  title?: string;
  /** Without one, the current account is marked. */
  selected?: AccountReference;
  /**
   * Receives the whole account record, although `selected` needs only a number and a currency.
   */
  onSelect: (account: BankAccount) => void;
  /** On unless turned off. */
  eurAccountsOnly?: boolean;
  showActiveButtons?: boolean;
}

/** Opens the choice of one of the customer's accounts. Inside a sheet, `SelectAccount` does. */
export const useOpenAccountSelect = ({
  title,
  selected,
  onSelect,
  eurAccountsOnly = true,
  showActiveButtons,
}: Options) => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  const { showDialog } = useModalProvider();
  // Nothing is shown until the returned function is called. `selected` is looked up among the
  // accounts to get the full record for the list, and stays undefined if it is absent or matches
  // none of them.
  return () =>
    void showDialog(
      ({ onClose }) => (
        <AccountListModalContent
          eurAccountsOnly={eurAccountsOnly}
          showActiveButtons={showActiveButtons}
          selectedAccount={getAccount(accounts, selected, undefined)}
          onAccountSelect={onSelect}
          onClose={onClose}
        />
      ),
      { title: title ?? t('overview.accountSelect') },
    );
};
