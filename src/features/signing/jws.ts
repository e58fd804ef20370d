// The JWS with which the phone's key confirms a payment.
import { base64ToBase64Url, stringToBase64Url } from '@/core/base64';

export const JWS_HEADER = '{"alg":"RS256"}';

/** The bank checks the signature over the payload's text alone, without the header. */
export const createCompactJws = (payload: string, signature: string) =>
  [stringToBase64Url(JWS_HEADER), stringToBase64Url(payload), base64ToBase64Url(signature)].join('.');
