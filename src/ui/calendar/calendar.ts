// Days as calendars count them: texts of the form 2026-05-15, which have no time and no time zone.
import dayjs from 'dayjs';
import { apiDateFormat } from '@/core/dates';

/** The day of a date whose caller means midnight in universal time. */
export const dayOf = (date: Date) => date.toISOString().slice(0, apiDateFormat.length);

export const addDays = (day: string, count: number) => dayjs.utc(day).add(count, 'day').format(apiDateFormat);

export const addMonths = (day: string, count: number) =>
  dayjs.utc(day).startOf('month').add(count, 'month').format(apiDateFormat);

/** The weeks of a day's month, Monday first. Places that belong to another month are empty. */
export const weeksOfMonth = (day: string) => {
  const first = dayjs.utc(day).startOf('month');
  const placesBefore = (first.day() + 6) % 7;
  const weekCount = Math.ceil((placesBefore + first.daysInMonth()) / 7);
  return Array.from({ length: weekCount }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const date = week * 7 + weekday - placesBefore;
      return date >= 0 && date < first.daysInMonth() ? addDays(first.format(apiDateFormat), date) : undefined;
    }),
  );
};
