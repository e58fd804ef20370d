/*
 * Renders the date picker under a controlled clock and checks it as a user would meet it: days are
 * found as radios by their accessible names, and months are changed with the arrow buttons. The
 * tests that render set the time to noon on 1 March 2026, which makes that day both today and the
 * earliest selectable one. The last test calls `weeksOfMonth` directly, because the column
 * positions rest on its empty cells.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { fakeClock } from '@tests/clock';
import { afterEach, expect, test, vi } from 'vitest';
import { weeksOfMonth } from './calendar';
import { DateSelector } from './DateSelector';

fakeClock();
// Puts `TZ` back, so that a zone set by one case does not reach the next test.
afterEach(() => {
  vi.unstubAllEnvs();
});

/**
 * `getByRole` throws unless exactly one element matches, so each lookup is also a check that the
 * day is shown.
 */
const day = (name: string) => screen.getByRole('radio', { name });
const isDisabled = (name: string) => day(name).getAttribute('aria-disabled') === 'true';

// The zones lie on both sides of UTC. A day read as midnight UTC but shown in local time would
// slip to the day before in Los Angeles, and local midnight written out in UTC would slip in
// Auckland.
test.for(['America/Los_Angeles', 'UTC', 'Europe/Tallinn', 'Pacific/Auckland'])(
  'dates do not shift in the time zone %s',
  (timeZone) => {
    // Has to come before the next line, where `new Date` reads its parts in the local zone.
    vi.stubEnv('TZ', timeZone);
    vi.setSystemTime(new Date(2026, 2, 1, 12));
    const onChange = vi.fn();
    const onClose = vi.fn();
    render(<DateSelector value="2026-03-15" maxDaysInFuture={180} onChange={onChange} onClose={onClose} />);

    screen.getByRole('radio', { name: '15 March 2026', checked: true });
    expect(isDisabled('1 March 2026')).toBe(false);
    fireEvent.click(day('31 March 2026'));
    expect(onChange).toHaveBeenCalledExactlyOnceWith('2026-03-31');
    expect(onClose).toHaveBeenCalledOnce();

    // Still in March here: the `value` prop has not changed, so the calendar keeps its month after
    // a choice.
    fireEvent.click(screen.getByRole('button', { name: 'February 2026' }));
    expect(isDisabled('28 February 2026')).toBe(true);
    for (const month of ['March', 'April', 'May', 'June', 'July', 'August']) {
      fireEvent.click(screen.getByRole('button', { name: `${month} 2026` }));
    }
    // 180 days after 1 March is 28 August, and the limit itself can be chosen.
    expect(isDisabled('28 August 2026')).toBe(false);
    expect(isDisabled('29 August 2026')).toBe(true);
  },
);

test('each day stands under its weekday, also in a week that another month has begun', () => {
  vi.setSystemTime(new Date(2026, 2, 1, 12));
  render(<DateSelector value="2026-03-15" onChange={vi.fn()} onClose={vi.fn()} />);
  // A cell's place among its siblings is its column, which counts the empty cells too.
  const columnOf = (element: HTMLElement) =>
    Array.from(element.parentElement?.children ?? []).indexOf(element);
  const weekdays = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'].map((name) => screen.getByText(name));
  // Listed from Monday to Sunday. 1 March 2026 is a Sunday, so it comes last and has six empty
  // cells before it.
  const days = [2, 3, 4, 5, 6, 7, 1].map((date) => day(`${date} March 2026`));
  expect(days.map(columnOf)).toEqual(weekdays.map(columnOf));
});

test('weeks begin on Monday and cover every day of the month', () => {
  const weeks = weeksOfMonth('2026-03-15');
  expect(weeks[0]).toEqual([undefined, undefined, undefined, undefined, undefined, undefined, '2026-03-01']);
  expect(weeks.at(-1)?.slice(0, 3)).toEqual(['2026-03-30', '2026-03-31', undefined]);
  // February 2027 starts on a Monday and has 28 days, so it fills four weeks with no empty cell.
  expect(weeksOfMonth('2027-02-01')).toHaveLength(4);
});
