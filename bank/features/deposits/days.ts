// Arithmetic on calendar days, "YYYY-MM-DD".
import { DAY } from '../../server/values.ts';

const toDay = (time: number) => new Date(time).toISOString().slice(0, 10);

export const addDays = (day: string, count: number) => toDay(Date.parse(day) + count * DAY);

/** A day that the target month lacks becomes its last. */
export const addMonths = (day: string, count: number) => {
  const date = new Date(day);
  const [year, month] = [date.getUTCFullYear(), date.getUTCMonth() + count];
  return toDay(Math.min(Date.UTC(year, month, date.getUTCDate()), Date.UTC(year, month + 1, 0)));
};

export const daysBetween = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / DAY;

/** The start of the day on the bank's clock. */
export const timeOf = (day: string) => new Date(`${day}T00:00`).getTime();
