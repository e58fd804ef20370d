// A customer looks at a loan, applies for a credit card, and signs the offer.
import { test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a credit card is applied for from the loans tab, and its agreement is signed', async () => {
  const { page, press, see, type, scan } = await openApp({ as: 'Rein' });

  await press('Loans');
  await scan('Hire Purchase');
  await press(/^Mortgage loan Agreement/);
  await scan('Your manager');
  await press('Back');

  await press('Cards');
  await see('Debit card *6612');
  await press(/^Debit card \*6612/);
  await press('Request a new card');
  await page.getByRole('dialog').getByRole('slider').press('ArrowRight');
  await see('Interest-free period');
  await press('Request card');
  await press(/Repayment method/);
  await press('Flexible repayments');
  await scan('Fixed payment');
  await press('Confirm');
  await press('Next');
  await scan('rein@kaasik.example');
  await press('Next');
  await type('Monthly liabilities', '300');
  await type('Total credit limits', '0');
  await press('Apply');
  await scan('I confirm that:');
  await press('Confirm');
  await press('Consent');
  const register = page.frameLocator('iframe');
  await register.getByRole('button', { name: 'Allow' }).click();
  await register.getByText(/has been given/).waitFor();
  await press('Close');
  await see('We are analyzing your application.');

  await scan('Linked account');
  await press('Confirm');
  await press('Conclude the agreement');
  await page.getByRole('document', { name: 'Credit card agreement' }).locator('canvas').waitFor();
  await press('Sign');
  await see('The agreement has been signed.');
});
