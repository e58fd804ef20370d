// Reads the errors of a GraphQL response.

import type { GraphQLFormattedError } from 'graphql';

type Errors = readonly GraphQLFormattedError[];

/** The bank's localized message for the first error, if any. */
export const localizedErrorMessage = (errors: Errors = []): string | undefined => {
  const text: unknown = errors[0] && Reflect.get(errors[0], 'localizedMessage');
  return typeof text === 'string' && text ? text : undefined;
};
