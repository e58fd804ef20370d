// Money moves between customers: one pays and signs, and a company's payment takes a second signatory.
import type { Locator } from 'playwright-core';
import { expect, test } from 'vitest';
import { makeIban } from '../bank/people/iban.ts';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

type Journey = Awaited<ReturnType<typeof openApp>>;

const payOskar = async ({ press, type, scan }: Journey, amount: string, description: string) => {
  await press('Payment');
  await press(/New recipient/);
  await type('Beneficiary', 'Oskar Mägi');
  await type('Beneficiary’s account', makeIban('90', 10066204));
  await type('Amount', amount);
  await type('Description', description);
  await scan('Reference number');
  await press('Pay');
  await scan('Entered by');
  await press('Confirm');
};

test("a signed payment shows on the payer's and the recipient's home screens", async () => {
  const kadri = await openApp({ as: 'Kadri' });
  kadri.phoneAnswers('silence');
  await payOskar(kadri, '47,35', 'Sünnipäevaks');
  await kadri.scan(/enter PIN2/);
  kadri.phoneAnswers('confirm');
  await kadri.scan('Oskar Mägi will receive 47,35 EUR');
  await kadri.press('Close');
  await kadri.press('Home');
  await kadri.see('-47,35');

  const oskar = await openApp({ as: 'Oskar' });
  await oskar.see('Kadri Lepik');
  await oskar.see('+47,35');
});

test("a company's payment is made by its second signatory", async () => {
  const peeter = await openApp({ as: 'Peeter' });
  await peeter.press(/Peeter Kask/);
  await peeter.press(/Kase Mööbel OÜ/);
  await peeter.see('Meretuul Majutus OÜ');
  await payOskar(peeter, '120', 'Suvetöö eest');
  await peeter.scan('Payment must also be signed by a second signatory.');

  const anu = await openApp({ as: 'Anu' });
  await anu.press('Payments');
  await anu.press(/Waiting for your confirmation/);
  await anu.scan('All unconfirmed');
  await anu.press(/Suvetöö eest/);
  await anu.see('Signatory 1');
  await anu.press('Confirm');
  await anu.see('Oskar Mägi will receive 120,00 EUR');
});

test('a payment that began in the search ends on the overview of the payments tab', async () => {
  const { page, press, type, see } = await openApp();
  await press('Payments');
  await type(page.getByRole('searchbox'), 'Marko');
  await press(/Marko Kivisild/);
  await type('Amount', '2,50');
  await type('Description', 'Kohv');
  await page.keyboard.press('Enter');
  await press('Confirm');
  await see('Marko Kivisild will receive 2,50 EUR');
  await press('Close');
  await see('Money request');
  // The focus returns a moment after the window has closed.
  await page.locator(':focus').waitFor();
  await see('Money request');
});

const expectInSight = (target: Locator) =>
  expect
    .poll(async () => {
      const { x = -1, width = 0 } = (await target.boundingBox()) ?? {};
      return x >= 0 && x + width <= 375;
    })
    .toBe(true);

test('a payment that is saved over the payments tab is in sight after a step back', async () => {
  const { page, press, type } = await openApp({ as: 'Anu' });
  await press('Payments');
  await press(/^Waiting for your confirmation/);
  await press(page.getByRole('button', { name: /^Saeveski Laud AS/ }));
  await press('Confirm');
  await press('Save payment');
  await press('Next');
  await type('Name', 'Lauad');
  await press('Next');
  await press('Back');
  await expectInSight(page.getByText('Lauad', { exact: true }));
});

test('the standing orders and their chip are in sight after a payment that was searched for there', async () => {
  const { page, press, type } = await openApp();
  await press('Payments');
  await press('Standing orders');
  await type(page.getByRole('searchbox'), 'Marko');
  await press(/Marko Kivisild/);
  await type('Amount', '2,50');
  await type('Description', 'Kohv');
  await press('Pay');
  await press('Add as pending');
  await expectInSight(page.getByRole('tab', { name: 'Standing orders', selected: true }));
  await expectInSight(page.getByRole('button', { name: /Annetus/ }));
});

test('what is typed into the middle of an amount stays there', async () => {
  const { page, press } = await openApp();
  await press('Payment');
  await press(/New recipient/);
  const amount = page.getByTestId('sum');
  await amount.click();
  for (const key of ['1', '2', '3', '4', 'ArrowLeft', 'ArrowLeft', 'ArrowLeft', '9', '8', 'Tab'])
    await page.keyboard.press(key);
  await expect.poll(() => amount.inputValue()).toBe('198\u00a0234,00');
});

test('the next month can be pressed again and again', async () => {
  const { page, press } = await openApp();
  await press('Payment');
  await press(/New recipient/);
  await press('More choices');
  await press(/^Payment date/);
  const month = page.getByRole('radiogroup');
  const [name, year] = (await month.getAttribute('aria-label'))?.split(' ') ?? [];
  const next = page.getByRole('dialog').getByRole('button').nth(2);
  await press(next);
  const { x = 0, y = 0 } = (await next.boundingBox()) ?? {};
  for (let presses = 1; presses < 12; presses++) {
    await page.waitForTimeout(400);
    await page.mouse.click(x + 20, y + 20);
  }
  await expect.poll(() => month.getAttribute('aria-label')).toBe(`${name} ${Number(year) + 1}`);
});
