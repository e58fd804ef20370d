// The months of a statement, the newest first. The next older one is requested on demand.
import { useState } from 'react';
import { initRanges, type StatementPeriod } from '@/core/dates';
import { useStatement } from './statementQueries';
import type { StatementRecord } from './statementRows';
import type { StatementSource } from './statementSource';

// Stable reference: avoids re-renders.
const noBookings: StatementRecord[] = [];

export const useStatementMonths = (source: StatementSource, monthCount: number) => {
  const [periods, setPeriods] = useState(() => initRanges<StatementRecord>(monthCount, false));
  const [oldest, setOldest] = useState(0);
  const { startDate = '', endDate = '' } = periods[oldest] ?? {};
  const { data = noBookings, loading, error, refetch } = useStatement(source, { startDate, endDate });

  // A cached month shows until the response arrives.
  const isLoaded = !loading && !error;
  const months = periods
    .slice(0, oldest + 1)
    .map(
      (period): StatementPeriod<StatementRecord> =>
        period.index === oldest ? { ...period, data, isLoaded } : period,
    );

  const showEarlier = () => {
    if (!isLoaded) return;
    setPeriods([...months, ...periods.slice(oldest + 1)]);
    setOldest(oldest + 1);
  };

  return {
    months,
    loading,
    hasFailed: Boolean(error),
    hasEarlier: oldest < monthCount - 1,
    showEarlier,
    retry: refetch,
  };
};
