// The account filter in the header, and the choice of the sort order.
import ArrowDownUpIcon from 'lucide/dist/esm/icons/arrow-down-up.mjs';
import ChevronDownIcon from 'lucide/dist/esm/icons/chevron-down.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import type { ListedPayment } from '@/banking/payments/paymentLists';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { getPaymentFilterOptions, type SortId } from '@/features/payments/sorting';
import { useTranslation } from '@/i18n/useTranslation';
import { IconButton } from '@/ui/buttons/IconButton';
import { Pressable } from '@/ui/buttons/Pressable';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Select, type SelectOption } from '@/ui/form/Select';
import { Icon } from '@/ui/icons/Icon';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { paidFrom } from './bulkRules';

/**
 * Joins number and currency, so two accounts with the same number but different currencies get
 * different ids. The options, the selected id and the comparison in the picker's handler all use
 * it, so they must keep the same form.
 */
const tagOf = (account?: BankAccount) => (account ? account.accountNumber + account.currency : '');

interface AccountFilterProps {
  title: string;
  /**
   * Undefined while no account is chosen, in which case the payments of all accounts are shown.
   */
  account?: BankAccount;
  /** Before the filter. */
  payments: ListedPayment[];
  /**
   * Gets undefined when the user goes back to the payments of all accounts.
   */
  onSelect: (account?: BankAccount) => void;
}

/**
 * Shows the title and, below it, the current account as a button that opens the picker. The chosen
 * account belongs to the parent; the state here holds just whether the picker is open. The options
 * are derived anew on each render from the accounts in the store and the payments.
 */
export const AccountFilterTitle = ({ title, account, payments, onSelect }: AccountFilterProps) => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  const [isOpen, setOpen] = useState(false);

  const nameOf = ({ accountNumber, currency }: BankAccount) =>
    getAccountLabel(accounts, accountNumber, currency);
  const allAccounts = t('settings.limitsAndRights.allAccounts');
  // The first option carries no data, and that is how its choice reaches the parent as "no
  // account".
  const options: SelectOption<BankAccount>[] = [
    { id: '', title: t('paymentsView.bulkConfirmation.accountSelect.allPaymentsLabel') },
    ...accounts.flatMap((data) => {
      // Counts in the unfiltered payments. With a list already narrowed to the chosen account, the
      // other accounts would count zero and vanish from the picker. Three payments from a EUR
      // account give the details "EUR (3)".
      const count = paidFrom(payments, data).length;
      // An account without payments adds an empty array, which flatMap drops, so no choice of an
      // account leads to an empty list.
      return count > 0
        ? [{ id: tagOf(data), title: nameOf(data), details: `${data.currency} (${count})`, data }]
        : [];
    }),
  ];

  const onOpen = () => {
    registerMatomoEvent('Bulk confirmation', 'Account filter button click');
    setOpen(true);
  };

  return (
    <View style={styles.title}>
      <Text role="heading" variant="P16Bold" align="center">
        {title}
      </Text>
      <Pressable role="button" onPress={onOpen} hitSlop={Sizing.spacer.medium} style={styles.account}>
        <Text variant="L13" tone="secondary">
          {account ? nameOf(account) : allAccounts}
        </Text>
        <Icon icon={ChevronDownIcon} size={14} tone="secondary" />
      </Pressable>
      <Select
        visible={isOpen}
        title={allAccounts}
        options={options}
        selectedId={tagOf(account)}
        onSelect={({ id, data }) => {
          // Picking the account already in force doesn't call the parent.
          if (id !== tagOf(account)) onSelect(data);
        }}
        onClosed={() => setOpen(false)}
        titleRowNumberOfLines={2}
      />
    </View>
  );
};

/**
 * The sort order in force and its setter, both owned by the parent.
 */
interface SortProps {
  sortId: SortId;
  onSort: (id: SortId) => void;
}

const PaymentsFilterModalContent = ({ sortId, onSort, onClose }: SortProps & { onClose: () => void }) => {
  const { t } = useTranslation();
  // Starts from the order in force and then lives on its own. The list keeps its order until the
  // button is pressed, and closing the dialog in another way discards the choice.
  const [choice, setChoice] = useState(sortId);
  return (
    <View style={styles.sorting}>
      <View role="radiogroup">
        {getPaymentFilterOptions(t).map((option) => (
          <SelectableListItem
            key={option.id}
            {...option}
            isSelected={option.id === choice}
            onSelected={setChoice}
          />
        ))}
      </View>
      <PrimaryButton
        title={t('paymentsView.bulkConfirmation.filter.sort')}
        handleClick={() => {
          // Hands over the choice first, then closes the dialog that holds it.
          onSort(choice);
          onClose();
        }}
      />
    </View>
  );
};

export const SortButton = (props: SortProps) => {
  const { t } = useTranslation();
  const { showDialog } = useModalProvider();
  const title = t('paymentsView.bulkConfirmation.filter.title');

  const onPress = () => {
    registerMatomoEvent('Bulk confirmation', 'Filter button click');
    // The dialog keeps the props of the render in which the button was pressed. The promise isn't
    // awaited, as the choice comes back through onSort.
    void showDialog(({ onClose }) => <PaymentsFilterModalContent {...props} onClose={onClose} />, {
      title,
    });
  };

  return <IconButton icon={ArrowDownUpIcon} size={20} label={title} onPress={onPress} />;
};

const styles = StyleSheet.create({
  title: { alignItems: 'center' },
  account: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.macro, minHeight: 24 },
  sorting: { gap: Sizing.spacer.base },
});
