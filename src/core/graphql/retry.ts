// Retries an operation after a network error or a 401 response.
import { Events, emitAndWait } from '@/core/events';
import { readAuthorization } from '@/core/network/sessionToken';
import { wait } from '@/core/wait';
import { addBreadcrumb, captureMessage } from '@/platform/errorReports';
import { isNetworkFailure } from '@/platform/http';
import { versionHeaders } from './headers';
import { HttpError } from './http';
import { retriedOperations, unreportedRetryOperations } from './retryList';
import type { Stage } from './stages';

/** `attempts` includes the first request. Delays are in milliseconds. */
const GraphQLRetryPolicy = { attempts: 10, firstDelay: 1000, longestDelay: 10_000 };

/**
 * Doubles from one second up to the limit: 1, 2, 4 and 8 seconds, then 10 each time. Ten failed
 * attempts have nine delays between them, 65 seconds in all.
 */
const delayAfter = (attempt: number) =>
  Math.min(GraphQLRetryPolicy.firstDelay * 2 ** (attempt - 1), GraphQLRetryPolicy.longestDelay);

const isRefusedToken = (error: unknown) => error instanceof HttpError && error.status === 401;

/**
 * A network failure is retried only for a listed operation, any other error only if it is a 401.
 */
const isRetried = (name: string, error: unknown) => {
  if (!isNetworkFailure(error)) return isRefusedToken(error);
  const isListed = retriedOperations.has(name);
  if (!isListed && !unreportedRetryOperations.has(name)) {
    captureMessage(
      `Didn't retry failed network request @ ${name} - add to retry list @ providers/AuthenticatedApolloProvider if needed`,
      'error',
    );
  }
  return isListed;
};

export const retry =
  (deviceId: string): Stage =>
  (send) =>
  async (operation) => {
    const { name } = operation.document.__meta__;
    // Kept outside the loop, so that headers renewed after a 401 also serve the later attempts.
    let { headers } = operation;
    for (let attempt = 1; ; attempt++) {
      try {
        return await send({ ...operation, headers });
      } catch (error) {
        if (attempt === GraphQLRetryPolicy.attempts) throw error;
        addBreadcrumb({ category: 'Apollo', message: `Apollo client @ retryLink - ${name}` });
        if (!isRetried(name, error)) throw error;
        if (isRefusedToken(error)) {
          // Must be awaited before the headers are built: `readAuthorization` then finds whatever
          // token the listeners have stored by that time.
          await emitAndWait(Events.TOKEN_REFUSED);
          headers = { ...headers, ...versionHeaders(deviceId), ...readAuthorization() };
        }
        await wait(delayAfter(attempt));
        // Asked after the delay, since the operation may be abandoned during it. The caller then
        // gets the last error.
        if (operation.isAbandoned?.()) throw error;
      }
    }
  };
