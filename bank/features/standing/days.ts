// Calendar days ("YYYY-MM-DD") on the bank's own clock.
import { isoDate } from '../../server/values.ts';

export const noonOf = (day: string) => new Date(`${day}T12:00`).getTime();

export const dayOfMonth = (day: string) => Number(day.slice(-2));

export const addDays = (day: string, count: number) => {
  const date = new Date(noonOf(day));
  return isoDate(date.setDate(date.getDate() + count));
};

/** The given day of a later month, or that month's last. */
export const addMonths = (day: string, count: number, wanted = dayOfMonth(day)) => {
  const date = new Date(noonOf(day));
  date.setMonth(date.getMonth() + count + 1, 0);
  return isoDate(date.setDate(Math.min(wanted, date.getDate())));
};
