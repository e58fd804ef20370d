import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { AccountListModalContent } from './AccountListModalContent';
import { type AccountReference, getAccount } from './accountSelection';

interface Options {
  title: string;
  /** Without one, the current account is marked. */
  selected?: AccountReference;
  onSelect: (account: BankAccount) => void;
}

/** Opens the choice of the euro account that pays under an agreement. */
export const useOpenAccountSelect = ({ title, selected, onSelect }: Options) => {
  const accounts = useAccountsSelector();
  const { showRegularModal } = useModalProvider();
  return () =>
    void showRegularModal(
      ({ onClose }) => (
        <AccountListModalContent
          eurAccountsOnly
          selectedAccount={getAccount(accounts, selected, undefined)}
          onAccountSelect={onSelect}
          onClose={onClose}
        />
      ),
      { title },
    );
};
