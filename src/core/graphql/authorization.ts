// Adds the stored access token to every request.
import { ApolloLink } from '@apollo/client';
import { from, mergeMap } from 'rxjs';
import type { AuthTokens } from '@/core/network/tokens';
import { getParsedItem } from '@/core/storage';

/** The header that carries the token; none while no token is stored or it can't be read. */
export const readAuthorization = async () => {
  const tokens = await getParsedItem<AuthTokens>('accessToken').catch(() => null);
  return tokens?.accessToken ? { authorization: `Bearer ${tokens.accessToken}` } : undefined;
};

export const authorizationLink = new ApolloLink((operation, forward) =>
  from(readAuthorization()).pipe(
    mergeMap((authorization) => {
      operation.setContext(({ headers }) => ({ headers: { ...headers, ...authorization } }));
      return forward(operation);
    }),
  ),
);
