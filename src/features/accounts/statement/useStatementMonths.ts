// The months of a statement that have bookings, the newest first. The next older one is requested on demand.
import { useState } from 'react';
import { paymentRowId } from '@/banking/payments/paymentRecords';
import { nowInModelFormat, type StatementPeriod, statementMonth, toCalendarDay } from '@/core/dates';
import { readLatestBookings } from '@/features/accounts/latestBookings';
import { useStatement } from './statementQueries';
import type { StatementRecord } from './statementRows';
import type { StatementSource } from './statementSource';

/** How far one look goes back over months without bookings. */
const LONGEST_GAP = 12;

type Month = StatementPeriod<StatementRecord>;

/** Those of the month's bookings that home shows. A reservation may have no date yet. */
const withBookingsFromHome = (month: Month, source: StatementSource): Month => {
  if (source.cardNumber) return month;
  const { startDate, endDate } = month;
  const isWithin = (day = startDate) => day >= startDate && day <= endDate;
  const data = readLatestBookings(source).filter(({ valueDate }) => isWithin(toCalendarDay(valueDate)));
  return { ...month, data };
};

const isBlank = ({ data, lacksSome }: Pick<Month, 'data' | 'lacksSome'>) => data.length === 0 && !lacksSome;

/** Appends what an earlier visit has loaded to home's newer list, unless bookings between them are missing. */
export const joinBookings = (newest: StatementRecord[], loaded: StatementRecord[] | undefined) => {
  const last = newest.at(-1);
  if (!last || !loaded) return loaded ?? newest;
  const end = loaded.findIndex((booking) => paymentRowId(booking) === paymentRowId(last));
  return end < 0 ? newest : [...newest, ...loaded.slice(end + 1)];
};

export const useStatementMonths = (source: StatementSource, monthCount: number) => {
  const today = nowInModelFormat();
  const thisMonth: Month = statementMonth(0, today);
  const begin = () => [withBookingsFromHome(thisMonth, source)];
  /** Down to the one that is being requested. */
  const [periods, setPeriods] = useState(begin);
  // It may have begun while the statement was open.
  if (periods[0]?.startDate !== thisMonth.startDate) setPeriods(begin);
  const oldest = periods.length - 1;
  const [end, setEnd] = useState(LONGEST_GAP);
  // Once earlier months are shown too, this one goes on being reloaded: new bookings arrive here.
  const newest = useStatement(source, thisMonth);
  const earlier = useStatement(source, periods[oldest] ?? thisMonth, { skip: oldest === 0 });
  const { data, loading, error, refetch, isPartial: lacksSome } = oldest === 0 ? newest : earlier;

  // What is known of a month shows until the response arrives.
  const isLoaded = !loading && !error;
  const known = periods[oldest]?.data ?? [];
  const bookings = isLoaded && data ? data : joinBookings(known, data);
  const months = periods.map((period) => {
    if (period.index === oldest) return { ...period, data: bookings, isLoaded, lacksSome };
    return period.index === 0
      ? { ...period, data: newest.data ?? period.data, lacksSome: newest.isPartial }
      : period;
  });

  // From now on it is newer than what home has shown, and stays while it is reloaded.
  if (isLoaded && bookings !== known) setPeriods(months);

  const hasEarlier = oldest < monthCount - 1;

  const goBack = () => setPeriods([...months, statementMonth(oldest + 1, today)]);
  const isGap = isLoaded && isBlank({ data: bookings, lacksSome }) && hasEarlier && oldest < end;
  if (isGap) goBack();

  const showEarlier = () => {
    if (!isLoaded) return;
    setEnd(oldest + LONGEST_GAP);
    goBack();
  };

  const withBookings = months.filter((month) => !isBlank(month) || month.index === oldest);
  const isEmpty = isLoaded && months.every(isBlank);

  return {
    months: isEmpty ? months.slice(0, 1) : withBookings,
    /** Of the last month, only what home shows is known yet. */
    isPartial: !isLoaded && bookings === known && known.length > 0,
    loading,
    hasFailed: Boolean(error),
    hasEarlier,
    showEarlier,
    retry: refetch,
  };
};
