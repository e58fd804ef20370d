// Reads the errors of a GraphQL response.

import type { GraphQLFormattedError } from 'graphql';

type Errors = readonly GraphQLFormattedError[];

/** The bank's reason, in the first error, if it gives one: banks write it into either of two fields. */
export const localizedErrorMessage = ([first]: Errors = []): string | undefined =>
  [first && Reflect.get(first, 'localizedMessage'), first?.message].find(
    (text): text is string => typeof text === 'string' && text !== '',
  );
