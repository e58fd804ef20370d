// What a finger types is what is sent: over an amount that comes filled in, and into the middle of a text.
import { consentOf } from '@bank/features/lending/taxConsent';
import { ELIISE } from '@bank/features/rights/seed';
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

/** Longer than a double tap, in milliseconds. */
const PAUSE = 500;

const startFinger = async (page: Page) => {
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setTouchEmulationEnabled', { enabled: true });

  /** Touches the beginning of a text, where a cursor would put the next digits before the old ones. */
  const touch = async (target: Locator) => {
    await target.scrollIntoViewIfNeeded();
    await page.waitForTimeout(PAUSE);
    const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
    const touchPoints = [{ x: x + width / 5, y: y + height / 2 }];
    await phone.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
    await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  };

  const pressKeys = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };

  const replace = async (field: Locator, old: string) => {
    await expect.poll(() => field.inputValue()).toBe(old);
    await touch(field);
    await pressKeys('2', '0');
    expect(await field.inputValue()).toBe('20');
  };

  return { touch, pressKeys, replace };
};

test('the amount typed over that of a saved payment is paid', async () => {
  const { page, press, see } = await openApp({ as: 'Kadri' });
  const { touch, pressKeys, replace } = await startFinger(page);
  const amount = page.getByTestId('sum');

  await press('Payments');
  await press('Saved payments');
  await press(/Lasteaed Päikesekiir/);
  await replace(amount, '78,00');
  await pressKeys('Tab');
  await touch(amount);
  await touch(amount);
  await pressKeys('1', 'Tab');
  await replace(amount, '120,00');
  await pressKeys('0', '0', '0', '0');
  await press('Pay');
  await see('Insufficient funds in the account');
  await replace(amount, '200\u00a0000,00');
  await touch(amount);
  await pressKeys('Home', '1');
  await press('Pay');
  const paid = page.waitForRequest((request) => /confirmPayment/.test(request.postData() ?? ''));
  await press('Confirm');
  expect((await paid).postDataJSON().variables.payment.amount.value).toBe('120.00');
});

test('whatever else comes filled in is replaced by a touch, too', async () => {
  const { page, press, see } = await openApp({ as: 'Kadri' });
  const { touch, pressKeys, replace } = await startFinger(page);
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });

  await press('Payments');
  await press(page.getByTestId('standing-orders-tab'));
  await press(/Annetus/);
  await replace(field('Amount'), '10,00');
  await pressKeys('Tab');
  await touch(field('Amount').locator('xpath=following::*[text()="EUR"][1]'));
  await pressKeys('3', '5');
  await press('Confirm changes');
  await see('Agreement has been changed');
  await see('35,00');

  await press('Cards');
  await press('Settings');
  await press('Debit card limits');
  await press(/^Contactless payments The amount/);
  await replace(field('Contactless payment amount'), '50');
  await press('Save');
  await see(/up to 20,00\sEUR/);
  await replace(field('Daily cash limit (EUR)'), '600,00');
  await press('Confirm');
  await see(/Settings have been changed/);
  await press('Close');
  await press('Back');

  await press('Back');
  await page.getByTestId('cards-carousel').hover();
  await page.mouse.wheel(600, 0);
  await see('Credit card *1954');
  await press(/^Available/);
  await press('From card to account');
  await replace(field('Description'), 'Payment from the card account to settlement account');
  await press('Close');
  await press('Yes');
  await press('Add money');
  await replace(field('Amount'), '56,40');
  await press('Close');
  await press('Yes');
  await press('Back');

  await press('Saving');
  await press('Compare deposits');
  await press('Open: Term deposit');
  await replace(field('Amount'), '100');
  await press('Back');

  await press('Profile and settings');
  await press('Limits and rights');
  await press(/Triinu Lepik/);
  await press('Modify');
  await press('Account limits and usage rights');
  await replace(field('Monthly limit'), '600,00');
});

test('a text that the application has filled in is replaced by a touch, and what somebody wrote is not', async () => {
  const { page, press, see, type } = await openApp({ as: 'Kadri' });
  const { touch, pressKeys } = await startFinger(page);
  const description = page.getByRole('textbox', { name: 'Description', exact: true });
  const code = page.getByRole('textbox', { name: 'Personal code or username', exact: true });

  await press('Payments');
  await type('New payment', '55501002');
  await press(/Rein Kaasik/);
  await expect.poll(() => description.inputValue()).toBe('Payment from Ruvo Pank');
  await touch(description);
  await pressKeys('T', 'e', 'a', 'Tab');
  await touch(description);
  await pressKeys('s');
  expect(await description.inputValue()).toHaveLength('Teas'.length);
  await press('Back');
  await press('Yes');

  await press('Profile and settings');
  await press('Log out');
  await press('Change login method or user');
  await press('Log in with Smart-ID');
  await see('Personal code or username');
  await touch(code);
  await pressKeys('3', '7');
  expect(await code.inputValue()).toBe('37');
  await pressKeys(...'609220182', 'Tab');
  await touch(code);
  await pressKeys('4');
  expect(await code.inputValue()).toBe('4');
});

type Journey = Awaited<ReturnType<typeof openApp>>;
type Step = string | RegExp | [label: string | RegExp, text: string] | ((page: Page) => Promise<unknown>);

const take = async ({ page, press, type }: Journey, steps: Step[]) => {
  for (const step of steps)
    if (typeof step === 'function') await step(page);
    else await (Array.isArray(step) ? type(...step) : press(step));
};

const toIncomeRedirection: Step[] = [
  async (page) => {
    await page.getByRole('group', { name: 'Offers' }).hover();
    await page.mouse.wheel(2000, 0);
  },
  ...['Redirect my income', 'Fill in application', 'Change'],
];

const toCardApplication: Step[] = [
  ...['Cards', /^Debit card/, 'Request a new card'],
  (page) => page.getByRole('dialog').getByRole('slider').press('ArrowRight'),
  ...['Request card', /^Repayment method/, 'Flexible repayments', 'Confirm', 'Next', 'Change'],
];

test.each<{
  what: string;
  open?: Parameters<typeof openApp>[0];
  reach: Step[];
  field: string;
  typed: string;
  send: Step[];
  sent: string;
}>([
  {
    what: 'the reference of a saved payment',
    reach: ['Payments', 'Saved payments', /Lasteaed Päikesekiir/],
    field: 'Reference number',
    typed: '1232',
    send: ['Pay', 'Confirm'],
    sent: '"beneficiaryReference":"1232"',
  },
  {
    what: 'the reference of a standing order',
    reach: ['Payments', 'Standing orders', 'Add new', /^Lasteaed Päikesekiir/],
    field: 'Reference number',
    typed: '1232',
    send: ['Conclude the agreement', 'Yes'],
    sent: '"externalReference":"1232"',
  },
  {
    what: 'a phone in a redirection of income',
    reach: toIncomeRedirection,
    field: 'Phone',
    typed: '+37256412001',
    send: ['Confirm', 'Next', [/mail$/, 'palk@firma.example'], 'Sign'],
    sent: '"customerMobile":"+37256412001"',
  },
  {
    what: 'a phone in a card application',
    open: { as: 'Rein' },
    reach: toCardApplication,
    field: 'Phone',
    typed: '+37256412001',
    send: [
      'Confirm',
      'Next',
      ['Monthly liabilities', '1000'],
      ['Total credit limits', '0'],
      'Apply',
      'Confirm',
    ],
    sent: '"phoneNumber":"+37256412001"',
  },
  {
    what: 'a complete personal code',
    reach: [
      'Profile and settings',
      'Limits and rights',
      'Add new',
      ['First name', 'Eliise'],
      ['Last name', 'Rand'],
      ['Personal identification code', '37609220182'],
      'Next',
    ],
    field: 'Personal identification code',
    typed: ELIISE,
    send: ['Next'],
    sent: ELIISE,
  },
])('$what is replaced by what is typed over it', async ({ open, reach, field, typed, send, sent }) => {
  const app = await openApp(open);
  const { page, person, bank } = app;
  const { touch, pressKeys } = await startFinger(page);
  consentOf(person).reference = 'given';
  bank.world.cast.rein.companies.weavers.clientData = undefined;

  await take(app, reach);
  await touch(page.getByRole('textbox', { name: field, exact: true }));
  await pressKeys(...typed);
  const request = page.waitForRequest((request) => request.postData()?.includes(sent) ?? false);
  await take(app, send);
  await request;
});

test.each<{ what: string; as?: string; reach: Step[]; field: string | RegExp; typed: string }>([
  {
    what: 'a phone in a redirection of income',
    as: 'Kadri',
    reach: [...toIncomeRedirection, ['Phone', '+3725641200'], 'Confirm', 'Change'],
    field: 'Phone',
    typed: '+3725641200',
  },
  {
    what: 'an e-mail address in a redirection of income',
    as: 'Kadri',
    reach: [...toIncomeRedirection, [/mail$/, 'kadri@post.example'], 'Confirm', 'Change'],
    field: /mail$/,
    typed: 'kadri@post.example',
  },
  {
    what: 'a phone in a card application',
    as: 'Rein',
    reach: [...toCardApplication, ['Phone', '+3725641200'], 'Confirm', 'Change'],
    field: 'Phone',
    typed: '+3725641200',
  },
  {
    what: 'an account copied with its name',
    reach: [
      ...['Payments', ['New payment', 'Uus Nimi'] satisfies Step, 'New recipient'],
      ['Beneficiary’s account', 'IBAN: EE28.9100.0000.2041.7733'],
      (page) => page.keyboard.press('Tab'),
    ],
    field: 'Beneficiary’s account',
    typed: 'EE289100000020417733',
  },
  {
    what: 'an account typed into the search',
    reach: ['Payments', ['New payment', 'ee28 9100 0000 2041 7733'], 'New recipient'],
    field: 'Beneficiary’s account',
    typed: 'EE289100000020417733',
  },
  {
    what: 'a phone number whose code does not come',
    reach: [
      ...['Profile and settings', 'Settings', 'Payments to phone number', /Link your phone number/],
      ...['Link phone and account', ['Number', '55501099'] satisfies Step, 'Next', 'Agree', 'Back'],
    ],
    field: 'Number',
    typed: '55501099',
  },
])('$what gets a cursor a step later', async ({ as = 'Tiit', reach, field, typed }) => {
  const app = await openApp({ as });
  const { page } = app;
  const { touch, pressKeys } = await startFinger(page);
  const input = page.getByRole('textbox', { name: field, exact: true });

  await take(app, reach);
  await expect.poll(() => input.inputValue()).toBe(typed);
  for (const digit of ['4', '5']) {
    await touch(input);
    await pressKeys('Backspace', digit, 'Tab');
    expect(await input.inputValue()).toHaveLength(typed.length);
  }
});

test('what is typed into the middle of an account number stays there, and "0,50" is no mistake at its "0"', async () => {
  const { page, press, see } = await openApp({ as: 'Kadri' });
  const { touch, pressKeys } = await startFinger(page);
  const account = page.getByRole('textbox', { name: 'Beneficiary’s account', exact: true });
  const amount = page.getByRole('textbox', { name: 'Amount', exact: true });

  await press('Payments');
  await press(page.getByTestId('standing-orders-tab'));
  await press('Add new');
  await press('New recipient');
  await touch(account);
  await pressKeys('e', '2', '8');
  expect(await account.inputValue()).toBe('E28');
  await pressKeys('ArrowLeft', 'ArrowLeft', 'e', ' ', '7', 'Tab');
  await expect.poll(() => account.inputValue()).toBe('EE728');

  const mistake = 'The amount of fixed periodic payment must be a positive number.';
  await touch(amount);
  await pressKeys('0');
  expect(await page.getByText(mistake).count()).toBe(0);
  await pressKeys('Tab');
  await see(mistake);
  await touch(amount);
  await pressKeys('0', ',', '5');
  expect(await page.getByText(mistake).count()).toBe(0);
});

test('whoever looks something up in another window or application types on where they were', async () => {
  const { page, press, type } = await openApp({ as: 'Kadri' });
  /** What a field hears of it. Not every browser lets another page take the focus. */
  const lookElsewhere = (field: Locator) =>
    field.evaluate((element) => {
      for (const hasFocus of [false, true]) {
        document.hasFocus = () => hasFocus;
        element.dispatchEvent(new FocusEvent(hasFocus ? 'focus' : 'blur'));
        element.dispatchEvent(new FocusEvent(hasFocus ? 'focusin' : 'focusout', { bubbles: true }));
      }
    });

  await press('Payment');
  await press(/^Marko Kivisild/);
  const amount = page.getByTestId('sum');
  await type(amount, '12');
  await lookElsewhere(amount);
  await page.keyboard.type('5');
  expect(await amount.inputValue()).toBe('125');

  await page.evaluate(() => window.phone.home());
  await page.getByRole('button', { name: 'Ruvo Pank' }).click();
  await page.locator('input:focus').waitFor();
  await page.keyboard.type(',5');
  expect(await amount.inputValue()).toBe('125,5');

  const description = page.getByRole('textbox', { name: 'Description', exact: true });
  await type(description, 'For Mari ');
  await lookElsewhere(description);
  await page.keyboard.type('Tamm');
  expect(await description.inputValue()).toBe('For Mari Tamm');
  expect(await amount.inputValue()).toBe('125,50');
});

test('what stands below the account of a recipient keeps its place while their name is typed anew', async () => {
  const { page, press } = await openApp({ as: 'Kadri' });
  const { touch, pressKeys } = await startFinger(page);
  const name = page.getByRole('textbox', { name: 'Beneficiary', exact: true });
  const account = page.getByRole('textbox', { name: 'Beneficiary’s account', exact: true });
  const payer = page.getByText('Payer’s account', { exact: true });

  await press('Payments');
  await press(page.getByTestId('standing-orders-tab'));
  await press('Add new');
  await press(/^Annika Rebane/);
  const withoutButton = await payer.boundingBox();
  await touch(name);
  await pressKeys('End', 'Backspace');
  await expect.poll(() => account.inputValue()).toBe('');
  const place = await payer.boundingBox();
  const seen = new Set<string>();
  for (const key of [...Array.from('nnika Rebane', () => 'Backspace'), ...'ANNIKA REBANE']) {
    await pressKeys(key);
    seen.add(await account.inputValue());
    expect(await payer.boundingBox(), `after "${await name.inputValue()}"`).toEqual(place);
  }
  expect(seen.size).toBe(2);

  await pressKeys('Backspace');
  await press(/^Use the previous account/);
  await expect.poll(() => payer.boundingBox()).toEqual(withoutButton);
  await touch(name);
  await pressKeys('End', 'd', 't');
  expect(await payer.boundingBox()).toEqual(withoutButton);
});
