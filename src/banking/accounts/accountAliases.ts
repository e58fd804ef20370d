// The phone numbers by which the customer's accounts can be paid.
import { useQuery } from '@apollo/client/react';
import { FindOwnAliasesDocument } from './accountAliases.generated';

export const useFindAccountAliases = (accountNumbers: string[]) => {
  const { data, error, loading, refetch } = useQuery(FindOwnAliasesDocument, {
    variables: { aliasFindRequest: { ibans: accountNumbers } },
    fetchPolicy: 'network-only',
    notifyOnNetworkStatusChange: true,
    skip: accountNumbers.length === 0,
  });
  return { aliases: data?.findOwnAliases ?? [], error, loading, refetch };
};
