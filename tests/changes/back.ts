// A user who is told that they may leave goes one step back, stays there, and hears the late answer.
import { ordersAt } from '@bank/features/payments/orders';
import { wait } from '@tests/app';
import { describePage } from '@tests/page';
import { expect } from 'vitest';
import { type Change, customersOf, type ShownAmount, type Step } from './change';
import { attempt, goBack, isOffered, leave, repeat, waitFor } from './steps';
import type { Trial } from './trial';

/** In milliseconds: the bank's answer comes long after the user was told that they may leave. */
const LATE = 30_000;

/** These rows can't give another value from one step back. */
const UNCORRECTED = [
  // The new PIN has to be entered from the beginning.
  'changeCardPin',
  // It finds the agreement by the name that it changes.
  'modifyEBillAgreement',
  // Whoever has decided isn't asked again.
  'updateConsents',
];

/** The user hears that it is still to be signed, and may conclude another beside it. */
const DRAFTS = ['initiateDepositV2'];

const sendAndGoBack = async ({ app, change, listen, sendSlowly, effects }: Trial) => {
  app.bank.answerLate(change.operation, LATE, { once: true });
  await wait(500);
  const look = listen();
  await sendSlowly();
  await goBack();
  if (!change.cancel) await waitFor('the late answer', () => look().isNamed || look().claimsSuccess, 30);
  await wait(3000);
  expect(look().claimsFailure, describePage()).toBe(false);
  expect(effects()).toBe(change.cancel ? 0 : 1);
};

/** The steps that are left from where the user stands. */
const findRest = ({ reach = [], reopen = reach }: Change, decision: Step[] = []) => {
  const steps = [...reopen, ...decision];
  const next = steps.findLastIndex((step) => typeof step !== 'function' && isOffered(step));
  return next < 0 ? [] : steps.slice(next);
};

/** What has been made is made again only on a yes. Whoever has to fill in the form anew wants another. */
const pressAgain = async ({ app, change, effects }: Trial) => {
  const { operation, commit } = change;
  const rest = findRest(change, commit);
  if (rest.some(Array.isArray) || DRAFTS.includes(operation)) return;
  const sent = app.bank.sent(operation);
  const question = await repeat(app, rest, 'No');
  if (question) expect(app.bank.sent(operation)).toEqual(sent);
  // A switch that is pressed again goes off.
  expect(effects(), `Made again\n\n${describePage()}`).toBeLessThan(2);
};

/** Another amount is paid beside the first only on a yes, too. */
const payAnotherAmount = async ({ app, change, effects }: Trial, { effect }: ShownAmount) => {
  const amount: Step = ['Amount', '97,17'];
  if (!isOffered(amount)) return;
  const question = await repeat(app, [amount, ...findRest(change, change.commit)], 'No');
  expect({ question, made: effects(), more: effect(app, 97_17) }, describePage()).toEqual({
    question: expect.stringContaining('97,17'),
    made: 1,
    more: 0,
  });
};

const STAYS = /stays on the Payments page|may be waiting on the Payments page/;

/** A payment is said to wait only while one does. */
const leaveInformed = async ({ app }: Trial) => {
  const questions = await leave();
  const isWaiting = customersOf(app).some((customer) => ordersAt(customer, 'unconfirmed').length > 0);
  if (!isWaiting) expect(questions.join('\n')).not.toMatch(STAYS);
};

export const tryOneStepBack = async (trial: Trial) => {
  const { app, change } = trial;
  const { operation, anew, shown } = change;
  await sendAndGoBack(trial);
  if (anew && !UNCORRECTED.includes(operation)) {
    await attempt(app, [...findRest(change), ...anew.commit], 4);
    await wait(10_000);
    expect(anew.stands(app), describePage()).toBe(true);
  } else await pressAgain(trial);
  if (shown) await payAnotherAmount(trial, shown);
  await leaveInformed(trial);
};
