// The bank's calendar, in Tallinn, wherever the phone is: what the first screen needs of it, without the library that
// `dates.ts` computes with.
import { bankTime } from './clock';
import type { CalendarDay } from './dates';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** Whether a text says a moment. A day, or a time without a zone, is already on the bank's calendar. */
export const namesZone = /T.*(Z|[+-]\d\d:?\d\d)$/;

/** The European Union changes its clocks on the month's last Sunday, at 01:00 UTC. */
const clockChange = (year: number, month: number) => {
  const lastDay = new Date(Date.UTC(year, month + 1, 0, 1));
  return lastDay.getTime() - lastDay.getUTCDay() * DAY;
};

/** By hand: `Intl` needs a tenth of a second for its time zones on a slow phone, while home is loading. */
export const toTallinn = (time: number) => {
  const year = new Date(time).getUTCFullYear();
  const isSummer = time >= clockChange(year, 2) && time < clockChange(year, 9);
  return time + (isSummer ? 3 : 2) * HOUR;
};

/** Today. */
export const nowInModelFormat = (): CalendarDay => new Date(toTallinn(bankTime())).toISOString().slice(0, 10);

export const toDayNumber = (timeOnCalendar: number) => Math.floor(timeOnCalendar / DAY);

/** Negative for a day in the past. */
export const countDaysUntil = (date: string) => {
  const time = namesZone.test(date) ? toTallinn(Date.parse(date)) : Date.parse(date.slice(0, 10));
  return toDayNumber(time) - toDayNumber(toTallinn(bankTime()));
};
