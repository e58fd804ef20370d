import type { GraphQLFormattedError } from 'graphql';

/** What the bank says of the parts of an answer that it couldn't read. */
export type Errors = readonly Pick<GraphQLFormattedError, 'path'>[];

/** Those about one part of an answer, such as a list's record: whatever names no place may be about any. */
export const errorsIn = (errors: Errors | undefined, ...place: (string | number)[]): Errors | undefined =>
  errors
    ?.filter(({ path }) => place.every((step, depth) => (path?.[depth] ?? step) === step))
    .map(({ path }) => ({ path: path?.slice(place.length) }));

/**
 * Whether one of these fields may be missing only because a part of the bank is down. A limit that nobody could read is no
 * missing limit, and must not be sent back as one.
 */
export const isInDoubt = (errors: Errors = [], ...fields: string[]) =>
  errors.some(({ path }) => !path?.length || path.some((step) => fields.includes(String(step))));

/** Whether all else has come: these fields alone may be missing because a part of the bank is down. */
export const isOnlyAbout = (errors: Errors = [], ...fields: string[]) =>
  errors.every(({ path }) => path?.some((step) => fields.includes(String(step))));

/** The records of a list whose `fields` the bank could read. Without any, the list has failed. */
export const readWhole = <Item>(
  list: readonly Item[] | null,
  errors: Errors | undefined,
  name: string,
  ...fields: string[]
): Item[] | null => {
  if (!list) return null;
  const whole = list.filter((_, index) => !isInDoubt(errorsIn(errors, name, index), ...fields));
  return whole.length > 0 || list.length === 0 ? whole : null;
};
