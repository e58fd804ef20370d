// Tests a request that moves money or changes an agreement against every way that it can fail.
import { act, fireEvent } from '@testing-library/react';
import { control, openApp, press, texts, type, until, wait } from '@tests/app';
import { describePage, findControls, findTexts, isDisabled, type Match } from '@tests/page';
import { describe, expect, test } from 'vitest';

export type App = Awaited<ReturnType<typeof openApp>>;

/** A control to press, a field and what to type into it, or anything else. */
export type Step = Match | [label: Match, text: string] | ((app: App) => unknown);

export type Change = {
  /** The mutation's name or, with a leading slash, a part of a REST path. */
  operation: string;
  /** Tells several rows of one operation apart. */
  of?: string;
  open?: Parameters<typeof openApp>[0];
  /** From the opened application to where the user decides. */
  reach?: Step[];
  /** The decision: the steps that send the request. */
  commit: Step[];
  /** After a failure, where that differs from `commit`. */
  retry?: Step[];
  /** How the user might repeat the change after a lost response, where that differs from `retry`. */
  repeat?: Step[];
  /** The response that means "no", where that isn't `false`. */
  no?: unknown;
  /** Read from the bank's state. Each time that the request takes effect, it changes by one. */
  effect: (app: App) => number | boolean;
  /** How the screen says that the change was made. */
  done: Match | (() => boolean);
};

/** A `no` for an operation whose every result means success. */
export const NO_DATA = Symbol();

const REASON = 'The bank says no.';
const FAILURE = /fail|error|unsuccessful|incorrect|The bank says no/i;
const UNKNOWN = /We could not find out whether/;

/** In seconds: longer than a signing and all retries of a request. */
const LONGEST_WAIT = 120;

export const customersOf = ({ person }: App) => person.roles.map(({ customer }) => customer);

/** Counts the bookings of that amount in the whole bank. */
export const bookingsOf =
  (cents: number) =>
  ({ bank }: App) =>
    bank.world.ledger
      .accounts()
      .flatMap(({ bookings }) => bookings)
      .filter((booking) => booking.cents === cents).length;

const waitFor = (what: string, holds: () => boolean) =>
  until(() => {
    if (!holds()) throw new Error();
  }, LONGEST_WAIT).catch(() => expect.fail(`Waited in vain for ${what}\n\n${describePage()}`));

const take = (app: App, step: Step) => {
  if (typeof step === 'function') return step(app);
  return Array.isArray(step) ? type(...step) : press(step);
};

const walk = async (app: App, steps: Step[] = []) => {
  for (const step of steps) await take(app, step);
};

const offered = (name: Match) => findControls(name).find((found) => !isDisabled(found));

/** Goes as far as the screen lets the user: a finished form may be gone. */
const attempt = async (app: App, steps: Step[], within: number) => {
  for (const step of steps) {
    const isPress = typeof step !== 'function' && !Array.isArray(step);
    const isOffered = () => !isPress || offered(step) !== undefined;
    for (let waited = 0; waited < within && !isOffered(); waited++) await wait(1000);
    if (!isOffered()) return;
    if (!isPress) await take(app, step);
    else {
      await wait(500);
      const target = offered(step);
      if (target) fireEvent.click(target);
    }
  }
};

const pressTwice = async (app: App, step: Step) => {
  if (typeof step === 'function' || Array.isArray(step)) return take(app, step);
  await waitFor(`"${step}"`, () => offered(step) !== undefined);
  await wait(500);
  const { element } = await control(step);
  // One batch: the second press comes before the first has rendered anything.
  act(() => {
    fireEvent.click(element);
    fireEvent.click(element);
  });
};

const start = async (change: Change) => {
  const { operation, done } = change;
  const app = await openApp(change.open);
  await walk(app, change.reach);
  const before = Number(change.effect(app));
  const isDone = () => (typeof done === 'function' ? done() : findTexts(done).length > 0);

  /** Runs the steps and collects the new texts on the screen, until it shows a result. */
  const observe = async (steps: Step[]) => {
    await wait(500);
    const old = new Set(texts());
    const sentBefore = app.bank.sent(operation).length;
    await walk(app, steps);
    await waitFor('the request', () => app.bank.sent(operation).length > sentBefore);
    const said = new Set<string>();
    let claimsSuccess = false;
    const look = () => {
      for (const text of texts()) if (!old.has(text)) said.add(text);
      claimsSuccess ||= isDone();
      const says = (pattern: RegExp) => [...said].some((text) => pattern.test(text));
      return { claimsSuccess, claimsFailure: says(FAILURE), admitsDoubt: says(UNKNOWN) };
    };
    await waitFor('a verdict', () => Object.values(look()).includes(true));
    await wait(1500);
    const verdict = { ...look(), page: describePage() };
    const isMessageOpen = texts().some(
      (text) => said.has(text) && (FAILURE.test(text) || UNKNOWN.test(text)),
    );
    if (isMessageOpen && offered('Close')) await press('Close', { index: -1 });
    return verdict;
  };

  return { app, isDone, observe, effects: () => Math.abs(Number(change.effect(app)) - before) };
};

const tryRefusalsThenTwice = async (change: Change) => {
  const { operation, commit, retry = commit, no = false } = change;
  const { app, isDone, observe, effects } = await start(change);
  const { bank } = app;
  const failed = { claimsSuccess: false, claimsFailure: true, admitsDoubt: false };
  const isRest = operation.startsWith('/');

  if (isRest) bank.fail(operation, { status: 403 });
  else bank.refuse(operation, { localizedMessage: REASON });
  const refused = await observe(commit);
  expect(refused, refused.page).toMatchObject(failed);

  const denial = isRest ? Object(no) : { [operation]: no };
  bank.answer(operation, no === NO_DATA ? null : denial);
  const denied = await observe(retry);
  expect(denied, denied.page).toMatchObject(failed);
  expect(effects()).toBe(0);

  const sentBefore = bank.sent(operation).length;
  const release = bank.hold(operation);
  for (const step of retry) await pressTwice(app, step);
  await waitFor('the request', () => bank.sent(operation).length > sentBefore);
  await attempt(
    app,
    commit.filter((step) => typeof step !== 'function'),
    0,
  );
  release();
  await waitFor('the success', isDone);
  await wait(3000);
  expect({ requests: bank.sent(operation).length - sentBefore, effects: effects() }).toEqual({
    requests: 1,
    effects: 1,
  });
};

const tryLoss = async (change: Change) => {
  const { operation, commit, retry = commit, repeat = retry } = change;
  const { app, observe, effects } = await start(change);

  // The result is "outcome unknown" or, where the application has since checked with the bank, a success.
  app.bank.lose(operation, { afterEffect: true });
  const lost = await observe(commit);
  expect(lost, lost.page).toMatchObject({ claimsFailure: false });
  expect(effects()).toBe(1);

  app.bank.restore();
  await attempt(app, repeat, 4);
  await wait(6000);
  expect(effects(), 'Repeated after the loss').toBe(1);
};

export const tryChanges = (changes: Change[]) => {
  for (const change of changes)
    describe([change.operation, change.of].filter(Boolean).join(' of '), () => {
      test('handles a refusal, a false response and a double press', () => tryRefusalsThenTwice(change));
      test('takes effect once when every response is lost and it is repeated', () => tryLoss(change));
    });
};
