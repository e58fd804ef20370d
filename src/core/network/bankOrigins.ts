// Which addresses are the bank's own. Tokens go nowhere else.
import { GET_TOKEN, ibankUri, TOKEN_HANDOVER } from './endpoints';

const originOf = (address: string) => URL.parse(address)?.origin;

const bankOrigins = new Set([GET_TOKEN, ibankUri, TOKEN_HANDOVER].map(originOf));
bankOrigins.delete(undefined);

/** Whether an address leads to the bank. It is compared as an address, not as a text that merely looks alike. */
export const isBankAddress = (address: string) => bankOrigins.has(originOf(address));
