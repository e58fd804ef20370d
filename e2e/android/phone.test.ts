// What happens around the application: other applications, messages, links, and the system's own rules.
import { expect, test } from 'vitest';
import { INSETS, SCREEN } from './native/device';
import { type Android, startAndroid } from './simulator';
import {
  enterPayment,
  enterPersonalCode,
  reachHome,
  startAtHome,
  startWithFingerprint,
  triggerEvent,
} from './steps';

const DAY = 86_400_000;
const MINUTE = 60_000;

/** It concerns one of Kadri's accounts. */
const receiveMessage = async ({ bank, receivePush }: Android) => {
  const { customer, accounts } = bank.world.cast.kadri;
  const { iban, currency } = accounts.rainyDay;
  await receivePush({
    messageId: 'm1',
    notification: { title: 'Incoming payment', body: '5,00 EUR' },
    data: { personid: customer.number, iban, currency },
  });
};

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
  'a message tapped after a long absence opens its account, once (%s)',
  async (end) => {
    const android = await startAtHome({ hasFirebase: true });
    android[end]();
    await receiveMessage(android);
    await android.wait(20 * MINUTE);
    await android.tapNotification('m1');
    await android.press('Log in with Smart-ID');
    await android.press('No thanks');
    await android.see('Show earlier');
    await android.see('Tagavara');

    // The system remembers what it has started the application with.
    android.endProcess();
    await android.openFromRecents();
    await android.press('Log in with Smart-ID');
    await reachHome(android);
    expect(android.texts()).not.toContain('Show earlier');
  },
);

test('a message that came while the application was open starts it at its account', async () => {
  const android = await startAtHome({ hasFirebase: true });
  await receiveMessage(android);
  android.endProcess();
  await android.startByNotification('m1');
  await android.press('Log in with Smart-ID');
  await android.press('No thanks');
  await android.see('Show earlier');
  await android.see('Tagavara');
});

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

test.each([
  { tapped: 'link', interruption: 'endProcess' },
  { tapped: 'link', interruption: 'changePhone' },
  { tapped: 'message', interruption: 'endProcess' },
  { tapped: 'message', interruption: 'changePhone' },
] as const)(
  'a $tapped tapped before the sign-in opens once, whatever the system does until then ($interruption)',
  async ({ tapped, interruption }) => {
    const android = await startAndroid({ hasFirebase: true });
    await android.press('Skip intro');
    android.putAway();
    if (tapped === 'link') await android.tapLink('ruvopank://Statement');
    else {
      await receiveMessage(android);
      await android.tapNotification('m1');
    }
    await android[interruption]();
    await android.openFromRecents();
    await enterPersonalCode(android);
    if (tapped === 'message') await android.press('No thanks');
    await android.see('Show earlier');

    android.endProcess();
    await android.openFromRecents();
    await android.press('Log in with Smart-ID');
    await android.press(/^(No thanks|Not now)$/);
    await reachHome(android);
    expect(android.texts()).not.toContain('Show earlier');
  },
);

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

test('a link opens after the window has been opened anew in the middle of a signing', async () => {
  const android = await startAtHome();
  await enterPayment(android, android.bank.world.cast.oskar.accounts.pocketMoney.iban);
  await android.press('Confirm');
  await android.see('Verification code');
  android.close();
  await android.tapLink('ruvopank://Statement');
  await android.see('Show earlier');
});

test('the application can be used after the window has been opened anew, over the old one', async () => {
  const android = await startAtHome();
  await android.changePhone();
  const { pocketMoney } = android.bank.world.cast.oskar.accounts;
  await enterPayment(android, pocketMoney.iban);
  await android.press('Confirm');
  await android.see('Payment made');
  expect(android.hasCalled('expo.reloadAppAsync')).toBe(false);
});

test.each(['close', 'changePhone'] as const)(
  'a payment from elsewhere that nobody has decided on opens again in the next window (%s)',
  async (end) => {
    const android = await startWithFingerprint();
    await reachHome(android);
    android.putAway();
    await triggerEvent(android, 'payment');
    await android.openFromRecents();
    await android.see('Confirm payment');
    await android[end]();
    await android.openFromRecents();
    await android.press('Confirm');
    await android.see(/^Payment is confirmed/);
    await android.wait(5000);
    expect(android.texts()).not.toContain('Confirm payment');
  },
);

test('another display size begins anew, since all sizes have been computed', async () => {
  const android = await startAtHome();
  await android.changePhone({ scale: 3 });
  expect(android.hasCalled('expo.reloadAppAsync')).toBe(true);
});

test('a message that starts the application while the phone lies on its side doesn’t turn its sizes', async () => {
  const android = await startAtHome({ hasFirebase: true });
  android.endProcess();
  await android.receivePush({ messageId: 'm1', notification: { title: 'Incoming payment' }, data: {} });
  await android.wait(MINUTE);
  await android.openFromRecents();
  await android.press('Log in with Smart-ID');
  await android.press('No thanks');
  await reachHome(android);
  expect(android.greatestWidth()).toBe(SCREEN.width);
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
  const android = await startWithFingerprint();
  android.putAway();
  android.device.isSensorUnavailable = true;
  await android.openFromRecents();
  await android.wait(5000);
  android.device.isSensorUnavailable = false;
  android.restart();
  await reachHome(android);
});

test('the phone is not taken for offline before it has looked', async () => {
  const android = await startWithFingerprint();
  android.restart();
  for (let waited = 0; waited < 3000; waited += 100) {
    await android.wait(100);
    expect(android.texts()).not.toContain('No Internet connection');
  }
  await reachHome(android);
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

test('the return shows at once what was left', async () => {
  const android = await startAtHome();
  android.putAway();
  await android.wait(5000);
  const opened = android.openFromRecents();
  // The first frame is there; JavaScript has drawn none since.
  await Promise.resolve();
  expect(android.texts()).toContain('Available funds');
  await opened;
});

test('a press counts where the thumb has just scrolled a new form', async () => {
  const { press, scrollAndPress, see } = await startAtHome();
  await press('Payments');
  await press(/^Kihelkonna Vesi OÜ/);
  await scrollAndPress('Pay');
  await see('Pay now');
});

test('a calendar stays open when a greyed day is pressed', async () => {
  const { press, see, texts } = await startAtHome();
  await press('Payment');
  await press(/New recipient/);
  await press('More choices');
  await press(/^Payment date/);
  // The title, between the arrows to its neighbours.
  const [lastMonth = ''] = texts().filter((text) => /^[A-Z][a-z]+ \d{4}$/.test(text));
  await press(lastMonth);
  await press(`15 ${lastMonth}`);
  await see(`15 ${lastMonth}`);
});
