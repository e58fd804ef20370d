import {
  addDays,
  type CalendarDay,
  dayOfWeek,
  endOfMonth,
  getDifferenceInDays,
  startOfMonth,
} from '@/core/dates';

/** The weeks of a day's month, Monday first. Cells of other months are empty. */
export const weeksOfMonth = (day: CalendarDay) => {
  const first = startOfMonth(day);
  const length = getDifferenceInDays(first, endOfMonth(day)) + 1;
  const placesBefore = dayOfWeek(first) - 1;
  return Array.from({ length: Math.ceil((placesBefore + length) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const offset = week * 7 + weekday - placesBefore;
      return offset >= 0 && offset < length ? addDays(first, offset) : undefined;
    }),
  );
};
