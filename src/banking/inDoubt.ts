import type { GraphQLFormattedError } from 'graphql';

/** What the bank says of the parts of an answer that it couldn't read. */
export type Errors = readonly Pick<GraphQLFormattedError, 'path'>[];

/**
 * Whether one of these fields may be missing only because a part of the bank is down. A limit that nobody could read is no
 * missing limit, and must not be sent back as one.
 */
export const isInDoubt = (errors: Errors = [], ...fields: string[]) =>
  errors.some(({ path }) => !path?.length || path.some((step) => fields.includes(String(step))));

/** Whether all else has come: these fields alone may be missing because a part of the bank is down. */
export const isOnlyAbout = (errors: Errors = [], ...fields: string[]) =>
  errors.every(({ path }) => path?.some((step) => fields.includes(String(step))));
