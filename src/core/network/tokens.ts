// The session's tokens and the access token's claims.
import { phoneTime } from '@/core/clock';
import { PersonalCodeCountry } from '@/core/enumerations';
import { memoizeLast } from '@/core/memoizeLast';

export type AuthTokens = {
  accessToken: string;
  refreshToken: string;
  /** When the access token expires, in Unix seconds on the device's clock. */
  exp: number;
  /** The access token's whole lifetime. */
  secondsValid: number;
};

type Claims = {
  exp?: number;
  iat?: number;
  firstName?: string;
  idCountry?: string;
  authenticationMethod?: string;
  signingMethod?: string;
};

/** In seconds. */
export const USUAL_LIFETIME = 900;
const expiryMarginInMilliseconds = 10_000;

export const nowInSeconds = () => Math.floor(phoneTime() / 1000);

const decodeBase64Url = (text: string) => {
  const bytes = atob(text.replaceAll('-', '+').replaceAll('_', '/'));
  return new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0)));
};

/** Decodes a token's claims without verifying them. A malformed token has none. */
export const decodeClaims = memoizeLast((token: string | undefined): Claims => {
  const [, body = ''] = (token ?? '').split('.');
  try {
    return Object(JSON.parse(decodeBase64Url(body)));
  } catch {
    return {};
  }
});

/** Adds the lifetime to new tokens, with the expiry adjusted to the device's clock. */
export const addTokens = <Tokens extends { accessToken?: string }>(tokens: Tokens) => {
  if (!tokens.accessToken) return tokens;
  const { exp = 0, iat } = decodeClaims(tokens.accessToken);
  const now = nowInSeconds();
  // A new token can't have expired: if it seems so, the phone's clock is ahead.
  const lifetime = exp - (iat ?? now) > 0 ? exp - (iat ?? now) : USUAL_LIFETIME;
  return { ...tokens, exp: exp && now + lifetime, secondsValid: exp && iat ? exp - iat : 0 };
};

/** True from ten seconds before the expiry. */
export const isTokenExpired = (exp: number) => exp * 1000 - expiryMarginInMilliseconds <= phoneTime();

/** Whether somebody is signed in whose session has to be renewed. Until then, a cover hides what they have open. */
export const awaitsRenewal = ({ accessToken, exp }: { accessToken?: string; exp: number }) =>
  Boolean(accessToken) && isTokenExpired(exp);

export const getPersonalCodeCountryFromAccessToken = (
  accessToken: string | undefined,
): PersonalCodeCountry => {
  const { idCountry } = decodeClaims(accessToken);
  return idCountry === PersonalCodeCountry.LV || idCountry === PersonalCodeCountry.LT
    ? idCountry
    : PersonalCodeCountry.EE;
};
