import type { GraphQLFormattedError } from 'graphql';
import { failure } from '@/core/graphql/request';

/** What the bank says of the parts of an answer that it couldn't read. */
export type Errors = readonly Pick<GraphQLFormattedError, 'path'>[];

/** The errors about one part of an answer, say a list's record. One without a path may be about any. */
export const errorsIn = (errors: Errors | undefined, ...place: (string | number)[]): Errors | undefined =>
  errors
    ?.filter(({ path }) => place.every((step, depth) => (path?.[depth] ?? step) === step))
    .map(({ path }) => ({ path: path?.slice(place.length) }));

/**
 * Whether one of these fields may be missing only because the bank couldn't read it. Sent back as missing, a
 * card's limit would be removed.
 */
export const isUnreadable = (errors: Errors = [], ...fields: string[]) =>
  errors.some(({ path }) => !path?.length || path.some((step) => fields.includes(String(step))));

/** For a record that is shown while the bank can't read all of it. */
export type Readable = {
  /** The bank couldn't read something that a change signs or sends back, and would so remove. */
  lacksTerms?: boolean;
};

/** Call with the record that a change starts from, and return the failure if there is one. */
export const refuseUnreadable = ({ lacksTerms }: Readable) =>
  lacksTerms ? failure('refused', 'errors.noResponse') : undefined;

/** Marks the records of a list of which one of the `terms`, which a change sends back, couldn't be read. */
export const markUnreadable = <Item extends object>(
  list: readonly Item[] | null,
  errors: Errors | undefined,
  name: string,
  ...terms: (keyof Item & string)[]
): (Item & Readable)[] | undefined =>
  list?.map((item, index) =>
    isUnreadable(errorsIn(errors, name, index), ...terms) ? { ...item, lacksTerms: true } : item,
  );
