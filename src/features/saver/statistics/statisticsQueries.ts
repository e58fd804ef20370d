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

const useGetDigitalSaverStaement = (
  id: string,
  { startDate, endDate }: { startDate?: CalendarDay; endDate?: CalendarDay } = {},
  { skip = false } = {},
) =>
  useBankQuery(GetDigitalSaverStatementDocument, {
    variables: { id, startDate, endDate },
    select: (data) => data.getDigitalSaverStatement,
    skip,
  });

/** The loaded months, newest first. An earlier one can be asked for only when the one before it has arrived. */
export const useGetStatementRanges = (id: string) => {
  const [slots] = useState(() => initRanges(SLOTS_COUNT, false));
  const [newerMonths, setNewerMonths] = useState<{ startDate: CalendarDay; rows: Transaction[] }[]>([]);
  const hasNewer = newerMonths.length > 0;
  const slot = slots[newerMonths.length];
  // Once earlier months are shown too, this one goes on being reloaded: new transactions arrive here.
  const newest = useGetDigitalSaverStaement(id, slots[0]);
  const earlier = useGetDigitalSaverStaement(id, slot, { skip: !hasNewer });
  const query = hasNewer ? earlier : newest;
  const known = newerMonths.map((month, index) =>
    index === 0 ? { ...month, rows: newest.data ?? month.rows } : month,
  );
  const months = query.data && slot ? [...known, { startDate: slot.startDate, rows: query.data }] : known;
  return {
    months,
    /** The query of the month that was requested last. */
    query,
    canHaveMoreMonths: months.length < SLOTS_COUNT,
    showEarlier: () => setNewerMonths(months),
  };
};

export type StatementRanges = ReturnType<typeof useGetStatementRanges>;
