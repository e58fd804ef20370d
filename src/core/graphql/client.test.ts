/*
 * Drives `sendToBank` against a stubbed global `fetch`, under fake timers, so that retries spread
 * over a minute pass at once. `respondWith` installs the stub and returns a list that goes on
 * filling as requests leave; the tests compare it, and what the mocked `captureMessage` was given,
 * with what they expect. A request that is to be retried is started without awaiting it, then the
 * clock is moved on, and only then is its result awaited: the delays between attempts wouldn't
 * pass otherwise.
 */
import { until } from '@tests/clock';
import { toDocument } from '@tests/documents';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getDeviceId } from '@/core/device/device';
import { dispatch } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { sendToBank } from './client';
import type { BankDocument } from './document';

/**
 * `vi.mock` is moved above the imports, so its factory can only use a function that `vi.hoisted`
 * has created by then.
 */
const { captureMessage } = vi.hoisted(() => ({ captureMessage: vi.fn() }));
vi.mock('@/platform/errorReports', () => ({ addBreadcrumb: () => {}, captureMessage }));

type StubbedResponse = 'lost' | { status?: number; body: object; before?: () => Promise<void> };
type Sent = { at: number; headers: Record<string, string>; body: string };

/** Stubs the responses in order, repeating the last one, and records each request and its time. */
const respondWith = (...responses: StubbedResponse[]) => {
  const sent: Sent[] = [];
  const start = Date.now();
  vi.stubGlobal(
    'fetch',
    async (_: string, { headers, body }: { headers: Record<string, string>; body: string }) => {
      // `sent.length` is read before the push, so the first request gets response 0. With a single
      // response the index stays 0, and with none it is -1, which counts as lost.
      const stubbed = responses[Math.min(sent.length, responses.length - 1)] ?? 'lost';
      sent.push({ at: Date.now() - start, headers, body });
      // `fetch` rejects with a TypeError when no response arrives. The retries tested here depend
      // on the client taking it for a network failure.
      if (stubbed === 'lost') throw new TypeError('Failed to fetch');
      // Runs once the request is recorded but before its response, so what it changes can only
      // show in the next attempt.
      await stubbed.before?.();
      return Response.json(stubbed.body, { status: stubbed.status });
    },
  );
  return sent;
};

const reports = () => captureMessage.mock.calls.map(([message, level]) => [message, level]);

const initiatePayment = toDocument(
  `mutation initiatePayment($payment: String) { initiatePayment(payment: $payment) }`,
);
const confirmPayment = toDocument(`mutation confirmPayment { confirmPayment }`);
const unknownQuery = toDocument(`query somethingNew { somethingNew }`);
const anonymousQuery = toDocument(`{ somethingNew }`);

const send = (document: BankDocument<unknown, object>, { variables = {} } = {}) =>
  sendToBank({ document, variables, requestId: '1', signals: [] });

beforeEach(() => {
  // Also replaces `Date`, so `at` in the recorded requests is measured on the same clock that the
  // tests advance.
  vi.useFakeTimers();
  captureMessage.mockClear();
  localStorage.clear();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a request is attempted ten times on network errors, unchanged each time', async () => {
  const sent = respondWith('lost');
  const payment = {
    amount: { value: '1.00', __typename: 'Amount' },
    accounts: [{ __typename: 'Account', id: 1 }],
  };
  const result = send(initiatePayment, { variables: { payment } });
  await vi.advanceTimersByTimeAsync(70_000);
  // For a mutation the outcome is unknown rather than failed: the bank may have made the payment
  // though its answer was lost.
  expect(await result).toMatchObject({ error: { kind: 'unknown' } });

  const seconds = sent.map(({ at }) => Math.round(at / 1000));
  // The delays double from 1 second up to 10: 1, 2, 4, 8, then 10 each time. Their sums give the
  // times, and the tenth attempt at 65 seconds is the last.
  expect(seconds).toEqual([0, 1, 3, 7, 15, 25, 35, 45, 55, 65]);
  expect(new Set(sent.map(({ body }) => body)).size).toBe(1);
  expect(JSON.parse(sent[0]?.body ?? '').variables).toEqual({
    payment: { amount: { value: '1.00' }, accounts: [{ id: 1 }] },
  });
  // `__typename` is removed from a copy, at any depth; the caller's own record must keep it.
  expect(payment.amount.__typename).toBe('Amount');
  expect(reports()).toEqual([['Network error in initiatePayment', undefined]]);
});

// Both are sent once, but only an operation in neither list of `retryList.ts` gets the additional
// message.
test.each([
  ['confirming', confirmPayment, ['Network error in confirmPayment']],
  [
    'an operation that is not listed',
    unknownQuery,
    [
      "Didn't retry failed network request @ somethingNew - add to retry list @ providers/AuthenticatedApolloProvider if needed",
      'Network error in somethingNew',
    ],
  ],
])('%s is not retried', async (_, operation, messages) => {
  const sent = respondWith('lost');
  const result = send(operation);
  await vi.advanceTimersByTimeAsync(70_000);
  await result;
  expect(sent).toHaveLength(1);
  expect(reports().map(([message]) => message)).toEqual(messages);
});

test('a change that nobody waits for any more is not sent again', async () => {
  const sent = respondWith('lost');
  // Asked after each delay, before sending again. After the first attempt the count is 1, so a
  // second follows; then it is 2, and the request ends.
  const abandoned = { variables: {}, requestId: '1', signals: [], isAbandoned: () => sent.length === 2 };
  const result = sendToBank({ document: initiatePayment, ...abandoned });
  await vi.advanceTimersByTimeAsync(70_000);
  expect(await result).toMatchObject({ error: { kind: 'unknown' } });
  expect(sent).toHaveLength(2);
});

test("a rejected request is retried with the session's current token", async () => {
  const keep = (accessToken: string) => dispatch({ type: 'REFRESH_TOKENS', payload: { accessToken } });
  keep('old');
  const refreshTokens = async () => void keep('new');
  // The token changes while the first request is under way, so only headers read anew after the
  // 401 can carry it. This retry doesn't consult the list of operations, which is why an unlisted
  // query gets it.
  const sent = respondWith(
    { status: 401, body: {}, before: refreshTokens },
    { body: { data: { somethingNew: 1 } } },
  );
  const result = send(unknownQuery);
  await until(() => expect(sent).toHaveLength(2));
  expect(await result).toMatchObject({ data: { somethingNew: 1 } });
  expect(sent.map(({ headers }) => headers.authorization)).toEqual(['Bearer old', 'Bearer new']);
  expect(reports()).toEqual([]);
});

test('GraphQL errors are reported by severity and returned to the caller with the data', async () => {
  const errors = [
    { message: 'bad field', extensions: { classification: 'ValidationError' } },
    { message: 'broken' },
  ];
  respondWith({ body: { data: { somethingNew: 1 }, errors } });
  const result = send(unknownQuery);
  await vi.advanceTimersByTimeAsync(100);
  expect(await result).toEqual({ data: { somethingNew: 1 }, errors });
  expect(reports()).toEqual([
    ['bad field', 'info'],
    ['broken', 'error'],
  ]);
});

test('a request names its phone, its customer and the current language', async () => {
  const sent = respondWith({ body: { data: { somethingNew: 1 } } });
  await i18n.changeLanguage('ru');
  const result = send(anonymousQuery);
  await vi.advanceTimersByTimeAsync(100);
  await result;
  expect(sent[0]?.headers).toMatchObject({
    language: 'ru',
    ProfileCustomerNumber: 'Unidentified',
    deviceId: await getDeviceId(),
  });
  // An empty name leaves the header out altogether, rather than sending it empty.
  expect(Object.keys(sent[0]?.headers ?? {})).not.toContain('QueryName');
  expect(Object.keys(sent[0]?.headers ?? {})).not.toContain('logWholeRequest');
});
