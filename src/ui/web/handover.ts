// Opens an internet-bank page signed in, with a one-time token in its URL.
import { selectCustomerNumber } from '@/core/graphql/request';
import { TOKEN_HANDOVER } from '@/core/network/endpoints';
import { currentSession } from '@/core/store/session';
import { getState } from '@/core/store/store';
import { whenUncovered } from '@/core/whenActive';
import { watchNewDecisions } from '@/ui/navigation/decisions';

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

/**
 * The URL that opens the given page signed in. Rejects when the bank returns no token. Undefined after a sign-out or
 * a profile switch during the request, and once the user has opened something else: the page must not open then.
 */
export const getHandoverUrl = async (targetUrl: string, accessToken: string) => {
  const session = currentSession();
  const customerNumber = selectCustomerNumber(getState());
  const hasOpenedMore = watchNewDecisions();
  const { handoverToken } = await tokenHandover({ targetUrl }, accessToken);
  await whenUncovered();
  const isForAnother = session.aborted || selectCustomerNumber(getState()) !== customerNumber;
  if (isForAnother || hasOpenedMore()) return undefined;
  if (!handoverToken) throw new Error('The bank gave no handover token');
  return TOKEN_HANDOVER + encodeURIComponent(handoverToken);
};
