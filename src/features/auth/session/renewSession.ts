// The only place that refreshes a session's tokens. A refresh token is single-use and reusing it ends the session,
// so concurrent callers share one request.

import { RESPONSE_DEADLINE } from '@/core/changes/waits';
import { isTokenExpired } from '@/core/network/tokens';
import { onSignOut } from '@/core/store/onSignOut';
import { currentSession } from '@/core/store/session';
import { dispatch, getState } from '@/core/store/store';
import { wait } from '@/core/wait';
import { showFailure } from '@/features/auth/failureMessage';
import { refreshJwtTokens } from '@/features/auth/tokens/tokenExchange';
import { endSession } from './endSession';
import { keepTokens } from './keepTokens';

/** In milliseconds: how long an outcome holds before the bank is asked again. */
const RETRY_PAUSE = 5000;

/** The last attempt got no answer, or was refused after such a one, which may have used up the refresh token. */
let doubt: 'unanswered' | 'refused' | undefined;
onSignOut(() => {
  doubt = undefined;
});

const renew = async () => {
  const session = currentSession();
  const isOver = () => session.aborted;
  const { tokens } = getState();
  const isExpired = () => isTokenExpired(tokens.exp);
  let isPossible = true;
  const answer = refreshJwtTokens(tokens).catch(() => {
    isPossible = false;
    return { accessToken: '', refreshToken: '' };
  });
  // The screen is covered while the session has expired, so that wait ends sooner.
  const renewed = await (isExpired()
    ? Promise.race([answer, wait(RESPONSE_DEADLINE).then(() => undefined)])
    : answer);
  // What can't be renewed lasts as long as its token.
  if (isOver() || (!isPossible && !isExpired())) return true;

  const endsInSilence = !renewed || doubt !== undefined;
  const goesOn = !renewed?.accessToken && endsInSilence && !isExpired();
  doubt = goesOn ? (renewed ? 'refused' : 'unanswered') : undefined;
  if (goesOn) return true;
  if (!renewed?.accessToken) {
    endSession();
    if (endsInSilence) showFailure('errors.sessionLost');
    return false;
  }
  if (await keepTokens(renewed, isOver)) dispatch({ type: 'REFRESH_TOKENS', payload: renewed });
  return true;
};

let running: Promise<boolean> | undefined;

/** Ends a session that can't be renewed. Returns whether it goes on: without an answer, until its token expires. */
export const renewSession = () => {
  running ??= renew().finally(() => {
    setTimeout(() => {
      running = undefined;
    }, RETRY_PAUSE);
  });
  return running;
};

/** For a token that the bank no longer takes. Once it has refused the refresh token too, nothing else would work. */
export const replaceRefusedToken = () => {
  if (doubt !== 'refused') return renewSession();
  endSession();
  showFailure('errors.sessionLost');
};
