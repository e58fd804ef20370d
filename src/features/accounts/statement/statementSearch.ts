// Finds the bookings that match what the user types, once the user has paused.

import { is_numeric } from '@/core/money/amount';
import { useCustomerNumberSelector, useUsernameSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useDelayed } from '@/core/useDelayed';
import { noop } from '@/core/values';
import { useStatementSearch } from './statementQueries';
import type { StatementSource } from './statementSource';

const TYPING_PAUSE = 900;

/** The bank writes 12.50 where people write 12,50. */
export const toKeyword = (text: string) => {
  const keyword = text.trim();
  return is_numeric(keyword) ? keyword.replace(',', '.') : keyword;
};

export const useSearchResults = ({ accountNumber, currency, cardNumber }: StatementSource) => {
  const username = useUsernameSelector();
  const customerNumber = useCustomerNumberSelector();
  const keyword = toKeyword(useSelector(({ search }) => search.searchQuery));
  const isTyping = keyword !== useDelayed(keyword, TYPING_PAUSE);
  const { data, loading, error, refetch } = useStatementSearch(
    username,
    customerNumber,
    accountNumber,
    currency,
    isTyping ? '' : keyword,
    cardNumber,
  );
  return {
    results: data,
    isSearching: isTyping || loading,
    hasFailed: Boolean(error),
    /** Its failure shows as `hasFailed`. */
    retry: () => {
      refetch().catch(noop);
    },
  };
};
