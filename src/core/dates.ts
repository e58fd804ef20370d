// Dates in display format and in the bank's format, and the periods that statements are paged through. The
// calendar is the bank's, in Tallinn, wherever the phone is.

import dayjs, { type ConfigType } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';
import { dayOf, namesZone, nowInModelFormat, toDayNumber, toTallinn } from './bankCalendar';
import { capitalizeFirstLetter } from './names';
import { currentLanguage, translate, type Word } from './translator';

dayjs.extend(customParseFormat);
dayjs.extend(utc);

export { nowInModelFormat };

export const apiDateFormat = 'YYYY-MM-DD';
export const dateFormat = 'DD.MM.YYYY';
export const dateWithTimeFormat = 'DD.MM.YYYY HH:mm';

/** The bank's clock face at a moment, in UTC mode. */
const onCalendar = (date: ConfigType, pattern?: string) => {
  if (typeof date === 'string' && !namesZone.test(date)) return dayjs.utc(date, pattern);
  return dayjs.utc(toTallinn(dayjs(date ?? null).valueOf()));
};

const format = (date: ConfigType, pattern: string) => {
  const day = onCalendar(date);
  return day.isValid() ? day.format(pattern) : '';
};

export const formatDate = (date: ConfigType) => format(date, dateFormat);
export const formatDateWithTime = (date: ConfigType) => format(date, dateWithTimeFormat);
export const formatDateForModel = (date: ConfigType) => format(date, apiDateFormat);

/** A moment on the bank's clock as a text to compare: "2026-03-15 12:00:00". Empty for an unknown one. */
export const toClockFace = (moment: ConfigType) => format(moment, 'YYYY-MM-DD HH:mm:ss');

/**
 * "2026-03-15": no time, no time zone. Compare days with `<` and `===`, and pass them as they are to the
 * formatters here. Never `new Date(day)`: that is midnight UTC, the day before west of Greenwich.
 */
export type CalendarDay = string;

/**
 * Sorts days, the earliest first, and times in one format. Unlike `localeCompare`, it needs no language's
 * alphabet, which a slow phone takes a tenth of a second to load.
 */
export const compareDays = (a: CalendarDay, b: CalendarDay) => Number(a > b) - Number(a < b);

/** Undefined unless the text is a real day written exactly in the pattern. */
export const parseCalendarDay = (text: string, pattern = apiDateFormat): CalendarDay | undefined => {
  const day = dayjs.utc(text, pattern, true);
  return day.isValid() ? day.format(apiDateFormat) : undefined;
};

/** The day of a field of the bank that means a day but may carry a time. Undefined without a real one. */
export const toCalendarDay = (text: string | null | undefined) => parseCalendarDay(dayOf(text ?? ''));

/** A date field of the bank as the user sees it, the same in every time zone. Empty when it is missing. */
export const formatDay = (text: string | null | undefined) => formatDate(toCalendarDay(text));

export const addDays = (day: CalendarDay, count: number): CalendarDay =>
  dayjs.utc(day).add(count, 'day').format(apiDateFormat);

/** A day that the target month lacks becomes its last: 31 January plus one month is 28 February. */
export const addMonths = (day: CalendarDay, count: number): CalendarDay =>
  dayjs.utc(day).add(count, 'month').format(apiDateFormat);

export const startOfMonth = (day: CalendarDay): CalendarDay =>
  dayjs.utc(day).startOf('month').format(apiDateFormat);

export const endOfMonth = (day: CalendarDay): CalendarDay =>
  dayjs.utc(day).endOf('month').format(apiDateFormat);

/** 1 is Monday, 7 is Sunday. */
export const dayOfWeek = (day: CalendarDay) => dayjs.utc(day).day() || 7;

/** Parses one of the bank's date-times, which are in UTC. For a day, use `toCalendarDay`. */
export const parseDateFromModel = (text: string) => dayjs.utc(text).toDate();

const dayNumber = (date: ConfigType) => toDayNumber(onCalendar(date).valueOf());

/** The calendar days from one date to the other; negative when the second is the earlier one. */
export const getDifferenceInDays = (from: ConfigType, to: ConfigType) => dayNumber(to) - dayNumber(from);

const closeDays: { [daysFromToday: number]: Word } = {
  [-1]: 'date.yesterday',
  0: 'date.today',
  1: 'date.tomorrow',
};

/** Returns "today", "tomorrow" or "yesterday" (unless `plain`), and any other date in the pattern. */
export const formatDateCloseRangeNamely = (
  date: ConfigType,
  pattern = 'DD. MMMM',
  inputPattern?: string,
  plain = false,
) => {
  const day = onCalendar(date, inputPattern);
  if (!day.isValid()) return '';
  const word = plain
    ? undefined
    : closeDays[getDifferenceInDays(nowInModelFormat(), day.format(apiDateFormat))];
  return word ? translate(word) : day.locale(currentLanguage()).format(pattern);
};

/** A month as a list heading: "March 2026". */
export const formatMonth = (day: CalendarDay) =>
  capitalizeFirstLetter(formatDateCloseRangeNamely(day, 'MMMM YYYY', apiDateFormat, true));

type Range = [startDate: string, endDate: string];

/** The calendar month that lies so many months back. */
export const rangeForMonth = (monthsBack: number, today: CalendarDay = nowInModelFormat()): Range => {
  const start = startOfMonth(addMonths(today, -monthsBack));
  return [start, endOfMonth(start)];
};

/** The calendar year that lies so many years back, from the start date on when that falls into it. */
export const rangeForYear = (
  yearsBack: number,
  startDate?: ConfigType,
  today: CalendarDay = nowInModelFormat(),
): Range => {
  const year = addMonths(today, -12 * yearsBack).slice(0, 4);
  const start = formatDateForModel(startDate);
  return [start.startsWith(year) ? start : `${year}-01-01`, `${year}-12-31`];
};

export type StatementPeriod<Row> = {
  startDate: string;
  endDate: string;
  isLoaded: boolean;
  data: Row[];
  /** The bank couldn't read all of them. */
  lacksSome?: boolean;
  /** 0 is the current period, 1 the one before it. */
  index: number;
};

const unloadedPeriod = <Row>([startDate, endDate]: Range, index: number): StatementPeriod<Row> => ({
  startDate,
  endDate,
  isLoaded: false,
  data: [],
  index,
});

export const statementMonth = <Row>(monthsBack: number, today: CalendarDay) =>
  unloadedPeriod<Row>(rangeForMonth(monthsBack, today), monthsBack);

export const minTwoDigits = (number: number) => (number < 10 ? `0${number}` : String(number));
