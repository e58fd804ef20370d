// What a request to the bank guarantees, whatever the connection does.
import { wait } from '@tests/clock';
import { toDocument } from '@tests/documents';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type BankChange, concludes, declareChange, declareSigning } from '@/core/changes/change';
import { beginWait, endWait } from '@/core/changes/waits';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { type Bank, createBank, directBank } from './bank';

const { captureMessage } = vi.hoisted(() => ({ captureMessage: vi.fn() }));
vi.mock('@/platform/errorReports', () => ({
  addBreadcrumb: () => {},
  captureException: () => {},
  captureMessage,
}));

type Change = BankChange<{ done: boolean }, { amount?: number }>;
const toMutation = (name: string): Change['document'] =>
  toDocument(`mutation ${name}($amount: Int) { done(amount: $amount) }`);
const declare = (name: string): Change =>
  declareChange(toMutation(name), { means: ({ amount }) => concludes(`payment ${amount}`), touches: [] });
const retried = declare('initiatePayment');
const unretried = declare('confirmPayment');
const startSigning = declareSigning(toMutation('signPayment'));
const listedRead = toDocument<{ done: boolean }>('query getAccountBalance { done }');

/** A number is the status with which a gateway answers in the bank's place. */
type Answer = 'done' | 'late' | 'lost' | 'silence' | 408 | 429 | 504;
/**
 * Used up from the front, except that the last one stays for all further requests.
 */
let answers: Answer[];
let sent: { at: number; token?: string; id?: string }[];
let start: number;
const elapsed = () => Date.now() - start;

// Fake timers come first, so that `start` is read from the clock that `elapsed` uses later.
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
      // Noted before any answer is chosen, so requests that get none are counted too.
      sent.push({ at: elapsed(), token: headers.authorization, id: headers.XRequestID });
      const answer = answers.length > 1 ? answers.shift() : answers[0];
      if (answer === 'done') return Promise.resolve(Response.json({ data: { done: true } }));
      // Two of these in a row take 56 seconds: more than one limit of 45 seconds, though each fits
      // into it alone.
      if (answer === 'late')
        return new Promise((resolve) =>
          setTimeout(() => resolve(Response.json({ data: { done: true } })), 28_000),
        );
      if (typeof answer === 'number') return Promise.resolve(Response.json({}, { status: answer }));
      // `fetch` rejects with a `TypeError` when the connection fails.
      if (answer === 'lost') return Promise.reject(new TypeError('Failed to fetch'));
      // Settles only when the sender aborts, so a test with this answer ends by the sender's own
      // time limit or by a sign-out.
      return new Promise((_resolve, reject) => signal.addEventListener('abort', () => reject(signal.reason)));
    },
  );
});
afterEach(() => {
  dispatch(logout());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Flattens an outcome into one object with the moment at which it settled, so a test can compare
 * both at once.
 */
const at = async (request: ReturnType<Bank['change'] | Bank['query']>) => {
  const outcome = await request;
  return { at: elapsed(), ...(outcome.ok ? { kind: 'done' } : outcome.error) };
};
const send = (change: Change, amount = 1, bank = directBank) =>
  at(bank.change(change, { variables: { amount }, select: (data) => data.done }));

// At 0 the sign-out follows in the same run of code, before anything has gone out. At 700 the
// first request has failed and the second isn't due yet, so one has been sent.
test.each<{ stage: string; after: number; answer: Answer; requests: number }>([
  { stage: 'it is about to be sent', after: 0, answer: 'done', requests: 0 },
  { stage: 'it is on its way', after: 5000, answer: 'silence', requests: 1 },
  { stage: 'it waits for a retry', after: 700, answer: 'lost', requests: 1 },
])('a request ends at once when its user signs out while $stage', async ({ after, answer, requests }) => {
  answers = [answer];
  const outcome = send(retried);
  if (after > 0) await wait(after);
  dispatch(logout());
  // Another user signs in at once. If a retry were still sent, it would carry `second`, and the
  // comparison of tokens below would fail.
  dispatch({ type: 'REFRESH_TOKENS', payload: { accessToken: 'second' } });
  await wait(100_000);
  // `at` equals the moment of the sign-out, so the caller isn't kept until a time-out or the next
  // retry.
  expect(await outcome).toEqual({ at: after, kind: 'dropped' });
  expect(sent.map(({ token }) => token)).toEqual(Array(requests).fill('Bearer first'));
  if (requests > 0) expect(captureMessage.mock.lastCall?.[0]).toBe('Unknown outcome of initiatePayment');
});

test.each<[string, Change, Answer]>([
  ['silence', retried, 'silence'],
  ['silence, without retries', unretried, 'silence'],
  ['lost connections', retried, 'lost'],
  ['a gateway’s time-out', retried, 504],
  ['a gateway’s other time-out', retried, 408],
  ['a gateway’s limit of requests', retried, 429],
])(
  'after %s, a change ends within 45 seconds, with a trace of its unknown outcome',
  async (_, change, answer) => {
    answers = [answer];
    const outcome = send(change, 123);
    await wait(45_000);
    expect(await outcome).toMatchObject({ kind: 'unknown' });
    // Counted once the caller has its outcome. A request sent after that could still make a change
    // that the user has been told is unknown, so the number must stay the same.
    const requests = sent.length;
    await wait(100_000);
    expect(sent).toHaveLength(requests);
    // All tries of one change carry one id, by which the bank can tell a retry from a second
    // payment.
    expect(new Set(sent.map(({ id }) => id)).size).toBe(1);
    const trace = captureMessage.mock.calls.find(([message]) => message.startsWith('Unknown outcome'));
    // `toEqual` allows no further fields, so the amount of 123 can't slip into the report.
    expect(trace?.[2]).toEqual({ requestName: change.document.__meta__.name, XRequestID: sent[0]?.id });
  },
);

// The bank answers with `done` here; it is `select` that throws. `readAnswer` turns that into
// `unknown` for a change, where a read would be `refused`.
test('a change whose answer can’t be read may have been made', async () => {
  const select = (): boolean => {
    throw new TypeError('Not a list');
  };
  const outcome = at(directBank.change(unretried, { variables: {}, select }));
  await wait(1000);
  expect(await outcome).toMatchObject({ kind: 'unknown' });
});

test('two calls have ids of their own, also when the first has had no answer', async () => {
  answers = ['lost', 'done'];
  void send(unretried);
  await wait(1000);
  void send(unretried);
  await wait(1000);
  // Counts different ids rather than requests. Both calls have the same amount, so their input
  // doesn't tell them apart.
  expect(new Set(sent.map(({ id }) => id)).size).toBe(2);
});

// In the last row the caller leaves at 20 seconds, before the read has been given up, so nothing
// is reported.
test.each<{ answer: Answer; leavesAfter?: number; reports: string[] }>([
  { answer: 'lost', reports: ['Network error in getAccountBalance'] },
  { answer: 'silence', reports: ['Network error in getAccountBalance'] },
  { answer: 'lost', leavesAfter: 20_000, reports: [] },
])('a read that never gets through is reported once, unless it was left: %o', async (row) => {
  answers = [row.answer];
  const caller = new AbortController();
  if (row.leavesAfter) setTimeout(() => caller.abort(), row.leavesAfter);
  void directBank.query(listedRead, { select: (data) => data.done, signal: caller.signal });
  await wait(100_000);
  // Compares the whole list of messages, so a report for every failed try would break it.
  expect(captureMessage.mock.calls.map(([message]) => message)).toEqual(row.reports);
});

/** Sends these requests one after another, as one action. */
const act = async (...requests: ((bank: Bank) => ReturnType<typeof at>)[]) => {
  const action = beginWait();
  const outcomes: Awaited<ReturnType<typeof at>>[] = [];
  // Each request gets a bank of its own but the same action, so a time limit that they share must
  // hang on the action. The next one starts only when the one before has ended.
  for (const request of requests) outcomes.push(await request(createBank(action)));
  endWait(action);
  return outcomes;
};
const lookUp = (bank: Bank) => at(bank.query(listedRead, { select: (data) => data.done }));

// The look-up ends at 28 seconds and the signing at 56. With one limit for both, the signing would
// be cut off at 45.
test('on a slow line, a signing has 45 seconds of its own, whatever was looked up before it', async () => {
  answers = ['late'];
  const outcomes = act(lookUp, (bank) => send(startSigning, 1, bank));
  await wait(60_000);
  expect(await outcomes).toMatchObject([
    { at: 28_000, kind: 'done' },
    { at: 56_000, kind: 'done' },
  ]);
});

// The first change takes 28 of the 45 seconds, which leaves 17 for the second. The look-up then
// starts at 45 and fails without being sent, hence two requests for three calls.
test('the changes and look-ups of one action share 45 seconds, and none is sent without time for an answer', async () => {
  answers = ['late', 'silence'];
  const outcomes = act(
    (bank) => send(unretried, 1, bank),
    (bank) => send(unretried, 2, bank),
    lookUp,
  );
  await wait(100_000);
  expect(await outcomes).toEqual([
    { at: 28_000, kind: 'done' },
    { at: 45_000, kind: 'unknown', timedOut: true },
    { at: 45_000, kind: 'network' },
  ]);
  expect(sent).toHaveLength(2);
});
