// The bank says that money has arrived, and a tap on its message leads to the account, wherever the application is.
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, test } from 'vitest';
import { signIn, startPhone } from './phone';

const KADRI = '48704152716';

let phone: Awaited<ReturnType<typeof startPhone>>;

beforeAll(async () => {
  phone = await startPhone();
});
afterAll(() => phone?.stop());

const ways = {
  open: async () => undefined,
  'in the background': (page: Page) => page.evaluate(() => window.phone.home()),
  closed: async (page: Page) => {
    await Promise.all([page.waitForEvent('load'), page.evaluate(() => window.phone.close())]);
  },
};

test('a message leads to its account', async () => {
  const page = await phone.open();
  await signIn(page, KADRI);
  for (const [state, leave] of Object.entries(ways)) {
    await leave(page);
    await phone.happen('incoming-payment', KADRI);
    await page.getByRole('button', { name: 'Money has arrived' }).click();
    if (state === 'closed') await page.getByRole('button', { name: 'Log in with Smart-ID' }).click();
    const statement = page.getByText('Igapäevane (EUR)');
    await statement.waitFor();
    await page.getByRole('button', { name: 'Back' }).click();
    await statement.waitFor({ state: 'hidden' });
  }
  await page.close();
});
