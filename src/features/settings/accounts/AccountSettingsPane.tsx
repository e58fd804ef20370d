/*
 * Finds an account in the store by its number and currency, and shows its settings together with
 * the account aliases.
 */
import { AccountSettings } from '@/banking/accounts/AccountSettings';
import { useAccountAliases } from '@/banking/accounts/accountAliases';
import type { AccountReference } from '@/banking/accounts/accountSelection';
import { useTheAccountSelector } from '@/core/store/selectors';
import { StepLayout } from '@/ui/flow/StepLayout';

export const AccountSettingsPane = ({ accountNumber, currency }: AccountReference) => {
  const account = useTheAccountSelector(accountNumber, currency);
  const aliases = useAccountAliases();
  // The pane stays empty if the store has no such account.
  if (!account) return null;
  return (
    <StepLayout>
      <AccountSettings account={account} aliases={aliases} settingsAccount={{ accountNumber, currency }} />
    </StepLayout>
  );
};
