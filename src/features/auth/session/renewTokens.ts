// The only place that refreshes a session's tokens. A refresh token is single-use and reusing it ends the session,
// so concurrent callers share one request.

import { currentSession } from '@/core/store/session';
import { dispatch, getState } from '@/core/store/store';
import { refreshJwtTokens } from '@/features/auth/tokens/tokenExchange';
import { keepTokens } from './keepTokens';

const renew = async () => {
  const session = currentSession();
  const isOver = () => session.aborted;
  const tokens = await refreshJwtTokens(getState().tokens).catch(() => undefined);
  if (isOver()) return true;
  if (!tokens?.accessToken) return false;
  if (await keepTokens(tokens, isOver)) dispatch({ type: 'REFRESH_TOKENS', payload: tokens });
  return true;
};

let running: Promise<boolean> | undefined;

/** False when the session can't go on: the caller ends it. */
export const renewTokens = () => {
  running ??= renew().finally(() => {
    running = undefined;
  });
  return running;
};
