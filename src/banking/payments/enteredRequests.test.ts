/*
 * Checks how long a noted request is remembered, for whom, and what a refusal undoes. Each test
 * starts with empty storage, a fixed day and one person signed in. It then moves the clock and
 * reads the note back.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { logout } from '@/core/store/authentication';
import { loadProfiles } from '@/core/store/profile';
import { dispatch } from '@/core/store/store';
import { findEntryDay, noteRequest } from './enteredRequests';

const signIn = (person: string) =>
  dispatch(loadProfiles([Object({ authenticatedUserCode: person, profiles: [] })]));

beforeEach(() => {
  localStorage.clear();
  vi.useFakeTimers({ now: new Date('2026-03-20T12:00:00Z') });
  signIn('Kadri');
  return () => {
    dispatch(logout());
    vi.useRealTimers();
  };
});

// 30 days after 25 March is 24 April, which is still included.
test.each([
  { day: '2026-04-24', isNoted: true },
  { day: '2026-04-25', isNoted: false },
])('a request whose payment is for 25 March is remembered on $day: $isNoted', async ({ day, isNoted }) => {
  await noteRequest('lunch', '2026-03-25');
  vi.setSystemTime(`${day}T12:00:00Z`);
  // The day found is that of the entry, not the payment's 25 March.
  expect(await findEntryDay('lunch')).toBe(isNoted ? '2026-03-20' : undefined);
  expect(await findEntryDay('dinner')).toBeUndefined();
  signIn('Marko');
  expect(await findEntryDay('lunch'), 'Somebody else hasn’t entered it').toBeUndefined();
});

test('when a second payment for a request is refused, the day of the first is remembered', async () => {
  await noteRequest('lunch', '2026-03-20');
  vi.setSystemTime('2026-03-21T12:00:00Z');
  const takeBack = await noteRequest('lunch', '2026-03-21');
  await noteRequest('dinner', '2026-03-21');
  expect(await findEntryDay('lunch')).toBe('2026-03-21');
  // Another request was noted in between: taking back the lunch must restore its earlier day
  // without losing the dinner.
  await takeBack();
  expect([await findEntryDay('lunch'), await findEntryDay('dinner')]).toEqual(['2026-03-20', '2026-03-21']);
});
