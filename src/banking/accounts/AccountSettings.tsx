// An account's name, number, default flag, phone numbers and cards.
import CopyIcon from 'lucide/dist/esm/icons/copy.mjs';
import PencilIcon from 'lucide/dist/esm/icons/pencil.mjs';
import StarIcon from 'lucide/dist/esm/icons/star.mjs';
import { useState } from 'react';
import { AccountDetailsCards } from '@/banking/cards/AccountDetailsCards';
import type { BankAccount } from '@/core/store/profileRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { DecoratedToggle } from '@/ui/form/Toggle';
import { Icon } from '@/ui/icons/Icon';
import { Facts } from '@/ui/lists/Facts';
import { ValueButton } from '@/ui/lists/ValueButton';
import { AccountNamePrompt } from './AccountNamePrompt';
import type { useAccountAliases } from './accountAliases';
import { type AccountReference, allowsPayments } from './accountSelection';
import { LinkedPhoneNumbers } from './LinkedPhoneNumbers';
import { useAccountNameUpdate } from './useAccountNameUpdate';
import { useAccountNumberActions } from './useAccountNumberActions';
import { useSetDefaultAccount } from './useSetDefaultAccount';

interface Props {
  account: BankAccount;
  /**
   * The caller runs the query. Here its result is only passed on to LinkedPhoneNumbers.
   */
  aliases: ReturnType<typeof useAccountAliases>;
  /** In the settings sheet: the account at which the sheet reopens when the user comes back. */
  settingsAccount?: AccountReference;
}

export const AccountSettings = ({ account, aliases, settingsAccount }: Props) => {
  // Renaming and changing the default have separate loading flags, so one doesn't show the other
  // as busy.
  const { modifyAccountName, loading: isRenaming } = useAccountNameUpdate();
  const { onDefaultAccountChange, loading: isDefaultChanging } = useSetDefaultAccount();
  // Called without onClose, unlike in the account list: nothing has to go away after copying.
  const { copy } = useAccountNumberActions();
  // Opened by the name's button and closed only through the prompt's onClose. Confirming starts
  // the renaming and returns its result to the prompt, but doesn't touch this state.
  const [isPromptOpen, setPromptOpen] = useState(false);
  const { t } = useTranslation();

  const { accountNumber, currency } = account;
  // The prompt starts from this value, while the row puts a dash where there is no name. Kept
  // apart, the dash never becomes a text to edit.
  const name = account.accountName ?? '';
  // The rights on this account decide what can be changed. Without them the name is plain text,
  // the default toggle is missing and no number can be linked. Copying the account number is open
  // to everybody.
  const mayChange = allowsPayments(account.rights);

  const editableName = (
    <ValueButton
      value={name || '-'}
      icon={PencilIcon}
      action={t('accountDetailsView.changeAccountName.title')}
      loading={isRenaming}
      onPress={() => setPromptOpen(true)}
    />
  );
  const copiedNumber = (
    <ValueButton
      value={accountNumber}
      icon={CopyIcon}
      action={t('accountShare.copyToClipboard')}
      onPress={() => copy(accountNumber)}
    />
  );

  // The toggle's position comes from account.isDefault, not from a state of this component. Its
  // onUpdate passes on just the account and ignores the new value, so onDefaultAccountChange has
  // to work out the rest from the account.
  return (
    <>
      <Facts
        rows={[
          [t('accountDetailsView.accountName'), mayChange ? editableName : name || '-'],
          [t('settings.accountNumber'), copiedNumber, { wraps: true }],
          [t('settings.currency'), currency],
        ]}
      />
      {mayChange ? (
        <DecoratedToggle
          title="settings.defaultAccount"
          details={t('settings.defaultAccountDetails')}
          image={<Icon icon={StarIcon} />}
          value={account.isDefault}
          loading={isDefaultChanging}
          onUpdate={() => onDefaultAccountChange(account)}
        />
      ) : null}
      <LinkedPhoneNumbers query={aliases} mayLink={mayChange} settingsAccount={settingsAccount} />
      <AccountDetailsCards account={account} />
      <AccountNamePrompt
        visible={isPromptOpen}
        value={name}
        loading={isRenaming}
        onConfirm={(entered) => modifyAccountName(account, entered)}
        onClose={() => setPromptOpen(false)}
      />
    </>
  );
};
