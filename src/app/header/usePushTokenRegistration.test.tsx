/*
 * Has the bank refuse the token, then checks that coming back to the screen sends it again.
 */
import { navigate, openApp, press, see, until } from '@tests/app';
import { expect, test } from 'vitest';
import { getState } from '@/core/store/store';

const isSent = () => getState().misc.setPushNotificationToken;

test('a push token whose registration was refused is sent again on the next visit', async () => {
  const { bank } = await openApp({ prepare: ({ bank }) => bank.refuse('setPushNotificationToken') });
  await until(() => expect(bank.sent('setPushNotificationToken')).not.toHaveLength(0));
  await navigate('AccountDetails');
  await see('Account settings');
  // The refusal must leave the flag off, or nothing would be retried.
  expect(isSent()).toBe(false);

  // Before going back, since regaining focus triggers the retry.
  bank.restore();
  await press('Back');

  await until(() => expect(isSent()).toBe(true));
});
