/*
 * Checks the formatting, arithmetic and paging of calendar days, the phone clock's correction by
 * the bank's, and the parsing of typed dates. The tests start on 31 March 2024 at noon on fake
 * timers, so "today", month ends and a leap year are fixed. Later tests replace that moment or the
 * time zone, or feed in the bank's time, and the clean-up after each test undoes this so that no
 * state leaks into the next.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { bankTime, forgetBankTime, phoneTime, setBankTime } from './clock';
import {
  addDays,
  addMonths,
  dayOfWeek,
  endOfMonth,
  formatDate,
  formatDateCloseRangeNamely,
  formatDateForModel,
  formatDateWithTime,
  getDifferenceInDays,
  nowInModelFormat,
  parseCalendarDay,
  parseDateFromModel,
  rangeForMonth,
  rangeForYear,
  toCalendarDay,
} from './dates';
import { setTranslator } from './translator';

beforeEach(() => {
  // Months count from 0 here, so 2 is March.
  vi.useFakeTimers({ now: new Date(2024, 2, 31, 12) });
  // Translating returns the key itself, which lets the tests expect 'date.today' without loading
  // any language.
  setTranslator({ t: (key) => key, language: 'en', subscribe: () => () => {} });
});
afterEach(() => {
  // The correction outlives a test because the clock module keeps it, so it would shift "today" in
  // the tests that follow.
  forgetBankTime();
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

test('dates are formatted for display and for the API; a missing date formats as empty', () => {
  expect(formatDate('2024-03-05')).toBe('05.03.2024');
  expect(formatDateForModel(new Date(2024, 2, 5))).toBe('2024-03-05');
  // dayjs reads undefined as the present moment. The formatter turns it into null first, which is
  // invalid and comes out as empty text.
  expect([formatDate(undefined), formatDate(null), formatDate('')]).toEqual(['', '', '']);
});

test("the bank's timestamps are parsed as UTC", () => {
  expect(parseDateFromModel('2024-03-05T10:00:00').toISOString()).toBe('2024-03-05T10:00:00.000Z');
});

// Each row holds the arguments and then the label. Today is 31 March, so 1 April is one day ahead
// across a month end, while 29 March is two days back and falls through to the pattern. The plain
// flag in the fifth row suppresses the word even for today.
test.each<[Parameters<typeof formatDateCloseRangeNamely>, string]>([
  [['2024-03-31'], 'date.today'],
  [['2024-04-01'], 'date.tomorrow'],
  [['2024-03-30'], 'date.yesterday'],
  [['2024-03-29'], '29. March'],
  [['2024-03-31', 'DD.MM', undefined, true], '31.03'],
  [['30.03.2024', 'DD.MM', 'DD.MM.YYYY'], 'date.yesterday'],
])('%j is labelled "%s"', (input, expected) => {
  expect(formatDateCloseRangeNamely(...input)).toBe(expected);
});

// Days are counted by date, not by elapsed hours: two minutes across midnight make 1, and 23 hours
// within one day make 0. The last row is -366 because 29 February 2024 lies between the dates.
test.each([
  ['2024-03-31T23:59:00', '2024-04-01T00:01:00', 1],
  ['2024-03-31', '2024-03-31T23:00:00', 0],
  ['2024-03-31', '2023-03-31', -366],
])('from %s to %s there are %i calendar days', (from, to, days) => {
  expect(getDifferenceInDays(from, to)).toBe(days);
});

test('statements are paged by whole months, also from the last day of a long one', () => {
  // One month back from 31 March is clamped to 29 February before the start of the month is taken.
  // Spilling over into March would show March twice.
  expect([0, 1, 2].map((monthsBack) => rangeForMonth(monthsBack))).toEqual([
    ['2024-03-01', '2024-03-31'],
    ['2024-02-01', '2024-02-29'],
    ['2024-01-01', '2024-01-31'],
  ]);
});

test("a year's range begins at the start date only if that date is in the year", () => {
  expect(rangeForYear(0, '2024-02-10')).toEqual(['2024-02-10', '2024-12-31']);
  expect(rangeForYear(0, '2023-02-10')).toEqual(['2024-01-01', '2024-12-31']);
  // Without a start date the formatted start is empty, so it cannot begin with "2023" and the
  // range starts on 1 January.
  expect(rangeForYear(1)).toEqual(['2023-01-01', '2023-12-31']);
});

// Santiago skips the midnight that begins 6 September 2026.
test.for(['America/Los_Angeles', 'America/Santiago', 'Europe/Tallinn', 'Pacific/Kiritimati'])(
  'calendar days are the same in %s, and today is the bank’s',
  (timeZone) => {
    vi.stubEnv('TZ', timeZone);
    // In Tallinn, two hours ahead of UTC in winter, this is 00:30 on 1 March. In Los Angeles it is
    // still the afternoon of 28 February, so using the phone's own day would fail there.
    vi.setSystemTime(new Date('2026-02-28T22:30:00Z'));

    expect(nowInModelFormat()).toBe('2026-03-01');
    expect(formatDateCloseRangeNamely('2026-03-01')).toBe('date.today');
    expect(rangeForMonth(0)).toEqual(['2026-03-01', '2026-03-31']);
    // Tallinn is at UTC+3 in June, so 21:05 becomes 00:05 of the next day. In January it is at
    // UTC+2, so the 10:00 UTC of the next line becomes 12:00.
    expect(formatDateWithTime('2026-06-30T21:05:00Z')).toBe('01.07.2026 00:05');
    expect(formatDateWithTime(new Date('2026-01-01T05:00:00-05:00'))).toBe('01.01.2026 12:00');
    expect(['2026-03-01', '2026-09-06'].map(formatDate)).toEqual(['01.03.2026', '06.09.2026']);
    expect(formatDate(toCalendarDay('2026-02-28T22:00:00Z'))).toBe('01.03.2026');
    // The first two sums cross a clock change in Los Angeles and the skipped midnight in Santiago;
    // the third crosses a year.
    expect([addDays('2026-03-07', 2), addDays('2026-09-05', 1), addDays('2026-01-01', -1)]).toEqual([
      '2026-03-09',
      '2026-09-06',
      '2025-12-31',
    ]);
    expect([addMonths('2026-01-31', 1), addMonths('2024-02-29', 12), endOfMonth('2024-02-01')]).toEqual([
      '2026-02-28',
      '2025-02-28',
      '2024-02-29',
    ]);
    // The six months from March to August have 184 days, and five more lead to 6 September.
    expect(getDifferenceInDays('2026-03-01', '2026-09-06')).toBe(189);
    expect(['2026-03-01', '2026-03-02'].map(dayOfWeek)).toEqual([7, 1]);
  },
);

test('the clocks change in Tallinn when the time-zone database says so', () => {
  const database = new Intl.DateTimeFormat('sv-SE', {
    timeZone: 'Europe/Tallinn',
    dateStyle: 'short',
    timeStyle: 'short',
  });
  // The last Sunday of March and of October falls between the 25th and the 31st, and the clocks
  // change at 01:00 UTC. The hours 0 and 1 stand on either side of that moment, and 23 is already
  // the next day in Tallinn.
  for (let year = 2010; year < 2040; year++)
    for (const month of [2, 9])
      for (let day = 24; day <= 31; day++)
        for (const hour of [0, 1, 23]) {
          const time = new Date(Date.UTC(year, month, day, hour));
          const [date = '', clock] = database.format(time).split(' ');
          expect(formatDateWithTime(time)).toBe(`${formatDate(date)} ${clock}`);
        }
});

const MINUTE = 60_000;
const YEAR = 365 * 24 * 60 * MINUTE;

// The phone is three minutes ahead, one day behind, or 365 days ahead.
test.for([3 * MINUTE, -YEAR / 365, YEAR])(
  'a phone whose clock is %i ms ahead shows the bank’s day',
  (ahead) => {
    const bank = Date.now() - ahead;
    const askedAt = phoneTime();
    vi.advanceTimersByTime(40_000);
    // The answer arrives after 40 seconds but carries the bank's time from second 30, as a slow
    // network would deliver it.
    setBankTime(bank + 30_000, askedAt);
    // Nobody knows when in these 40 seconds the bank has read its clock.
    expect(Math.abs(bankTime() - bank - 40_000)).toBeLessThanOrEqual(30_000);
    expect(nowInModelFormat()).toBe(formatDateForModel(bank));
    // The correction has to keep running with the phone's clock, not stay frozen at the answer.
    vi.advanceTimersByTime(24 * 60 * MINUTE);
    expect(nowInModelFormat()).toBe(addDays(formatDateForModel(bank), 1));
  },
);

test('a clock that agrees with the bank is left alone, however slowly it answers', () => {
  const askedAt = phoneTime();
  vi.advanceTimersByTime(40_000);
  // The bank's reading lies 500 ms after the question, within the 40 seconds of waiting, so it
  // gives no proof that the phone is wrong. The unreadable time after it must change nothing
  // either.
  setBankTime(askedAt + 500, askedAt);
  setBankTime(Number.NaN, askedAt);
  expect(bankTime()).toBe(phoneTime());
});

// Parsing is strict: 2026 has no 29 February, there is no month 13, and a two-digit year does not
// fit YYYY.
test.for([
  ['29.02.2024', '2024-02-29'],
  ['29.02.2026', undefined],
  ['01.13.2026', undefined],
  ['01.03.26', undefined],
  ['', undefined],
] as const)('the typed date "%s" is parsed as %s', ([typed, day]) => {
  expect(parseCalendarDay(typed, 'DD.MM.YYYY')).toBe(day);
});
