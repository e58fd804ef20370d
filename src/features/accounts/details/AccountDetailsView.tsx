// The current account's settings: its name, whether it is the default, and its linked phone numbers.

import PencilIcon from 'lucide-react-native/icons/pencil';
import StarIcon from 'lucide-react-native/icons/star';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { AccountNamePrompt } from '@/banking/accounts/AccountNamePrompt';
import { useFindAccountAliases } from '@/banking/accounts/accountAliases';
import { allowsPayments } from '@/banking/accounts/accountSelection';
import { LinkedPhoneNumbers } from '@/banking/accounts/LinkedPhoneNumbers';
import { useAccountNameUpdate } from '@/banking/accounts/useAccountNameUpdate';
import { useSetDefaultAccount } from '@/banking/accounts/useSetDefaultAccount';
import { AccountDetailsCards } from '@/banking/cards/AccountDetailsCards';
import { useAccountsSelector, useCurrentAccountsSelector, useProfileLoading } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { DecoratedToggle } from '@/ui/form/Toggle';
import { Icon } from '@/ui/icons/Icon';
import { Screen } from '@/ui/layout/Screen';
import { Facts } from '@/ui/lists/Facts';
import { LabelValue } from '@/ui/lists/LabelValue';
import { useOnRefocus } from '@/ui/navigation/useOnRefocus';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

export const AccountDetailsView = () => {
  const account = useCurrentAccountsSelector();
  const isProfileLoading = useProfileLoading();
  const { modifyAccountName, loading: isRenaming } = useAccountNameUpdate();
  const { onDefaultAccountChange, loading: isDefaultChanging } = useSetDefaultAccount();
  const [isPromptOpen, setPromptOpen] = useState(false);
  const aliases = useFindAccountAliases(useAccountsSelector().map(({ accountNumber }) => accountNumber));
  const { t } = useTranslation();
  useOnRefocus(aliases.refetch);

  if (!account) return <Screen title={t('accountDetailsView.title')} />;

  const rename = (name: string) => {
    setPromptOpen(false);
    void modifyAccountName(account, name);
  };

  const mayChange = allowsPayments(account.rights);
  const editableName = isRenaming ? (
    <CustomLoader style={styles.loader} />
  ) : (
    <Pressable
      role="button"
      aria-label={`${t('accountDetailsView.changeAccountName.title')}: ${account.accountName ?? ''}`}
      onPress={() => setPromptOpen(true)}
      style={({ pressed }) => [styles.name, pressed && styles.pressed]}
    >
      <Text variant="L14Bold">{account.accountName}</Text>
      <Icon icon={PencilIcon} size={20} />
    </Pressable>
  );

  return (
    <Screen title={t('accountDetailsView.title')} details={account.accountNumber} contentStyle={styles.list}>
      {isPromptOpen ? (
        <AccountNamePrompt
          value={account.accountName ?? ''}
          onConfirm={rename}
          onCancel={() => setPromptOpen(false)}
        />
      ) : null}
      <Facts>
        <LabelValue
          label={t('accountDetailsView.accountName')}
          value={mayChange ? editableName : account.accountName || '-'}
        />
        <LabelValue label={t('accountDetailsView.currency')} value={account.currency} />
      </Facts>
      {mayChange ? (
        <>
          <DecoratedToggle
            title="settings.accountDetails.defaultAccount"
            image={<Icon icon={StarIcon} />}
            value={account.isDefault}
            onUpdate={() => onDefaultAccountChange(account)}
            loading={isDefaultChanging || isProfileLoading}
          />
          <LinkedPhoneNumbers query={aliases} />
        </>
      ) : null}
      <AccountDetailsCards account={account} />
    </Screen>
  );
};

const styles = StyleSheet.create({
  list: { gap: Sizing.spacer.small },
  name: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.small,
    minHeight: MIN_TOUCH_SIZE,
    marginVertical: -10,
  },
  pressed: { opacity: 0.5 },
  loader: { width: 32, height: 32 },
});
