import { useChange } from '@/banking/requests/useChange';
import { selectCurrentAccount, selectProfile } from '@/core/store/profile';
import { type BankAccount, defaultFirst, isSameAccount } from '@/core/store/profileRecords';
import { useAccountsSelector, useAgreementSelector, useCustomerNumberSelector } from '@/core/store/selectors';
import { dispatch, getState } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { getAccountLabel } from './accountSelection';
import { setProfileData } from './profileData.changes';

/** Makes an account the one that home and payments start from, now and after each sign-in. */
export const useSetDefaultAccount = () => {
  const currentNumber = useCustomerNumberSelector();
  // From the list: after a change of the default profile, the current profile's own flag may be stale.
  const isDefault = useAgreementSelector()?.profiles.some(
    (profile) => profile.isDefault && profile.customerNumber === currentNumber,
  );
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  const { run, isRunning } = useChange(setProfileData, {
    select: (data) => data.setProfileData,
    name: ({ accountNumber, currency }) =>
      `${t('settings.defaultAccount')} ${getAccountLabel(accounts, accountNumber ?? '', currency ?? '')}`,
  });

  const onDefaultAccountChange = async (account: BankAccount) => {
    const { accountNumber, currency } = account;
    const outcome = await run({ accountNumber, currency, isDefault });
    if (!outcome.ok) return;
    dispatch(selectCurrentAccount(account));
    // Not only with the reload: a form that opens before its answer would start from another account.
    const { currentProfile } = getState().profile;
    const updated = currentProfile.accounts.map((other) => ({
      ...other,
      isDefault: isSameAccount(other, account),
    }));
    dispatch(selectProfile({ ...currentProfile, accounts: defaultFirst(updated) }));
  };

  return { onDefaultAccountChange, loading: isRunning };
};
