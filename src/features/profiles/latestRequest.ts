import { onAction } from '@/core/store/onAction';

/**
 * For requests of which only the latest counts. Call it at the start of a request: that aborts the one before. A
 * sign-out aborts the last one.
 */
export const createLatestRequest = () => {
  let latest = new AbortController();
  onAction(({ type }) => {
    if (type === 'LOGOUT') latest.abort();
  });
  return () => {
    latest.abort();
    latest = new AbortController();
    return latest;
  };
};
