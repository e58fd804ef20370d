// Brings what banks write in several ways into one form, so that no feature has to think of it.
import { dayOf, readMoment } from '@/core/bankCalendar';
import type { BankResponse } from './client';

/** How a value is read: an amount to the cent, a day (or a moment on it), a time close to now, or a text. */
export type Reader = keyof typeof readers;

/**
 * Has the form of the answer, but only those fields that a reader converts. A list of records is an array
 * with the form of one of them; an empty array stands for a list of anything else.
 */
export type Shape = Reader | readonly Shape[] | { readonly [field: string]: Shape };

/** Rounded to the cent, and always with two decimals. */
const readAmount = (amount: { value: unknown }) => {
  const text = String(amount.value);
  return /\.\d\d$/.test(text) || !/^-?\d+(\.\d*)?$/.test(text)
    ? amount
    : { ...amount, value: Number(text).toFixed(2) };
};

const readers = { amount: readAmount, day: dayOf, moment: readMoment, text: String };

/** The paths of the errors inside a value. An empty path may mean any part of it. */
type Failures = readonly (readonly (string | number)[])[];

const failuresIn = (part: string | number, failures: Failures): Failures =>
  failures.length === 0
    ? failures
    : failures.filter(([first = part]) => first === part).map((path) => path.slice(1));

/**
 * A missing list is an empty one, unless an error may be about it. Items that the bank couldn't read are left
 * out; a list of nothing else has failed, and is null. So beside errors, an unlisted record may still exist.
 */
const read = (value: unknown, shape: Shape, failures: Failures): unknown => {
  if (Array.isArray(shape) && !value) return failures.length > 0 ? value : [];
  if (value === null || value === undefined) return value;
  // The casts are sound: the build takes the shape from the bank's schema.
  if (typeof shape === 'string') return readers[shape](value as string & { value: unknown });
  if (Array.isArray(shape)) {
    if (!shape[0]) return value;
    const items = (value as unknown[]).map((item, index) =>
      read(item, shape[0], failuresIn(index, failures)),
    );
    const known = items.filter((item) => item !== null);
    return known.length === 0 && items.length > 0 ? null : known;
  }
  const record = value as Record<string, unknown>;
  for (const [name, field] of Object.entries(shape))
    record[name] = read(record[name], field, failuresIn(name, failures));
  return record;
};

/** Stands in an error's path for the index of a record that couldn't be read, and so isn't in its list. */
export const UNREADABLE = -1;

const placeIn = (data: unknown, path: readonly (string | number)[]) => {
  let part = data;
  return path.map((step) => {
    const list = part;
    part = Object(part)[step];
    if (!Array.isArray(list) || typeof step !== 'number') return step;
    return part === null ? UNREADABLE : list.slice(0, step).filter((item) => item !== null).length;
  });
};

export const normalize = <Data>(
  { data, errors }: BankResponse<Data>,
  shape: Shape | undefined,
): BankResponse<Data> => {
  const placed = errors?.map((error) => ({ ...error, path: error.path && placeIn(data, error.path) }));
  const failures = errors?.map(({ path }) => path ?? []) ?? [];
  return { data: shape ? (read(data, shape, failures) as Data) : data, errors: placed };
};
