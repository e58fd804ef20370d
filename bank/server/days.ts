// The bank's calendar. A day is "YYYY-MM-DD" in Tallinn; `isoDate` converts a timestamp to one.
import { DAY, HOUR, localTime } from './values.ts';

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

/** The clocks change at three in the morning, so every day has one midnight and one noon. */
const timeOf = (day: string, clock: '00:00' | '12:00') => {
  const inWinter = Date.parse(`${day}T${clock}+02:00`);
  return localTime(inWinter) === `${day} ${clock}` ? inWinter : inWinter - HOUR;
};

export const startOf = (day: string) => timeOf(day, '00:00');

export const noonOf = (day: string) => timeOf(day, '12:00');

export const isDay = (text: string) => {
  const time = Date.parse(text);
  return /^\d/.test(text) && !Number.isNaN(time) && fromUtc(time) === text;
};
