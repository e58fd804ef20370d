import { useState } from 'react';
import { type CalendarDay, initRanges } from '@/core/dates';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import {
  GetDigitalSaverAggregatedTrnxAmountsDocument,
  type GetDigitalSaverAggregatedTrnxAmountsQuery,
  GetDigitalSaverStatementDocument,
  type GetDigitalSaverStatementQuery,
} from './statistics.generated';

export type Totals = NonNullable<
  GetDigitalSaverAggregatedTrnxAmountsQuery['getDigitalSaverAggregatedTrnxAmounts']
>;
export type Transaction = NonNullable<GetDigitalSaverStatementQuery['getDigitalSaverStatement']>[number];

const SLOTS_COUNT = 24;

export const useGetDigitalSaverAggregatedTrnxAmounts = (id: string) =>
  useBankQuery(GetDigitalSaverAggregatedTrnxAmountsDocument, {
    variables: { id },
    select: (data) => data.getDigitalSaverAggregatedTrnxAmounts,
  });

const useGetDigitalSaverStaement = (id: string, startDate: CalendarDay, endDate: CalendarDay) =>
  useBankQuery(GetDigitalSaverStatementDocument, {
    variables: { id, startDate, endDate },
    select: (data) => data.getDigitalSaverStatement,
  });

/** The loaded months, newest first. An earlier one can be asked for only when the one before it has arrived. */
export const useGetStatementRanges = (id: string) => {
  const [slots] = useState(() => initRanges(SLOTS_COUNT, false));
  const [newerMonths, setNewerMonths] = useState<{ startDate: CalendarDay; rows: Transaction[] }[]>([]);
  const { startDate = '', endDate = '' } = slots[newerMonths.length] ?? {};
  const query = useGetDigitalSaverStaement(id, startDate, endDate);
  const months = query.data ? [...newerMonths, { startDate, rows: query.data }] : newerMonths;
  return {
    months,
    /** The query of the month that was requested last. */
    query,
    canHaveMoreMonths: months.length < SLOTS_COUNT,
    showEarlier: () => setNewerMonths(months),
  };
};

export type StatementRanges = ReturnType<typeof useGetStatementRanges>;
