/*
 * Checks the three date predicates against one table, in which each row names the state that its
 * dates stand for. The offsets are counted from the current day, so the rows hold whenever the
 * test runs.
 */
import { expect, test } from 'vitest';
import { addDays, nowInModelFormat } from '@/core/dates';
import { isOverdue, isPreventive, isUpdateAskedFor } from './clientDataDates';

/** In days from today. */
test.each([
  { from: 1, until: 30, state: 'not asked for' },
  { from: 0, until: 30, state: 'can wait' },
  { from: -30, until: 1, state: 'can wait' },
  { from: -30, until: 0, state: 'overdue' },
  { from: undefined, until: 0, state: 'overdue' },
  { from: undefined, until: undefined, state: 'not asked for' },
])('an update asked for from $from until $until is $state', ({ from, until, state }) => {
  // A missing offset becomes an empty date, which must count as not reached.
  const dayAfter = (days: number | undefined) =>
    days === undefined ? '' : addDays(nowInModelFormat(), days);
  const dates = { startUpdateDate: dayAfter(from), nextUpdateDate: dayAfter(until) };
  // Waiting and overdue both count as asked for: from -30 until 1 gives true, true, false, and
  // from -30 until 0 gives true, false, true.
  expect([isUpdateAskedFor(dates), isPreventive(dates), isOverdue(dates)]).toEqual([
    state !== 'not asked for',
    state === 'can wait',
    state === 'overdue',
  ]);
});
