// A customer has a seller's bills paid automatically, and raises a standing order.
import { expect, test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('an e-invoice agreement is concluded and a standing order is changed', async () => {
  const { page, press, see, type, scan } = await openApp({ as: 'Kadri' });

  await press('Payments');
  await press(page.getByTestId('einvoices-tab'));
  await scan('Order new');
  await press('Order new');
  await type('Merchant', 'kindlustus');
  await scan('Ankur Kindlustus AS');
  await press(/Ankur Kindlustus AS/);
  await type('Contract number', '123456');
  await press(page.getByTestId('automatic'));
  await press('Payment day');
  await press(page.getByRole('radio', { name: 'Due date' }));
  await type('Payment limit', '40');
  await scan('Automatic payment');
  await press('Conclude agreement');
  await scan('Terms and Conditions');
  await press('Yes');
  await see('E-invoice standing order agreement has been concluded.');
  await see('Ankur Kindlustus AS');

  await press(page.getByTestId('standing-orders-tab'));
  await scan('Add new');
  await press(/Annetus/);
  await type('Amount', '15');
  await scan('Agreement No');
  await press('Confirm changes');
  await see('Agreement has been changed');
  await see('15,00');
});

test('a waiting e-bill opens as a PDF', async () => {
  const { page, press, scan } = await openApp({ as: 'Kadri' });

  await press('Payments');
  await press(/Kihelkonna Vesi OÜ/);
  await scan('Received e-invoice');
  const opened = page.context().waitForEvent('response', (response) => response.url().includes('/e-bills/'));
  await press('View invoice');
  expect((await opened).headers()['content-type']).toBe('application/pdf');
});
