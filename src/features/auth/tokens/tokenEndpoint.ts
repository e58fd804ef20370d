// The token endpoint: each proof of a past or present identification is exchanged for a pair of tokens.
import { GET_TOKEN } from '@/core/network/endpoints';
import { post } from '@/core/network/restClient';
import { textOf } from '@/features/auth/identification/answers';

type TokenRequest =
  | { grantType: 'AUTHORIZATION_CODE'; authorizationCode: string; codeVerifier: string }
  | { grantType: 'REFRESH_TOKEN'; refreshToken: string }
  | { grantType: 'LONG_SESSION_TOKEN'; longSessionToken: string };

/** Empty texts when the bank refused. */
export type TokenResponse = { accessToken: string; refreshToken: string };

/** Nothing without an answer. A server that is out of order has refused nothing, so it counts as no answer. */
export const requestTokens = async (request: TokenRequest): Promise<TokenResponse | undefined> => {
  const response = await post(GET_TOKEN, request);
  if (!response || response.status >= 500) return undefined;
  try {
    const answer: unknown = await response.json();
    return { accessToken: textOf(answer, 'accessToken'), refreshToken: textOf(answer, 'refreshToken') };
  } catch {
    return undefined;
  }
};
