// Small tests and copies of plain values.
import { useEffect, useRef } from 'react';
import { diagnose } from './reporting/diagnostics';

/** Ends a promise whose failure nobody is told, and stands in for a callback that isn't given. */
export const noop = () => {};

export const log = (error: unknown) => diagnose('error catched', error);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Compares the members of two records by identity. */
export const compareObjects = (a: unknown, b: unknown): boolean => {
  if (!isRecord(a) || !isRecord(b)) return false;
  const names = Object.keys(a);
  return (
    names.length === Object.keys(b).length &&
    names.every((name) => Object.hasOwn(b, name) && a[name] === b[name])
  );
};

/** Compares two values member by member at any depth. */
export const deepEqual = (a: unknown, b: unknown): boolean => {
  if (Object.is(a, b)) return true;
  if (!isRecord(a) || !isRecord(b) || Array.isArray(a) !== Array.isArray(b)) return false;
  const names = Object.keys(a);
  return (
    names.length === Object.keys(b).length &&
    names.every((name) => Object.hasOwn(b, name) && deepEqual(a[name], b[name]))
  );
};

/** A filter step that keeps the first of equal values. */
export const distinctPrimitives = <Value>(value: Value, index: number, list: readonly Value[]) =>
  list.indexOf(value) === index;

export const isEmptyObject = (record: object) => Object.keys(record).length === 0;

type WithoutNulls<Source> = { [Name in keyof Source]?: NonNullable<Source[Name]> };

/** A copy without the members that are null or missing, so that it can be laid over defaults. */
export const filterNullValues = <Source extends object>(record: Source): WithoutNulls<Source> => {
  const copy: WithoutNulls<Source> = {};
  for (const name in record) {
    const value = record[name];
    if (value !== null && value !== undefined) copy[name] = value;
  }
  return copy;
};

/** The value of the screen's previous drawing; nothing at the first. */
export const usePrevious = <Value>(value: Value): Value | undefined => {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  return previous.current;
};

/** Takes the error class's name off a GraphQL failure's text before it is shown. */
export const replaceApolloError = (text: string) => text.replace('Error: ', '').replace('Apollo', '');

/** The reviver of a JSON read that drops the type names which GraphQL adds to every record. */
export const omitTypename = (name: string, value: unknown) => (name === '__typename' ? undefined : value);

export const booleanToString = (flag: boolean) => (flag ? 'true' : 'false');
