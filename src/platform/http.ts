// Every request goes through here. Error messages are the same on every platform, since callers tell a lost
// connection from any other failure by them.
import { runWithin } from './abort';

const DEFAULT_TIME_LIMIT = 30_000;

export const NETWORK_FAILED = 'Network request failed';
export const NETWORK_TIMED_OUT = 'Network request timed out';

/** Whether a request has ended without a response. */
export const isNetworkFailure = (error: unknown) =>
  error instanceof Error && [NETWORK_FAILED, NETWORK_TIMED_OUT].includes(error.message);

type Options = RequestInit & {
  /** In milliseconds, for the whole response. */
  timeLimit?: number;
};

/** Resolves once the whole body has arrived, so reading the response can't fail. */
const load = async (address: RequestInfo | URL, options: RequestInit): Promise<Response> => {
  try {
    const response = await fetch(address, options);
    const text = await response.text();
    // Not a new `Response`: packing a long statement's text again takes a slow phone half a second.
    return Object.assign(response, { text: async () => text, json: async () => JSON.parse(text) });
  } catch {
    throw new TypeError(NETWORK_FAILED);
  }
};

export const platformFetch = (
  address: RequestInfo | URL,
  { timeLimit = DEFAULT_TIME_LIMIT, signal, ...options }: Options = {},
) =>
  runWithin({ signals: [signal], timeLimit, timeoutMessage: NETWORK_TIMED_OUT }, (ownSignal) =>
    load(address, { ...options, signal: ownSignal }),
  );
