/*
 * Walks through the intro that WithIntro lays over its children, by paging and by skipping.
 * WithIntro reads tourHasShown once, when it mounts, so the setup loads the configuration and
 * clears the mark before a test opens the screen. Fake timers stand in for the real ones during
 * each test.
 */
import { screen } from '@testing-library/react';
import { connectBank } from '@tests/connectBank';
import { openScreen, press, see } from '@tests/signInScreens';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  changeConfiguration,
  getConfiguration,
  loadConfiguration,
} from '@/core/configuration/configurationRecord';
import { WithIntro } from './WithIntro';

const Start = () => (
  <WithIntro>
    <Text>What follows</Text>
  </WithIntro>
);

beforeEach(async () => {
  vi.useFakeTimers();
  await loadConfiguration();
  changeConfiguration(() => ({ tourHasShown: false }));
  connectBank();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('the intro leads page by page to what follows, and counts as seen from the first press', async () => {
  openScreen(Start);
  await press('Next');
  // The mark is set while the intro stays open, as isUnread keeps its value from the mount.
  // Otherwise the next press would find no button.
  expect(getConfiguration().tourHasShown).toBe(true);
  await press('Next');
  await press('Next');
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
  await press('Log in');
  await see('What follows');
  expect(screen.queryByRole('button')).toBeNull();
});

test('the intro can be skipped, and doesn’t come back', async () => {
  const { unmount } = openScreen(Start);
  await press('Skip intro');
  await see('What follows');
  expect(screen.queryByRole('button')).toBeNull();
  expect(getConfiguration().tourHasShown).toBe(true);

  // Discards isUnread, so the second mount has to go by the stored mark.
  unmount();
  openScreen(Start);
  await see('What follows');
  expect(screen.queryByRole('button')).toBeNull();
});
