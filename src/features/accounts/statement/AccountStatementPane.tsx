// The bookings of an account or a card: all of them by month, or those that the user looks for.
import type { Card } from '@/core/store/cardRecords';
import { useSelector } from '@/core/store/store';
import { MonthList } from './MonthList';
import { SearchResults } from './SearchResults';
import { useSearchResults } from './statementSearch';
import type { StatementSource } from './statementSource';
import { useStatementMonths } from './useStatementMonths';

interface Props {
  source: StatementSource;
  /** Of a card's statement. */
  card?: Card;
  monthCount: number;
}

export const AccountStatementPane = ({ source, card, monthCount }: Props) => {
  const isSearchOn = useSelector(({ search }) => search.searchQuery !== '');
  const months = useStatementMonths(source, monthCount);
  const search = useSearchResults(source);
  return isSearchOn ? (
    <SearchResults query={search} source={source} card={card} />
  ) : (
    <MonthList {...months} source={source} card={card} />
  );
};
