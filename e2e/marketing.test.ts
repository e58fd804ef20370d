// A customer joins a partner's programme and the donation programme, both from the settings.
import { test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a card holder joins a partner’s programme and starts donating', async () => {
  const { press, see, scan } = await openApp({ as: 'Priit' });

  await press(/Profile and settings/);
  await press('Offers');
  await scan('My discounts');
  await press('Join');
  await scan('Joining the loyalty programme');
  await press('Join the programme');
  await see(/You have joined Kutrela/);

  await press('Back');
  await press(/My contribution/);
  await press(/Not activated/);
  await scan('You can withdraw from the programme at any time.');
  await press('Next');
  await scan('Linked cards');
  await press('Next');
  await scan('Agreement details');
  await press('Confirm');
  await see('You have signed up to ‘Kilvaru’ programme.');
});

test('an offer whose picture is missing says in words what it is', async () => {
  const { page, press, see } = await openApp();
  await page.route(/pictures\/sale/, (route) => route.abort());
  await press(/Profile and settings/);
  await press('Offers');
  await see('Discount week in Ruvo stores');
});
