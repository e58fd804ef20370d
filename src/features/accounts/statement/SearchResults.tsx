// The bookings that match the search, from the account's whole history.

import SearchIcon from 'lucide/dist/esm/icons/search.mjs';
import { ScrollView } from 'react-native';
import type { Card } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { FoundCount } from '@/ui/feedback/FoundCount';
import { QueryView } from '@/ui/feedback/QueryView';
import { BookingList, MissingBookings } from './BookingList';
import { listSpace, StatementLoader } from './StatementLoader';
import type { useSearchResults } from './statementSearch';
import type { StatementSource } from './statementSource';

interface Props {
  query: ReturnType<typeof useSearchResults>;
  source: StatementSource;
  card?: Card;
}

export const SearchResults = ({ query, source, card }: Props) => {
  const { t } = useTranslation();

  // A result with at least one booking is listed whatever else the query reports, so an error or a
  // reload doesn't hide what was found. Undefined data and an empty array both go on to the states
  // below. For a partial result, the notice about missing bookings goes with the section of rows.
  if (query.data?.length)
    return (
      <>
        <FoundCount count={query.data.length} />
        <BookingList
          sections={[
            { key: 'results', rows: query.data, notice: query.isPartial ? <MissingBookings /> : undefined },
          ]}
          source={source}
          card={card}
        />
      </>
    );
  // By here there are no bookings to list, so QueryView has the other states to show and its child
  // draws nothing.
  return (
    <ScrollView aria-live="polite" keyboardShouldPersistTaps="handled" contentContainerStyle={listSpace}>
      <QueryView
        query={query}
        skeleton={<StatementLoader />}
        empty={{ icon: SearchIcon, title: t('statementView.search.noResults') }}
      >
        {() => null}
      </QueryView>
    </ScrollView>
  );
};
