// What a user does on the way to a change.
import { act, fireEvent } from '@testing-library/react';
import { control, currentRoute, press, pressBackKey, type, until, wait } from '@tests/app';
import { describePage, findControls, findFields, isDisabled, type Match, textsInFront } from '@tests/page';
import { expect } from 'vitest';
import type { App, Step } from './change';

/** In seconds: longer than a signing. */
const LONGEST_WAIT = 120;

/** In seconds: any answer has come by then, or none will. */
const PATIENCE = 50;

export const DOUBT = /We could not find out whether|the bank has not said whether/;
/** What a user hears of a change that they have left: its name, and what has become of it. */
export const BY_NAME =
  /^(?!What you asked for).*( moved to |: (done|not done|accepted by the bank|not confirmed yet|the bank has not said))/;
/** The question, by name, whether to repeat what may have been done. */
const QUESTION = /^(?!What you asked for).+ (again|as well)\?$/;

export const waitFor = (what: string, holds: () => boolean, seconds = LONGEST_WAIT) =>
  until(() => {
    if (!holds()) throw new Error();
  }, seconds).catch(() => expect.fail(`Waited ${seconds} s in vain for ${what}\n\n${describePage()}`));

export const take = (app: App, step: Step) => {
  if (typeof step === 'function') return step(app);
  return Array.isArray(step) ? type(...step) : press(step);
};

export const walk = async (app: App, steps: Step[] = []) => {
  for (const step of steps) await take(app, step);
};

const offered = (name: Match) => findControls(name).find((found) => !isDisabled(found));

export const isOffered = (step: Step) => {
  if (typeof step === 'function') return true;
  return Array.isArray(step) ? findFields(step[0]).length > 0 : offered(step) !== undefined;
};

/** Goes as far as the screen lets the user: a finished form may be gone. */
export const attempt = async (app: App, steps: Step[], within: number) => {
  for (const step of steps) {
    for (let waited = 0; waited < within && !isOffered(step); waited++) await wait(1000);
    if (!isOffered(step)) return;
    if (typeof step === 'function') {
      const isPassed = await Promise.resolve(take(app, step)).then(
        () => true,
        () => false,
      );
      if (!isPassed) return;
    } else if (Array.isArray(step)) await take(app, step);
    else {
      await wait(500);
      const target = offered(step);
      if (target) fireEvent.click(target);
    }
  }
};

export const pressTwice = async (app: App, step: Step) => {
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

/** One step back, by the phone's key, giving up what has been typed. Returns what the user is asked. */
export const goBack = async () => {
  await pressBackKey();
  await wait(500);
  if (!isOffered('Yes')) return [];
  const question = textsInFront();
  const isKept = question.some((text) => /^(Would you like to c|C)onfirm (the )?changes\?$/.test(text));
  await press(isKept ? 'No' : 'Yes');
  return question;
};

/** Back to the tabs, or from one of them to another. Returns what the user is asked on the way. */
export const leave = async () => {
  const questions: string[] = [];
  if (isOffered('Home')) await press(currentRoute()?.name === 'overviewTab' ? 'Payments' : 'Home');
  for (let presses = 0; presses < 8 && !isOffered('Home'); presses++) questions.push(...(await goBack()));
  await waitFor('a way out', () => isOffered('Home'), 1);
  return questions;
};

/** Takes the steps, loses the answer once the operation has taken effect, and leaves. */
export const loseAnswer = async (app: App, operation: string, steps: Step[]) => {
  app.bank.lose(operation, { afterEffect: true });
  await walk(app, steps);
  // There is no doubt where the application has found out what has become of it, and closes the form.
  await waitFor('doubt', () => isOffered('Home') || textsInFront().some((text) => DOUBT.test(text)));
  app.bank.restore();
  await wait(1000);
  await leave();
};

const findQuestion = () => textsInFront().find((text) => QUESTION.test(text));

/** Takes the steps, and answers yes when asked whether to do it again. Returns the questions. */
export const insist = async (app: App, steps: Step[], onAsked = () => {}) => {
  const questions: string[] = [];
  const told = new Set<string>();
  const isReady = (step: Step) => {
    for (const text of textsInFront()) if (BY_NAME.test(text)) told.add(text);
    return isOffered(step) || findQuestion() !== undefined;
  };
  const answer = async () => {
    const question = findQuestion();
    if (!question) return false;
    questions.push(question);
    onAsked();
    await press('Yes');
    await waitFor('the next step', () => !findQuestion());
    return true;
  };
  for (const step of steps) {
    await waitFor(`"${step}"`, () => isReady(step), PATIENCE).catch(({ message }) =>
      expect.fail(`Told: ${[...told].join()}\n\n${message}`),
    );
    await answer();
    await take(app, step);
  }
  await wait(5000);
  if (await answer()) await wait(5000);
  return questions;
};

/** Goes as far as the screen lets the user, who gives this answer when asked whether to do it again. Returns the question. */
export const repeat = async (app: App, steps: Step[], answer: 'Yes' | 'No') => {
  let asked: string | undefined;
  const isReady = async (step?: Step) => {
    for (let waited = 0; waited < 5; waited++) {
      const question = findQuestion();
      if (question) {
        asked = question;
        await press(answer);
      } else if (step && isOffered(step)) return true;
      await wait(1000);
    }
    return false;
  };
  for (const step of steps) {
    if (!(await isReady(step)) || (asked && answer === 'No')) break;
    await attempt(app, [step], 0);
  }
  await isReady();
  await wait(5000);
  return asked;
};
