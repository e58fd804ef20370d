import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { answerOf, refusalText } from '@/core/graphql/answers';
import { updateAccount } from '@/core/store/profile';
import type { BankAccount } from '@/core/store/profileRecords';
import { useCustomerNumberSelector, useUsernameSelector } from '@/core/store/selectors';
import { dispatch, getState } from '@/core/store/store';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { isSameAccount } from './accountSelection';
import { ModifyAccountNameDocument } from './accountSelection.generated';

/** Gives an account another name, at the bank and then on the phone. The user is told when the old one stays. */
export const useAccountNameUpdate = () => {
  const client = useApolloClient();
  const username = useUsernameSelector();
  const profileCustomerNumber = useCustomerNumberSelector();
  const { showErrorMessage } = useErrorMessages();
  const [loading, setLoading] = useState(false);

  const rename = async (account: BankAccount, accountName: string) => {
    const { accountNumber, currency: accountCurrency } = account;
    const modifyAccountNameInput = { accountNumber, accountCurrency, accountName };
    const variables = { username, profileCustomerNumber, modifyAccountNameInput };
    const { data, errors } = await answerOf(
      client.mutate({ mutation: ModifyAccountNameDocument, variables, errorPolicy: 'all' }),
    );
    if (!data?.modifyAccountName) {
      showErrorMessage(refusalText(errors));
      return;
    }
    const { accounts } = getState().profile.currentProfile;
    const held = accounts.find((other) => isSameAccount(other, account));
    if (held) dispatch(updateAccount({ ...held, accountName }));
  };

  const modifyAccountName = async (account: BankAccount, accountName: string) => {
    setLoading(true);
    await rename(account, accountName).catch(showErrorMessage);
    setLoading(false);
  };

  return { modifyAccountName, loading };
};
