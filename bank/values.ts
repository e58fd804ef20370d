// The forms in which the bank writes amounts, dates and codes, and reads what it is sent.
import { randomBytes, randomInt, randomUUID } from 'node:crypto';

export type JsonRecord = Record<string, unknown>;

export const isRecord = (value: unknown): value is JsonRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The text under a name; empty when there is none. */
export const textOf = (record: JsonRecord, name: string) => {
  const value = record[name];
  return typeof value === 'string' ? value : '';
};

export type Amount = { value: string; currency: string };

/** Money is counted in cents and written as a decimal text. */
export const amount = (cents: number, currency = 'EUR'): Amount => ({
  value: (cents / 100).toFixed(2),
  currency,
});

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** "YYYY-MM-DD" on the bank's own clock. */
export const isoDate = (time: number) => {
  const date = new Date(time);
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
};

export const isoTime = (time: number) => new Date(time).toISOString();

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** A text that nobody can guess. */
export const secretText = () => randomBytes(32).toString('base64url');
export const newId = () => randomUUID();
export const controlCode = () => String(randomInt(10_000)).padStart(4, '0');
