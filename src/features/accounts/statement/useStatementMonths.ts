// The months of a statement that have bookings, the newest first. The next older one is requested on demand.
import { useState } from 'react';
import { nowInModelFormat, statementMonth } from '@/core/dates';
import { useStatement } from './statementQueries';
import type { StatementRecord } from './statementRows';
import type { StatementSource } from './statementSource';

// Stable reference: avoids re-renders.
const noBookings: StatementRecord[] = [];

/** How far one look goes back over months without bookings. */
const LONGEST_GAP = 12;

export const useStatementMonths = (source: StatementSource, monthCount: number) => {
  // A new month may begin while the statement is open.
  const [today] = useState(nowInModelFormat);
  /** Down to the one that is being requested. */
  const [periods, setPeriods] = useState(() => [statementMonth<StatementRecord>(0, today)]);
  const oldest = periods.length - 1;
  const [end, setEnd] = useState(LONGEST_GAP);
  const { startDate = '', endDate = '' } = periods[oldest] ?? {};
  const { data = noBookings, loading, error, refetch } = useStatement(source, { startDate, endDate });

  // A cached month shows until the response arrives.
  const isLoaded = !loading && !error;
  const months = periods.map((period) => (period.index === oldest ? { ...period, data, isLoaded } : period));

  const hasEarlier = oldest < monthCount - 1;

  const goBack = () => setPeriods([...months, statementMonth(oldest + 1, today)]);
  const isGap = isLoaded && data.length === 0 && hasEarlier && oldest < end;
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
    loading,
    hasFailed: Boolean(error),
    hasEarlier,
    showEarlier,
    retry: refetch,
  };
};
