// The customer's accounts to choose from, the current one on top.
import CopyIcon from 'lucide/dist/esm/icons/copy.mjs';
import SettingsIcon from 'lucide/dist/esm/icons/settings.mjs';
import ShareIcon from 'lucide/dist/esm/icons/share-2.mjs';
import { StyleSheet, View } from 'react-native';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { formatMoney } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector, useCurrentAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { fundsOf, getAccountLabel, isSameAccount } from './accountSelection';
import { useAccountNumberActions } from './useAccountNumberActions';

/**
 * An icon alone says nothing to a screen reader, so the label is given as aria-label.
 */
const RoundButton = ({ icon, label, onPress }: { icon: IconSource; label: string; onPress: () => void }) => {
  const backgroundColor = useTheme().colorThemeTokens.backgroundChampDefault;
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.round, { backgroundColor }, pressed && styles.pressed]}
    >
      <Icon icon={icon} size={20} />
    </Pressable>
  );
};

interface Props {
  onClose: () => void;
  onAccountSelect: (account: BankAccount) => void;
  /** Defaults to the current account. */
  selectedAccount?: BankAccount;
  eurAccountsOnly?: boolean;
  /** Adds the current account's details, share and copy buttons. */
  showActiveButtons?: boolean;
}

/**
 * Nothing is kept here: the accounts come from the store, and a choice goes straight to the
 * caller. A long press on a row shares that row's number.
 */
export const AccountListModalContent = ({
  onClose,
  onAccountSelect,
  selectedAccount,
  eurAccountsOnly,
  showActiveButtons = false,
}: Props) => {
  const { t } = useTranslation();
  const { whenClosed } = useModalProvider();
  // The actions get onClose because the list goes away once a number has been copied.
  const { copy, share } = useAccountNumberActions(onClose);
  const accounts = useAccountsSelector();
  const currentAccount = useCurrentAccountsSelector();
  // An account passed in wins over the one in the store. The store's can be null, and then no row
  // counts as current.
  const current = selectedAccount ?? currentAccount;
  const isCurrent = (account: BankAccount) => current !== null && isSameAccount(account, current);

  // The caller hears of the choice first and is then asked to close, so its onAccountSelect needs
  // no closing of its own.
  const choose = (account: BankAccount) => {
    registerMatomoEvent('Account select modal', 'Account selected from account list');
    onAccountSelect(account);
    onClose();
  };

  // Waits for the modal to be gone before navigating. If whenClosed answers with something falsy,
  // the details don't open.
  const openDetails = async () => {
    onClose();
    if (await whenClosed()) rootNavigation.navigate('AccountDetails');
  };

  const offered = accounts.filter(({ currency }) => !eurAccountsOnly || currency === systemCurrency);
  // Searched among the offered accounts, not among all. If the current one was filtered out for
  // its currency, top is undefined, and neither a selected row nor the round buttons appear.
  const top = offered.find(isCurrent);

  // A named account gets two lines, number and amount. Without a name the row's title is already
  // the number, so the amount stands alone.
  const getDetails = (account: BankAccount) => {
    const amount = formatMoney(fundsOf(account)) || t('statementView.noAmount');
    return account.accountName ? `${account.accountNumber}\n${amount}` : amount;
  };

  // One number held in two currencies makes two rows, hence the key of both. The label is looked
  // up among all accounts, so two of the same name are told apart even if only one is offered.
  // Comparing with top by identity is enough, as both come from the same array.
  const renderRow = (account: BankAccount) => (
    <SelectableListItem
      key={account.accountNumber + account.currency}
      id={account}
      title={getAccountLabel(accounts, account.accountNumber, account.currency)}
      details={getDetails(account)}
      isSelected={account === top}
      onSelected={choose}
      onLongPress={() => share(account.accountNumber)}
    />
  );

  return (
    <View role="radiogroup">
      {top && renderRow(top)}
      {top && showActiveButtons && (
        <View style={styles.actions}>
          <RoundButton icon={SettingsIcon} label={t('accountDetailsView.title')} onPress={openDetails} />
          <RoundButton
            icon={ShareIcon}
            label={t('accountShare.share')}
            onPress={() => share(top.accountNumber)}
          />
          <RoundButton
            icon={CopyIcon}
            label={t('accountShare.copyToClipboard')}
            onPress={() => copy(top.accountNumber)}
          />
        </View>
      )}
      {offered.filter((account) => account !== top).map(renderRow)}
    </View>
  );
};

/**
 * Half the side as radius turns the square into a circle, which keeps the full touch size in both
 * directions.
 */
const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: Sizing.spacer.medium, padding: Sizing.spacer.small },
  round: {
    width: MIN_TOUCH_SIZE,
    height: MIN_TOUCH_SIZE,
    borderRadius: MIN_TOUCH_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
});
