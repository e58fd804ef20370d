// The home screen shows the customer's money, and every account is one gesture away.
import { expect, test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test.for([320, 375, 430])('accounts can be swiped and opened at a width of %i points', async (width) => {
  const { page, press, see, scan } = await openApp({ width });
  await scan('Last transactions');

  const { x, y } = (await page.getByRole('group', { name: 'Accounts' }).boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.move(x + width * 0.7, y + 100);
  await page.mouse.down();
  await page.mouse.move(x + width * 0.2, y + 100, { steps: 8 });
  await page.mouse.up();
  await see('Harbor Books, Boston');

  // The dollar account has no card.
  await press('Igapäevane');
  await press(/^Linked cards/);
  await scan('Account settings');
});

test("another customer's home begins at its top", async () => {
  const { page, press, see } = await openApp({ as: 'Peeter' });
  await see('Last transactions');
  const bubbles = page.getByRole('group', { name: 'Accounts' });
  const top = async () => (await bubbles.boundingBox())?.y;
  const start = await top();
  await bubbles.hover();
  await page.mouse.wheel(0, 300);
  await expect.poll(top).toBeLessThan(0);
  await press(/^Peeter Kask/);
  await press(/Kase Mööbel OÜ/);
  await see(/Meretuul/);
  expect(await top()).toBe(start);
});

test('a tab opens every time it is pressed', async () => {
  const { page, see } = await openApp();
  for (const name of ['Payments', 'Home', 'Payments', 'Loans', 'Payments', 'Home']) {
    // The tab bar comes last: the payments tab has a "Payments" chip of its own.
    const tab = page.getByRole('tab', { name }).last();
    await tab.click();
    await expect.poll(() => tab.getAttribute('aria-selected'), { message: name }).toBe('true');
  }
  await see('Last transactions');
});
