// A customer orders a plastic debit card, receives it by post, and activates it.
import { test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a debit card is ordered, delivered and activated', async () => {
  const { press, type, scan, event } = await openApp({ as: 'Laura' });

  await press('Cards');
  await press('Request');
  await press('Plastic card');
  await scan('New card');
  await press('Request card');
  await scan('For whom would you like to request the card?');
  await press('Next');
  await press('Change');
  await press('Yes');
  await type('Contact address', 'Supeluse 12');
  await scan('Pärnu');
  await press(/Supeluse 12/);
  await press('Next');
  await press('No');
  await scan('Where do we send it');
  await press('Request card');
  await scan(/The card has been ordered/);
  await press('Close');

  const { message } = await (await event('card-delivery')).json();
  await press('Activate card');
  await scan('Review settings');
  await press('Next');
  await scan('Would you like to receive information?');
  await press('No');
  await scan('Enter CVC code');
  await type('Enter CVC code', /CVC is (\d{3})/.exec(message)?.[1] ?? '');
  await press('Activate card');
  await press('Conclude the agreement');
  await scan('Card has been activated!');
});
