/*
 * Checks what the user is told while the code of a screen is slow, fails or never arrives. Each
 * test controls the loading promise itself and opens the application with a `LazyBoundary` around
 * the lazy component. The functions that fetch an update and restart are replaced, so a restart is
 * only counted and the test can go on after it.
 */
import { act } from '@testing-library/react';
import { notSee, openApp, press, see, wait } from '@tests/app';
import type { ComponentType } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { OverdueScriptNotice } from '@/app/OverdueScriptNotice';
import { beginWait, endWait } from '@/core/changes/waits';
import { isScriptOverdue } from '@/core/scripts';
import * as updates from '@/platform/updates';
import { Text } from '@/ui/text/Text';
import { LazyBoundary } from './LazyBoundary';
import { lazyPart, lazyScreen } from './lazyScreen';

afterEach(() => {
  vi.restoreAllMocks();
});

test.each([
  { what: 'screen', lazy: lazyScreen, isReported: true },
  { what: 'background part', lazy: lazyPart, isReported: false },
])('a slow $what is reported: $isReported', async ({ lazy, isReported }) => {
  const { promise, resolve } = Promise.withResolvers<ComponentType>();
  const Slow = lazy(() => promise);
  await openApp({
    content: (
      <LazyBoundary>
        <Slow />
      </LazyBoundary>
    ),
  });
  // Long enough for an awaited script to count as overdue.
  await wait(5000);
  expect(isScriptOverdue()).toBe(isReported);
  resolve(() => <Text>Loaded</Text>);
  await see('Loaded');
  expect(isScriptOverdue()).toBe(false);
});

test('a new version ends the tries for the old one, and is loaded only once no payment is under way', async () => {
  const check = vi.spyOn(updates, 'downloadUpdate').mockResolvedValue(false);
  const restart = vi.spyOn(updates, 'restartWithUpdate').mockResolvedValue();
  // Stands for a payment under way, which a restart would interrupt.
  const payment = beginWait({ watchDeparture: () => () => false });
  const load = vi.fn<() => Promise<ComponentType>>().mockRejectedValue(new Error('404'));
  const Gone = lazyScreen(load);
  await openApp({
    content: (
      <>
        <LazyBoundary>
          <Gone />
        </LazyBoundary>
        <OverdueScriptNotice />
      </>
    ),
  });
  await see(/Check your connection/);
  check.mockResolvedValue(true);
  await see('A new version of the app is available.');
  // The notice is there already, but its button has to wait for the payment to end.
  await notSee('Update');
  act(() => endWait(payment));
  await press('Update');
  expect(restart).toHaveBeenCalledOnce();

  // A second loader that fails as well, to show that both share one check for updates.
  void lazyScreen(load).prefetch();
  // Clears the counts only: loading still fails and the check still finds a version.
  load.mockClear();
  check.mockClear();
  // Room for three checks a minute apart, at most.
  await wait(190_000);
  expect(load).not.toHaveBeenCalled();
  expect(check, 'once a minute, for both').toHaveBeenCalledTimes(3);

  // As after a deployment that was taken back.
  check.mockResolvedValue(false);
  load.mockResolvedValue(() => <Text>Loaded</Text>);
  await see('Loaded', { within: 60 });
  expect(isScriptOverdue()).toBe(false);
});

// The promise stays pending, so there is no failure after which to try again.
test('a request that has fallen silent can only be left by loading the application anew, and not offline', async () => {
  const restart = vi.spyOn(updates, 'restartWithUpdate').mockResolvedValue();
  const { promise, resolve } = Promise.withResolvers<ComponentType>();
  const Silent = lazyScreen(() => promise);
  const other = vi.fn<() => Promise<ComponentType>>().mockRejectedValue(new Error('offline'));
  await openApp({
    content: (
      <>
        <LazyBoundary>
          <Silent />
        </LazyBoundary>
        <OverdueScriptNotice />
      </>
    ),
  });
  await see(/Check your connection/);
  await notSee('Load again');
  // Another script fails meanwhile, which shows that the connection is down: loading anew wouldn't
  // help.
  void lazyScreen(other).prefetch();
  await wait(20_000);
  await notSee('Load again');
  // Once the other script arrives, the connection works and only the silent request is stuck.
  other.mockResolvedValue(() => null);
  await press('Load again');
  expect(restart).toHaveBeenCalledOnce();
  resolve(() => <Text>Loaded</Text>);
  await see('Loaded');
});
