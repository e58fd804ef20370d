// What a feature's journey needs: a customer who is signed in, and steps named as in the screen tests.
import type { Locator, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, onTestFinished } from 'vitest';
import { DOUBLE_TAP, findBarriers, signIn, startPhone } from './phone';

type Match = string | RegExp;

const roles = ['button', 'tab', 'link', 'switch', 'checkbox', 'radio'] as const;

const inFront = (page: Page, locator: Locator) =>
  locator.and(page.locator(':not([inert] *)')).filter({ visible: true }).first();

export const stepsOn = (page: Page) => {
  let lastPress = 0;
  const see = (text: Match) =>
    page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor();
  return {
    page,
    /** Waits for a text: the whole of it for a string, any part for a pattern. */
    see,
    /** Presses a control by its accessible name. */
    press: async (name: Match) => {
      const controls = roles.map((role) => page.getByRole(role, { name, exact: true }));
      await page.waitForTimeout(Math.max(0, lastPress + DOUBLE_TAP - Date.now()));
      await inFront(
        page,
        controls.reduce((all, one) => all.or(one)),
      ).click();
      lastPress = Date.now();
    },
    type: (label: Match, text: string) =>
      inFront(page, page.getByLabel(label, { exact: true }).and(page.locator('input, textarea'))).fill(text),
    /** Waits for a text, then fails on any accessibility violation in either theme. */
    scan: async (text: Match) => {
      await see(text);
      expect(await findBarriers(page), String(text)).toEqual([]);
    },
  };
};

/** Call once at the top of a file: its journeys share one browser and one bank. */
export const setUpJourneys = () => {
  let phone: Awaited<ReturnType<typeof startPhone>>;
  beforeAll(async () => {
    phone = await startPhone();
  });
  afterAll(() => phone?.stop());

  /** Signs a person in on a new phone, by first name. An uncaught error on the page fails the journey. */
  return async ({ as = 'Kadri', width = 375, path = '/', hasSensor = true } = {}) => {
    const person = phone.bank.people.find(({ firstName }) => firstName === as);
    if (!person) throw new Error(`The bank knows nobody named ${as}`);
    const page = await phone.open({ width, path });
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    onTestFinished(async () => {
      await page.close();
      expect(errors).toEqual([]);
    });
    if (!hasSensor) await page.evaluate(() => window.phone.changeSettings({ fingerprintSensor: false }));
    await signIn(page, person.personalCode, { opensLink: path !== '/' });
    return {
      ...stepsOn(page),
      person,
      bank: phone.bank,
      /** Triggers an event of the `/demo` page for the person. */
      event: (name: string) => phone.happen(name, person.personalCode),
    };
  };
};
