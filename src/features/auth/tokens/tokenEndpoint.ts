// The OAuth token endpoint: exchanges a grant for a pair of tokens.
import { GET_TOKEN } from '@/core/network/endpoints';
import { answerOf, post } from '@/core/network/restClient';
import { textOf } from '@/features/auth/identification/responseFields';

type TokenRequest =
  | { grantType: 'AUTHORIZATION_CODE'; authorizationCode: string; codeVerifier: string }
  | { grantType: 'REFRESH_TOKEN'; refreshToken: string }
  | { grantType: 'LONG_SESSION_TOKEN'; longSessionToken: string };

/** Empty strings when the bank refused. */
export type TokenResponse = { accessToken: string; refreshToken: string };

/** Whatever its body holds, if anything. */
const REFUSED = 401;

/** Undefined without a response, and after a temporary failure. */
export const requestTokens = async (request: TokenRequest): Promise<TokenResponse | undefined> => {
  const response = await post(GET_TOKEN, request);
  const answer = await answerOf(response);
  return answer === undefined && response?.status !== REFUSED
    ? undefined
    : { accessToken: textOf(answer, 'accessToken'), refreshToken: textOf(answer, 'refreshToken') };
};
