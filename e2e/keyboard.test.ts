// A customer who can't see the screen signs in, corrects a payment and blocks a card, by the keyboard alone.
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { makeIban } from '../bank/people/iban.ts';
import { setUpJourneys } from './journey';
import { startScreenReader } from './screenReader';

const openApp = setUpJourneys();

const INVALID_CODE = '48704152711';

/** In milliseconds. What opens by itself can't be pressed sooner, and nobody who listens is quicker. */
const TIME_TO_LISTEN = 1100;

const listenTo = async (page: Page) => {
  const reader = await startScreenReader(page);
  return {
    ...reader,
    press: async (control: string | RegExp, key = 'Enter') => {
      await reader.tabTo(control);
      await page.waitForTimeout(TIME_TO_LISTEN);
      // A busy button ignores presses.
      await page.locator(':focus:not([aria-busy="true"])').waitFor();
      await page.keyboard.press(key);
    },
    type: async (field: string, text: string) => {
      await reader.tabTo(`"${field}"`);
      await page.keyboard.type(text);
    },
  };
};

test('sign-in, a payment with an error and the blocking of a card say what happens, and where the focus is', async () => {
  const { page, person, phoneAnswers } = await openApp({ signedOut: true });
  await page.addInitScript(() => {
    const known = JSON.parse(localStorage['store:configuration-key'] ?? '{}');
    localStorage['store:configuration-key'] = JSON.stringify({ ...known, blurredBalance: true });
  });
  await page.reload();
  const { hear, hearSaid, tabTo, press, type } = await listenTo(page);

  await press('button "Skip intro"');
  await press('button "Log in with Smart-ID"');
  await hear('textbox "Personal code or username"');
  await page.keyboard.type(person.personalCode);
  phoneAnswers('silence');
  await press('button "Log in"');
  await hear('heading "Smart-ID"');
  await hearSaid(/^\d{4}$/);
  phoneAnswers('confirm');
  await hear('With biometrics you can log in');
  await press('button "No thanks"');

  await page.getByRole('button', { name: 'Profile and settings' }).waitFor();
  await press('button "Amount hidden"');
  await hear(/^button "[\d\s]+,\d\d"/);
  await press('button "Payment"');
  await hear('heading "New payment"');
  await press('button "New recipient"');
  // The account in view pays, not the last in the row.
  await tabTo('button "Igapäevane (EUR)"');
  await type('Beneficiary', 'Oskar Mägi');
  await type('Beneficiary’s account', makeIban('90', 10066204));
  await type('Description', 'Sünnipäevaks');
  await press('button "Pay"');
  await hearSaid('Amount must be added.');
  expect(await hear('textbox "Amount"')).toContain('invalid (Amount must be added.)');
  await page.keyboard.type('47,35');
  await press('button "Pay"');
  await hear(/Oskar Mägi .* 47,35 Igapäevane/);
  await press('button "Confirm"');
  await hear('dialog "Payment made"');
  await press('button "Close"');

  await press('tab "Cards"');
  await press(/^button "Block/);
  await hear('dialog "Do you want to block the card');
  await press(/^radio .*You can reopen/, ' ');
  await press('button "Confirm"');
  await hearSaid('Card is blocked');
  await press('button "Open card"');
});

test('the focus stays with what goes on when the control that had it has gone', async () => {
  const signedOut = await openApp({ signedOut: true });
  const signIn = await listenTo(signedOut.page);
  await signIn.press('button "Skip intro"');
  await signIn.press('button "Log in with Smart-ID"');
  await signIn.hear('textbox "Personal code or username"');
  await signedOut.page.keyboard.type(INVALID_CODE);
  await signIn.press('button "Log in"');
  await signIn.hearSaid('Invalid personal code.');
  await signIn.hear('button "Log in"');

  const { page } = await openApp({ as: 'Laura' });
  const { hear, press, type } = await listenTo(page);
  await press('tab "Cards"');
  await press('button "Request');
  await press('radio "Plastic card"', ' ');
  await press('button "Request card"');
  await press('button "Next"');
  await press('button "Change"');
  // A question is read with what it says below its title.
  await hear('(Your contact address in the bank will change');
  await press('button "Yes"');
  await hear('heading "Add new contact address"');
  await type('Contact address', 'Supeluse 12');
  await press('button "Supeluse 12');
  await hear('heading "To which address do we send your new card?"');
});

test('the focus is on the tab that has opened, not on the one last passed', async () => {
  const { page } = await openApp({ as: 'Hendrik' });
  const { hear, press, tabTo, type } = await listenTo(page);
  await press('button "Payment"');
  await press('button "New recipient"');
  await type('Beneficiary', 'Oskar Mägi');
  await type('Beneficiary’s account', makeIban('90', 10066204));
  await type('Amount', '12');
  await type('Description', 'Sünnipäevaks');
  await press('button "Pay"');
  await press('button "Add as pending"');
  await hear('tab "Payments" selected');
  await tabTo('tab "Saving"');
});

test('the focus stays on the screen when the button that is to get it back is busy, and then gone', async () => {
  const { page } = await openApp({ as: 'Helmi' });
  const { hear, hearSaid, press } = await listenTo(page);
  await press('tab "Saving"');
  await press('button "Pensionilisa');
  await press('button "Terminating the agreement"');
  await press('button "Yes"');
  await press('button "After 14 days');
  await hearSaid('The term deposit agreement has been terminated.');
  await hear('heading "Term deposit"');
});

test('a PIN’s control code is said, and saved limits leave the focus on the title, not on a switch', async () => {
  const { page, phoneAnswers } = await openApp({ as: 'Kadri' });
  const { hear, hearSaid, press, type } = await listenTo(page);
  await press('tab "Cards"');
  phoneAnswers('silence');
  await press('button "PIN"');
  await press('button "Yes"');
  await hearSaid(/^\d{4}$/);
  await press('button "Cancel"');
  await hear('button "PIN"');
  phoneAnswers('confirm');
  await press('button "Settings"');
  await press('button "Debit card limits');
  await hear('heading "Limits"');
  await press('button "Contactless payments');
  await type('Contactless payment amount', '40');
  await press('button "Save"');
  await hear('button "Contactless payments');
  await press('button "Confirm"');
  await hearSaid(/Settings/);
  await hear('heading "Limits"');
});

test('a failure to load is said, and so is the sheet that opens on the way back', async () => {
  const { page } = await openApp({ as: 'Karl' });
  const { hear, hearSaid, press } = await listenTo(page);
  await press('button "Profile and settings"');
  await page.route('**/graphql**', (route) => route.fulfill({ status: 500, body: '{}' }));
  await press('button "Limits and rights"');
  await hearSaid('A problem occurred!');
  await press('button "Back"');
  await hear('dialog "Profile and settings"');
});

test('a choice that is missing is said with its row', async () => {
  const { page } = await openApp({ as: 'Kadri' });
  const { hear, press } = await listenTo(page);
  await press('tab "Saving"');
  await press('button "Add new"');
  await press('button "Term deposit Fixed interest');
  await press('button "Continue"');
  await hear('heading "New term deposit"');
  await press('button "Continue"');
  await hear('button "Automatic extension" (This field is required.)');
});

test('a known recipient is said to be found, and chosen by the arrow keys', async () => {
  const { page } = await openApp({ as: 'Kadri' });
  const { hear, hearSaid, press, type } = await listenTo(page);
  await press('button "Payment"');
  await press('button "New recipient"');
  // Saved payments, as the order of recent ones depends on the hour.
  await type('Beneficiary', 'st');
  await hearSaid('Found: 2');
  await page.keyboard.press('ArrowDown');
  await hear('button "Lasteaed Päikesekiir');
  await page.keyboard.press('ArrowDown');
  await hear('button "Stuudio Hingus');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: /^Stuudio Hingus .* Change$/ }).waitFor();
});

test('a switch to another customer is said', async () => {
  const { page } = await openApp({ as: 'Rein' });
  const { hearSaid, press } = await listenTo(page);
  await press('button "Profile and settings"');
  await press('button "Change role');
  await press('Kaasik ja Pojad OÜ');
  await hearSaid('Kaasik ja Pojad OÜ');
});
