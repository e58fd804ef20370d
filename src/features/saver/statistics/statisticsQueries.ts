/*
 * Fetches a saver's totals and its transactions. The totals come from one query whose answer a
 * selector reshapes. The statement is read month by month: usePeriods supplies a newest and an
 * earlier date range, both go through the same month query, and join combines the two results into
 * the list of months and the remaining query state.
 */
import { usePeriods } from '@/banking/deposits/usePeriods';
import { rangeForMonth } from '@/core/dates';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { decimalOf } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { useToday } from '@/i18n/useToday';
import {
  GetDigitalSaverAggregatedTrnxAmountsDocument,
  type GetDigitalSaverAggregatedTrnxAmountsQuery,
  GetDigitalSaverStatementDocument,
  type GetDigitalSaverStatementQuery,
} from './statistics.generated';

/** Nothing has been saved where the bank leaves them out. */
const selectTotals = ({
  getDigitalSaverAggregatedTrnxAmounts: totals,
}: GetDigitalSaverAggregatedTrnxAmountsQuery) => ({
  depositBalance: { value: decimalOf(totals?.depositBalance), currency: systemCurrency },
  operations: totals?.operations ?? [],
});
/**
 * Derived from the selector, so it follows the filled-in values: readers get a list of operations
 * even where the bank sent none.
 */
export type Totals = ReturnType<typeof selectTotals>;

export type Transaction = NonNullable<GetDigitalSaverStatementQuery['getDigitalSaverStatement']>[number];

/**
 * Counted in loaded months: with 23 another may still be requested, with 24 no more.
 */
const LONGEST_STATEMENT = 24;

export const useGetDigitalSaverAggregatedTrnxAmounts = (id: string) =>
  useBankQuery(GetDigitalSaverAggregatedTrnxAmountsDocument, {
    variables: { id },
    select: selectTotals,
    allowPartial: false,
  });

/**
 * Called for both ranges on every render, as hooks must be. Without a month, skip holds the
 * request back, so the undefined dates are not sent.
 */
const useMonth = (id: string, month: ReturnType<typeof rangeForMonth> | undefined) =>
  useBankQuery(GetDigitalSaverStatementDocument, {
    variables: { id, startDate: month?.[0], endDate: month?.[1] },
    select: (data) => data.getDigitalSaverStatement,
    skip: !month,
  });

/** The loaded months, newest first. An earlier one can be asked for only when the one before it has arrived. */
export const useGetStatementRanges = (id: string) => {
  const today = useToday();
  const { newest, earlier, join } = usePeriods<Transaction>((monthsBack) => rangeForMonth(monthsBack, today));
  const { periods: months, ...statement } = join(useMonth(id, newest), useMonth(id, earlier));
  return { ...statement, months, canHaveMoreMonths: months.length < LONGEST_STATEMENT };
};

export type StatementRanges = ReturnType<typeof useGetStatementRanges>;
