import { Events } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useAccountsSelector } from '@/core/store/selectors';
import { FindOwnAliasesDocument } from './accountAliases.generated';

/** The phone numbers linked to the customer's accounts. */
export const useAccountAliases = () => {
  const ibans = useAccountsSelector().map(({ accountNumber }) => accountNumber);
  return useBankQuery(FindOwnAliasesDocument, {
    variables: { aliasFindRequest: { ibans } },
    select: (data) => data.findOwnAliases,
    reloadOn: [Events.RELOAD_ALIASES],
    skip: ibans.length === 0,
  });
};
