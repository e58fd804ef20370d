// Debounced search of a statement's bookings.

import { is_numeric } from '@/core/money/basics';
import { useSelector } from '@/core/store/store';
import { useDelayed } from '@/core/useDelayed';
import { useStatementSearch } from './statementQueries';
import type { StatementSource } from './statementSource';

const TYPING_PAUSE = 900;

/** The bank writes 12.50 where people write 12,50. */
export const toKeyword = (text: string) => {
  const keyword = text.trim();
  return is_numeric(keyword) ? keyword.replace(',', '.') : keyword;
};

export const useSearchResults = (source: StatementSource) => {
  const keyword = toKeyword(useSelector(({ search }) => search.searchQuery));
  const isTyping = keyword !== useDelayed(keyword, TYPING_PAUSE);
  const query = useStatementSearch(source, isTyping ? '' : keyword);
  return { ...query, loading: isTyping || query.loading };
};
