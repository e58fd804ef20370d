// Every UI component, in all its states, is accessible and large enough to tap.
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findViolations } from './accessibility';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys({ folder: 'dist-development' });

/** Controls under 44 points. Inline links and calendar days are exempt. */
const findSmallControls = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('[role=button], [role=switch], [role=checkbox], [role=tab]')]
      .filter((control) => {
        const { width, height } = control.getBoundingClientRect();
        return width < 44 || height < 44;
      })
      .map((control) => control.ariaLabel || control.textContent),
  );

const openGallery = async (width = 375) => {
  const { page } = await openApp({ signedOut: true, path: '/#gallery', width });
  await page.getByRole('tab').first().waitFor();
  return page;
};

test.for([320, 375, 430])('the gallery is accessible at %i points', async (width) => {
  const page = await openGallery(width);
  const faults: Record<string, unknown> = {};
  for (const section of await page.getByRole('tab').allTextContents()) {
    await page.getByRole('tab', { name: section, exact: true }).click();
    const found = [...(await findViolations(page)), ...(await findSmallControls(page))];
    if (found.length > 0) faults[section] = found;
  }
  expect(faults).toEqual({});
});

const windows = ['Result', 'Yes or no', 'Long dialog', 'Bottom sheet', 'Question', 'Error'];

test('modals and messages are accessible', async () => {
  const page = await openGallery();
  await page.getByRole('tab', { name: 'Windows' }).click();
  for (const name of windows) {
    await page.getByRole('button', { name, exact: true }).click();
    const window = page.getByRole('dialog').or(page.getByRole('alert'));
    await window.waitFor();
    expect([...(await findViolations(page)), ...(await findSmallControls(page))], name).toEqual([]);
    await window
      .getByRole('button', { name: /^(Close|No)$/ })
      .first()
      .click();
    await window.waitFor({ state: 'detached' });
  }
});

test('controls can be focused and activated by keyboard', async () => {
  const page = await openGallery();
  await page.getByRole('tab', { name: 'Fields' }).press('Space');
  await page.getByLabel('Amount').press('Tab');
  expect(await page.evaluate(() => document.activeElement?.ariaLabel)).toBe('Reference number');

  const toggle = page.getByRole('switch', { name: 'Internet purchases' });
  await toggle.press('Space');
  expect(await toggle.getAttribute('aria-checked')).toBe('false');
  await toggle.press('Enter');
  expect(await toggle.getAttribute('aria-checked')).toBe('true');

  await page.getByRole('tab', { name: 'Notices' }).press('Enter');
  await page.getByRole('link', { name: 'terms' }).press('Enter');
  await page.getByText('Technical error').waitFor();
});
