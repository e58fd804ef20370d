// Debounced search of a statement's bookings.

import { toSentAmount } from '@/core/money/typedAmount';
import { useSelector } from '@/core/store/store';
import { useDelayed } from '@/core/useDelayed';
import { useStatementSearch } from './statementQueries';
import type { StatementSource } from './statementSource';

const TYPING_PAUSE = 900;

/** An amount may be typed as a row shows it: the bank finds "+2 088,17 EUR" as 2088.17. */
export const toKeyword = (text: string) => {
  const keyword = text.trim();
  // A plain number may be a reference, whose zeros count.
  if (/^\d+$/.test(keyword)) return keyword;
  const amount = toSentAmount(keyword.replace(/^[-−]|\s*[A-Z]{3}$/g, ''));
  return amount.replace(/\.00$/, '') || keyword;
};

export const useSearchResults = (source: StatementSource) => {
  const keyword = toKeyword(useSelector(({ search }) => search.searchQuery));
  const isTyping = keyword !== useDelayed(keyword, TYPING_PAUSE);
  const query = useStatementSearch(source, isTyping ? '' : keyword);
  return { ...query, loading: isTyping || query.loading };
};
