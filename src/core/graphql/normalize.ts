// Brings what banks write in several ways into one form as an answer arrives, so that no feature has to think of it.
import { dayOf, readMoment } from '@/core/bankCalendar';
import type { BankResponse } from './client';

/**
 * `amount`: "500.000", or "12.5". `day`: a day, or a moment on it. `moment`: of about now, also without its zone. `text`: a
 * text, or a number.
 */
export type Reader = keyof typeof readers;

/** Mirrors what an answer holds of these. A list has the shape of its items as its only item, if they are records. */
export type Shape = Reader | readonly Shape[] | { readonly [field: string]: Shape };

/** To the cent: nobody can have less of it. */
const readAmount = (amount: { value: unknown }) => {
  const text = String(amount.value);
  return /\.\d\d$/.test(text) || !/^-?\d+(\.\d*)?$/.test(text)
    ? amount
    : { ...amount, value: Number(text).toFixed(2) };
};

const readers = { amount: readAmount, day: dayOf, moment: readMoment, text: String };

/** Where something has failed. Without a path, it may be anywhere. */
type Failures = readonly (readonly (string | number)[])[];

const failuresIn = (part: string | number, failures: Failures): Failures =>
  failures.length === 0
    ? failures
    : failures.filter(([first = part]) => first === part).map((path) => path.slice(1));

/**
 * A list that is missing is empty, unless it may have failed. What the bank can't read of a list hides nothing else of it:
 * whoever concludes that a record is gone has to look at the errors. Without any of its items, it has failed.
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

/** Where a record stands in its list once those that couldn't be read have left it. These have no place any more. */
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
