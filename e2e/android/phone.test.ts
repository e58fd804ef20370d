// What happens around the application: other applications, messages, links, and the system's own rules.
import { expect, test } from 'vitest';
import { INSETS } from './native/device';
import { COVERED } from './native/keyboard';
import { type Android, startAndroid } from './simulator';
import { enterPayment, enterPersonalCode, reachHome, signIn, startAtHome, triggerEvent } from './steps';

const DAY = 86_400_000;
const MINUTE = 60_000;

test('the intro can be pressed while the bank announces this version’s end; the reminder follows it', async () => {
  const updateBy = new Date(Date.now() + 10 * DAY).toISOString().slice(0, 10);
  const android = await startAndroid({ conditions: { updateBy } });
  await android.wait(5000);
  await android.press('Skip intro');
  await android.see(/^Support for your version of the app ends in/);
});

test('a shared document can still be read once its application has been chosen, and is gone after the next start', async () => {
  const android = await startAtHome();
  await android.press(/^Ruvo Kauplus/);
  await android.press('Share payment details');
  await android.press('Unsigned');
  const { files, shared } = android.device;
  await android.wait(MINUTE);
  expect(files.get(shared)).toMatch(/^JVBERi0/);
  android.restart();
  await android.wait(5000);
  expect(files.get(shared)).toBeUndefined();
});

test.each(['endProcess', 'close', 'putAway'] as const)(
  'a message tapped after a long absence opens its account (%s)',
  async (end) => {
    const android = await startAtHome({ hasFirebase: true });
    const { customer, accounts } = android.bank.world.cast.kadri;
    const { iban, currency } = accounts.rainyDay;
    android[end]();
    await android.receivePush({
      messageId: 'm1',
      notification: { title: 'Incoming payment', body: '5,00 EUR' },
      data: { personid: customer.number, iban, currency },
    });
    await android.wait(20 * MINUTE);
    await android.tapNotification('m1');
    await android.press('Log in with Smart-ID');
    await android.press('No thanks');
    await android.see('Show earlier');
    await android.see('Tagavara');
  },
);

test('a card payment whose message is tapped doesn’t wait behind itself', async () => {
  const android = await startAtHome({ hasFirebase: true });
  android.putAway();
  await triggerEvent(android, 'card-payment');
  const notification = { title: 'Confirm a card payment', body: '24,90 EUR' };
  await android.receivePush({ messageId: 'm1', notification, data: { type: 'MASTERCARD_AUTH' } });
  await android.tapNotification('m1');
  await android.see('Confirm card transaction');
  await android.wait(3000);
  expect(android.texts().join()).not.toMatch(/awaits your approval/);
});

test('a link opens once, and again only when it is tapped again', async () => {
  const link = 'ruvopank://Statement';
  const opened = 'Show earlier';
  const android = await startAndroid({ intent: { link } });
  await android.press('Skip intro');
  await enterPersonalCode(android);
  await android.see(opened);

  android.endProcess();
  await android.openFromRecents();
  await android.press('Log in with Smart-ID');
  await android.press('No thanks');
  await reachHome(android);
  expect(android.texts()).not.toContain(opened);

  android.putAway();
  await android.tapLink(link);
  await android.see(opened);

  for (const leave of ['endProcess', 'putAway'] as const) {
    android[leave]();
    await android.wait(20 * MINUTE);
    await android.tapLink(link);
    await android.press('Log in with Smart-ID');
    await android.see(opened);
  }
});

test('a sign-in that was confirmed in another application for longer than the bank may be silent succeeds', async () => {
  const android = await startAndroid();
  await android.press('Skip intro');
  await enterPersonalCode(android);
  android.putAway();
  await android.wait(50_000);
  android.loseNext(/status/);
  await android.openFromRecents();
  await android.see('Activate');
});

test('a payment that was signed in another application is made, however long the way back takes', async () => {
  const android = await startAtHome();
  const { pocketMoney } = android.bank.world.cast.oskar.accounts;
  await enterPayment(android, pocketMoney.iban);
  await android.press('Confirm');
  await android.see('Verification code');
  android.putAway();
  await android.wait(5 * MINUTE);
  await android.openFromRecents();
  await android.see('Payment made');
});

test.each([DAY, -DAY])(
  'the session goes on, and today stays, when the clock is set by %i milliseconds',
  async (shift) => {
    const android = await startAtHome();
    const { pocketMoney } = android.bank.world.cast.oskar.accounts;
    android.putAway();
    android.device.clockAhead = shift;
    await android.openFromRecents();
    await enterPayment(android, pocketMoney.iban);
    await android.press('Confirm');
    await android.see('Payment made');
    expect(pocketMoney.bookings.at(-1)?.cents).toBe(4735);
  },
);

test('a key outlasts a while in which the sensor is unavailable', async () => {
  const android = await startAndroid();
  await signIn(android);
  await android.press('Activate');
  await android.press('Yes');
  await android.see('Biometrics');
  android.putAway();
  android.device.isSensorUnavailable = true;
  await android.openFromRecents();
  await android.wait(5000);
  android.device.isSensorUnavailable = false;
  android.restart();
  await reachHome(android);
});

test('the phone is not taken for offline before it has looked', async () => {
  const android = await startAndroid();
  await signIn(android);
  await android.press('Activate');
  await android.press('Yes');
  await android.see('Biometrics');
  android.restart();
  for (let waited = 0; waited < 3000; waited += 100) {
    await android.wait(100);
    expect(android.texts()).not.toContain('No Internet connection');
  }
  await reachHome(android);
});

test('who has logged out isn’t signed in by the next start', async () => {
  const android = await startAndroid();
  await signIn(android);
  await android.press('Activate');
  await android.press('Yes');
  await android.see('Biometrics');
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

test('a screen begins below the status bar, whose height is unknown until there is a window', async () => {
  const android = await startAtHome();
  await android.press(/^Ruvo Kauplus/);
  expect(android.roomAbove(await android.see('Back'))).toBe(INSETS.top + 16);
});

test('TalkBack says what a live region shows', async () => {
  const android = await startAtHome();
  await android.press('Cards');
  await android.press('PIN');
  await android.press('Yes');
  await android.see('4831');
  expect(android.said()).toContain('4831');
});

test('an error report takes nothing along of what was pressed', async () => {
  const android = await startAtHome({ extra: { sentryDsn: 'https://key@errors.example/1' } });
  await android.press('Cards');
  await android.press('PIN');
  await android.press('Yes');
  await android.press('4831');
  const breadcrumbs = android.device.breadcrumbs.join();
  expect(breadcrumbs).toContain('getCardPin');
  expect(breadcrumbs).not.toContain('4831');
});
