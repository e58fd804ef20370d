// Dates: as people read them, as the bank takes them, and the periods that statements are paged through.
import dayjs, { type ConfigType } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';
import { translate, type Word } from './translator';

dayjs.extend(customParseFormat);
dayjs.extend(utc);

export const apiDateFormat = 'YYYY-MM-DD';
export const dateFormat = 'DD.MM.YYYY';
export const dateShortFormat = 'DD.MM';
export const dateWithTimeFormat = 'DD.MM.YYYY HH:mm';

const format = (date: ConfigType, pattern: string) => {
  const day = dayjs(date ?? null);
  return day.isValid() ? day.format(pattern) : '';
};

export const formatDate = (date: ConfigType) => format(date, dateFormat);
export const formatDateForModel = (date: ConfigType) => format(date, apiDateFormat);
export const nowInModelFormat = () => dayjs().format(apiDateFormat);

/** The moment of a date or date-time of the bank, which are written in universal time. */
export const parseDateFromModel = (text: string) => dayjs.utc(text).toDate();

const dayNumber = (date: ConfigType) => {
  const day = dayjs(date ?? null);
  return Date.UTC(day.year(), day.month(), day.date()) / 86_400_000;
};

/** The calendar days from one local date to the other; negative when the second is the earlier one. */
export const getDifferenceInDays = (from: ConfigType, to: ConfigType) => dayNumber(to) - dayNumber(from);

const closeDays: { [daysFromToday: number]: Word } = {
  [-1]: 'date.yesterday',
  0: 'date.today',
  1: 'date.tomorrow',
};

/** Says "today", "tomorrow" or "yesterday" (unless `plain`) and writes any other date with the pattern. */
export const formatDateCloseRangeNamely = (
  date: ConfigType,
  pattern = 'DD. MMMM',
  inputPattern?: string,
  plain = false,
) => {
  const day = dayjs(date ?? null, inputPattern);
  if (!day.isValid()) return '';
  const word = plain ? undefined : closeDays[getDifferenceInDays(new Date(), day)];
  return word ? translate(word) : day.format(pattern);
};

/** A moment that isn't known hasn't passed. */
export const checkIfTimeHasPassed = (time: ConfigType) => Boolean(time) && dayjs().isAfter(time);

type Range = [startDate: string, endDate: string];

/** The calendar month that lies so many months back. */
export const rangeForMonth = (monthsBack: number): Range => {
  const month = dayjs().subtract(monthsBack, 'month');
  return [month.startOf('month').format(apiDateFormat), month.endOf('month').format(apiDateFormat)];
};

/** The calendar year that lies so many years back, from the start date on when that falls into it. */
export const rangeForYear = (yearsBack: number, startDate?: ConfigType): Range => {
  const year = dayjs().subtract(yearsBack, 'year');
  const start = startDate && year.isSame(startDate, 'year') ? dayjs(startDate) : year.startOf('year');
  return [start.format(apiDateFormat), year.endOf('year').format(apiDateFormat)];
};

export type StatementPeriod<Row> = {
  startDate: string;
  endDate: string;
  isLoaded: boolean;
  data: Row[];
  /** 0 is the current period, 1 the one before it. */
  index: number;
};

export const initRanges = <Row>(
  count: number,
  byYear: boolean,
  startDate?: ConfigType,
): StatementPeriod<Row>[] =>
  Array.from({ length: count }, (_, index) => {
    const [start, end] = byYear ? rangeForYear(index, startDate) : rangeForMonth(index);
    return { startDate: start, endDate: end, isLoaded: false, data: [], index };
  });

export const minTwoDigits = (number: number) => (number < 10 ? `0${number}` : String(number));
