/*
 * Shows the settings of the account that is current in the store, or the reason why there is none.
 * The phone number aliases are queried here and handed down to the settings.
 */
import { StyleSheet } from 'react-native';
import { AccountSettings } from '@/banking/accounts/AccountSettings';
import { useAccountAliases } from '@/banking/accounts/accountAliases';
import { useCurrentAccountsSelector } from '@/core/store/selectors';
import { WithoutAccount } from '@/features/accounts/WithoutAccount';
import { useTranslation } from '@/i18n/useTranslation';
import { Screen } from '@/ui/layout/Screen';
import { useReloadOnRefocus } from '@/ui/navigation/useOnRefocus';
import { Sizing } from '@/ui/theme/sizing';

/** The current account's settings. */
export const AccountDetailsView = () => {
  const account = useCurrentAccountsSelector();
  const aliases = useAccountAliases();
  const { t } = useTranslation();
  // Aliases can change on pages opened from here, so they are fetched again when the user returns.
  useReloadOnRefocus(aliases.refetch);
  // The key joins number and currency, as one number can hold several currencies. Another account
  // thus mounts fresh settings instead of inheriting the state of the previous one.
  return (
    <Screen title={t('accountDetailsView.title')} contentStyle={styles.list}>
      {account ? (
        <AccountSettings key={account.accountNumber + account.currency} account={account} aliases={aliases} />
      ) : (
        <WithoutAccount />
      )}
    </Screen>
  );
};

const styles = StyleSheet.create({ list: { gap: Sizing.spacer.small } });
