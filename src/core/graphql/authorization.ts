// Adds the stored access token to every request.
import type { AuthTokens } from '@/core/network/tokens';
import { getParsedItem } from '@/core/storage';
import type { Stage } from './stages';

/** The header that carries the token; none while no token is stored or it can't be read. */
export const readAuthorization = async () => {
  const tokens = await getParsedItem<AuthTokens>('accessToken').catch(() => null);
  return tokens?.accessToken ? { authorization: `Bearer ${tokens.accessToken}` } : undefined;
};

export const addAuthorization: Stage = (send) => async (operation) => {
  const authorization = await readAuthorization();
  return send({ ...operation, headers: { ...operation.headers, ...authorization } });
};
