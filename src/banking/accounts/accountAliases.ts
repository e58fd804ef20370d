import { Events } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useAccountsSelector } from '@/core/store/selectors';
import { FindOwnAliasesDocument } from './accountAliases.generated';

/** The phone numbers linked to the customer's accounts. */
export const useAccountAliases = () => {
  // Sorted: the default account leads the list, and another order would be another question.
  const ibans = useAccountsSelector()
    .map(({ accountNumber }) => accountNumber)
    .sort();
  return useBankQuery(FindOwnAliasesDocument, {
    variables: { aliasFindRequest: { ibans } },
    select: (data) => data.findOwnAliases,
    reloadOn: [Events.RELOAD_ALIASES],
    skip: ibans.length === 0,
  });
};
