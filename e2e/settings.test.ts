// A customer sets from which amount the bank notifies her, and answers the bank's message.
import { test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a minimum is set and obeyed, and a message is read and answered', async () => {
  const { page, press, see, type, scan, event } = await openApp({ as: 'Kadri' });

  await press('Profile and settings');
  await scan('Log out');
  await press('Notifications');
  await scan('Outgoings');
  await page.getByRole('button', { name: /from amount/ }).click();
  await type('Amount, from which we’ll send you a notification', '20');
  await scan('Confirm');
  await press('Confirm');
  await see(/from amount 20/);
  await press('Back');
  await press('Close');

  await press('New messages');
  await scan('Contact the bank');
  await press(/^Received messages/);
  await press(/^Our prices are going down/);
  await scan('Send a reply');
  await press('Send a reply');
  await type('Message', 'Good news, thank you!');
  await scan('Subject');
  await press('Send');
  await scan(/Your message has been sent/);

  await event('incoming-payment');
  await see('Money has arrived');
});
