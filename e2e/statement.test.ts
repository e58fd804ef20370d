// A customer looks through an account, finds one transaction among thousands, and shares it as a file.
import { readFile } from 'node:fs/promises';
import { expect, test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a transaction is found by a word and shared as a PDF', async () => {
  const { page, press, type, see, scan } = await openApp({ as: 'Kadri' });

  await press('Transactions');
  await press('Show earlier');
  await scan(/Igapäevane/);
  await press(/Igapäevane/);
  await scan('Select account');
  await page.keyboard.press('Escape');

  // The search takes the header's place, and the list that stands at its end moves.
  await page.getByTestId('payment-date').last().hover();
  await page.mouse.wheel(0, 20_000);
  const search = page.getByRole('searchbox');
  await type(search, 'xyzzy');
  await scan('No matches found.');

  await type(search, 'a');
  await press(/Marko Kivisild/);
  await see('Bank reference');
  const renderedRows = page.getByTestId('payment-date');
  expect(await renderedRows.count(), 'of the thousands that match').toBeLessThan(100);
  await page.keyboard.press('Escape');
  await page.locator(':focus', { hasText: 'Marko Kivisild' }).waitFor();

  await type(search, 'hand-woven');
  await press(/Brooklyn Looms Inc\./);
  await scan('Exchange rate');

  await press('Share payment details');
  await page.getByRole('button', { name: /Unsigned/, disabled: false }).waitFor();
  await scan(/Unsigned/);
  await press(/Unsigned/);
  const [download] = await Promise.all([page.waitForEvent('download'), press('Save')]);
  expect(download.suggestedFilename()).toMatch(/^maksekorraldus-\d+\.pdf$/);
  expect((await readFile(await download.path())).subarray(0, 5).toString()).toBe('%PDF-');
});
