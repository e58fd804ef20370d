/*
 * Checks Estonian personal codes and reads the birthday and the age out of their digits. The date
 * and age functions don't validate, so a code should pass the check first.
 */
import { isoDate } from '../server/values.ts';

const weigh = (code: string, weights: readonly number[]) =>
  weights.reduce((sum, weight, index) => sum + weight * Number(code[index]), 0) % 11;

/** Completes the first ten digits of an Estonian personal code with their check digit. */
export const withCheckDigit = (digits: string) => {
  const first = weigh(digits, [1, 2, 3, 4, 5, 6, 7, 8, 9, 1]);
  // A first remainder of 10 isn't a single digit, so the second weights are tried, and a 10 from
  // those becomes 0.
  return digits + (first < 10 ? first : weigh(digits, [3, 4, 5, 6, 7, 8, 9, 1, 2, 3]) % 10);
};

export const isPersonalCode = (code: string) =>
  /^\d{11}$/.test(code) && withCheckDigit(code.slice(0, 10)) === code;

export const ADULT_AGE = 18;

/** As "YYYY-MM-DD". */
export const birthdayOf = (code: string) => {
  // Digits pair up by century: 3 and 4 both give 19, so a code that begins 4900215 reads
  // "1990-02-15".
  const century = 18 + Math.floor((Number(code[0]) - 1) / 2);
  return century + code.slice(1, 7).replace(/(..)(..)(..)/, '$1-$2-$3');
};

/** In whole years. */
export const ageOf = (code: string, now: number) => {
  const [birthday, today] = [birthdayOf(code), isoDate(now)];
  const years = Number(today.slice(0, 4)) - Number(birthday.slice(0, 4));
  // As "MM-DD", the texts sort in calendar order; before this year's birthday, one year is taken
  // off.
  return today.slice(5) < birthday.slice(5) ? years - 1 : years;
};

export const isAdult = (code: string, now: number) => ageOf(code, now) >= ADULT_AGE;
