// The OAuth token endpoint: exchanges a grant for a pair of tokens.
import { GET_TOKEN } from '@/core/network/endpoints';
import { post } from '@/core/network/restClient';
import { textOf } from '@/features/auth/identification/responseFields';

type TokenRequest =
  | { grantType: 'AUTHORIZATION_CODE'; authorizationCode: string; codeVerifier: string }
  | { grantType: 'REFRESH_TOKEN'; refreshToken: string }
  | { grantType: 'LONG_SESSION_TOKEN'; longSessionToken: string };

/** Empty strings when the bank refused. */
export type TokenResponse = { accessToken: string; refreshToken: string };

/** A time-out, a rate limit and a server error say nothing about the token. */
const isTemporary = (status: number) => status === 408 || status === 429 || status >= 500;

/** Undefined without a response, and after a temporary failure. */
export const requestTokens = async (request: TokenRequest): Promise<TokenResponse | undefined> => {
  const response = await post(GET_TOKEN, request);
  if (!response || isTemporary(response.status)) return undefined;
  try {
    const body: unknown = await response.json();
    return { accessToken: textOf(body, 'accessToken'), refreshToken: textOf(body, 'refreshToken') };
  } catch {
    return undefined;
  }
};
