// Days on which nobody has asked the bank for anything are processed later, one by one: what a day brings is then booked
// on it, and finds the money of that day.
import { addDays, startOf } from './days.ts';
import { isoDate } from './values.ts';

export const createDays = (clock: () => number) => {
  let lastDay = isoDate(clock());
  let missed: number | undefined;
  return {
    /** The bank's clock. While a missed day is processed, it stands at that day's beginning. */
    now: () => missed ?? clock(),

    /** Calls back for each day that has begun and passed since the last call, and then for the present. */
    catchUp: (process: (isNewDay: boolean) => void) => {
      const today = isoDate(clock());
      try {
        for (let day = addDays(lastDay, 1); day < today; day = addDays(day, 1)) {
          missed = startOf(day);
          process(true);
        }
      } finally {
        missed = undefined;
      }
      const isNewDay = today > lastDay;
      lastDay = today;
      process(isNewDay);
    },
  };
};
