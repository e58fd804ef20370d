// The bank's calendar, in Tallinn, wherever the phone is. The first screen needs only this, and not the
// library that `dates.ts` computes with.
import { bankTime } from './clock';
import type { CalendarDay } from './dates';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** Matches a time with its zone. A day, or a time without one, is already on the bank's calendar. */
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

const dayAt = (time: number): CalendarDay => new Date(toTallinn(time)).toISOString().slice(0, 10);

/** Today. */
export const nowInModelFormat = () => dayAt(bankTime());

/** The day that the bank names, also by a moment on it, such as its beginning: "2026-03-14T22:00:00Z". */
export const dayOf = (date: string): CalendarDay =>
  namesZone.test(date) ? dayAt(Date.parse(date)) : date.slice(0, 10);

/** Adds the zone to a time close to now that has none: Tallinn's if that makes it now, and else UTC. */
export const readMoment = (text: string) => {
  if (namesZone.test(text)) return text;
  const inUtc = Date.parse(`${text.replace(' ', 'T')}Z`);
  if (Number.isNaN(inUtc)) return text;
  const onClock = 2 * inUtc - toTallinn(inUtc);
  return new Date(Math.abs(onClock - bankTime()) < HOUR / 6 ? onClock : inUtc).toISOString();
};

export const toDayNumber = (timeOnCalendar: number) => Math.floor(timeOnCalendar / DAY);

/** Negative for a day in the past. */
export const countDaysUntil = (date: string) => {
  return toDayNumber(Date.parse(dayOf(date))) - toDayNumber(toTallinn(bankTime()));
};
