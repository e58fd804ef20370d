import type { GraphQLFormattedError } from 'graphql';
import { failure } from '@/core/graphql/request';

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
export const isUnreadable = (errors: Errors = [], ...fields: string[]) =>
  errors.some(({ path }) => !path?.length || path.some((step) => fields.includes(String(step))));

/** For a record that is shown while the bank can't read all of it. */
export type Readable = {
  /** Something is missing that a change signs or sends back, and would empty. */
  lacksTerms?: boolean;
};

/** Call with the record that a change starts from. */
export const refuseUnreadable = ({ lacksTerms }: Readable) =>
  lacksTerms ? failure('refused', 'errors.noResponse') : undefined;

/** A list's records, whatever the bank could read of them. `terms`: what their changes send back. */
export const markUnreadable = <Item extends object>(
  list: readonly Item[] | null,
  errors: Errors | undefined,
  name: string,
  ...terms: string[]
): (Item & Readable)[] | undefined =>
  list?.map((item, index) =>
    isUnreadable(errorsIn(errors, name, index), ...terms) ? { ...item, lacksTerms: true } : item,
  );
