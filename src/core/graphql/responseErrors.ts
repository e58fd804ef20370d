// Reads the errors of a GraphQL response.
import { CombinedGraphQLErrors, type ErrorLike } from '@apollo/client';
import type { GraphQLFormattedError } from 'graphql';

type Errors = readonly GraphQLFormattedError[];

/**
 * Resolves with the data and the GraphQL errors of a request made directly on the client, and rejects on a
 * network error. Prefer `queryBank` and `mutateBank`.
 */
export const toGraphQLResult = async <Data>(
  request: Promise<{ data?: Data; error?: ErrorLike }>,
): Promise<{ data?: Data; errors?: Errors }> => {
  const { data, error } = await request;
  if (!error) return { data };
  if (!CombinedGraphQLErrors.is(error)) throw error;
  return { data, errors: error.errors };
};

/** The bank's localized message for the first error, if any. */
export const localizedErrorMessage = (errors: Errors = []): string | undefined => {
  const text: unknown = errors[0] && Reflect.get(errors[0], 'localizedMessage');
  return typeof text === 'string' && text ? text : undefined;
};
