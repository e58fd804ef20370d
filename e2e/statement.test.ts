// A customer looks through an account, finds one transaction among thousands, and shares it as a file.
import { readFile } from 'node:fs/promises';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { findBarriers, signIn, startPhone } from './phone';

let phone: Awaited<ReturnType<typeof startPhone>>;

beforeAll(async () => {
  phone = await startPhone();
});
afterAll(() => phone?.stop());

test('a transaction is found by a word and shared as a PDF', async () => {
  const page = await phone.open();
  const press = (name: string | RegExp) =>
    page.getByRole('button', { name }).locator('visible=true').first().click();
  const expectNoBarriers = async (where: string) => expect(await findBarriers(page), where).toEqual([]);
  await signIn(page, '48704152716');

  await press('Transactions');
  await press('Show earlier');
  await expectNoBarriers('statement');
  await press(/Igapäevane/);
  await page.getByText('Select account').waitFor();
  await expectNoBarriers('accounts');
  await page.keyboard.press('Escape');

  const search = page.getByRole('searchbox');
  await search.fill('xyzzy');
  await page.getByText('No matches found.').waitFor();
  await expectNoBarriers('no matches');

  await search.fill('a');
  await press(/Marko Kivisild/);
  await page.getByText('Bank reference').waitFor();
  const drawnRows = page.getByTestId('payment-date');
  expect(await drawnRows.count(), 'of the thousands that match').toBeLessThan(100);
  await page.keyboard.press('Escape');
  await page.locator(':focus', { hasText: 'Marko Kivisild' }).waitFor();

  await search.fill('hand-woven');
  await press(/Brooklyn Looms Inc\./);
  await page.getByText('Exchange rate').waitFor();
  await expectNoBarriers('transaction');

  await press('Share payment details');
  await page.getByRole('button', { name: /Unsigned/, disabled: false }).waitFor();
  await expectNoBarriers('documents');
  await press(/Unsigned/);
  const [download] = await Promise.all([page.waitForEvent('download'), press('Save')]);
  expect(download.suggestedFilename()).toMatch(/^maksekorraldus-\d+\.pdf$/);
  expect((await readFile(await download.path())).subarray(0, 5).toString()).toBe('%PDF-');
});
