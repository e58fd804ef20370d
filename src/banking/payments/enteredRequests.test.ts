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

test.each([
  { day: '2026-04-24', isNoted: true },
  { day: '2026-04-25', isNoted: false },
])('a request paid on 25 March is noted on $day: $isNoted', async ({ day, isNoted }) => {
  await noteRequest('lunch', '2026-03-25');
  vi.setSystemTime(`${day}T12:00:00Z`);
  expect(await findEntryDay('lunch')).toBe(isNoted ? '2026-03-20' : undefined);
  expect(await findEntryDay('dinner')).toBeUndefined();
  signIn('Marko');
  expect(await findEntryDay('lunch'), 'Somebody else hasn’t entered it').toBeUndefined();
});

test('a refused entry leaves the note on the one before', async () => {
  await noteRequest('lunch', '2026-03-20');
  vi.setSystemTime('2026-03-21T12:00:00Z');
  const takeBack = await noteRequest('lunch', '2026-03-21');
  await noteRequest('dinner', '2026-03-21');
  expect(await findEntryDay('lunch')).toBe('2026-03-21');
  await takeBack();
  expect([await findEntryDay('lunch'), await findEntryDay('dinner')]).toEqual(['2026-03-20', '2026-03-21']);
});
