// What stays on the phone, what leaves it, and whose it is.
import { expect, test } from 'vitest';
import { COVERED } from './native/keyboard';
import type { Android } from './simulator';
import { reachHome, startAtHome, startWithFingerprint } from './steps';

test('who has logged out isn’t signed in by the next start', async () => {
  const android = await startWithFingerprint();
  await reachHome(android);
  await android.press('Profile and settings');
  await android.press('Log out');
  await android.see('Log in with biometrics');
  android.restart();
  await android.see('Log in with biometrics');
  await android.wait(3000);
  expect(android.texts()).toContain('Log in with biometrics');
});

test('a copied CVC is marked as sensitive, and leaves the clipboard on return', async () => {
  const android = await startAtHome();
  await android.press('Cards');
  await android.press('*4417/CVC');
  await android.press('Yes');
  await android.press(/Copy CVC/);
  expect(android.device.clipboard).toEqual({ text: '527', isSensitive: true });
  android.putAway();
  await android.wait(5000);
  expect(android.device.clipboard.text).toBe('527');
  await android.openFromRecents();
  expect(android.device.clipboard.text).toBe('');
});

/** A page of the internet bank, in a sheet. */
const openPage = async (android: Android) => {
  await android.press('Loans');
  await android.press('Apply: Home loan');
  return android.view('RNCWebView');
};

test('the internet bank doesn’t take somebody for the last person who has opened it here', async () => {
  const android = await startAtHome();
  const { cookies, webStorage } = android.device;
  for (const place of [cookies, webStorage]) place.add('the session of Rein');
  await openPage(android);
  expect([...cookies, ...webStorage]).toEqual([]);
});

test('a page keeps its fields above the keyboard, and can be tried again when it has failed', async () => {
  const android = await startAtHome();
  const page = await openPage(android);
  android.setKeyboard(true);
  await android.wait(1000);
  expect(android.roomBelow(await android.view('RNCWebView'))).toBe(COVERED);
  android.setKeyboard(false);

  android.send(page, 'topLoadingError', {
    url: 'https://bank.example',
    code: -2,
    description: 'net::ERR_FAILED',
  });
  await android.press('Try again');
  expect(android.texts().join()).not.toMatch(/Try again|ERR_FAILED/);

  android.send(page, 'topRenderProcessGone', { didCrash: false });
  await android.wait(1000);
  expect((await android.view('RNCWebView')).tag).not.toBe(page.tag);
});

test('an error report takes nothing along of what was pressed', async () => {
  const android = await startAtHome({ extra: { sentryDsn: 'https://key@errors.example/1' } });
  await android.press('Cards');
  await android.press('PIN');
  await android.press('Yes');
  await android.press('4831');
  const breadcrumbs = android.device.breadcrumbs.join();
  expect(breadcrumbs).toContain('getCardPin');
  // Not as a part of a random id.
  expect(breadcrumbs).not.toMatch(/\b4831\b/);
});

test('the phone stores no answer of the bank but its public settings', async () => {
  const android = await startAtHome({ hasWallet: true });
  await android.press('Cards');
  await android.press('Add to Google Wallet');
  await android.see(/successfully added/);
  expect(android.device.httpCache.filter((address) => !address.includes('/expo/cfg/'))).toEqual([]);
});
