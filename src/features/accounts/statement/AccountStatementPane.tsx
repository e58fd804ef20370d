// The bookings of an account or a card: by month, or as search results.
import type { Card } from '@/core/store/cardRecords';
import { useSelector } from '@/core/store/store';
import { MonthList } from './MonthList';
import { SearchResults } from './SearchResults';
import { useSearchResults } from './statementSearch';
import type { StatementSource } from './statementSource';
import { useStatementMonths } from './useStatementMonths';

interface Props {
  source: StatementSource;
  card?: Card;
  monthCount: number;
}

export const AccountStatementPane = ({ source, card, monthCount }: Props) => {
  // Selecting the comparison and not the text means that this selector causes a new render when a
  // search begins or ends, not at each letter.
  const isSearchOn = useSelector(({ search }) => search.searchQuery !== '');
  // Both hooks run whichever list is shown. What the months hook holds lives here, above
  // MonthList, so it outlasts a search and is there again once the query is cleared.
  const months = useStatementMonths(source, monthCount);
  const search = useSearchResults(source);
  return isSearchOn ? (
    <SearchResults query={search} source={source} card={card} />
  ) : (
    <MonthList {...months} source={source} card={card} />
  );
};
