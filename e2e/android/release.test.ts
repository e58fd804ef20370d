// The Android release bundle, over a simulated native side. Every step fails on an uncaught or logged error, on text
// outside a text component, on a native module or view that the build doesn't link, and on what Hermes lacks.
import { routeParams } from '@tests/routeParams';
import { expect, test } from 'vitest';
import { startAndroid } from './simulator';
import { enterPayment, HOME, reachHome, signIn, startAtHome, triggerEvent } from './steps';

/** Most are those of React Native, the animation library and the error reporter. */
const MODULES_AT_FIRST = 1150;

test.each([{ hasFirebase: true }, { hasFirebase: false }])(
  'a registered key signs in after a restart, and signs a new payment and a pending one (Firebase: $hasFirebase)',
  async (build) => {
    const android = await startAndroid(build);
    const { press, see, device } = android;
    await signIn(android);
    await press('Activate');
    await press('Yes');
    await see('Biometrics');

    // A dismissed prompt must leave the key usable.
    device.promptFailure = 'USER_CANCELED';
    android.restart();
    await press('Log in with biometrics');
    await android.wait(3000);
    expect(android.texts()).not.toContain(HOME);
    device.promptFailure = undefined;
    await press('Log in with biometrics');
    await reachHome(android);

    const { pocketMoney } = android.bank.world.cast.oskar.accounts;
    await enterPayment(android, pocketMoney.iban);
    await press('Confirm');
    await see('Payment made');
    expect(pocketMoney.bookings.at(-1)).toMatchObject({ cents: 4735, description: 'Sünnipäevaks' });
    await android.closeModals();
    await press('Home');
    await see('-47,35');

    android.putAway();
    await triggerEvent(android, 'payment');
    await android.openFromRecents();
    await see('Confirm payment');
    await press('Confirm');
    await see(/Payment is confirmed/);
  },
);

test('every route opens', async () => {
  const start = async () => {
    const android = await startAtHome();
    return {
      android,
      records: new Map<string, object | undefined>(Object.entries(routeParams(android.bank.world))),
    };
  };
  let { android, records } = await start();
  const { routeNames: screens = [], routes = [] } = android.navigation().getRootState() ?? {};
  const names = [...(routes[0]?.state?.routeNames ?? []), ...screens];
  expect(names).toEqual(expect.arrayContaining(['cardsTab', ...records.keys()]));

  const failures: string[] = [];
  for (const name of names) {
    const params = records.get(name);
    try {
      android.navigation().navigate(name, params ?? {});
      await android.wait(3000);
      if (android.texts().length === 0) throw new Error('The screen shows nothing');
      await android.visitFields();
      await android.closeModals();
      android.navigation().navigate('overviewTab');
      await reachHome(android);
    } catch (error) {
      const hint = params ? '' : ' (opened without parameters: see tests/routeParams.ts)';
      failures.push(`Route ${name}${hint}: ${error instanceof Error ? error.message : error}`);
      android.stop();
      ({ android, records } = await start());
    }
  }
  if (failures.length > 0) expect.fail(failures.join('\n\n'));
});

test('an update whose manifest leaves the configuration out keeps the installed one', async () => {
  await startAtHome({ update: { id: 'update', metadata: {}, extra: {} } });
});

test.each([
  { extra: undefined, isOn: false },
  { extra: { brazeApiKey: 'key', brazeEndpoint: 'sdk.braze.example' }, isOn: true },
])('Braze is used only when configured: $isOn', async ({ extra, isOn }) => {
  const { hasCalled } = await startAtHome({ extra });
  expect(['initialize', 'changeUser'].map((name) => hasCalled(`BrazeReactBridge.${name}`))).toEqual([
    isOn,
    isOn,
  ]);
});

test.each([false, true])(
  'a card is offered for the wallet only by a build that has one: %s',
  async (hasWallet) => {
    const android = await startAtHome({ hasWallet });
    await android.press('Cards');
    await android.see('Operations');
    expect(android.texts().includes('Add to Google Wallet')).toBe(hasWallet);
  },
);

test('a wallet that closes without an answer can be tried again', async () => {
  const android = await startAtHome({ hasWallet: true });
  await android.press('Cards');
  android.device.isWalletFailing = true;
  await android.press('Add to Google Wallet');
  android.putAway();
  await android.wait(60_000);
  await android.openFromRecents();
  await android.see('Technical error');
  await android.press('Close');

  android.device.isWalletFailing = false;
  await android.press('Add to Google Wallet');
  await android.see(/^You can now use card no\./);
});

test('start-up reads the wallet, but never opens its set-up', async () => {
  const { hasCalled, device } = await startAtHome({ hasWallet: true });
  expect(hasCalled('RNWallet.getSecureWalletInfo')).toBe(true);
  expect(device.walletCards).toBeUndefined();
});

test('the first screen evaluates little of the bundle', async () => {
  const android = await startAndroid();
  await android.see('Skip intro');
  expect(android.evaluatedModules()).toBeLessThan(MODULES_AT_FIRST);
  await signIn(android);
  android.restart();
  await android.see('Dear Kadri');
  expect(android.evaluatedModules()).toBeLessThan(MODULES_AT_FIRST);
});
