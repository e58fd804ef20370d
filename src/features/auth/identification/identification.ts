// Shared by all identification methods: PKCE, and polling for the result.

import { getJson } from '@/core/network/restClient';
import { createStopwatch } from '@/core/stopwatch';
import { wait } from '@/core/wait';
import { createClientState, createPkce } from '@/features/auth/tokens/pkce';
import {
  type AuthorizeStatusResponse,
  storeCodeVerifierToStorage,
  throwAuthError,
} from '@/features/auth/tokens/tokenExchange';
import { idOf, textOf } from './responseFields';

/** Returns the PKCE verifier and the start request's PKCE parameters. */
export const prepareStart = async () => {
  const pkce = await createPkce();
  await storeCodeVerifierToStorage(pkce.verifier);
  const request = {
    clientState: createClientState(),
    codeChallenge: pkce.challenge,
    codeChallengeMethod: 'S256',
    responseType: 'code',
  };
  return { pkce, request };
};

export const TWO_MINUTE_TIMEOUT = 120_000;
/** For the connection to come back, as when the user returns from another application. */
const LONGEST_SILENCE = 45_000;
const POLL_INTERVAL = 500;
const PAUSE_AFTER_SILENCE = 2000;

const cancelled: AuthorizeStatusResponse = { status: 'CANCEL', code: '', clientId: '', errorCode: '' };

const readStatus = (response: unknown): AuthorizeStatusResponse => ({
  status: textOf(response, 'status'),
  code: textOf(response, 'code'),
  clientId: idOf(response, 'clientId'),
  errorCode: textOf(response, 'errorCode'),
});

type Poll = {
  address: string;
  headers: Record<string, string>;
  isCancelled: () => boolean;
  /** The translation key of the timeout error. */
  timeoutKey: string;
};

const pollUntilDone = async (
  { address, headers, isCancelled, timeoutKey }: Poll,
  elapsed: () => number,
): Promise<AuthorizeStatusResponse> => {
  let answeredAt = 0;
  while (!isCancelled() && elapsed() <= TWO_MINUTE_TIMEOUT) {
    const status = readStatus(await getJson(address, headers));
    if (isCancelled()) break;
    if (status.status === 'COMPLETE') return status;
    if (status.status === 'ERROR') throwAuthError(status);
    if (status.status && status.status !== 'RUNNING') break;
    if (status.status) answeredAt = elapsed();
    else if (elapsed() - answeredAt > LONGEST_SILENCE) throw new Error('errors.noResponse');
    await wait(status.status ? POLL_INTERVAL : PAUSE_AFTER_SILENCE);
  }
  if (isCancelled()) return cancelled;
  throw new Error(timeoutKey);
};

/** Returns the final response of a completed or cancelled identification; any other result is a failure. */
export const pollStatus = async (poll: Poll) => {
  const stopwatch = createStopwatch();
  try {
    return await pollUntilDone(poll, stopwatch.elapsed);
  } finally {
    stopwatch.stop();
  }
};
