// Token exchanges: an authorization code for the session's tokens, their refresh, and one-time tokens for
// internet-bank pages.
import { getDeviceId, restDefaultHeader } from '@/core/device/device';
import { GET_HANDOVER_TOKEN, GET_PENSARO_HANDOVER_TOKEN } from '@/core/network/endpoints';
import { bearer, sendWithToken } from '@/core/network/sessionToken';
import { isTokenExpired } from '@/core/network/tokens';
import { setItemData } from '@/core/storage';
import { onAction } from '@/core/store/onAction';
import type { RootState } from '@/core/store/store';
import { textOf } from '@/features/auth/identification/responseFields';
import { platformFetch } from '@/platform/http';
import { storeClientIdToStorage } from './clientId';
import { getActiveLongSessionToken, registerLongSessionToken } from './longSession';
import type { Pkce } from './pkce';
import { requestTokens } from './tokenEndpoint';

/** The back end of an identification: re-authentication of a signed-in user, or a sign-in that ends in tokens. */
export const Backend = { EAPI: 0, OAUTH2: 1, 0: 'EAPI', 1: 'OAUTH2' } as const;
export type Backend = Extract<(typeof Backend)[keyof typeof Backend], number>;

let activeBackend: Backend = Backend.OAUTH2;
let accessToken = '';
let codeVerifier = '';

export const getActiveBackend = () => activeBackend;

export const activateBackend = (backend: Backend) => {
  activeBackend = backend;
};

/** The token that a signed-in user's identifications carry. */
export const setAccessToken = (token: string) => {
  accessToken = token;
};

export const identificationBearer = () => bearer(accessToken);

/**
 * Resets the back end after a re-authentication, so that the next identification (a pushed sign-in, say) isn't
 * taken for one.
 */
const identificationEnds = [
  'AUTH_SUCCESS',
  'REAUTH_SUCCESS',
  'AUTH_FAILED',
  'AUTH_BIO_CANCELLED',
  'CANCEL_LOGIN',
  'LOGOUT',
];

onAction(({ type }) => {
  if (type === 'LOGOUT') {
    setAccessToken('');
    codeVerifier = '';
  }
  if (identificationEnds.includes(type)) activateBackend(Backend.OAUTH2);
});

/** Kept for the later exchange of the identification's code. */
export const storeCodeVerifierToStorage = (verifier: string) => {
  codeVerifier = verifier;
  return setItemData('codeVerifier', verifier);
};

/** Of the last identification here. The stored one may be another tab's. */
export const getCodeVerifier = () => codeVerifier;

export { storeClientIdToStorage };

/** The status of a running identification. CANCEL is set locally, not by the bank. */
export type AuthorizeStatusResponse = {
  status: string;
  code: string;
  clientId: string;
  errorCode: string;
};

export type AuthenticationResult = {
  authenticated: boolean;
  accessToken: string;
  refreshToken: string;
  authenticationCode: string;
  clientId: string;
};

const notAuthenticated: AuthenticationResult = {
  authenticated: false,
  accessToken: '',
  refreshToken: '',
  authenticationCode: '',
  clientId: '',
};

/** The bank has said no, and wasn't merely out of order. Its text is a translation key, or empty without a reason. */
export class Refusal extends Error {}

export const throwAuthError = ({ errorCode }: AuthorizeStatusResponse): never => {
  throw new Refusal(errorCode);
};

export const getJwtTokens = (authorizationCode: string, codeVerifier: string) =>
  requestTokens({ grantType: 'AUTHORIZATION_CODE', authorizationCode, codeVerifier });

/** A re-authentication returns only the code, which the caller exchanges. */
export const getAuthenticationResult = async (
  { status, code, clientId }: AuthorizeStatusResponse,
  { verifier }: Pkce,
): Promise<AuthenticationResult> => {
  if (status !== 'COMPLETE') return notAuthenticated;

  const identified = { ...notAuthenticated, authenticated: true, authenticationCode: code, clientId };
  if (activeBackend === Backend.EAPI) {
    if (clientId) await storeClientIdToStorage(clientId);
    return identified;
  }
  const tokens = await getJwtTokens(code, verifier);
  if (!tokens) throw new Error('errors.noResponse');
  if (!tokens.accessToken) throw new Error('The code was not exchanged');
  return { ...identified, ...tokens };
};

/**
 * Refreshes the session's tokens: undefined on a network error, empty strings after a refusal.
 * A refresh token is single-use, so call `renewSession` instead.
 */
export const refreshJwtTokens = async ({ refreshToken, exp }: RootState['tokens']) => {
  // What the phone can't decrypt any more, as after some system updates, says nothing about this session.
  const longSessionToken = await getActiveLongSessionToken().catch(() => '');
  if (longSessionToken) return registerLongSessionToken(longSessionToken);
  if (!refreshToken) throw new Error('Refresh token missing');
  if (isTokenExpired(exp)) throw new Error('Refresh token expired');
  const renewed = await requestTokens({ grantType: 'REFRESH_TOKEN', refreshToken });
  // Without a new refresh token, the old one stays in use.
  return renewed && { ...renewed, refreshToken: renewed.refreshToken || refreshToken };
};

const { device: _, ...handoverHeaders } = restDefaultHeader;

const askForHandover = async (address: string, accessToken: string, options: RequestInit, language = {}) => {
  const ownHeaders = { ...bearer(accessToken), deviceId: await getDeviceId(), ...language };
  const response = await sendWithToken({ ...handoverHeaders, ...ownHeaders }, (headers) =>
    platformFetch(address, { ...options, headers }),
  );
  if (!response.ok) throw new Error('The bank hands nobody over');
  return response;
};

/** Gets a one-time token for an internet-bank page. */
export const tokenHandover = async (body: { targetUrl: string }, accessToken: string) => {
  const options = { method: 'POST', body: JSON.stringify(body) };
  const response = await askForHandover(GET_HANDOVER_TOKEN, accessToken, options);
  const handoverToken = textOf(await response.json(), 'handoverToken');
  if (!handoverToken) throw new Error('No handover token was given');
  return { handoverToken };
};

/** Gets the pension partner's address, which carries a one-time token. */
export const partnerHandover = async (accessToken: string, language: string) =>
  (await askForHandover(GET_PENSARO_HANDOVER_TOKEN, accessToken, {}, { language })).text();
