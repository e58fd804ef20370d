// The bank has made the change, but its answer is lost.
import { wait } from '@tests/app';
import { describePage } from '@tests/page';
import { expect } from 'vitest';
import type { Step } from './change';
import { attempt, insist, leave, waitFor, walk } from './steps';
import type { Trial } from './trial';

/** The connection is lost once the change has been made, or a gateway answers in the bank's place, with this status. */
export type Loss = 'connection' | 408 | 429 | 504;

export const tryLoss = async ({ app, change, observe, effects }: Trial, loss: Loss) => {
  const { bank } = app;
  const { operation, commit, retry = commit, repeat = retry } = change;
  // The result is "outcome unknown" or, where the application has since checked with the bank, a success.
  if (loss === 'connection') bank.lose(operation, { afterEffect: true });
  else
    bank.on(operation, async (request, forward) => {
      await forward(request);
      return Response.json({ message: 'Try again later' }, { status: loss });
    });
  const lost = await observe(commit);
  expect(lost, lost.page).toMatchObject({ claimsFailure: false });
  expect(effects()).toBe(1);

  bank.restore();
  await attempt(app, repeat, 4);
  await wait(6000);
  expect(effects(), 'Repeated after the loss').toBe(1);
};

/** Undone after its answer was lost, a change is made anew, even if the bank remembers the request's id. */
export const tryUndone = async (trial: Trial, undo: Step[]) => {
  const { app, change, observe, listen, returnToDecision, effects } = trial;
  await app.bank.demo('conditions', { remembersIds: true });
  app.bank.lose(change.operation, { afterEffect: true });
  await observe(change.commit);
  expect(effects()).toBe(1);
  app.bank.restore();
  await leave();
  await walk(app, undo);
  await waitFor('its end', () => effects() === 0, 10);
  await wait(3000);

  await leave();
  await returnToDecision();
  const look = listen();
  await attempt(app, change.commit, 4);
  await waitFor('a result', () => look().claimsSuccess || look().isNamed || look().claimsFailure, 30);
  expect(effects(), `Made anew\n\n${describePage()}`).toBe(1);
  expect(look().claimsSuccess, describePage()).toBe(true);
};

/** After a lost answer, the user enters the same payment in another way: it is made again only on a yes. */
export const tryOtherwise = async ({ app, change, observe, effects }: Trial, otherwise: Step[]) => {
  app.bank.lose(change.operation, { afterEffect: true });
  const { admitsDoubt } = await observe(change.commit);
  expect(effects()).toBe(1);
  app.bank.restore();
  await leave();
  const questions = await insist(app, otherwise);
  // A user who knows that the first was made wants another, and isn't asked.
  expect(questions, `Asked by name\n\n${describePage()}`).toHaveLength(admitsDoubt ? 1 : 0);
  await waitFor('the second payment', () => effects() === 2, 10);
};
