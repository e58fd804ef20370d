// The Android release bundle, over a simulated native side. Every step fails on an uncaught or logged error, on text
// outside a text component, on a native module or view that the build doesn't link, and on what Hermes lacks.
import { expect, test } from 'vitest';
import { KADRI, routeParams } from './routeParams';
import { type Android, startAndroid } from './simulator';

const HOME = 'Profile and settings';

const signIn = async ({ press, fill, see }: Android) => {
  await press('Skip intro');
  await press('Log in with Smart-ID');
  await fill('Personal code or username', KADRI);
  await press('Log in');
  await see('Activate');
};

const reachHome = async ({ wait, closeModals, see }: Android) => {
  await wait(5000);
  await closeModals();
  await see(HOME);
};

const startAtHome = async (build?: Parameters<typeof startAndroid>[0]) => {
  const android = await startAndroid(build);
  await signIn(android);
  await android.press('No thanks');
  await reachHome(android);
  return android;
};

const happen = async ({ bank }: Android, event: string) => {
  const options = { method: 'POST', headers: { 'Content-Type': 'application/json' } };
  const body = JSON.stringify({ personalCode: KADRI });
  const response = await bank.fetch(
    new Request(`http://localhost/demo/events/${event}`, { ...options, body }),
  );
  expect(response.status).toBe(200);
};

test.each([{ hasFirebase: true }, { hasFirebase: false }])(
  'a registered key signs in after a restart, and signs a payment (Firebase: $hasFirebase)',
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

    await android.setAppState('background');
    await happen(android, 'payment');
    await android.setAppState('active');
    await see('Confirm payment');
    await press('Confirm');
    await see(/Payment is confirmed/);
  },
);

test('every route opens', async () => {
  const android = await startAtHome();
  const params = new Map(Object.entries(routeParams(android)));
  const { routeNames: screens = [], routes = [] } = android.navigation().getRootState() ?? {};
  const tabs = routes[0]?.state?.routeNames ?? [];
  expect([...tabs, ...screens]).toEqual(expect.arrayContaining(['cardsTab', ...params.keys()]));

  const failures: string[] = [];
  let phone = android;
  for (const name of [...tabs, ...screens]) {
    try {
      phone.navigation().navigate(name, params.get(name) ?? {});
      await phone.wait(3000);
      if (phone.texts().length === 0) throw new Error('The screen shows nothing');
      await phone.closeModals();
      phone.navigation().navigate('overviewTab');
      await reachHome(phone);
    } catch (error) {
      const given = params.has(name) ? '' : ' (opened without parameters: see e2e/android/routeParams.ts)';
      failures.push(`Route ${name}${given}: ${error instanceof Error ? error.message : error}`);
      phone.stop();
      phone = await startAtHome();
    }
  }
  expect(failures.length, failures.join('\n\n')).toBe(0);
});

test.each([
  { extra: undefined, isOn: false },
  { extra: { brazeApiKey: 'key', brazeEndpoint: 'sdk.braze.example' }, isOn: true },
])('Braze is used only with its settings: $isOn', async ({ extra, isOn }) => {
  const { hasCalled } = await startAtHome({ extra });
  expect(['initialize', 'changeUser'].map((name) => hasCalled(`BrazeReactBridge.${name}`))).toEqual([
    isOn,
    isOn,
  ]);
});

test('a start reads the wallet, but never opens its set-up', async () => {
  const { hasCalled, device } = await startAtHome({ hasWallet: true });
  expect(hasCalled('RNWallet.getSecureWalletInfo')).toBe(true);
  expect(device.walletCards).toBeUndefined();
});
