// Opens an internet-bank page signed in, with a one-time token in its URL.
import { TOKEN_HANDOVER } from '@/core/network/endpoints';

type TokenHandover = (
  request: { targetUrl: string },
  accessToken: string,
) => Promise<{ handoverToken?: string }>;

let tokenHandover: TokenHandover = async () => {
  throw new Error('Nobody asks the bank for handover tokens yet');
};

/** Injected by the session layer, which this one can't import. */
export const setTokenHandover = (request: TokenHandover) => {
  tokenHandover = request;
};

/** The URL that opens the given page signed in. Rejects when the bank returns no token. */
export const getHandoverUrl = async (targetUrl: string, accessToken: string) => {
  const { handoverToken } = await tokenHandover({ targetUrl }, accessToken);
  if (!handoverToken) throw new Error('The bank gave no handover token');
  return TOKEN_HANDOVER + encodeURIComponent(handoverToken);
};
