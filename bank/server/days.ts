// The bank's calendar. A day is "YYYY-MM-DD" in the bank's own time zone; `isoDate` converts a timestamp to
// one.
import { DAY, isoDate } from './values.ts';

// Arithmetic is in UTC, where every day has 24 hours.
const fromUtc = (time: number) => new Date(time).toISOString().slice(0, 10);

export const dayOfMonth = (day: string) => Number(day.slice(-2));

export const addDays = (day: string, count: number) => fromUtc(Date.parse(day) + count * DAY);

/** The same day in another month, or that month's last day. */
export const addMonths = (day: string, count: number, wanted = dayOfMonth(day)) => {
  const date = new Date(day);
  const [year, month] = [date.getUTCFullYear(), date.getUTCMonth() + count];
  return fromUtc(Math.min(Date.UTC(year, month, wanted), Date.UTC(year, month + 1, 0)));
};

export const daysBetween = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / DAY;

export const startOf = (day: string) => new Date(`${day}T00:00`).getTime();

export const noonOf = (day: string) => new Date(`${day}T12:00`).getTime();

export const isDay = (text: string) => /^\d/.test(text) && isoDate(noonOf(text)) === text;
