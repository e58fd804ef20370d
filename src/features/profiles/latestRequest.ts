import { currentSession } from '@/core/store/session';
import { noop } from '@/core/values';

/**
 * For requests of which only the latest counts. Call it at the start of a request: that aborts the one before. A
 * sign-out aborts the last one.
 */
export const createLatestRequest = () => {
  let end = noop;
  return () => {
    end();
    const session = currentSession();
    const request = new AbortController();
    end = () => {
      session.removeEventListener('abort', end);
      request.abort();
    };
    session.addEventListener('abort', end);
    return request;
  };
};
