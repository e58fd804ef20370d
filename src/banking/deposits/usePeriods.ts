// A deposit's statement is read period by period: the newest first, and an earlier one on demand.
import { useState } from 'react';
import type { CalendarDay } from '@/core/dates';
import type { BankQuery } from '@/core/graphql/useBankQuery';

type Range = [startDate: CalendarDay, endDate: CalendarDay];

export type Period<Row> = { startDate: CalendarDay; rows: Row[] };

/**
 * Says which periods to read, and joins what has been read. `rangeOf` counts the periods back from the
 * current one. When a new one begins while the screen is open, all move by one: the statement starts anew.
 */
export const usePeriods = <Row>(rangeOf: (periodsBack: number) => Range) => {
  /** The periods above the one that was asked for last. */
  const [newer, setNewer] = useState<Period<Row>[]>([]);
  const newest = rangeOf(0);
  const isOutdated = newer[0] !== undefined && newer[0].startDate !== newest[0];
  if (isOutdated) setNewer([]);
  const earlier = newer.length > 0 && !isOutdated ? rangeOf(newer.length) : undefined;

  /** The newest period is still reloaded while earlier ones are shown: new transactions arrive there. */
  const join = (newestQuery: BankQuery<Row[]>, earlierQuery: BankQuery<Row[]>) => {
    const query = earlier ? earlierQuery : newestQuery;
    const [startDate] = earlier ?? newest;
    const known = earlier
      ? newer.map((period, index) =>
          index === 0 ? { ...period, rows: newestQuery.data ?? period.rows } : period,
        )
      : [];
    const periods = query.data ? [...known, { startDate, rows: query.data }] : known;
    return {
      periods,
      /** The query of the period that was asked for last. */
      query,
      showEarlier: () => setNewer(periods),
    };
  };

  return { newest, earlier, join };
};
