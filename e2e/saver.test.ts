// A customer opens a digital saver, pays into it, and finds the payment in its statistics.
import { test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a saver is opened and funded', async () => {
  const { page, press, see, type, scan } = await openApp({ as: 'Kadri' });

  await press('Saving');
  await press('Add new');
  await press(/^Coinvale/);
  await type('Name', 'Jalgratas');
  await scan('Add name to Coinvale');
  await press('Next');
  await press(/Igapäevane/);
  await press('Set');
  await press(page.getByRole('radio', { name: /Rounding up/ }));
  await scan('Fixed amount on each transaction');
  await press('Ready');
  await press('Conclude the agreement');
  await press('Agree');
  await see('Coinvale has been created.');
  await scan('View transactions');

  await press('Add money');
  await type(page.getByTestId('sum'), '25');
  await page.keyboard.press('Enter');
  await scan('To Coinvale');
  await press('Confirm');
  await see('Payment made.');
  await press(/View transactions/);
  await scan('+25,00');
});
