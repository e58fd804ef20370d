// A statement by month, newest first, with a button that loads earlier months.

import ReceiptTextIcon from 'lucide/dist/esm/icons/receipt-text.mjs';
import { formatMonth, type StatementPeriod } from '@/core/dates';
import type { Card } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { useNetworkState } from '@/platform/network';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { NoDataBlock } from '@/ui/feedback/NoDataBlock';
import { AccountStatementFooter } from './AccountStatementFooter';
import { BookingList, MissingBookings } from './BookingList';
import { StatementLoader } from './StatementLoader';
import type { StatementRecord } from './statementRows';
import type { StatementSource } from './statementSource';
import type { useStatementMonths } from './useStatementMonths';

const EmptyMonth = () => {
  const { t } = useTranslation();
  return <NoDataBlock icon={ReceiptTextIcon} title={t('main.noTransactionsTitle')} />;
};

/**
 * Taken from the hook's own result, so the pane can spread it and a field changed there is checked
 * here.
 */
type Props = ReturnType<typeof useStatementMonths> & { source: StatementSource; card?: Card };

export const MonthList = ({
  months,
  isPartial,
  loading,
  hasFailed,
  hasEarlier,
  showEarlier,
  retry,
  source,
  card,
}: Props) => {
  // Compared with false because the state may still be unknown, which must not count as offline.
  const isOffline = useNetworkState().isConnected === false;
  // A request that waits without a connection is treated like a failed one, so the user gets a
  // retry button and not a loader without end.
  const isUnreachable = hasFailed || (loading && isOffline);

  // Used in one of two places: as the notice of a month not yet loaded, or in the footer when the
  // month is known in part.
  const missing = isUnreachable ? <LoadingFailed onRetry={retry} /> : <StatementLoader />;

  const getNotice = ({ data, isLoaded, lacksSome }: StatementPeriod<StatementRecord>) => {
    // In a month that is known in part, the rest is missing at its end.
    if (isPartial) return null;
    // Has to precede the next check: a month without rows that lacks some must not be called
    // empty.
    if (isLoaded && lacksSome) return <MissingBookings />;
    if (isLoaded) return data.length > 0 ? null : <EmptyMonth />;
    // Rows already known stand without a notice while the rest is loading. If loading is
    // impossible, the failure is shown even beside them.
    return data.length > 0 && !isUnreachable ? null : missing;
  };

  const sections = months.map((month) => ({
    key: month.startDate,
    title: formatMonth(month.startDate),
    notice: getNotice(month),
    rows: month.data,
  }));

  // During the first load there is one month, and the button waits. With three months on screen it
  // stays in place while the next one loads. It goes when nothing can be reached, as the retry
  // button is the way on.
  return (
    <BookingList
      sections={sections}
      source={source}
      card={card}
      footer={
        isPartial ? (
          missing
        ) : (
          <AccountStatementFooter
            showMoreButtonVisible={hasEarlier && !isUnreachable && (months.length > 1 || !loading)}
            handleClick={showEarlier}
          />
        )
      }
    />
  );
};
