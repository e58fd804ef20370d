// The bookings that match what the user looks for, from all the time that the account has existed.
import SearchIcon from 'lucide-react-native/icons/search';
import { ScrollView } from 'react-native';
import type { Card } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { useNetworkState } from '@/platform/network';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { NoDataBlock } from '@/ui/feedback/NoDataBlock';
import { Icon } from '@/ui/icons/Icon';
import { BookingList } from './BookingList';
import { listSpace, StatementLoader } from './StatementLoader';
import type { useSearchResults } from './statementSearch';
import type { StatementSource } from './statementSource';

type Props = ReturnType<typeof useSearchResults> & { source: StatementSource; card?: Card };

export const SearchResults = ({ results, isSearching, hasFailed, retry, source, card }: Props) => {
  const isOffline = useNetworkState().isConnected === false;
  const { t } = useTranslation();

  if (results.length > 0 && !isSearching) {
    return <BookingList sections={[{ key: 'results', rows: results }]} source={source} card={card} />;
  }

  const getNotice = () => {
    if (hasFailed || (isSearching && isOffline)) return <LoadingFailed onRetry={retry} />;
    if (isSearching) return <StatementLoader />;
    return (
      <NoDataBlock icon={<Icon icon={SearchIcon} size={32} />} title={t('statementView.search.noResults')} />
    );
  };
  return (
    <ScrollView aria-live="polite" keyboardShouldPersistTaps="handled" contentContainerStyle={listSpace}>
      {getNotice()}
    </ScrollView>
  );
};
