// The months of a statement that have bookings, the newest first. The next older one is requested on demand.
import { useState } from 'react';
import { type CalendarDay, nowInModelFormat, statementMonth, toCalendarDay } from '@/core/dates';
import { readLatestBookings } from '@/features/accounts/latestBookings';
import { useStatement } from './statementQueries';
import type { StatementRecord } from './statementRows';
import type { StatementSource } from './statementSource';

/** How far one look goes back over months without bookings. */
const LONGEST_GAP = 12;

/** Those of this month's bookings that home has shown. A reservation may have no date yet. */
const bookingsFromHome = (source: StatementSource, startDate: CalendarDay): StatementRecord[] =>
  source.cardNumber
    ? []
    : readLatestBookings(source).filter(
        ({ valueDate }) => (toCalendarDay(valueDate) ?? startDate) >= startDate,
      );

export const useStatementMonths = (source: StatementSource, monthCount: number) => {
  // A new month may begin while the statement is open.
  const [today] = useState(nowInModelFormat);
  /** Down to the one that is being requested. */
  const [periods, setPeriods] = useState(() => {
    const month = statementMonth<StatementRecord>(0, today);
    return [{ ...month, data: bookingsFromHome(source, month.startDate) }];
  });
  const oldest = periods.length - 1;
  const [end, setEnd] = useState(LONGEST_GAP);
  const { startDate = '', endDate = '' } = periods[oldest] ?? {};
  const { data, loading, error, refetch } = useStatement(source, { startDate, endDate });

  // What is known of a month shows until the response arrives.
  const isLoaded = !loading && !error;
  const months = periods.map((period) =>
    period.index === oldest ? { ...period, data: data ?? period.data, isLoaded } : period,
  );

  const hasEarlier = oldest < monthCount - 1;

  const goBack = () => setPeriods([...months, statementMonth(oldest + 1, today)]);
  const isGap = isLoaded && data?.length === 0 && hasEarlier && oldest < end;
  if (isGap) goBack();

  const showEarlier = () => {
    if (!isLoaded) return;
    setEnd(oldest + LONGEST_GAP);
    goBack();
  };

  const withBookings = months.filter((month) => month.data.length > 0 || month.index === oldest);
  const isEmpty = isLoaded && months.every((month) => month.data.length === 0);

  return {
    months: isEmpty ? months.slice(0, 1) : withBookings,
    /** More bookings of the last month are on their way. */
    isPartial: loading && !data && Boolean(periods[oldest]?.data.length),
    loading,
    hasFailed: Boolean(error),
    hasEarlier,
    showEarlier,
    retry: refetch,
  };
};
