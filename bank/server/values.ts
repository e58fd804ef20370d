// Dates, random codes, and readers for untyped input.
import { randomBytes, randomInt, randomUUID } from 'node:crypto';

export type JsonRecord = Record<string, unknown>;

export const isRecord = (value: unknown): value is JsonRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A string field; empty when it is missing or of another type. */
export const textOf = (record: JsonRecord, name: string) => {
  const value = record[name];
  return typeof value === 'string' ? value : '';
};

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** "YYYY-MM-DD" on the bank's own clock. */
export const isoDate = (time: number) => {
  const date = new Date(time);
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
};

/** "DD.MM.YYYY", for documents. */
export const displayDate = (time: number) => isoDate(time).split('-').toReversed().join('.');

export const isoTime = (time: number) => new Date(time).toISOString();

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** 256 random bits. */
export const secretText = () => randomBytes(32).toString('base64url');
export const newId = () => randomUUID();
export const controlCode = () => String(randomInt(10_000)).padStart(4, '0');
