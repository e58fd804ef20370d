// A customer sets from which amount the bank notifies her, and answers the bank's message.
import { test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a notification minimum is set and applied, and a message is read and replied to', async () => {
  const { page, press, see, type, scan, event } = await openApp({ as: 'Kadri' });

  await press('Profile and settings');
  await scan('Log out');
  await press('Notifications');
  await scan('Outgoings');
  await press(page.getByRole('button', { name: /from amount/ }));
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

test('the long session, theme, blurring and language persist across a restart', async () => {
  const { page, press, see, scan } = await openApp({ as: 'Kadri', hasSensor: false });
  const expectOn = (name: string) => page.getByRole('switch', { name, checked: true }).waitFor();

  await press('Profile and settings');
  await press(/^Settings/);
  await press('Blur account balance');
  await press(/^Logging in settings/);
  await scan('Keep me logged in');
  await Promise.all([page.waitForResponse(/\/authorize\/token$/), press('Keep me logged in')]);
  await press('Back');
  await press(/^App theme/);
  await press(/Dark mode/);
  await press('Back');
  await press(/^Language/);
  await press('Eesti keel');
  await see('Väljun');

  await page.reload();
  await press(/^Profiil/);
  await press(/^Seaded/);
  await see(/^Tume/);
  await expectOn('Hägusta kontojääk');
  await press(/^Sisenemise seaded/);
  await expectOn('Hoia mind sisselogituna');
});
