// One opened application, in which a change is tried several times.
import { fireEvent } from '@testing-library/react';
import { navigate, openApp, openLink, press, pressBackKey, wait } from '@tests/app';
import { describePage, findControls, findTexts, isBusy, textsInFront } from '@tests/page';
import { expect } from 'vitest';
import type { Change, Step } from './change';
import { attempt, BY_NAME, DOUBT, isOffered, leave, take, waitFor, walk } from './steps';

const FAILURE =
  /fail|error|unsuccessful|incorrect|no internet|no such|changed (in the )?mean(time|while)|The bank says no/i;
const OVERDUE = /not answered yet/;

// In seconds.
/** For the clock's steps, and a dialog that closes before the message. */
const MARGIN = 2;
export const TOLD_WITHIN = 15 + MARGIN;
export const ENDS_WITHIN = 45 + MARGIN;

export const FAILED = { claimsSuccess: false, claimsFailure: true, admitsDoubt: false, isBusy: false };

export const openTrial = async (change: Change) => {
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
        says,
        claimsSuccess,
        claimsFailure: says(FAILURE),
        admitsDoubt: says(DOUBT),
        isOverdue: says(OVERDUE),
        isNamed: says(BY_NAME),
      };
    };
  };

  const closeMessage = async () => {
    const isOpen = textsInFront().some((text) => FAILURE.test(text) || DOUBT.test(text));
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
    const verdict = { ...look(), isBusy: isBusy(), page: describePage() };
    await closeMessage();
    return verdict;
  };

  /** Runs the steps until the screen tells a result, whichever of their requests has ended it. */
  const decide = async (steps: Step[], reason = FAILURE) => {
    await wait(500);
    const look = listen();
    const isTold = () => look().says(reason) || isDone();
    for (const step of steps) {
      await waitFor(`a message, or "${step}"`, () => isTold() || isOffered(step), TOLD_WITHIN);
      if (isTold()) break;
      await take(app, step);
    }
    await waitFor('a message', isTold, TOLD_WITHIN);
    await wait(1500);
    const verdict = { ...look(), isBusy: isBusy() };
    await closeMessage();
    // Closes a question that the failure has left open.
    if (!isDone() && isOffered('Confirm') && !steps.slice(0, 1).every(isOffered)) await pressBackKey();
    return verdict;
  };

  /** Runs the steps, which end in a failure. */
  const fail = async (steps: Step[], reason = FAILURE) => {
    expect(await decide(steps, reason), describePage()).toMatchObject(FAILED);
    expect(effects()).toBe(0);
  };

  /** Sends the decision, and waits until the user is told that they may leave. Returns when it was sent. */
  const sendSlowly = async () => {
    const look = listen();
    await send(change.commit);
    const sentAt = Date.now();
    const isTold = () => look().isOverdue || look().admitsDoubt;
    await waitFor('a word about the wait', isTold, TOLD_WITHIN);
    if (look().admitsDoubt) await closeMessage();
    return sentAt;
  };

  /** Sends the decision, and leaves when told that the user may. Returns when it was sent. */
  const sendAndLeave = async () => {
    const sentAt = await sendSlowly();
    await walk(app, change.cancel);
    await leave();
    return sentAt;
  };

  /** From the tabs to where the user decides, as far as what has been done lets them. */
  const returnToDecision = async () => {
    if (open?.route) await navigate(...open.route);
    else if (open?.link) await openLink(open.link);
    else await press('Home');
    await attempt(app, change.reopen ?? reach ?? [], 4);
  };

  return {
    app,
    change,
    isDone,
    listen,
    closeMessage,
    send,
    observe,
    decide,
    fail,
    sendSlowly,
    sendAndLeave,
    returnToDecision,
    effects,
  };
};

export type Trial = Awaited<ReturnType<typeof openTrial>>;
