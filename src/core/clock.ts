// The only source of "now". The phone's clock may be wrong by a year, and its zone is the customer's.
import { time } from '@/platform/time';

/** How far the bank's clock is ahead of the phone's, in milliseconds. Undefined until the bank tells it. */
let lead: number | undefined;
let isExact = false;

/** Only to measure how long something takes. In milliseconds since 1970, as far as the phone knows. */
export const phoneTime = time;

/** For a deadline that the phone has set by its own clock. False if there is none. */
export const checkIfTimeHasPassed = (moment: Date | string | undefined) =>
  Boolean(moment && phoneTime() > new Date(moment).getTime());

/** The phone's zone, for the bank's information: UTC minus local time, in minutes. */
export const phoneZoneOffset = () => new Date().getTimezoneOffset();

/** What an expiry or a term is compared with. Until the bank has told its time, it is the phone's. */
export const bankTime = () => phoneTime() + (lead ?? 0);

/** Whether the exact time is known. A cached answer of the bank tells only about which day it is. */
export const isBankTimeKnown = () => isExact;

/**
 * Call when the bank has told its time, in answer to a request sent at `askedAt`. The time may be up to a
 * `unit` old. If the phone's clock can be right, it is left alone.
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
