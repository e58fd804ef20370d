/*
 * Gives a component a function that renames an account, and a flag that is true while the change
 * runs.
 */
import { useChange } from '@/banking/requests/useChange';
import { useTranslation } from '@/i18n/useTranslation';
import type { AccountReference } from './accountSelection';
import { modifyAccountName } from './accountSelection.changes';

export const useAccountNameUpdate = () => {
  const { t } = useTranslation();
  const { run, isRunning } = useChange(modifyAccountName, {
    name: ({ modifyAccountNameInput }) =>
      `${t('accountDetailsView.accountName')} ${modifyAccountNameInput?.accountName}`,
  });

  // Turns the app's account reference into the bank's input, where the currency is called
  // `accountCurrency`. The caller gets the outcome of `run`.
  const rename = ({ accountNumber, currency }: AccountReference, accountName: string) =>
    run({ modifyAccountNameInput: { accountNumber, accountCurrency: currency, accountName } });

  return { modifyAccountName: rename, loading: isRunning };
};
