// Tests a place that starts a change against every way that it can fail.
import { currentRoute, field, pressBackKey, see, until, wait } from '@tests/app';
import { describePage } from '@tests/page';
import { describe, expect, test } from 'vitest';
import { bankSchema } from '../../scripts/bankSchema.ts';
import { tryOneStepBack } from './back';
import { type Change, NO_DATA, type Step } from './change';
import { tryOutage } from './line';
import { type Loss, tryLoss, tryOtherwise, tryUndone } from './loss';
import { tryEachRefusal } from './refusals';
import { tryRoles } from './roles';
import { tryShown } from './shown';
import { attempt, isOffered, pressTwice, repeat, waitFor, walk } from './steps';
import { ENDS_WITHIN, FAILED, openTrial, type Trial } from './trial';

/** Whether the result says nothing: only an error then means that the change wasn't made. */
const isUnread = (operation: string) =>
  String(bankSchema.getMutationType()?.getFields()[operation]?.type) === 'Unread';

const REASON = 'The bank says no.';

// Each of these leaves the user where they can decide again.

/** A question, or a choice that follows it. */
const isAnswer = (step: Step) =>
  typeof step !== 'function' && /\b(Yes|Agree|Immediately)\b/.test(String(step));

/** Closing a question isn't a yes: nothing is sent. */
const tryDeclining = async ({ app, change: { operation, commit }, returnToDecision, effects }: Trial) => {
  const sentBefore = app.bank.sent(operation).length;
  for (const [index, step] of commit.entries()) {
    if (index === 0 || !isAnswer(step)) continue;
    await wait(500);
    await walk(app, commit.slice(0, index));
    await waitFor(`"${step}"`, () => isOffered(step));
    await wait(500);
    await pressBackKey();
    await wait(1500);
    if (!commit.slice(0, 1).every(isOffered)) await returnToDecision();
    expect(app.bank.sent(operation)).toHaveLength(sentBefore);
    expect(effects()).toBe(0);
  }
};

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
  if (isUnread(operation)) bank.refuse(operation);
  else bank.answer(operation, no === NO_DATA ? null : denial);
  const denied = await observe(retry);
  expect(denied, denied.page).toMatchObject(FAILED);
  expect(effects()).toBe(0);
  bank.restore();
};

/** The bank refuses, and then can't show the record either: still a refusal, and no unknown outcome. */
const tryNoRecord = async ({ app: { bank }, change, observe, effects }: Trial) => {
  const { operation, commit, retry = commit } = change;
  const refusal = () => Response.json({ data: null, errors: [{ message: REASON }] });
  bank.on(operation, async () => {
    bank.intercept(async () => refusal());
    return operation.startsWith('/') ? Response.json({}, { status: 403 }) : refusal();
  });
  const refused = await observe(retry);
  expect(refused, refused.page).toMatchObject(FAILED);
  expect(effects()).toBe(0);
  bank.restore();
  await wait(1000);
};

const trySilence = async ({ app, change, listen, sendAndLeave, effects }: Trial) => {
  app.bank.hold(change.operation);
  await wait(500);
  const look = listen();
  const sentAt = await sendAndLeave();
  const left = ENDS_WITHIN - (Date.now() - sentAt) / 1000;
  if (!change.cancel) await waitFor('an end', () => look().admitsDoubt || look().claimsFailure, left);
  expect(effects()).toBe(0);
};

/** In milliseconds: the bank's answer comes long after the user was told that they may leave. */
const LATE = 40_000;

/** A late answer is told to a user who has left, but opens and closes nothing where they are. */
const tryLeaving = async ({ app, change, listen, sendAndLeave, effects }: Trial) => {
  app.bank.answerLate(change.operation, LATE);
  await wait(500);
  await sendAndLeave();
  const place = currentRoute()?.key;
  const look = listen();
  if (change.cancel) await wait(LATE);
  else await waitFor('what has become of it, by name', () => look().isNamed, LATE / 1000);
  await wait(5000);
  expect(currentRoute()?.key, 'The screen where the user is').toBe(place);
  expect(isOffered('Home'), `Nothing opens\n\n${describePage()}`).toBe(true);
  expect(effects()).toBe(change.cancel ? 0 : 1);
};

/** The user leaves before the answer, and does the same again from the beginning. It takes effect once. */
const tryAgain = async ({ app, change, listen, sendAndLeave, returnToDecision, effects }: Trial) => {
  const { operation, commit, retry = commit, again = retry } = change;
  app.bank.answerLate(operation, LATE);
  await wait(500);
  await sendAndLeave();
  const look = listen();
  await returnToDecision();
  // The bank may still pay by a signing that the user has cancelled.
  await repeat(app, again, change.cancel ? 'Yes' : 'No');
  await wait(LATE + 30_000);
  expect(effects(), `Done again\n\n${describePage()}`).toBe(1);
  expect(look().claimsFailure, describePage()).toBe(false);
};

/** The last choice stands, however late the first one arrives. */
const tryAnotherChoice = async (
  { app, change, sendAndLeave, returnToDecision }: Trial,
  anew: NonNullable<Change['anew']>,
) => {
  const release = app.bank.hold(change.operation, { once: true });
  await wait(500);
  await sendAndLeave();
  // Just before the first request would end without an answer.
  setTimeout(release, 12_000);
  await returnToDecision();
  await attempt(app, anew.commit, 4);
  await wait(60_000);
  expect(anew.stands(app), `The last choice stands\n\n${describePage()}`).toBe(true);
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

export const tryChanges = (changes: Change[]) => {
  for (const change of changes)
    describe([change.operation, change.of].filter(Boolean).join(' of '), () => {
      test('can be declined, fails plainly offline, refused, denied or outdated, and is then sent once by a double press', async () => {
        const trial = await openTrial(change);
        await tryDeclining(trial);
        await tryOffline(trial);
        await tryRefusals(trial);
        if (change.elsewhere) await tryOutdated(trial);
        await tryNoRecord(trial);
        await tryTwoPresses(trial);
      });

      test('says why the bank refuses it, whichever request that is, and lets the user go on from there', async () => {
        await tryEachRefusal(change);
      });

      test('lets the user leave while the bank is silent, and says how it ended', async () => {
        await trySilence(await openTrial(change));
      });

      const isRest = change.operation.startsWith('/');
      test.each<Loss>(isRest ? ['connection', 408, 429, 504] : ['connection'])(
        'takes effect once, however often it is repeated after a lost answer: %s',
        async (loss) => {
          await tryLoss(await openTrial(change), loss);
        },
      );

      test('opens and closes nothing once the user has left', async () => {
        await tryLeaving(await openTrial(change));
      });

      test('takes effect once when the user leaves it and does the same again', async () => {
        await tryAgain(await openTrial(change));
      });

      test('is made again only on a yes when the user goes one step back and hears that it is made', async () => {
        await tryOneStepBack(await openTrial(change));
      });

      test.each([
        { lost: 'the request', isMade: false },
        { lost: 'the answer', isMade: true },
      ])(
        'takes effect once, and locks nobody in, while the whole line is gone with $lost',
        async ({ isMade }) => {
          await tryOutage(await openTrial(change), isMade);
        },
      );

      if (!change.isPersonal) tryRoles(change);

      const { anew, undo, otherwise, shown } = change;
      if (anew)
        test('gives way to a later choice', async () => tryAnotherChoice(await openTrial(change), anew));

      if (undo)
        test('is made anew once it has been undone', async () => tryUndone(await openTrial(change), undo));
      if (otherwise)
        test('is not paid twice without a question when it is entered in another way', async () =>
          tryOtherwise(await openTrial(change), otherwise));
      if (shown)
        test('takes effect only with the terms that were shown', async () =>
          tryShown(await openTrial(change), shown));
    });
};
