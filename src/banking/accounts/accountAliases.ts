import { useBankQuery } from '@/core/graphql/useBankQuery';
import { FindOwnAliasesDocument } from './accountAliases.generated';

/** The phone numbers linked to the given accounts. */
export const useFindAccountAliases = (ibans: string[]) =>
  useBankQuery(FindOwnAliasesDocument, {
    variables: { aliasFindRequest: { ibans } },
    select: (data) => data.findOwnAliases,
    skip: ibans.length === 0,
  });
