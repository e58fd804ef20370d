/*
 * Checks what survives on the phone between starts: the long session, the mark of a person's first
 * start, and the native module's answer about the web view. The storage is emptied before each
 * test, and a new installation is simulated by loading the module again with another native
 * version.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { HelperModule } from '@/platform/helperModule';
import { getItem, setItem } from '@/platform/keyValueStore';
import { getItemAsync, setItemAsync } from '@/platform/secureStore';
import { isAndroidWebViewEnabled, isInitialStartup } from './deviceState';

beforeEach(() => {
  // Skips the storage's read delay.
  vi.useFakeTimers().setTimerTickMode('nextTimerAsync');
  localStorage.clear();
});
afterEach(() => {
  vi.useRealTimers();
});

const startInstallation = async (nativeVersion: string | null) => {
  // The module takes the native version from an import, so it has to be loaded afresh after the
  // mock is set.
  vi.resetModules();
  vi.doMock('@/platform/application', () => ({ nativeVersion, buildNumber: null }));
  const { dumpStorageAfterNativeInstall } = await import('./deviceState');
  await dumpStorageAfterNativeInstall();
  // Read before the two writes below, which put the session back so that the next start has
  // something to lose.
  const isKept =
    (await getItem('LONG_SESSION_ENABLED')) !== null && (await getItemAsync('LONG_SESSION_TOKEN')) !== null;
  await setItem('LONG_SESSION_ENABLED', 'true');
  await setItemAsync('LONG_SESSION_TOKEN', '{}');
  return isKept;
};

// The first start knows no version, and '' differs from '10.0.0', so the session is cleared. With
// a null version both sides are '' and nothing is cleared.
test.each([
  { versions: ['10.0.0', '10.0.0', '10.1.0', '10.1.0'], kept: [false, true, false, true] },
  { versions: [null, null], kept: [true, true] },
])('the long session survives a restart, but not a version change: $versions', async ({ versions, kept }) => {
  await setItem('LONG_SESSION_ENABLED', 'true');
  await setItemAsync('LONG_SESSION_TOKEN', '{}');
  const found: boolean[] = [];
  for (const version of versions) found.push(await startInstallation(version));
  expect(found).toEqual(kept);
});

test('isInitialStartup is true once per person', async () => {
  // Without a personal code the answer is true and no mark is stored.
  const people = ['48704152716', '48704152716', '37609220182', '48704152716', null];
  const answers: boolean[] = [];
  for (const person of people) answers.push(await isInitialStartup(person));
  expect(answers).toEqual([true, false, true, false, true]);
  // The keys stay on the phone after a sign-out, so they may hold a digest but not the code
  // itself.
  expect(Object.keys(localStorage).join()).not.toContain('48704152716');
});

// Only the boolean true counts. The text 'true' is refused, and a rejected call is treated as no
// answer.
test.each([
  [async () => true, true],
  [async () => 'true', false],
  [() => Promise.reject(new Error('No such module')), false],
])('the web view is enabled only when the native module confirms it', async (webViewEnabled, expected) => {
  vi.spyOn(HelperModule, 'webViewEnabled').mockImplementation(webViewEnabled);
  expect(await isAndroidWebViewEnabled()).toBe(expected);
});
