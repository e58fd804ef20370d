import type { GraphQLFormattedError } from 'graphql';

/**
 * Whether one of these fields may be missing only because a part of the bank is down. A limit that nobody could read is no
 * missing limit, and must not be sent back as one.
 */
export const isInDoubt = (errors: readonly Pick<GraphQLFormattedError, 'path'>[] = [], ...fields: string[]) =>
  errors.some(({ path }) => !path || path.some((step) => fields.includes(String(step))));
