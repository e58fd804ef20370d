/*
 * Checks `platformFetch` with a stubbed `fetch` and fake timers: failures must carry the shared
 * messages, a caller's abort must stay distinguishable from them, and bodies must arrive whole.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { platformFetch } from './http';

/**
 * Settles only when its signal aborts, like a request that gets no answer.
 */
const aborted = ({ signal }: RequestInit = {}) =>
  new Promise<never>((_resolve, reject) => {
    signal?.addEventListener('abort', () =>
      reject(new DOMException('The operation was aborted', 'AbortError')),
    );
  });

/**
 * The response itself arrives at once, but its text never does, so the time limit has to cover the
 * body too.
 */
const stalledBody = (_address: string, options?: RequestInit) =>
  Promise.resolve(Object.assign(new Response(''), { text: () => aborted(options) }));

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test.each([
  [
    'a browser network error',
    () => Promise.reject(new TypeError('Failed to fetch')),
    'Network request failed',
  ],
  ['no response', (_address: string, options?: RequestInit) => aborted(options), 'Network request timed out'],
  ['a stalled response body', stalledBody, 'Network request timed out'],
])('%s rejects with the same message as on a phone', async (_name, fetch, message) => {
  vi.stubGlobal('fetch', fetch);
  // The expectation is attached before the clock moves, so the rejection already has a handler
  // when it comes.
  const request = expect(platformFetch('/version', { timeLimit: 10_000 })).rejects.toThrow(message);
  // Exactly the time limit given above, with no real waiting.
  await vi.advanceTimersByTimeAsync(10_000);
  await request;
});

test('an aborted request rejects with the caller’s reason, not a network error', async () => {
  vi.stubGlobal('fetch', (_address: string, options?: RequestInit) => aborted(options));
  const caller = new AbortController();
  const request = expect(platformFetch('/', { signal: caller.signal })).rejects.toThrow('aborted');
  caller.abort();
  await request;
});

test('a response body is returned in full, including an empty one', async () => {
  vi.stubGlobal('fetch', async (address: string) =>
    address === '/empty'
      ? new Response(null, { status: 204 })
      : new Response('{"a":"õ"}', { status: 401, headers: { 'x-id': '1' } }),
  );
  const refusal = await platformFetch('/');
  expect([refusal.status, refusal.headers.get('x-id'), await refusal.json()]).toEqual([401, '1', { a: 'õ' }]);
  expect((await platformFetch('/empty')).status).toBe(204);
});
