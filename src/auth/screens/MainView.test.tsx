/*
 * Walks through the intro by the names of its buttons and checks that it ends at the page
 * Authentication, with the configuration remembering it as shown.
 */
import { screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { connectBank } from '../../../tests/connectBank';
import { openScreen, press, see } from '../../../tests/signInScreens';
import { changeConfiguration, getConfiguration, loadConfiguration } from '../../core/configurationRecord';
import { MainView } from './MainView';

beforeEach(async () => {
  vi.useFakeTimers();
  await loadConfiguration();
  // Both tests expect this flag to turn true, so it has to start out false to prove anything.
  changeConfiguration(() => ({ tourHasShown: false }));
  connectBank();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('the intro leads page by page to the sign-in, and counts as seen from the first press', async () => {
  openScreen(MainView);
  await press('Next');
  // Checked after the first press and not at the end, since leaving the intro halfway counts too.
  expect(getConfiguration().tourHasShown).toBe(true);
  await press('Next');
  await press('Next');
  // queryByRole gives null where getByRole would throw, so absence can be tested.
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
  await press('Log in');
  await see('The page Authentication');
});

test('the intro can be skipped', async () => {
  openScreen(MainView);
  await press('Skip intro');
  await see('The page Authentication');
  expect(getConfiguration().tourHasShown).toBe(true);
});
