// On the way to a change, the bank refuses each request once, with a reason of its own, and then the signature fails in
// each way. Each time the user reads why, finds what they have entered, and goes on from there.
import { AsyncLocalStorage } from 'node:async_hooks';
import { fireEvent } from '@testing-library/react';
import { wait } from '@tests/app';
import { describePage, findControls, findFields, type Match, textsInFront } from '@tests/page';
import { expect, vi } from 'vitest';
import * as waits from '@/core/changes/waits';
import type { App, Change, Step } from './change';
import { attempt, isOffered, take, waitFor } from './steps';
import { openTrial, TOLD_WITHIN } from './trial';

/** What the bank isn't made to refuse, as "<change>: <request>", by why the user wouldn't read its reason. */
const unread = {
  'Without an answer, the payment counts as still waiting, and the user goes on.':
    /: getPendingMastercardPayments$/,
  'The card has these settings already, so they count as saved.': /^activateCardV2: modifyCard$/,
  'The bank may have paid, so the user hears that the outcome is unknown.':
    /: (getPaymentConfirmStatus|getConfirmPaymentsStatus)$/,
  'An identification is refused by a code, as the phone’s answers are.': /: .*\/(confirmation|authorize)\//,
};

/** Once refused, these are begun anew elsewhere: on the page of the shop. */
const BEGUN_ELSEWHERE = /^\/bio\/payment\//;

/** The status of a signature or an identification, for which the application asks until the user has decided. */
const POLL = /^(getSignStatus|getOVSignStatus|getPaymentConfirmStatus)$|\/status\//;

const phoneAnswers = ['refuse', 'wrongCode', 'noAnswer'] as const;
/** What the user reads when they haven't signed. */
const unsigned = {
  refuse: /Signing cancelled by user/,
  wrongCode: /wrong verification code/,
  noAnswer: /Time for entering PIN expired/,
};

const operationOf = async (request: Request): Promise<string> => {
  const { pathname } = new URL(request.url);
  return pathname.endsWith('/graphql') ? (await request.clone().json()).operationName : pathname;
};

/** Tells the requests that an action sends from those of the screens, which load by themselves. */
const watchActions = () => {
  const awaited = new AsyncLocalStorage<true>();
  const { sendAwaited } = waits;
  vi.spyOn(waits, 'sendAwaited').mockImplementation((send, action) =>
    sendAwaited((wait) => awaited.run(true, () => send(wait)), action),
  );
  return (operation: string) => {
    const action = waits.findActionUnderway();
    if (!action) return false;
    return (action.requestsUnderway > 0 && awaited.getStore() === true) || POLL.test(operation);
  };
};

/** Refuses each request once, but none while the user still has to read why the last one was refused. */
const refuseEach = ({ bank, person }: App, change: string) => {
  const refused: string[] = [];
  const answers = [...phoneAnswers];
  const isAwaited = watchActions();
  let reason: RegExp | undefined;

  bank.intercept(async (request, forward) => {
    const operation = await operationOf(request);
    if (reason || !isAwaited(operation)) return forward(request);
    const isRead = !Object.values(unread).some((pattern) => pattern.test(`${change}: ${operation}`));
    if (isRead && !refused.includes(operation)) {
      refused.push(operation);
      const text = `Refused because ${4711 + refused.length}`;
      reason = new RegExp(text);
      if (operation.startsWith('/')) return Response.json({ error: text }, { status: 422 });
      return Response.json({ data: null, errors: [{ message: '', localizedMessage: text }] });
    }
    const answer = POLL.test(operation) && answers.shift();
    if (answer) {
      refused.push(`PIN2: ${answer}`);
      // Whoever has refused to identify themselves needs no reason.
      reason = answer === 'refuse' && operation.startsWith('/') ? /failed/ : unsigned[answer];
      bank.world.phones.setAnswer(person.personalCode, answer);
    }
    return forward(request);
  });

  return {
    refused,
    reason: () => reason,
    goOn: () => {
      reason = undefined;
      bank.world.phones.setAnswer(person.personalCode, 'confirm');
    },
  };
};

const isPress = (step: Step): step is Match => typeof step !== 'function' && !Array.isArray(step);

const withoutSpaces = (text: string) => text.replace(/\s/g, '');

/** An amount gets its decimals and spaces while the field isn't edited. */
const expectKept = (steps: Step[]) => {
  for (const step of steps) {
    if (!Array.isArray(step)) continue;
    const [label, text] = step;
    const values = findFields(label).map(({ value }) => withoutSpaces(value));
    if (values.length > 0 && !values.some((value) => value.startsWith(withoutSpaces(text))))
      expect.fail(`"${text}" is lost in "${label}"\n\n${describePage()}`);
  }
};

/** What the user has chosen, without the ids that each try has of its own. */
const choicesIn = (variables: object) =>
  JSON.stringify(variables, (name, value) => (/(Id|Hash|agreementNumber)$/.test(name) ? undefined : value));

/** A code that wasn't sent can only be asked for anew. */
const RESEND = 'Resend the code.';
/** In milliseconds: a press that leads on has done so by then. */
const STEP = 1500;
/** Who needs more presses after a refusal is going round in circles. */
const MOST_PRESSES = 12;

const closeMessage = async () => {
  const close = findControls('Close').at(-1);
  if (close) fireEvent.click(close);
  await wait(STEP);
};

export const tryEachRefusal = async (change: Change) => {
  const { reach = [], commit } = change;
  const steps = [...reach, ...commit];
  const { app, isDone } = await openTrial({ ...change, reach: [], commit: [] });
  const { refused, reason, goOn } = refuseEach(app, change.operation);
  /** How many steps the user has taken so far, and which comes next: after a refusal, an earlier one. */
  let [taken, next, presses] = [0, 0, 0];

  const isRefused = () => reason() !== undefined;
  const isTold = () => textsInFront().some((text) => reason()?.test(text));
  const isReady = () => {
    const step = steps[next];
    if (typeof step === 'function') return !waits.isActionUnderway();
    return step ? isOffered(step) : isDone();
  };

  /** The user presses again what they can, and types nothing again. */
  const returnToOffered = async () => {
    const before = steps.slice(0, taken);
    expectKept(before);
    next = before.findLastIndex((step) => isPress(step) && isOffered(step));
    // What a function has done can only be done again.
    if (next < 0 && typeof before.at(-1) === 'function') next = --taken;
    if (next < 0 && isOffered(RESEND)) {
      await take(app, RESEND);
      next = taken;
    }
    // The way on starts at another screen, but nothing is typed again.
    if (next < 0 && change.retry?.some(Array.isArray) === false) {
      await attempt(app, change.retry, 4);
      taken = next = steps.length;
    }
    if (next < 0 || ++presses > MOST_PRESSES)
      expect.fail(`No way on since ${refused.at(-1)} was refused\n\n${describePage()}`);
  };

  while (next < steps.length || !isDone()) {
    for (let waited = 0; waited < TOLD_WITHIN && !isRefused() && !isReady(); waited++) await wait(1000);
    const step = steps[next];
    if (isRefused()) {
      await waitFor(`the reason why ${refused.at(-1)} was refused`, isTold, TOLD_WITHIN);
      goOn();
      presses = 0;
      if (BEGUN_ELSEWHERE.test(change.operation)) break;
      // After a fingerprint, other methods are offered beside the reason.
      if (['Smart-ID', 'Mobile-ID'].every(isOffered)) await take(app, 'Smart-ID');
      else {
        await closeMessage();
        await returnToOffered();
      }
    } else if (!isReady()) {
      // A refused first try may have left a draft, from which fewer steps lead to the end.
      if (taken > reach.length && isDone()) break;
      await returnToOffered();
    } else if (step) {
      next++;
      if (next > taken || isPress(step)) await take(app, step);
      taken = Math.max(taken, next);
      // A refusal comes before the next press.
      await wait(500);
    }
  }
  expect(refused.join()).toContain(change.operation);
  const [first, ...repeated] = app.bank.sent(change.operation).map(choicesIn);
  for (const choices of repeated) expect(choices, 'What the user has chosen is sent again').toBe(first);
};
