// Tests a request that changes something at the bank against every way that it can fail.
import { newId } from '@bank/server/values';
import { act, fireEvent } from '@testing-library/react';
import { control, navigate, openApp, openLink, press, pressBackKey, type, until, wait } from '@tests/app';
import {
  describePage,
  findControls,
  findFields,
  findTexts,
  isDisabled,
  type Match,
  textsInFront,
} from '@tests/page';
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
  /** From the tabs back to it, where an earlier try has changed the way. */
  reopen?: Step[];
  /** Withdraws the request while the bank is silent, where that is the way out. */
  cancel?: Step[];
  /** The decision: the steps that send the request. */
  commit: Step[];
  /** After a failure, where that differs from `commit`. */
  retry?: Step[];
  /** How the user might repeat the change after a lost response, where that differs from `retry`. */
  repeat?: Step[];
  /** The response that means "no", where that isn't `false`. */
  no?: unknown;
  /**
   * Changes the record behind the application's back, so that the bank refuses the version that the screen shows.
   * Without it, the request names no version.
   */
  outdate?: (app: App) => void;
  /** Read from the bank's state. Each time that the request takes effect, it changes by one. */
  effect: (app: App) => number | boolean;
  /** How the screen says that the change was made. */
  done: Match | (() => boolean);
  /** What the application doesn't handle yet. The test fails once it does. */
  knownFailures?: Trouble[];
};

/** A `no` for an operation whose every result means success. */
export const NO_DATA = Symbol();

const REASON = 'The bank says no.';
const FAILURE =
  /fail|error|unsuccessful|incorrect|no internet|no such|changed (in the )?mean(time|while)|The bank says no/i;
const OVERDUE = /not answered yet/;
const UNKNOWN = /We could not find out whether/;

// In seconds.
/** For the clock's steps, and a dialog that closes before the message. */
const MARGIN = 2;
const TOLD_WITHIN = 15 + MARGIN;
const ENDS_WITHIN = 45 + MARGIN;
/** Longer than a signing. */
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

/** Gives the records a new version, as a change by somebody else does. */
export const renew = (records: { hash: string }[]) => {
  for (const record of records) record.hash = newId();
};

const waitFor = (what: string, holds: () => boolean, seconds = LONGEST_WAIT) =>
  until(() => {
    if (!holds()) throw new Error();
  }, seconds).catch(() => expect.fail(`Waited ${seconds} s in vain for ${what}\n\n${describePage()}`));

const take = (app: App, step: Step) => {
  if (typeof step === 'function') return step(app);
  return Array.isArray(step) ? type(...step) : press(step);
};

export const walk = async (app: App, steps: Step[] = []) => {
  for (const step of steps) await take(app, step);
};

const offered = (name: Match) => findControls(name).find((found) => !isDisabled(found));

const isOffered = (step: Step) => {
  if (typeof step === 'function') return true;
  return Array.isArray(step) ? findFields(step[0]).length > 0 : offered(step) !== undefined;
};

/** Goes as far as the screen lets the user: a finished form may be gone. */
const attempt = async (app: App, steps: Step[], within: number) => {
  for (const step of steps) {
    for (let waited = 0; waited < within && !isOffered(step); waited++) await wait(1000);
    if (!isOffered(step)) return;
    if (typeof step === 'function' || Array.isArray(step)) await take(app, step);
    else {
      await wait(500);
      const target = offered(step);
      if (target) fireEvent.click(target);
    }
  }
};

const pressTwice = async (app: App, step: Step) => {
  if (typeof step === 'function' || Array.isArray(step)) return take(app, step);
  await waitFor(`"${step}"`, () => isOffered(step));
  await wait(500);
  const { element } = await control(step);
  // One batch: the second press comes before the first has rendered anything.
  act(() => {
    fireEvent.click(element);
    fireEvent.click(element);
  });
};

/** Back to the tabs, by the phone's key. What has been typed may be given up on the way. */
const leave = async () => {
  for (let presses = 0; presses < 8 && !isOffered('Home'); presses++) {
    await pressBackKey();
    await wait(500);
    if (isOffered('Yes')) await press('Yes');
  }
  await waitFor('a way out', () => isOffered('Home'), 1);
};

const FAILED = { claimsSuccess: false, claimsFailure: true, admitsDoubt: false };

const start = async (change: Change) => {
  const { operation, open, reach, done } = change;
  const app = await openApp(open);
  await walk(app, reach);
  await waitFor('the decision', () => change.commit.slice(0, 1).every(isOffered));
  const before = Number(change.effect(app));
  const isDone = () => (typeof done === 'function' ? done() : findTexts(done).length > 0);

  const effects = () => Math.abs(Number(change.effect(app)) - before);

  /** Collects what the screen says from now on, but for what lies behind a modal. */
  const listen = () => {
    const old = new Set(textsInFront());
    const said = new Set<string>();
    let claimsSuccess = false;
    return () => {
      for (const text of textsInFront()) if (!old.has(text)) said.add(text);
      claimsSuccess ||= isDone();
      const says = (pattern: RegExp) => [...said].some((text) => pattern.test(text));
      return {
        claimsSuccess,
        claimsFailure: says(FAILURE),
        admitsDoubt: says(UNKNOWN),
        isOverdue: says(OVERDUE),
      };
    };
  };

  const closeMessage = async () => {
    const isOpen = textsInFront().some((text) => FAILURE.test(text) || UNKNOWN.test(text));
    await wait(500);
    const button = isOpen && findControls('Close').at(-1);
    if (button) fireEvent.click(button);
  };

  const send = async (steps: Step[]) => {
    const sentBefore = app.bank.sent(operation).length;
    await walk(app, steps);
    await waitFor('the request', () => app.bank.sent(operation).length > sentBefore);
  };

  /** Runs the steps, and returns what the screen then says about their result. */
  const observe = async (steps: Step[]) => {
    await wait(500);
    const look = listen();
    await send(steps);
    const hasResult = () => {
      const { claimsSuccess, claimsFailure, admitsDoubt } = look();
      return claimsSuccess || claimsFailure || admitsDoubt;
    };
    await waitFor('a result', hasResult, ENDS_WITHIN);
    await wait(1500);
    const verdict = { ...look(), page: describePage() };
    await closeMessage();
    return verdict;
  };

  /** Runs the steps until the screen reports a failure, whichever request of theirs it comes from. */
  const fail = async (steps: Step[]) => {
    await wait(500);
    const look = listen();
    const isTold = () => look().claimsFailure;
    for (const step of steps) {
      await waitFor(`a message, or "${step}"`, () => isTold() || isOffered(step), TOLD_WITHIN);
      if (isTold()) break;
      await take(app, step);
    }
    await waitFor('a message', isTold, TOLD_WITHIN);
    await wait(1500);
    expect(look(), describePage()).toMatchObject(FAILED);
    expect(effects()).toBe(0);
    await closeMessage();
    // A question that the failure has left open.
    if (isOffered('Confirm') && !steps.slice(0, 1).every(isOffered)) await pressBackKey();
  };

  /** From the tabs to where the user decides. */
  const returnToDecision = async () => {
    if (open?.route) await navigate(...open.route);
    else if (open?.link) await openLink(open.link);
    else await press('Home');
    await walk(app, change.reopen ?? reach);
  };

  return { app, change, isDone, listen, closeMessage, send, observe, fail, returnToDecision, effects };
};

type Started = Awaited<ReturnType<typeof start>>;

/** Each leaves the user where they can decide again. */
const troubles = {
  offline: async ({ app, change, fail }: Started) => {
    await wait(1000);
    app.setOnline(false);
    await fail(change.commit);
    app.setOnline(true);
    await attempt(app, ['Start again'], 0);
  },

  outdated: async ({ app, change, fail }: Started) => {
    await wait(1000);
    change.outdate?.(app);
    await fail(change.retry ?? change.commit);
  },

  silence: async ({ app, change, listen, closeMessage, send, returnToDecision, effects }: Started) => {
    const { bank } = app;
    bank.hold(change.operation);
    await wait(500);
    const look = listen();
    await send(change.commit);
    const sentAt = Date.now();
    const isTold = () => look().isOverdue || look().admitsDoubt;
    await waitFor('a word about the wait', isTold, TOLD_WITHIN);
    if (look().admitsDoubt) await closeMessage();
    await walk(app, change.cancel);
    await leave();
    const left = ENDS_WITHIN - (Date.now() - sentAt) / 1000;
    if (!change.cancel) await waitFor('an end', () => look().admitsDoubt || look().claimsFailure, left);
    bank.restore();
    expect(effects()).toBe(0);
    await closeMessage();
    await leave();
    await returnToDecision();
  },
};

type Trouble = keyof typeof troubles;

const meet = async (trouble: Trouble, started: Started) => {
  if (!started.change.knownFailures?.includes(trouble)) await troubles[trouble](started);
};

const tryFailuresThenTwice = async (change: Change) => {
  const { operation, commit, retry = commit, outdate, no = false } = change;
  const started = await start(change);
  const { app, isDone, observe, effects } = started;
  const { bank } = app;
  const isRest = operation.startsWith('/');

  await meet('offline', started);

  if (isRest) bank.fail(operation, { status: 403 });
  else bank.refuse(operation, { localizedMessage: REASON });
  const refused = await observe(commit);
  expect(refused, refused.page).toMatchObject(FAILED);

  const denial = isRest ? Object(no) : { [operation]: no };
  bank.answer(operation, no === NO_DATA ? null : denial);
  const denied = await observe(retry);
  expect(denied, denied.page).toMatchObject(FAILED);
  expect(effects()).toBe(0);

  bank.restore();
  if (outdate) await meet('outdated', started);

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

const tryUnknownOutcomes = async (change: Change) => {
  const { operation, commit, retry = commit, repeat = retry } = change;
  const started = await start(change);
  const { app, observe, effects } = started;

  await meet('silence', started);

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

const tryKnownFailure = async (trouble: Trouble, change: Change) => {
  const started = await start(change);
  const { app, isDone, effects } = started;
  await troubles[trouble](started);
  await walk(app, change.commit);
  await waitFor('the success', isDone);
  expect(effects()).toBe(1);
};

export const tryChanges = (changes: Change[]) => {
  for (const change of changes)
    describe([change.operation, change.of].filter(Boolean).join(' of '), () => {
      test('fails plainly offline, refused, denied or outdated, and is then sent once by a double press', () =>
        tryFailuresThenTwice(change));
      test('lets the user leave while the bank is silent, and takes effect once however often it is repeated', () =>
        tryUnknownOutcomes(change));
      for (const trouble of change.knownFailures ?? [])
        test.fails(`known failure: ${trouble}`, () => tryKnownFailure(trouble, change));
    });
};
