// Tests a place that starts a change against every way that it can fail.
import { field, see, until, wait } from '@tests/app';
import { describe, expect, test } from 'vitest';
import { type Change, NO_DATA } from './change';
import { attempt, leave, pressTwice, waitFor, walk } from './steps';
import { ENDS_WITHIN, FAILED, openTrial, TOLD_WITHIN, type Trial } from './trial';

const REASON = 'The bank says no.';

// Each of these leaves the user where they can decide again.

const tryOffline = async ({ app, change, fail }: Trial) => {
  await wait(1000);
  app.setOnline(false);
  await fail(change.commit, /no internet connection/i);
  app.setOnline(true);
  await attempt(app, ['Start again'], 0);
};

const tryOutdated = async ({ app, change, fail }: Trial) => {
  await wait(1000);
  const { elsewhere, commit, retry = commit, shows } = change;
  await elsewhere?.(app);
  await fail(retry);
  if (Array.isArray(shows)) await until(async () => expect((await field(shows[0])).value).toBe(shows[1]));
  else if (shows) await see(shows);
};

const tryRefusals = async ({ app: { bank }, change, observe, effects }: Trial) => {
  const { operation, commit, retry = commit, no = false } = change;
  const isRest = operation.startsWith('/');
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
};

const trySilence = async (trial: Trial) => {
  const { app, change, listen, closeMessage, send, returnToDecision, effects } = trial;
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
};

const tryTwoPresses = async ({ app, change, isDone, effects }: Trial) => {
  const { bank } = app;
  const { operation, commit, retry = commit, keeps } = change;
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
  if (keeps) expect(keeps(app), 'The change made elsewhere is still there').toBe(true);
};

const tryLoss = async ({ app, change, observe, effects }: Trial) => {
  const { operation, commit, retry = commit, repeat = retry } = change;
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
      test('fails plainly offline, refused, denied or outdated, and is then sent once by a double press', async () => {
        const trial = await openTrial(change);
        await tryOffline(trial);
        await tryRefusals(trial);
        if (change.elsewhere) await tryOutdated(trial);
        await tryTwoPresses(trial);
      });

      test('lets the user leave while the bank is silent, and takes effect once however often it is repeated', async () => {
        const trial = await openTrial(change);
        await trySilence(trial);
        await tryLoss(trial);
      });
    });
};
