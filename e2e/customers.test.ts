// A customer switches to a company's profile, changes the theme and the language, and signs out.
import { test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a user switches to their company, the dark theme and Russian, then signs out', async () => {
  const { press, see, scan } = await openApp({ as: 'Rein' });
  await press('Profile and settings');
  await press(/^Change role/);
  await scan('Kaasik ja Pojad OÜ');
  await press(/Kaasik ja Pojad OÜ/);

  await scan("Please update company's data");
  await press('Remind me next time');
  await see(/Põhikonto/);
  await press('Payments');
  await scan('Money request');

  await press('Profile and settings');
  await press(/^Settings/);
  await press(/^App theme/);
  await scan('Dark mode');
  await press(/Dark mode/);
  await press('Back');
  await press(/^Language/);
  await press('Русский');
  await press('Выйти');
  await scan('Войти по Smart-ID');
});
