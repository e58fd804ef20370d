// The only source of "now". The phone's clock may be wrong by minutes or by a year, and its zone is the customer's.
import { time } from '@/platform/time';

/** How far the bank's clock is ahead of the phone's, in milliseconds. Undefined until the bank has told its time. */
let lead: number | undefined;
let isExact = false;

/** Only to measure how long something takes. In milliseconds since 1970, as far as the phone knows. */
export const phoneTime = time;

/** Of a time that the phone has set itself, for the end of some days or minutes. False for an unknown one. */
export const checkIfTimeHasPassed = (moment: Date | string | undefined) =>
  Boolean(moment && phoneTime() > new Date(moment).getTime());

/** The phone's zone, for the bank's information: UTC minus local time, in minutes. */
export const phoneZoneOffset = () => new Date().getTimezoneOffset();

/** What an expiry or a term is compared with. Until the bank has told its time, it is the phone's. */
export const bankTime = () => phoneTime() + (lead ?? 0);

/** To the moment, and not only the day. */
export const isBankTimeKnown = () => isExact;

/**
 * The bank has told its time, to the last whole `unit`, between `askedAt` and now by the phone's clock. One that agrees
 * with that stays.
 */
export const setBankTime = (time: number, askedAt: number, unit = 1) => {
  if (Number.isNaN(time)) return;
  lead = Math.min(Math.max(lead ?? 0, time - phoneTime()), time + unit - 1 - askedAt);
  isExact ||= unit === 1;
};

export const forgetBankTime = () => {
  lead = undefined;
  isExact = false;
};
