// The bank's origins. Tokens are sent nowhere else.
import { GET_TOKEN, ibankUri, TOKEN_HANDOVER } from './endpoints';

const originOf = (address: string) => URL.parse(address)?.origin;

const bankOrigins = new Set([GET_TOKEN, ibankUri, TOKEN_HANDOVER].map(originOf));
bankOrigins.delete(undefined);

/** Compares parsed origins, so that look-alike URLs don't match. */
export const isBankAddress = (address: string) => bankOrigins.has(originOf(address));
