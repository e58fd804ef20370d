// The months of a statement, the newest first. The next older one is asked for when the user wants it.
import { useState } from 'react';
import { initRanges, type StatementPeriod } from '@/core/dates';
import { useCustomerNumberSelector, useUsernameSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { useStatement } from './statementQueries';
import type { StatementRecord } from './statementRows';
import type { StatementSource } from './statementSource';

export const useStatementMonths = (
  { accountNumber, currency, cardNumber }: StatementSource,
  monthCount: number,
) => {
  const username = useUsernameSelector();
  const customerNumber = useCustomerNumberSelector();
  const [periods, setPeriods] = useState(() => initRanges<StatementRecord>(monthCount, false));
  const [oldest, setOldest] = useState(0);
  const { startDate = '', endDate = '' } = periods[oldest] ?? {};
  const { data, loading, error, refetch } = useStatement(
    username,
    customerNumber,
    accountNumber,
    currency,
    startDate,
    endDate,
    cardNumber,
  );

  // What the phone has kept of a month shows until the bank answers.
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
    /** Its failure shows as `hasFailed`. */
    retry: () => {
      refetch().catch(noop);
    },
  };
};
