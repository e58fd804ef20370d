// Helpers for comparing and copying plain values.
import { diagnose } from './reporting/diagnostics';

/** Swallows a rejection, or stands in for a missing callback. */
export const noop = () => {};

export const log = (error: unknown) => diagnose('error catched', error);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Shallow equality. */
export const compareObjects = (a: unknown, b: unknown): boolean => {
  if (!isRecord(a) || !isRecord(b)) return false;
  const names = Object.keys(a);
  return (
    names.length === Object.keys(b).length &&
    names.every((name) => Object.hasOwn(b, name) && a[name] === b[name])
  );
};

/** Deep equality. */
export const deepEqual = (a: unknown, b: unknown): boolean => {
  if (Object.is(a, b)) return true;
  if (!isRecord(a) || !isRecord(b) || Array.isArray(a) !== Array.isArray(b)) return false;
  const names = Object.keys(a);
  return (
    names.length === Object.keys(b).length &&
    names.every((name) => Object.hasOwn(b, name) && deepEqual(a[name], b[name]))
  );
};

/** The fields of `after` that differ from those of `before`. */
export const changedFields = <Fields extends object>(before: Fields, after: Fields) => {
  const changes: Partial<Fields> = {};
  for (const name in after) if (!deepEqual(after[name], before[name])) changes[name] = after[name];
  return changes;
};

/** For a search field: phones' keyboards add a blank after a word. */
export const includesText = (text: string, query: string) =>
  text.toLowerCase().includes(query.trim().toLowerCase());

/** Keys for a list whose records may share what names them: a repeated one gets its number. */
export const uniqueKeys = (names: readonly string[]) => {
  const counts = new Map<string, number>();
  return names.map((name) => {
    const count = (counts.get(name) ?? 0) + 1;
    counts.set(name, count);
    return count === 1 ? name : `${name} (${count})`;
  });
};

/** For a request: each field is named, if only as undefined. A forgotten one doesn't compile. */
export type EveryField<Request> = Request & Record<keyof Request, unknown>;

type WithoutNulls<Source> = { [Name in keyof Source]?: NonNullable<Source[Name]> };

/** A copy without null or undefined fields, for spreading over defaults. */
export const filterNullValues = <Source extends object>(record: Source): WithoutNulls<Source> => {
  const copy: WithoutNulls<Source> = {};
  for (const name in record) {
    const value = record[name];
    if (value !== null && value !== undefined) copy[name] = value;
  }
  return copy;
};

/** Strips the error class's name from a GraphQL error message. */
export const replaceApolloError = (text: string) => text.replace('Error: ', '').replace('Apollo', '');

/** A `JSON.parse` reviver that drops `__typename`. */
export const omitTypename = (name: string, value: unknown) => (name === '__typename' ? undefined : value);

export const booleanToString = (flag: boolean) => (flag ? 'true' : 'false');
