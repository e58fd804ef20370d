// The whole line is gone for a minute, as in a lift, and the phone doesn't notice.
import { currentRoute, wait } from '@tests/app';
import { describePage, textsInFront } from '@tests/page';
import { expect } from 'vitest';
import { goBack, isOffered, leave, repeat, waitFor } from './steps';
import { TOLD_WITHIN, type Trial } from './trial';

/** In milliseconds. */
const OUTAGE = 60_000;

const whatIsInFront = () => [currentRoute()?.key, ...textsInFront()].join();

/** The line is lost with the request or, if `isMade`, with its answer. */
export const tryOutage = async (trial: Trial, isMade: boolean) => {
  const { app, change, listen, send, returnToDecision, effects } = trial;
  const { operation, cancel, commit, retry = commit, again = retry, reopen } = change;
  const { bank } = app;
  // A signing makes nothing before the user has signed.
  const isDone = isMade && !cancel;
  const answer = isDone ? 'No' : 'Yes';
  bank.on(operation, async (request, forward) => {
    if (isMade) await forward(request);
    bank.loseConnection();
    throw new TypeError('Failed to fetch');
  });
  await wait(500);
  const look = listen();
  await send(commit);
  const lostAt = Date.now();
  /** Messages close by themselves. */
  const listenUntil = async (time: number) => {
    while (Date.now() < time) {
      look();
      await wait(1000);
    }
  };
  const isTold = () => {
    const { isOverdue, admitsDoubt, claimsFailure, claimsSuccess } = look();
    return isOverdue || admitsDoubt || claimsFailure || claimsSuccess;
  };
  await waitFor('a word about it', isTold, TOLD_WITHIN);
  await listenUntil(lostAt + TOLD_WITHIN * 1000);
  if (isDone) expect(look().claimsFailure, describePage()).toBe(false);
  else {
    // The user tries again, in vain.
    await repeat(app, commit, answer);
    await wait(TOLD_WITHIN * 1000);
  }
  if (!isOffered('Home')) {
    const before = whatIsInFront();
    await goBack();
    expect(whatIsInFront(), 'Locked in').not.toBe(before);
    await leave();
  }
  await listenUntil(lostAt + OUTAGE);
  bank.restore();
  await listenUntil(Date.now() + 15_000);
  if (isDone) expect(look().says(/: not done/), describePage()).toBe(false);
  expect(effects()).toBe(isDone ? 1 : 0);

  if (reopen?.length === 0 || change.repeat?.length === 0) return;
  await returnToDecision();
  await repeat(app, isDone ? again : commit, answer);
  expect(effects(), `Repeated\n\n${describePage()}`).toBe(1);
};
