// What the user asks for while the bank hasn't answered an earlier change.
import { wait } from '@tests/clock';
import { toDocument } from '@tests/documents';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Bank, createBank } from '@/core/graphql/bank';
import * as client from '@/core/graphql/client';
import { failure } from '@/core/graphql/request';
import { logout } from '@/core/store/authentication';
import { loadProfiles, selectProfile } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { type BankChange, concludes, declareChange, drafts, ends, makes, sets } from './change';
import { endDoubts, noteRefused, type PaymentName, restartDoubts } from './doubts';
import { findDecision } from './sentChanges';
import { beginWait, endWait, isOverdue, RESPONSE_DEADLINE, type Wait } from './waits';
import { withLatest } from './withLatest';

type Sent = { name: string; id?: string; variables: object; answer: (data: object | 'lost') => void };
let sent: Sent[];
const operations = () => sent.map(({ name }) => name);

type Variables = { id?: string; amount?: number; version?: string };
type Change = BankChange<{ result: { id: string } | boolean }, Variables>;
const declare = (name: string, means: NonNullable<Change['means']>, details: Partial<Change> = {}): Change =>
  declareChange(toDocument(`mutation ${name} { result }`), { means, touches: [], ...details });
const recordOf = ({ id }: Variables) => `record ${id}` as const;

const enter = declare('enter', ({ amount }) => drafts(amount));
const confirm = declare('confirm', (sent) => concludes(recordOf(sent)));
const cancel = declare('cancel', (sent) => ends(recordOf(sent)));
const order = declare('order', ({ amount }) => makes(amount));
const setLimit = declare('setLimit', (sent) => sets(recordOf(sent), sent.amount, sent.version));
const sign = { ...confirm, signs: true };
const block = declare('block', (sent) => sets(recordOf(sent), 'blocked'));
const unblock = declare('unblock', (sent) => sets(recordOf(sent), 'open'));

/** The names of the earlier changes that the user has been asked about. They always agree to a repeat. */
let questions: string[];
let actions: Wait[];
/** From which they send all that follows. */
let form: string[];

const act = async <Result>(work: (bank: Bank) => Promise<Result>, name?: string) => {
  const action = beginWait({
    name,
    form,
    askAgain: async (earlier) => questions.push(JSON.stringify(earlier.name)) > 0,
  });
  actions.push(action);
  const result = await work(createBank(action));
  endWait(action);
  return result;
};

const payment = (amount: number) => ({ amount: `${amount} EUR`, to: 'Marko', transfer: `${amount} to EE1` });

const ask = async (
  change: Change,
  variables: Variables,
  pays?: number | PaymentName,
  name = JSON.stringify(variables),
) => {
  const outcome = await act(
    (bank) =>
      bank.change(change, {
        variables,
        select: (data) => data.result,
        pays: pays === undefined ? [] : [typeof pays === 'number' ? payment(pays) : pays],
      }),
    name,
  );
  return outcome.ok ? 'done' : outcome.error.kind;
};

const answer = async (data: object | 'lost', index = -1) => {
  await wait(100);
  sent.at(index)?.answer(data);
  await wait(100);
};

const done = { result: true };

beforeEach(() => {
  vi.useFakeTimers();
  dispatch({ type: 'AUTH_SUCCESS' });
  sent = [];
  questions = [];
  actions = [];
  form = [];
  vi.spyOn(client, 'sendToBank').mockImplementation(({ document, variables, requestId }) => {
    const { name } = document.__meta__;
    return new Promise((resolve) =>
      sent.push({
        name,
        variables,
        id: requestId,
        answer: (data) => resolve(data === 'lost' ? failure('unknown') : Object({ data })),
      }),
    );
  });
});
afterEach(() => {
  dispatch(logout());
  localStorage.clear();
  restartDoubts();
  vi.useRealTimers();
});

test.each([
  [confirm, { id: 'X' }],
  [order, { amount: 5 }],
  [setLimit, { id: 'A', amount: 800 }],
])('a change that is asked for twice is sent once, and both get its outcome', async (change, variables) => {
  const first = ask(change, variables);
  await wait(100);
  const second = ask(change, variables);
  await answer(done);
  expect(await Promise.all([first, second])).toEqual(['done', 'done']);
  expect([sent.length, questions]).toEqual([1, []]);
});

test('a change of a record that is asked for twice is sent again if the first gets no answer', async () => {
  const outcomes = Promise.all([1, 2].map(() => ask(setLimit, { id: 'A', amount: 800 })));
  await answer('lost');
  await answer(done);
  expect(await outcomes).toEqual(['unknown', 'done']);
});

test.each([
  { what: 'has changed a record', change: confirm, answered: done, isSent: false },
  { what: 'has been refused', change: confirm, answered: { result: false }, isSent: true },
  { what: 'has made something new', change: order, answered: done, isSent: true },
])(
  'before the screens are reloaded, a change that $what can be sent again: $isSent',
  async ({ change, answered, isSent }) => {
    let reload = () => {};
    const variables = { id: 'X', amount: 5 };
    void act(async (bank) => {
      await bank.change(change, { variables, select: (data) => data.result });
      await new Promise<void>((resolve) => (reload = resolve));
    });
    await answer(answered);
    void ask(change, variables);
    await wait(100);
    expect(sent).toHaveLength(isSent ? 2 : 1);
    reload();
    await wait(100);
    void ask(change, variables);
    await answer(done);
    expect(sent.length).toBeGreaterThan(1);
  },
);

test('the same order for another customer is made, too', async () => {
  void ask(order, { amount: 5 });
  await wait(100);
  dispatch(selectProfile({ ...getState().profile.currentProfile, customerNumber: 'other' }));
  void ask(order, { amount: 5 });
  await wait(100);
  expect(operations()).toEqual(['order', 'order']);
});

/** Has the bank make a draft, and leaves its confirmation on the way. */
const confirmDraft = async (id: string, amount: number, pays?: number) => {
  const entered = ask(enter, { amount }, pays);
  await answer({ result: { id } });
  await entered;
  const confirmed = ask(confirm, { id }, pays);
  await wait(100);
  return { confirmed };
};

test('whoever enters what they know by the same name while the first is being concluded is asked first', async () => {
  void ask(confirm, { id: 'X' }, undefined, 'Standing order');
  await wait(100);
  void ask(enter, { amount: 5 }, undefined, 'Standing order');
  await wait(100);
  expect([questions.length, operations()]).toEqual([1, ['confirm', 'enter']]);
});

test('while a draft is being cancelled, the same can be entered again', async () => {
  const { confirmed } = await confirmDraft('X', 5);
  await answer(done);
  await confirmed;
  void ask(cancel, { id: 'X' });
  await wait(100);
  const again = ask(enter, { amount: 5 });
  await wait(100);
  expect(operations()).toEqual(['enter', 'confirm', 'cancel', 'enter']);
  await answer({ result: { id: 'Y' } });
  expect(await again).toBe('done');
});

const { transfer: _, ...unnamed } = payment(5);

test.each([
  { what: 'is on its way', isLost: false, entered: payment(5), asks: true },
  {
    what: 'is on its way, and was entered in the same way',
    isLost: false,
    amount: 1,
    entered: payment(5),
    asks: true,
  },
  { what: 'got no answer', entered: payment(5), asks: true },
  { what: 'got no answer, and has another amount', entered: payment(5.17), asks: false },
  {
    what: 'got no answer, and went to another account',
    entered: { ...payment(5), transfer: '5 to EE2' },
    asks: false,
  },
  { what: 'got no answer, and may have gone to another account', entered: unnamed, asks: true },
  {
    what: 'got no answer, and has another amount, to an unknown account',
    entered: { ...unnamed, amount: '6 EUR' },
    asks: false,
  },
])(
  'whoever enters a payment is asked about an earlier one that $what: $asks',
  // `amount` stands for the way in which the payment is entered: only `pays` tells whether it is the same.
  async ({ isLost = true, amount = 2, entered, asks }) => {
    await confirmDraft('X', 1, 5);
    if (isLost) await answer('lost');
    void ask(enter, { amount }, entered);
    await wait(100);
    expect(questions).toEqual(asks ? [expect.stringContaining('5 EUR')] : []);
    expect(operations()).toEqual(['enter', 'confirm', 'enter']);
    void ask(enter, { amount: 3 }, entered);
    await wait(100);
    expect(questions, 'Nobody is asked twice').toHaveLength(asks ? 1 : 0);
  },
);

test('the outcome of other payments leaves the question about one without an answer', async () => {
  await confirmDraft('X', 1, 5);
  await answer('lost');
  for (const answered of [{ result: false }, done, done]) {
    void ask(order, { amount: 7 }, 7);
    await answer(answered);
  }
  expect(questions).toEqual([]);
  void ask(enter, { amount: 5 }, 5);
  await wait(100);
  expect(questions).toHaveLength(1);
});

test.each([() => endDoubts(['record X']), () => noteRefused('record X')])(
  'the outcome of one payment ends the question about it, and not the one about another: %o',
  async (note) => {
    for (const [id, amount] of [
      ['X', 5],
      ['Y', 6],
    ] as const) {
      void ask(sign, { id }, amount);
      await answer(done);
    }
    void note();
    for (const amount of [5, 6]) void ask(enter, { amount }, amount);
    await wait(100);
    expect(questions).toEqual([expect.stringContaining('6 EUR')]);
  },
);

test('without an answer, an order is repeated only after a question, and a confirmation without one', async () => {
  for (const change of [order, confirm]) {
    void ask(change, { id: 'X', amount: 5 });
    await answer('lost');
    void ask(change, { id: 'X', amount: 5 });
    await wait(100);
  }
  expect(operations()).toEqual(['order', 'order', 'confirm', 'confirm']);
  expect(questions).toHaveLength(1);
  expect(new Set(sent.map(({ id }) => id)).size, 'Each has an id of its own').toBe(4);
});

test('a payment that has been cancelled is entered again without a question', async () => {
  await confirmDraft('X', 5, 5);
  await answer('lost');
  void ask(cancel, { id: 'X' });
  await answer(done);
  void ask(enter, { amount: 5 }, 5);
  await wait(100);
  expect([questions, operations().at(-1)]).toEqual([[], 'enter']);
});

const signIn = (person: string) => {
  dispatch({ type: 'AUTH_SUCCESS' });
  dispatch(loadProfiles([Object({ authenticatedUserCode: person, profiles: [] })]));
};

test.each([
  { what: 'for the same person', next: ['Kadri'], asked: 1 },
  { what: 'also after somebody else', next: ['Marko', 'Kadri'], asked: 1 },
  { what: 'but not for somebody else', next: ['Marko'], asked: 0 },
])('a payment without an answer is remembered after a sign-out, $what', async ({ next, asked }) => {
  signIn('Kadri');
  await confirmDraft('X', 5, 5);
  await answer('lost');
  for (const person of next) {
    dispatch(logout());
    signIn(person);
  }
  void ask(enter, { amount: 5 }, 5);
  await wait(100);
  expect(questions).toHaveLength(asked);
});

const restart = () => {
  dispatch(logout());
  restartDoubts();
  dispatch({ type: 'AUTH_SUCCESS' });
};

test.each<{ what: string; next?: object | 'lost'; undo?: Change; hours?: number; asked: number }>([
  { what: 'has had no answer', asked: 1 },
  { what: 'has had no answer for more than a day', hours: 25, asked: 0 },
  { what: 'has been confirmed again since', next: done, asked: 0 },
  { what: 'has been refused since, as the first try may have made it', next: { result: false }, asked: 1 },
  { what: 'has been cancelled since', undo: cancel, asked: 0 },
])('after a restart, whoever repeats a payment that $what is asked: $asked', async (row) => {
  await confirmDraft('X', 5, 5);
  await answer('lost');
  restart();
  vi.advanceTimersByTime((row.hours ?? 1) * 3_600_000);
  if (row.next || row.undo) {
    void ask(row.undo ?? confirm, { id: 'X' }, row.next ? 5 : undefined);
    await answer(row.next ?? done);
    restart();
  }
  void ask(enter, { amount: 2 }, 7);
  void ask(enter, { amount: 3 }, 5);
  await wait(100);
  expect(questions).toHaveLength(row.asked);
  void ask(enter, { amount: 4 }, 5);
  await wait(100);
  expect(questions, 'Nobody is asked twice').toHaveLength(row.asked);
});

test.each([
  { what: 'that still waits', isWaiting: true, restarts: false, asked: 0 },
  { what: 'that still waits after a restart', isWaiting: true, restarts: true, asked: 0 },
  { what: 'that waits no more', isWaiting: false, restarts: false, asked: 1 },
  { what: 'of which the bank says nothing', isWaiting: undefined, restarts: false, asked: 1 },
])('whoever corrects a payment $what, after a try to confirm it, is asked: $asked', async (row) => {
  form = ['payment'];
  await confirmDraft('X', 5, 5);
  await answer('lost');
  if (row.restarts) restart();
  const correct = (amount: number) =>
    act((bank) =>
      bank.change(enter, {
        variables: { amount },
        select: (data) => data.result,
        pays: [payment(amount)],
        replaced: { draft: 'record X', isWaiting: row.isWaiting },
      }),
    );
  void correct(7);
  await answer({ result: { id: 'X' } });
  expect(questions).toHaveLength(row.asked);
});

test.each([false, true])(
  'after a correction that changes nothing, the first confirmation may still make the payment, restarted: %s',
  async (restarts) => {
    await confirmDraft('X', 5, 5);
    await answer('lost');
    if (restarts) restart();
    const enterAgain = (isWaiting: boolean) =>
      act((bank) =>
        bank.change(enter, {
          variables: { amount: 5 },
          select: (data) => data.result,
          pays: [payment(5)],
          replaced: { draft: 'record X', isWaiting },
        }),
      );
    void enterAgain(true);
    await answer({ result: { id: 'X' } });
    expect(questions).toEqual([]);
    void enterAgain(false);
    await wait(100);
    expect(questions).toHaveLength(1);
  },
);

const confirmBoth = (details: Partial<Change> = {}, pays = [payment(5), payment(6)]) =>
  act((bank) =>
    bank.change(
      { ...confirm, means: () => concludes('record X', 'record Y'), ...details },
      { variables: {}, select: (data) => data.result, pays },
    ),
  );

test('of two payments that were confirmed together without an answer, cancelling one leaves the question about the other', async () => {
  void confirmBoth();
  await answer('lost');
  void ask(cancel, { id: 'X' });
  await answer(done);
  void ask(enter, { amount: 5 }, 5);
  void ask(enter, { amount: 6 }, 6);
  await wait(100);
  expect(questions).toEqual([expect.stringContaining('6 EUR')]);
});

test('whoever repeats one of two payments without an answer is still asked about the other', async () => {
  void confirmBoth();
  await answer('lost');
  for (const amount of [5, 6]) {
    void ask(enter, { amount }, amount);
    await wait(100);
  }
  expect(questions).toHaveLength(2);
});

test.each([
  { what: 'payments', isPaid: true },
  { what: 'standing orders', isPaid: false },
])(
  'of two $what from one form without an answer, each is asked about when it is made again, and once beside another',
  async ({ isPaid }) => {
    form = ['form'];
    const send = (change: Change, amount: number) =>
      ask(change, { id: `${amount}`, amount }, isPaid ? amount : undefined, `${amount} EUR`);
    const enterAgain = async (amount: number) => {
      void send(enter, amount);
      await answer({ result: { id: `${amount}` } });
    };
    for (const amount of [5, 6]) {
      await enterAgain(amount);
      void send(confirm, amount);
      await answer('lost');
    }
    for (const amount of [7, 7, 5, 6]) await enterAgain(amount);
    expect(questions).toEqual([5, 6, 5, 6].map((amount) => expect.stringContaining(`${amount} EUR`)));
  },
);

test('payments that the bank has only accepted are asked about until it has made or refused them', async () => {
  void confirmBoth({ callerEndsDoubts: true });
  await answer(done);
  void ask(enter, { amount: 5 }, 5);
  await wait(100);
  expect(questions).toHaveLength(1);
  void endDoubts(['record X', 'record Y']);
  void ask(enter, { amount: 6 }, 6);
  await wait(100);
  expect(questions).toHaveLength(1);
});

test('a draft without an answer is found, not entered twice; entering the same after that makes a second one', async () => {
  const found: unknown[] = [];
  const enterAgain = () =>
    act((bank) =>
      bank.change(enter, {
        variables: { amount: 5 },
        select: (data) => data.result,
        findMade: async () => ({ id: 'X' }),
        onMade: (draft) => found.push(draft),
      }),
    );
  void enterAgain();
  await answer('lost');
  await enterAgain();
  expect([found, operations()]).toEqual([[{ id: 'X' }], ['enter']]);
  void enterAgain();
  await wait(100);
  expect(operations()).toEqual(['enter', 'enter']);
});

test.each([
  { what: 'was never made', found: false as const, operations: ['enter', 'enter'] },
  { what: 'can’t be looked up', found: undefined, operations: ['enter'] },
])(
  'entering a draft again after a lost answer, when the first $what',
  async ({ found, operations: expected }) => {
    const enterAgain = () =>
      act((bank) =>
        bank.change(enter, {
          variables: { amount: 5 },
          select: (data) => data.result,
          findMade: async () => found,
        }),
      );
    void enterAgain();
    await answer('lost');
    const again = enterAgain();
    await answer({ result: { id: 'X' } });
    expect([operations(), (await again).ok]).toEqual([expected, found === false]);
  },
);

test('a draft that was found after a lost answer is asked about once it may have been concluded', async () => {
  const find = (bank: Bank) =>
    bank.change(enter, {
      variables: { amount: 5 },
      select: (data) => data.result,
      findMade: async () => ({ id: 'X' }),
    });
  void act(find, 'Standing order');
  await answer('lost');
  void act(async (bank) => {
    await find(bank);
    return bank.change(confirm, { variables: { id: 'X' } });
  }, 'Standing order');
  await answer('lost');
  void act(find, 'Standing order');
  await wait(100);
  expect([operations(), questions.length]).toEqual([['enter', 'confirm', 'enter'], 1]);
});

test.each([
  ['enter', enter],
  ['order', order],
] as const)(
  'whoever asks twice to %s the same sends it once, also if there is no answer',
  async (operation, change) => {
    const outcomes = Promise.all([ask(change, { amount: 5 }), ask(change, { amount: 5 })]);
    await answer('lost');
    expect(operations()).toEqual([operation]);
    expect(await outcomes).toEqual(['unknown', 'unknown']);
  },
);

test('a failed signing leaves the question about an earlier one, which is asked once', async () => {
  for (const isRefused of [false, true, false]) {
    void ask(sign, { id: 'X' }, 5);
    await answer(done);
    if (isRefused) noteRefused('record X');
  }
  void ask(enter, { amount: 5 }, 5);
  await wait(100);
  expect(questions).toHaveLength(1);
});

test('a confirmation that is still on its way does not count as refused, and is not sent twice', async () => {
  void ask(confirm, { id: 'X' }, 5);
  await wait(100);
  noteRefused('record X');
  void ask(confirm, { id: 'X' }, 5);
  await answer(done);
  expect(operations()).toEqual(['confirm']);
});

test.each([
  { what: 'has only been entered', change: undefined, decision: undefined },
  { what: 'is being concluded', change: confirm, decision: 'unclear' },
  { what: 'has been concluded', change: confirm, answered: done, decision: 'decided' },
  { what: 'may have been concluded', change: confirm, answered: 'lost' as const, decision: 'unclear' },
  {
    what: 'couldn’t be concluded',
    change: confirm,
    answered: { result: false },
    decision: undefined,
  },
  { what: 'has been signed, but not accepted yet', change: sign, answered: done, decision: 'unclear' },
  { what: 'has been cancelled', change: cancel, answered: done, decision: 'decided' },
])('the decision on a draft that $what is $decision', async ({ change, ...row }) => {
  const entered = ask(enter, { amount: 5 });
  await answer({ result: { id: 'X' } });
  await entered;
  if (change) void ask(change, { id: 'X' });
  if (row.answered) await answer(row.answered);
  await wait(100);
  expect([findDecision('record X'), findDecision('record Y')]).toEqual([row.decision, undefined]);
});

test('two drafts of the same payment are both concluded', async () => {
  await confirmDraft('X', 5, 5);
  const second = ask(confirm, { id: 'Y' }, 5);
  await answer(done);
  expect(await second).toBe('done');
  expect(sent.slice(1).map(({ variables }) => variables)).toEqual([{ id: 'X' }, { id: 'Y' }]);
});

test.each(['lost' as const, done])(
  'of several quick changes of a record the last one stands, also if it repeats the first: %o',
  async (first) => {
    for (const amount of [41, 40, 41]) void ask(setLimit, { id: 'A', amount });
    void ask(setLimit, { id: 'B', amount: 41 });
    await wait(100);
    expect(sent.map(({ variables }) => variables)).toEqual([
      { id: 'A', amount: 41 },
      { id: 'B', amount: 41 },
    ]);
    await answer(first, 0);
    await answer(done);
    await answer(done);
    expect(sent.slice(2).map(({ variables }) => variables)).toEqual([
      { id: 'A', amount: 40 },
      { id: 'A', amount: 41 },
    ]);
  },
);

test('a card that was blocked and unblocked can be blocked again, whatever has happened to another', async () => {
  void ask(block, { id: 'A' });
  await answer('lost');
  void ask(unblock, { id: 'B' });
  await answer(done);
  void ask(unblock, { id: 'A' });
  await answer(done);
  void ask(block, { id: 'A' });
  await answer(done);
  expect(operations()).toEqual(['block', 'unblock', 'unblock', 'block']);
});

test.each([
  { what: 'was made', first: done, found: [undefined], next: 'v2' },
  { what: 'got no answer, and was found to be made', first: 'lost' as const, found: [true], next: 'v2' },
  {
    what: 'got no answer, and is found to be made only now',
    first: 'lost' as const,
    found: [undefined, true],
    next: 'v2',
  },
  // The new version is another phone's.
  { what: 'got no answer, and was never made', first: 'lost' as const, found: [false], next: 'v1' },
  { what: 'was refused', first: { result: false }, found: [false, true], next: 'v1' },
])(
  'an edit starts from version $next of the record if the edit before it $what',
  async ({ first, found, next }) => {
    let version = 'v1';
    const change = (amount: number, shown = 'v1') =>
      act((bank) =>
        withLatest(
          bank,
          {
            record: 'record A',
            shown,
            version: shown,
            reload: async () => (version ? { ok: true as const, data: version } : failure('network')),
          },
          (latest) =>
            bank.change(setLimit, {
              variables: { id: 'A', amount, version: latest },
              select: (data) => data.result,
              findMade: async () => (found.length > 1 ? found.shift() : found[0]),
            }),
        ),
      );
    void change(800);
    void change(300);
    await wait(RESPONSE_DEADLINE + 100);
    expect(sent).toHaveLength(1);
    expect(actions.filter(isOverdue), 'Both may be left').toHaveLength(2);
    version = 'v2';
    await answer(first);
    expect(sent.at(-1)?.variables).toMatchObject({ amount: 300, version: next });
    await answer(done);
    // The record is changed by another phone: the edit names the version that is shown, and gets refused.
    version = 'v4';
    void change(500, 'v3');
    await wait(100);
    expect(sent.at(-1)?.variables).toMatchObject({ amount: 500, version: 'v3' });
    await answer(done);
    version = '';
    expect(await change(400, 'v3'), 'A record that can’t be reloaded isn’t changed').toMatchObject({
      ok: false,
    });
    expect(sent).toHaveLength(3);
  },
);

test('an urgent change waits for no other, and the next one for both', async () => {
  const urgent = declare('block', (sent) => ({ ...sets(recordOf(sent), 'blocked'), isUrgent: true }));
  void ask(setLimit, { id: 'A', amount: 800 });
  await wait(100);
  void ask(urgent, { id: 'A' });
  await wait(100);
  const again = ask(urgent, { id: 'A' });
  await answer(done);
  expect(await again, 'Nor for itself').toBe('done');
  void ask(unblock, { id: 'A' });
  await answer(done, 1);
  expect(operations()).toEqual(['setLimit', 'block', 'block']);
  await answer(done, 0);
  expect(operations()).toEqual(['setLimit', 'block', 'block', 'unblock']);
});

test.each([
  { what: 'refused', answered: { result: false } },
  { what: 'lost', answered: 'lost' as const },
])('a change that is $what counts as made if its record shows it', async ({ answered }) => {
  let isLeft = false;
  const action = beginWait({ watchDeparture: () => () => isLeft });
  const onMade = vi.fn();
  const change = () =>
    createBank(action).change(setLimit, {
      variables: { id: 'A', amount: 300 },
      select: (data) => data.result,
      findMade: async () => true,
      onMade,
    });
  const present = change();
  await answer(answered);
  expect(await present).toMatchObject({ ok: true });

  const left = change();
  isLeft = true;
  await answer(answered);
  expect(await left).toMatchObject({ ok: false });
  expect(action.aftermath, 'Whoever has left hears the same').toEqual({ kind: 'made' });
  expect(onMade, 'What it has led to is remembered, too').toHaveBeenCalledTimes(2);
});

test.each([false, true])(
  'after a switch to another profile, a change is looked up in its own customer’s records: left %s',
  async (hasLeft) => {
    const profile = { ...getState().profile.currentProfile, customerNumber: 'own' };
    dispatch(selectProfile(profile));
    const record = toDocument<{ made: boolean }>(
      'query record($profileCustomerNumber: String) { made(customer: $profileCustomerNumber) }',
    );
    let isLeft = false;
    void createBank(beginWait({ watchDeparture: () => () => isLeft })).change(setLimit, {
      variables: { id: 'A', amount: 300 },
      select: (data) => data.result,
      findMade: async (reader) => {
        const found = await reader.query(record, { select: ({ made }) => made });
        return found.ok && found.data;
      },
    });
    await wait(100);
    dispatch(selectProfile({ ...profile, customerNumber: 'other' }));
    isLeft = hasLeft;
    await answer({ result: false });
    expect(sent.at(-1)).toMatchObject({ name: 'record', variables: { profileCustomerNumber: 'own' } });
  },
);

test('an edit whose user leaves while it waits for an earlier change never begins', async () => {
  void ask(setLimit, { id: 'A', amount: 800 });
  await wait(100);
  let isLeft = false;
  const action = beginWait({ watchDeparture: () => () => isLeft });
  const edit = vi.fn(async () => undefined);
  const edited = createBank(action).inTurn('record A', edit);
  isLeft = true;
  await answer(done);
  expect([await edited, edit.mock.calls]).toMatchObject([{ error: { kind: 'dropped' } }, []]);
  void ask(setLimit, { id: 'A', amount: 500 });
  await wait(100);
  expect(sent, 'Nor does it hold up others').toHaveLength(2);
});

test('a change that there was no time left to send is repeated without a question', async () => {
  const select = (data: { result: { id: string } | boolean }) => data.result;
  void act(async (bank) => {
    await bank.change(setLimit, { variables: { id: 'A', amount: 300 }, select });
    return bank.change(order, { variables: { amount: 5 }, select });
  });
  await wait(41_000);
  await answer(done);
  expect(operations()).toEqual(['setLimit']);
  void ask(order, { amount: 5 });
  await wait(100);
  expect([questions, operations()]).toEqual([[], ['setLimit', 'order']]);
});
