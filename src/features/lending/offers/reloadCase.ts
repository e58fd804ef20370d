import { loadCreditCardOffer } from '@/banking/offers/offerQueries';
import type { Bank } from '@/core/graphql/bank';
import type { CreditCardOffer } from '@/core/store/ccOffer';

/** The user waits behind disabled buttons, so the query's retries are cut short. */
const LONGEST_WAIT = 5000;

/**
 * Reloads the offer after a failed request: the request may have taken effect before its response was lost,
 * or the offer may have ended. An empty record when the reload fails too.
 */
export const reloadCase = async (bank: Bank): Promise<CreditCardOffer> => {
  const request = new AbortController();
  const deadline = setTimeout(() => request.abort(), LONGEST_WAIT);
  const outcome = await loadCreditCardOffer(bank, { signal: request.signal });
  clearTimeout(deadline);
  return outcome.ok ? outcome.data : {};
};
