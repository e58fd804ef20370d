// What people open the application for: they see what they have, and reach every account with one movement.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { findBarriers, signIn, startPhone } from './phone';

const KADRI = '48704152716';

let phone: Awaited<ReturnType<typeof startPhone>>;

beforeAll(async () => {
  phone = await startPhone();
});
afterAll(() => phone?.stop());

test.for([320, 375, 430])('the accounts are at hand at %i points', async (width) => {
  const page = await phone.open({ width });
  await signIn(page, KADRI);
  await page.getByText('Last transactions').waitFor();
  expect(await findBarriers(page)).toEqual([]);

  const { x, y } = (await page.getByRole('group', { name: 'Accounts' }).boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.move(x + width * 0.7, y + 100);
  await page.mouse.down();
  await page.mouse.move(x + width * 0.2, y + 100, { steps: 8 });
  await page.mouse.up();
  await page.getByText('Harbor Books, Boston').waitFor();

  await page.getByRole('button', { name: 'Linked cards' }).nth(1).click();
  await page.getByText('Account settings').waitFor();
  expect(await findBarriers(page)).toEqual([]);
  await page.close();
});

test('a tab opens every time it is pressed', async () => {
  const page = await phone.open();
  await signIn(page, KADRI);
  for (const name of ['Payments', 'Home', 'Payments', 'Loans', 'Payments', 'Home']) {
    const tab = page.getByRole('tab', { name });
    await tab.click();
    await expect.poll(() => tab.getAttribute('aria-selected')).toBe('true');
  }
  await page.getByText('Last transactions').waitFor();
  await page.close();
});
