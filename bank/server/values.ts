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

/** What others read among the bank's own words: a single line, without marks that hide or turn anything. */
export const lineOf = (text: string | null | undefined) =>
  (text ?? '')
    .replace(/[\p{Cc}\p{Zl}\p{Zp}]+/gu, ' ')
    .replace(/\p{Cf}/gu, '')
    .trim();

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Swedish writes dates as the bank does: "2026-03-15 12:00". The bank's days are Tallinn's, wherever it runs. */
const calendar = new Intl.DateTimeFormat('sv-SE', {
  timeZone: 'Europe/Tallinn',
  dateStyle: 'short',
  timeStyle: 'short',
});

/** Formatting is slow, and a starting bank asks for the same minutes thousands of times. */
const formattedMinutes = new Map<number, string>();

/** "YYYY-MM-DD HH:mm" on the bank's calendar. */
export const localTime = (time: number) => {
  const minute = Math.floor(time / MINUTE);
  const known = formattedMinutes.get(minute);
  if (known) return known;
  const text = calendar.format(time);
  formattedMinutes.set(minute, text);
  return text;
};

/** "YYYY-MM-DD" on the bank's calendar. */
export const isoDate = (time: number) => localTime(time).slice(0, 10);

/** "DD.MM.YYYY", for documents. */
export const displayDate = (time: number) => isoDate(time).split('-').toReversed().join('.');

export const isoTime = (time: number) => new Date(time).toISOString();
/** The same, without saying that it is in UTC. */
export const utcTime = (time: number) => isoTime(time).slice(0, -1);

/** 256 random bits. */
export const secretText = () => randomBytes(32).toString('base64url');
export const newId = () => randomUUID();
export const newNumber = () => randomInt(2 ** 40);
