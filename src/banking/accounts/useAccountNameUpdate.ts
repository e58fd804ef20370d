import { useBankMutation } from '@/banking/requests/useBankMutation';
import { updateAccount } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { type AccountReference, isSameAccount } from './accountSelection';
import { ModifyAccountNameDocument } from './accountSelection.generated';

/** Renames an account at the bank and then in the store. */
export const useAccountNameUpdate = () => {
  const { run, isRunning } = useBankMutation(ModifyAccountNameDocument, {
    select: (data) => data.modifyAccountName,
  });

  const modifyAccountName = async (account: AccountReference, accountName: string) => {
    const { accountNumber, currency: accountCurrency } = account;
    const outcome = await run({ modifyAccountNameInput: { accountNumber, accountCurrency, accountName } });
    if (!outcome.ok) return;
    // Read again: the balance may have changed during the request.
    const stored = getState().profile.currentProfile.accounts.find((other) => isSameAccount(other, account));
    if (stored) dispatch(updateAccount({ ...stored, accountName }));
  };

  return { modifyAccountName, loading: isRunning };
};
