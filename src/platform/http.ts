// Every request goes through here. Error messages are the same on every platform, since callers tell a lost
// connection from any other failure by them.
const DEFAULT_TIME_LIMIT = 30_000;

export const NETWORK_FAILED = 'Network request failed';
export const NETWORK_TIMED_OUT = 'Network request timed out';

type Options = RequestInit & {
  /** In milliseconds, for the whole response. */
  timeLimit?: number;
};

const statusesWithoutBody = [204, 205, 304];

/** Resolves once the whole body has arrived, so reading the response can't fail. */
export const platformFetch = async (
  address: RequestInfo | URL,
  { timeLimit = DEFAULT_TIME_LIMIT, signal, ...options }: Options = {},
): Promise<Response> => {
  const request = new AbortController();
  const abort = () => request.abort();
  let isLate = false;
  const timer = setTimeout(() => {
    isLate = true;
    abort();
  }, timeLimit);
  signal?.addEventListener('abort', abort);
  if (signal?.aborted) abort();

  try {
    const response = await fetch(address, { ...options, signal: request.signal });
    const text = await response.text();
    const { status, statusText, headers } = response;
    return new Response(statusesWithoutBody.includes(status) ? null : text, { status, statusText, headers });
  } catch (error) {
    if (signal?.aborted) throw error;
    throw new TypeError(isLate ? NETWORK_TIMED_OUT : NETWORK_FAILED);
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', abort);
  }
};
