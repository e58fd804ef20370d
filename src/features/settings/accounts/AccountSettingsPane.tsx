// One account's name, number, default flag, phone numbers and cards.
import CopyIcon from 'lucide-react-native/icons/copy';
import PencilIcon from 'lucide-react-native/icons/pencil';
import StarIcon from 'lucide-react-native/icons/star';
import { useState } from 'react';
import { AccountNamePrompt } from '@/banking/accounts/AccountNamePrompt';
import { useFindAccountAliases } from '@/banking/accounts/accountAliases';
import { type AccountReference, allowsPayments } from '@/banking/accounts/accountSelection';
import { LinkedPhoneNumbers } from '@/banking/accounts/LinkedPhoneNumbers';
import { useAccountNameUpdate } from '@/banking/accounts/useAccountNameUpdate';
import { useAccountNumberActions } from '@/banking/accounts/useAccountNumberActions';
import { useSetDefaultAccount } from '@/banking/accounts/useSetDefaultAccount';
import { AccountDetailsCards } from '@/banking/cards/AccountDetailsCards';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector, useProfileLoading, useTheAccountSelector } from '@/core/store/selectors';
import { SettingsToggle } from '@/features/settings/SettingsToggle';
import { useTranslation } from '@/i18n/useTranslation';
import { StepLayout } from '@/ui/flow/StepLayout';
import { Icon } from '@/ui/icons/Icon';
import { ValueRow } from '@/ui/lists/ValueRow';

const AccountSettings = ({ account }: { account: BankAccount }) => {
  const accounts = useAccountsSelector();
  const isProfileLoading = useProfileLoading();
  const aliases = useFindAccountAliases(accounts.map(({ accountNumber }) => accountNumber));
  const { modifyAccountName, loading: isRenaming } = useAccountNameUpdate();
  const { onDefaultAccountChange, loading: isDefaultChanging } = useSetDefaultAccount();
  const { copy } = useAccountNumberActions();
  const [isPromptOpen, setPromptOpen] = useState(false);
  /** Kept so that a failed rename doesn't have to be typed again. */
  const [enteredName, setEnteredName] = useState<string>();
  const { t } = useTranslation();

  const { accountNumber, currency } = account;
  const mayChange = allowsPayments(account.rights);

  const rename = (name: string) => {
    setPromptOpen(false);
    setEnteredName(name);
    void modifyAccountName(account, name);
  };

  return (
    <StepLayout>
      <ValueRow
        label={t('accountDetailsView.accountName')}
        value={account.accountName || '-'}
        right={mayChange ? <Icon icon={PencilIcon} size={20} /> : null}
        loading={isRenaming}
        onPress={mayChange ? () => setPromptOpen(true) : undefined}
      />
      <ValueRow
        label={t('settings.accountNumber')}
        value={accountNumber}
        right={<Icon icon={CopyIcon} size={20} />}
        onPress={() => copy(accountNumber)}
      />
      <ValueRow label={t('settings.currency')} value={currency} />
      {mayChange ? (
        <>
          <SettingsToggle
            icon={StarIcon}
            title="settings.defaultAccount"
            details={t('settings.defaultAccountDetails')}
            value={account.isDefault}
            loading={isDefaultChanging || isProfileLoading}
            onUpdate={() => onDefaultAccountChange(account)}
          />
          <LinkedPhoneNumbers query={aliases} settingsAccount={{ accountNumber, currency }} />
        </>
      ) : null}
      <AccountDetailsCards account={account} />
      {isPromptOpen ? (
        <AccountNamePrompt
          value={enteredName ?? account.accountName ?? ''}
          onConfirm={rename}
          onCancel={() => setPromptOpen(false)}
        />
      ) : null}
    </StepLayout>
  );
};

export const AccountSettingsPane = ({ accountNumber, currency }: AccountReference) => {
  const account = useTheAccountSelector(accountNumber, currency);
  return account ? <AccountSettings account={account} /> : null;
};
