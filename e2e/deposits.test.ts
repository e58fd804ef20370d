// A customer opens a term deposit with a promotional code, and is handed over to the pension partner.
import { expect, test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a term deposit is calculated, signed and listed; the pension partner prefills a payment', async () => {
  const { page, press, see, type, scan } = await openApp({ as: 'Kadri' });

  await press('Saving');
  await scan('All deposits');
  await press('Compare deposits');
  await press('Open: Term deposit');
  await type('Amount', '1000');
  await press('I have a promotional code');
  await type('Promotional code', 'KEVAD');
  await press('Implement');
  await scan('28,00 EUR');

  await press('Continue');
  await press('Automatic extension');
  await press('No extension');
  await press('Confirm');
  await type('Deposit name (optional)', 'Suvila');
  await press('Continue');
  await scan('Kadri Lepik');
  await press('Conclude the agreement');
  await press('Agree');
  await scan('Time left');
  await page.keyboard.press('Escape');
  await press('My savings');
  await see('Special offer');

  await press('II and III pillar');
  await press('Start: III pillar');
  await scan('Start saving in the III pillar');
  await press('Start');
  await page.frameLocator('iframe').getByText('Make a one-off payment').click();
  await see('AS Pensionikeskus');
  expect(await page.getByRole('textbox', { name: 'Description' }).inputValue()).toBe('III samba sissemakse');
});
