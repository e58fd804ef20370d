/*
 * Signs in while release notes are waiting, closes them, then logs out and in again to check that
 * they stay away.
 */
import { notSee, openApp, press, see, type } from '@tests/app';
import { test } from 'vitest';

test('the notes of a new version are shown once, not after each sign-in', async () => {
  const { person } = await openApp({
    signedIn: false,
    prepare: ({ bank }) => bank.demo('conditions', { hasNews: true }),
  });
  await press('Log in with Smart-ID');
  await type('Personal code or username', person.personalCode, { submit: true });
  await see('The mobile app has been updated.');
  await press('Close');

  await press('Profile and settings');
  await press('Log out');
  await press('Log in with Smart-ID');
  // Proves that the second sign-in is complete, so the notes' absence means something.
  await see('Available funds');
  await notSee('The mobile app has been updated.', { within: 5 });
});
