// A customer takes money from her credit card, repays it, and changes how the card is repaid.
import { test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('money moves from card to account and back, and a fixed repayment is signed', async () => {
  const { page, press, see, type, scan } = await openApp({ as: 'Kadri' });

  await press('Cards');
  await see('Debit card *4417');
  await page.getByTestId('cards-carousel').hover();
  await page.mouse.wheel(600, 0);
  await see('Credit card *1954');
  await press(/^Available/);
  await scan('Interest rate');

  await press('From card to account');
  await type('Amount', '100');
  await scan(/the service fee/);
  await press('Pay');
  await scan('Charges');
  await press('Confirm');
  await see('Payment made');
  await press('Close');
  await see(/1\s342,60/);

  await press('Add money');
  await scan('Used credit');
  await press('Pay');
  await press('Confirm');
  await see('Kadri Lepik will receive 157,40 EUR');
  await press('Close');

  await press('Repayment settings');
  await scan('Flexible repayments');
  await press(page.getByRole('radio', { name: /Fixed payment/ }));
  await type('Amount', '40');
  await press('Save');
  await press('Confirm');
  await see('Credit repayment');
});
