// What the bank has answered to a question, and what to tell the user when it refused.
import { CombinedGraphQLErrors, type ErrorLike } from '@apollo/client';
import type { GraphQLFormattedError } from 'graphql';

type Errors = readonly GraphQLFormattedError[];

/**
 * Gives the data and, beside them, the errors with which the bank answered. Without any answer it fails:
 * the client alone would report a lost connection among the results, where nobody looks for it.
 */
export const answerOf = async <Data>(
  question: Promise<{ data?: Data; error?: ErrorLike }>,
): Promise<{ data?: Data; errors?: Errors }> => {
  const { data, error } = await question;
  if (!error) return { data };
  if (!CombinedGraphQLErrors.is(error)) throw error;
  return { data, errors: error.errors };
};

/** The bank's own words in the user's language; nothing when it gave no reason. */
export const refusalText = (errors: Errors = []): string | undefined => {
  const text: unknown = errors[0] && Reflect.get(errors[0], 'localizedMessage');
  return typeof text === 'string' && text ? text : undefined;
};

/** For a screen that shows nothing where the bank has refused: only a lost connection is a failure to it. */
export const connectionFailure = (error: ErrorLike | undefined) =>
  CombinedGraphQLErrors.is(error) ? undefined : error;
