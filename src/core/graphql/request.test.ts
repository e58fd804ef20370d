// What `mutateBank` and `queryBank` guarantee, whatever the connection does.
import { wait } from '@tests/clock';
import { toDocument } from '@tests/documents';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { beginWait, endWait } from '@/core/network/waits';
import { logout } from '@/core/store/authentication';
import { selectProfile } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { setActiveClient } from './activeClient';
import { createClient } from './client';
import type { BankDocument } from './document';
import { mutateBank, queryBank } from './request';

const { captureMessage } = vi.hoisted(() => ({ captureMessage: vi.fn() }));
vi.mock('@/platform/errorReports', () => ({ addBreadcrumb: () => {}, captureMessage }));

type Change = BankDocument<{ done: boolean }, { amount?: number }>;
const retried: Change = toDocument(`mutation initiatePayment($amount: Int) { done(amount: $amount) }`);
const unretried: Change = toDocument(`mutation confirmPayment($amount: Int) { done(amount: $amount) }`);
const choice: Change = toDocument(`mutation changeLimit($amount: Int) { done(amount: $amount) }`);
const lookUp: Change = toDocument(`query getPayments($amount: Int) { done(amount: $amount) }`);
const listedRead: Change = toDocument(`query getAccountBalance($amount: Int) { done(amount: $amount) }`);

type Answer = 'done' | 'late' | 'lost' | 'silence';
let answers: Answer[];
let sent: { at: number; token?: string; id?: string }[];
let start: number;
const elapsed = () => Date.now() - start;

beforeEach(async () => {
  vi.useFakeTimers();
  start = Date.now();
  localStorage.clear();
  captureMessage.mockClear();
  sent = [];
  answers = ['done'];
  dispatch({ type: 'REFRESH_TOKENS', payload: { accessToken: 'first' } });
  vi.stubGlobal(
    'fetch',
    (_: string, { headers, signal }: { headers: Record<string, string>; signal: AbortSignal }) => {
      sent.push({ at: elapsed(), token: headers.authorization, id: headers.XRequestID });
      const answer = answers.length > 1 ? answers.shift() : answers[0];
      if (answer === 'done') return Promise.resolve(Response.json({ data: { done: true } }));
      if (answer === 'late')
        return new Promise((resolve) =>
          setTimeout(() => resolve(Response.json({ data: { done: true } })), 28_000),
        );
      if (answer === 'lost') return Promise.reject(new TypeError('Failed to fetch'));
      return new Promise((_resolve, reject) => signal.addEventListener('abort', () => reject(signal.reason)));
    },
  );
  setActiveClient(
    createClient({ deviceId: 'phone', language: 'et', profileCustomerNumber: '1', debugId: '' }),
  );
});
afterEach(() => {
  dispatch(logout());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const send = (document: Change, amount = 1, options = {}) => {
  const outcome = mutateBank(document, { variables: { amount }, select: (data) => data.done, ...options });
  return outcome.then((result) => ({ at: elapsed(), ...(result.ok ? { kind: 'done' } : result.error) }));
};

test.each<{ stage: string; after: number; answer: Answer; requests: number }>([
  { stage: 'it is about to be sent', after: 0, answer: 'done', requests: 0 },
  { stage: 'it is on its way', after: 5000, answer: 'silence', requests: 1 },
  { stage: 'it waits for a retry', after: 700, answer: 'lost', requests: 1 },
])('a request ends at once when its user signs out while $stage', async ({ after, answer, requests }) => {
  answers = [answer];
  const outcome = send(retried);
  if (after > 0) await wait(after);
  dispatch(logout());
  dispatch({ type: 'REFRESH_TOKENS', payload: { accessToken: 'second' } });
  await wait(100_000);
  expect(await outcome).toEqual({ at: after, kind: 'dropped' });
  expect(sent.map(({ token }) => token)).toEqual(Array(requests).fill('Bearer first'));
  if (requests > 0) expect(captureMessage.mock.lastCall?.[0]).toBe('Unknown outcome of initiatePayment');
});

test.each<[string, Change, Answer]>([
  ['silence', retried, 'silence'],
  ['silence, without retries', unretried, 'silence'],
  ['lost connections', retried, 'lost'],
])(
  'after %s, a change ends within 45 seconds, with a trace of its unknown outcome',
  async (_, document, answer) => {
    answers = [answer];
    const outcome = send(document, 123);
    await wait(45_000);
    expect(await outcome).toMatchObject({ kind: 'network', isOutcomeUnknown: true });
    const requests = sent.length;
    await wait(100_000);
    expect(sent).toHaveLength(requests);
    expect(new Set(sent.map(({ id }) => id)).size).toBe(1);
    const trace = captureMessage.mock.calls.find(([message]) => message.startsWith('Unknown outcome'));
    expect(trace?.[2]).toEqual({ requestName: document.__meta__.name, XRequestID: sent[0]?.id });
  },
);

test.each<{ what: string; change?: Change; answer?: Answer; between?: () => unknown; isSame: boolean }>([
  { what: 'lost', isSame: true },
  { what: 'still on its way', answer: 'silence', isSame: true },
  { what: 'answered', answer: 'done', isSame: false },
  {
    what: 'lost, but for another customer,',
    between: () => dispatch(selectProfile({ ...getState().profile.currentProfile, customerNumber: '2' })),
    isSame: false,
  },
  { what: 'lost before another payment', between: () => send(unretried, 2), isSame: true },
  { what: 'lost before another choice', change: choice, between: () => send(choice, 2), isSame: false },
  {
    what: 'lost before a request of no user',
    between: () => send(unretried, 2, { inBackground: true }),
    isSame: true,
  },
])(
  'a change that is repeated after it was $what keeps its id: $isSame',
  async ({ change = unretried, answer = 'lost', between, isSame }) => {
    answers = [answer, 'done'];
    void send(change);
    await wait(1000);
    void between?.();
    await wait(1000);
    void send(change);
    await wait(1000);
    expect(sent.at(-1)?.id === sent[0]?.id).toBe(isSame);
  },
);

test.each<{ answer: Answer; leavesAfter?: number; reports: string[] }>([
  { answer: 'lost', reports: ['Network error in getAccountBalance'] },
  { answer: 'silence', reports: ['Network error in getAccountBalance'] },
  { answer: 'lost', leavesAfter: 20_000, reports: [] },
])('a read that never gets through is reported once, unless it was left: %o', async (row) => {
  answers = [row.answer];
  const caller = new AbortController();
  if (row.leavesAfter) setTimeout(() => caller.abort(), row.leavesAfter);
  void queryBank(listedRead, { select: (data) => data.done, signal: caller.signal });
  await wait(100_000);
  expect(captureMessage.mock.calls.map(([message]) => message)).toEqual(row.reports);
});

test('a signing may begin on a slow line: it changes nothing yet, and has its own time', async () => {
  answers = ['late'];
  const action = beginWait();
  const startSigning: Change = toDocument(`mutation signPayment($amount: Int) { done(amount: $amount) }`);
  const outcomes = send(lookUp).then(async (check) => [check, await send(startSigning)]);
  await wait(60_000);
  endWait(action);
  expect(await outcomes).toMatchObject([
    { at: 28_000, kind: 'done' },
    { at: 56_000, kind: 'done' },
  ]);
});

test('changes that follow one another share the 45 seconds with a look-up of their outcome, and none is sent without time for an answer', async () => {
  answers = ['late', 'silence'];
  const sendInTurn = async () => [
    await send(unretried, 1),
    await send(unretried, 2),
    await send(lookUp, 3, { looksUpOutcome: true }),
  ];
  const action = beginWait();
  const outcomes = sendInTurn();
  await wait(100_000);
  endWait(action);
  expect(await outcomes).toEqual([
    { at: 28_000, kind: 'done' },
    { at: 45_000, kind: 'network', timedOut: true, isOutcomeUnknown: true },
    { at: 45_000, kind: 'network' },
  ]);
  expect(sent).toHaveLength(2);
});
