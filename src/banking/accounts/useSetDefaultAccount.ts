import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { Events, emit } from '@/core/events';
import { answerOf, refusalText } from '@/core/graphql/answers';
import type { BankAccount } from '@/core/store/profileRecords';
import { useProfileSelector, useUsernameSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { SetProfileDataDocument } from './profileData.generated';

/** Makes an account the one with which the customer's list begins. */
export const useSetDefaultAccount = () => {
  const client = useApolloClient();
  const username = useUsernameSelector();
  const { customerNumber: profileCustomerNumber, isDefault } = useProfileSelector();
  const { showErrorMessage } = useErrorMessages();
  const [loading, setLoading] = useState(false);

  const setDefault = async (
    { accountNumber, currency }: BankAccount,
    onAccepted: (isDefault: true) => void,
  ) => {
    const variables = { username, profileCustomerNumber, accountNumber, currency, isDefault };
    const { data, errors } = await answerOf(
      client.mutate({ mutation: SetProfileDataDocument, variables, errorPolicy: 'all' }),
    );
    if (!data?.setProfileData) {
      showErrorMessage(refusalText(errors));
      return;
    }
    emit(Events.RELOAD_PROFILE);
    onAccepted(true);
  };

  const onDefaultAccountChange = async (
    account: BankAccount,
    onAccepted: (isDefault: true) => void = noop,
  ) => {
    setLoading(true);
    await setDefault(account, onAccepted).catch(showErrorMessage);
    setLoading(false);
  };

  return { onDefaultAccountChange, loading };
};
