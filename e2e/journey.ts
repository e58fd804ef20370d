// The harness of the journeys: opens the built application as a person, with steps named as in the screen tests.
import type { PhoneAnswer } from '@bank/identity/phones';
import type { Locator, Page } from 'playwright-core';
import { beforeEach, expect, onTestFinished } from 'vitest';
import { findViolations } from './accessibility';
import { DOUBLE_TAP, dismissAnnouncements, signIn, startPhone, unanswered } from './phone';

type Match = string | RegExp;

/** In pixels and milliseconds: a press where the last one was is dropped if the control has just appeared. */
const SAME_PLACE = 40;
const READING_TIME = 1500;

const roles = ['button', 'tab', 'link', 'switch', 'checkbox', 'radio'] as const;

/** An XPath looks at the found elements alone, and a CSS selector at the whole page. */
const inFront = (locator: Locator) =>
  locator.locator('xpath=self::*[not(ancestor::*[@inert])]').filter({ visible: true }).first();

const isMatch = (target: Match | Locator) => typeof target === 'string' || target instanceof RegExp;

/** An invisible joiner may follow a hyphen, so that "Smart-ID" stays on one line. */
const allowJoiners = (text: Match) => {
  if (!/\p{L}-\p{L}/u.test(String(text))) return text;
  const hyphen = '-\u2060?';
  if (text instanceof RegExp) return new RegExp(text.source.replaceAll('-', hyphen), text.flags);
  const source = RegExp.escape(text).replaceAll('\\x2d', hyphen).replaceAll('\\x20', '\\s');
  return new RegExp(`^${source}$`);
};

const byName = (page: Page, name: Match) =>
  roles
    .map((role) => page.getByRole(role, { name: allowJoiners(name), exact: true }))
    .reduce((all, one) => all.or(one));

/** On a busy machine a sheet looks still before it starts to slide, and a click on it is lost. */
const boxOnceStill = (control: Locator) =>
  control.evaluate(async (element) => {
    const movesControl = ({ effect }: Animation) =>
      effect instanceof KeyframeEffect &&
      effect.target?.contains(element) &&
      effect.getComputedTiming().endTime !== Infinity;
    const animations = document.getAnimations().filter(movesControl);
    await Promise.allSettled(animations.map(({ finished }) => finished));
    const { x, y, width, height } = element.getBoundingClientRect();
    return { x, y, width, height };
  });

const stepsOn = (page: Page) => {
  let lastPress = 0;
  /** Two, as the application doesn't know of a press on the phone's own dialog. */
  let lastPlaces: { x: number; y: number }[] = [];
  const see = (text: Match) =>
    page.getByText(allowJoiners(text), { exact: true }).filter({ visible: true }).first().waitFor();
  const pressOnceRead = async (found: Locator) => {
    // A busy button ignores presses, but isn't disabled.
    const control = found.locator('xpath=self::*[not(@aria-busy="true")]');
    await page.waitForTimeout(Math.max(0, lastPress + DOUBLE_TAP - Date.now()));
    const { x, y, width, height } = await boxOnceStill(control);
    const isFree = (part: number) =>
      lastPlaces.every(
        (last) => Math.hypot(x + width * part - last.x, y + height / 2 - last.y) >= SAME_PLACE,
      );
    // Somebody who has read a button seldom presses just where the last one was.
    const part = [0.5, 0.3, 0.7].find(isFree);
    if (part === undefined) await page.waitForTimeout(READING_TIME);
    lastPlaces = [{ x: x + width * (part ?? 0.5), y: y + height / 2 }, ...lastPlaces.slice(0, 1)];
    // The middle follows a control that still grows.
    const isBeside = part !== undefined && part !== 0.5;
    await control.click(isBeside ? { position: { x: width * part, y: height / 2 } } : undefined);
    lastPress = Date.now();
  };
  return {
    page,
    /** Waits for a text: the whole of it for a string, any part for a pattern. */
    see,
    /** Presses a control, found by its accessible name or by a locator. */
    press: (target: Match | Locator) =>
      pressOnceRead(inFront(isMatch(target) ? byName(page, target) : target)),
    /** Presses a field, and replaces its text key by key. */
    type: async (target: Match | Locator, text: string) => {
      const field = isMatch(target) ? page.getByLabel(target, { exact: true }) : target;
      await pressOnceRead(inFront(field.and(page.locator('input, textarea'))));
      await page.keyboard.press('ControlOrMeta+A');
      await page.keyboard.press('Backspace');
      await page.keyboard.type(text);
    },
    /** Waits for a text, then fails on any accessibility violation in either theme. */
    scan: async (text: Match) => {
      await see(text);
      expect(await findViolations(page), String(text)).toEqual([]);
    },
  };
};

/** Vitest ends a process of tests by this signal, and only an orderly exit ends its browsers. */
process.once('SIGTERM', () => process.exit());

type Options = {
  /** The person's first name. */
  as?: string;
  /** Starts at the intro, in place of signing the person in. */
  signedOut?: boolean;
  hasSensor?: boolean;
  path?: string;
  width?: number;
  height?: number;
};

/** Call once at the top of a file. Each journey has a bank of its own, also when it is repeated. */
export const setUpJourneys = (build?: Parameters<typeof startPhone>[0]) => {
  let phone: Awaited<ReturnType<typeof startPhone>>;
  beforeEach(async ({ onTestFinished }) => {
    phone = await startPhone(build);
    onTestFinished(phone.stop);
  });

  /** Opens the application on a new phone. An uncaught error on the page fails the journey. */
  return async ({ as = 'Kadri', signedOut = false, hasSensor = true, ...where }: Options = {}) => {
    const { bank, address } = phone;
    const person = bank.people.find(({ firstName }) => firstName === as);
    if (!person) throw new Error(`The bank knows nobody named ${as}`);
    const { personalCode } = person;

    const page = await phone.open(where);
    const errors: Error[] = [];
    let hasClock = false;
    page.on('pageerror', (error) => errors.push(error));
    onTestFinished(async ({ task }) => {
      const hasFailed = task.result?.state === 'fail';
      if (hasFailed) {
        const screen = await page.locator('body').ariaSnapshot();
        const requests = Array.from(
          unanswered.get(page) ?? [],
          ([request, state]) => `${state}: ${request.url()}`,
        );
        console.error(`${as}'s screen:\n${screen}\nPending and failed requests:\n${requests.join('\n')}`);
      }
      await (hasFailed || hasClock ? page.context() : page).close();
      expect(errors).toEqual([]);
    });
    await dismissAnnouncements(page);
    if (!hasSensor) {
      await page.waitForFunction(() => 'phone' in window);
      await page.evaluate(() => window.phone.changeSettings({ fingerprintSensor: false }));
    }
    if (!signedOut) await signIn(page, personalCode, { opensLink: where.path !== undefined });

    return {
      ...stepsOn(page),
      person,
      bank,
      address,
      /** Starts anew on a clock that `page.clock` turns. It would stay in the browser, which ends with the journey. */
      startClock: async (time = Date.now()) => {
        hasClock = true;
        await page.clock.install({ time });
        await page.reload();
      },
      /** Triggers an event of the `/demo` page for the person. */
      event: (name: string) =>
        fetch(`${address}/demo/events/${name}`, {
          method: 'POST',
          headers: { 'Content-Type': 'application/json' },
          body: JSON.stringify({ personalCode }),
        }),
      /** How the person answers Smart-ID and Mobile-ID requests. With "silence", the control code stays to be scanned. */
      phoneAnswers: (answer: PhoneAnswer) => bank.world.phones.setAnswer(personalCode, answer),
    };
  };
};
