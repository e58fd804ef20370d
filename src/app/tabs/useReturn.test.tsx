import { openApp, wait } from '@tests/app';
import { expect, test } from 'vitest';
import { getState } from '@/core/store/store';

test("a parent who has a child's accounts open on the eve of the 18th birthday goes on in their own", async () => {
  await openApp({ as: 'Rein', date: '2033-08-20T23:57:00+03:00', profile: 'Maarja Kaasik' });
  const actingFor = () => getState().profile.currentProfile.customerName;
  expect(actingFor()).toBe('Maarja Kaasik');
  await wait(5 * 60_000);
  expect(actingFor()).toBe('Rein Kaasik');
});
