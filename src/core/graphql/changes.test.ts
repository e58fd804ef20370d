// A change that the bank hasn't answered, and what the user asks for meanwhile.
import { wait } from '@tests/clock';
import { toDocument } from '@tests/documents';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { beginWait, endWait } from '@/core/network/waits';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { setActiveClient } from './activeClient';
import type { BankDocument } from './document';
import { mutateBank } from './request';

/**
 * A request that has reached the fake client, held until the test settles it through `answer`.
 * Until then its caller stays unanswered, which is how these tests create a change in doubt.
 */
type Sent = { name: string; id?: string; variables: object; answer: (data: object | 'lost') => void };
let sent: Sent[];
const operations = () => sent.map(({ name }) => name);

type Mutation = BankDocument<{ result: unknown }, object>;
const initiate: Mutation = toDocument('mutation initiatePayment { result }');
const confirm: Mutation = toDocument('mutation confirmPayment { result }');
const setLimit: Mutation = toDocument('mutation changeLimit { result }');

/** As a screen's action would, which ends with its request. */
const ask = async (document: Mutation, variables: object) => {
  // The variables serve as the action's name, so a test can tell from `earlier.name` which request
  // an earlier change came from, for example by looking for `"amount":5`.
  const action = beginWait({ name: JSON.stringify(variables) });
  const outcome = await mutateBank(document, { variables, select: (data) => data.result });
  endWait(action);
  // Read after the outcome has come, since `earlier` is filled in on the action while the request
  // is under way.
  const { earlier } = action;
  return { kind: outcome.ok ? 'done' : outcome.error.kind, earlier };
};

/**
 * Settles the newest request, whichever it is. An older one has to be answered through its place
 * in `sent`. The wait afterwards lets whatever follows from the answer happen, including further
 * requests, before the test looks at `sent`.
 */
const answerLast = async (data: object | 'lost') => {
  sent.at(-1)?.answer(data);
  await wait(100);
};

/** Has the bank make a draft of 5 EUR, and leaves its confirmation on the way. */
const confirmFive = async () => {
  // Not awaited: the answer comes from `answerLast` below, so waiting here would never end.
  void ask(initiate, { id: 'model', amount: 5, documentNumber: '1' });
  await wait(100);
  await answerLast({ result: { id: 'X' } });
  const first = ask(confirm, { id: 'X', amount: 5, documentNumber: '1' });
  // Callers don't await this function, as its promise settles with the confirmation. They wait 21
  // seconds instead: the confirmation goes out after 200 ms, so it has then been unanswered for
  // 20.8 seconds.
  await wait(20_000);
  return first;
};

beforeEach(() => {
  vi.useFakeTimers();
  sent = [];
  // Takes the place of the network. It records each request and answers nothing by itself, so the
  // order in `sent` is the order of sending.
  setActiveClient(({ document, variables, headers }) => {
    const { name } = document.__meta__;
    return new Promise((resolve, reject) =>
      sent.push({
        name,
        variables,
        id: headers.XRequestID,
        // A lost connection rejects, as `fetch` does, while an answer resolves with `data`.
        // `Object` returns the same object but typed as `any`, which spares the test a complete
        // response type.
        answer: (data) =>
          data === 'lost' ? reject(new TypeError('Failed to fetch')) : resolve(Object({ data })),
      }),
    );
  });
});
afterEach(() => {
  dispatch(logout());
  vi.useRealTimers();
});

test('the same again is sent once, and both hear the answer', async () => {
  const outcomes = Promise.all([ask(confirm, { id: 'X' }), ask(confirm, { id: 'X' })]);
  await wait(100);
  await answerLast({ result: true });
  expect(await outcomes).toMatchObject([{ kind: 'done' }, { kind: 'done' }]);
  expect(operations()).toEqual(['confirmPayment']);
});

// The new draft differs from the first in `id` and `documentNumber` but has the same amount, and
// is held back. The one of 6 EUR differs in what is paid, so it goes out at once as the third
// request.
test('the same payment entered anew gets no order of its own while the first is unanswered', async () => {
  void confirmFive();
  await wait(21_000);
  const again = ask(initiate, { id: 'newer model', amount: 5, documentNumber: '2' });
  const other = ask(initiate, { amount: 6, documentNumber: '3' });
  await wait(100);
  expect(operations()).toEqual(['initiatePayment', 'confirmPayment', 'initiatePayment']);
  await answerLast({ result: { id: 'Y' } });
  expect(await other).toMatchObject({ kind: 'done', earlier: undefined });

  // The confirmation is the second request. `answerLast` would reach the draft of 6 EUR instead.
  sent[1]?.answer({ result: true });
  expect(await again).toMatchObject({ kind: 'dropped', earlier: { aftermath: { kind: 'made' } } });
  // Now it is a second payment.
  void ask(initiate, { amount: 5, documentNumber: '4' });
  await wait(100);
  expect(operations()).toHaveLength(4);
});

test('a lost payment that is entered anew is asked about under its id, and then of its user by name', async () => {
  void confirmFive();
  await wait(21_000);
  await answerLast('lost');
  const again = ask(initiate, { amount: 5, documentNumber: '2' });
  await wait(100);
  // The unanswered confirmation is repeated under its first request id, and the new draft isn't
  // sent meanwhile.
  expect(sent.at(-1)).toMatchObject({ name: 'confirmPayment', id: sent[1]?.id });
  await answerLast('lost');
  const { earlier } = await again;
  expect(earlier).toMatchObject({
    aftermath: { kind: 'unknown' },
    name: expect.stringContaining('"amount":5'),
  });

  // Once the earlier payment is forgotten, the same amount no longer holds the draft back.
  earlier?.forget();
  void ask(initiate, { amount: 5, documentNumber: '3' });
  await wait(100);
  expect(operations().at(-1)).toBe('initiatePayment');
});

// A different `immutableHash` doesn't make it another change. The repeat carries the first
// request's variables and id, so `v1` is sent again and `v2` never is.
test('whoever asks again has the bank asked once more when the first answer is lost', async () => {
  void ask(confirm, { id: 'X', immutableHash: 'v1' });
  const again = ask(confirm, { id: 'X', immutableHash: 'v2' });
  await wait(100);
  await answerLast('lost');
  expect(sent).toHaveLength(2);
  expect(sent[1]).toMatchObject({ id: sent[0]?.id, variables: { immutableHash: 'v1' } });
  await answerLast({ result: true });
  expect(await again).toMatchObject({ kind: 'done' });
});

// Unlike an unanswered `confirmPayment`, these leave an equal draft free to go out immediately.
test.each(['signPayment', 'signAndConfirmPayment', 'deletePayments'])(
  'a draft whose %s is unanswered hides no new one',
  async (name) => {
    void ask(initiate, { amount: 5 });
    await wait(100);
    await answerLast({ result: { id: 'X' } });
    void ask(toDocument(`mutation ${name} { result }`), { id: ['X'] });
    void ask(initiate, { amount: 5 });
    await wait(100);
    expect(operations()).toEqual(['initiatePayment', name, 'initiatePayment']);
  },
);

// The third choice equals the first, but 300 lies between them, so joining the first would leave
// the limit at 300. Card B has a queue of its own and doesn't wait for card A.
test('another choice for the same record is sent after the first has ended, a third after both', async () => {
  for (const limit of [800, 300, 800]) void ask(setLimit, { cardNumber: 'A', limit });
  void ask(setLimit, { cardNumber: 'B', limit: 500 });
  await wait(100);
  expect(sent.map(({ variables }) => variables)).toEqual([
    { cardNumber: 'A', limit: 800 },
    { cardNumber: 'B', limit: 500 },
  ]);
  // The newest request is card B's, so card A's is answered by its place. A lost answer also lets
  // the next choice go.
  sent[0]?.answer('lost');
  await wait(100);
  expect(sent.at(-1)?.variables).toEqual({ cardNumber: 'A', limit: 300 });
  await answerLast({ result: true });
  expect(sent.at(-1)?.variables).toEqual({ cardNumber: 'A', limit: 800 });
});

// Both choices were made on seeing `v1`. The second is sent with `v2`, taken from the answer to
// the first, because its own version is outdated by then.
test('another choice names the version that the one before it has made', async () => {
  const choose = (amount: number) => ask(setLimit, { limit: { amount, immutableHash: 'v1' } });
  const first = choose(800);
  await wait(100);
  const second = choose(300);
  await wait(100);
  expect(sent).toHaveLength(1);
  await answerLast({ result: { immutableHash: 'v2' } });
  expect(sent.at(-1)?.variables).toMatchObject({ limit: { amount: 300, immutableHash: 'v2' } });
  await answerLast({ result: { immutableHash: 'v3' } });
  expect([(await first).kind, (await second).kind]).toEqual(['done', 'done']);
});

// The first two rows undo the change through an opposite mutation. In the last nothing is sent in
// between, and the move from `v1` to `v3` alone shows that the record has changed.
test.each([
  { before: 'blockCard', undo: 'unblockCard', versions: ['', ''] },
  { before: 'addPredefinedPayment', undo: 'deletePredefinedPayment', versions: [undefined, undefined] },
  // Another phone has undone it.
  { before: 'blockCard', undo: undefined, versions: ['v1', 'v3'] },
])('what has been undone since $before is done anew: $undo', async ({ before, undo, versions }) => {
  const change: Mutation = toDocument(`mutation ${before} { result }`);
  const [first, second] = versions.map((immutableHash) => ({ cardNumber: 'A', immutableHash }));
  void ask(change, { ...first });
  await wait(100);
  await answerLast('lost');
  if (undo) {
    const opposite: Mutation = toDocument(`mutation ${undo} { result }`);
    void ask(opposite, { cardNumber: 'A' });
    await wait(100);
    await answerLast({ result: true });
  }
  void ask(change, { ...second });
  await wait(100);
  expect(operations()).toEqual([before, undo, before].filter(Boolean));
  expect(sent.at(-1)).toMatchObject({ variables: { ...second } });
  // A new id makes it a request of its own, where a repeat of the lost one would have kept the old
  // id.
  expect(sent.at(-1)?.id).not.toBe(sent[0]?.id);
});

// After five minutes the lost confirmation isn't repeated, and the new draft isn't sent either:
// the count stays at the first draft and its confirmation. That is why `ask` can be awaited here
// without an answer.
test('a payment lost long ago is not taken for the one that is entered now: its user is asked', async () => {
  void confirmFive();
  await wait(21_000);
  await answerLast('lost');
  await wait(300_000);
  const { earlier } = await ask(initiate, { amount: 5, documentNumber: '2' });
  expect(earlier?.aftermath).toEqual({ kind: 'unknown' });
  expect(operations()).toHaveLength(2);
});

// Both drafts are of 7, so the second confirmation is held while the first is unanswered. It then
// ends as `dropped` and points to the payment that was made, instead of passing that answer off as
// its own.
test('of two equal payments that wait to be confirmed, the answer to one is none to the other', async () => {
  for (const id of ['X', 'Y']) {
    const draft = ask(initiate, { amount: 7 });
    await wait(100);
    await answerLast({ result: { id } });
    await draft;
  }
  const first = ask(confirm, { id: 'X' });
  const second = ask(confirm, { id: 'Y' });
  await wait(100);
  await answerLast({ result: true });
  expect([await first, await second]).toMatchObject([
    { kind: 'done' },
    { kind: 'dropped', earlier: { aftermath: { kind: 'made' } } },
  ]);
  // Asked for once more, the second draft is confirmed under its own id.
  void ask(confirm, { id: 'Y' });
  await wait(100);
  expect(sent.at(-1)?.variables).toEqual({ id: 'Y' });
});
