// What every test of the bundle begins with.
import { type Android, startAndroid } from './simulator';

export const KADRI = '48704152716';
export const HOME = 'Profile and settings';

export const enterPersonalCode = async ({ press, fill }: Android) => {
  await press('Log in with Smart-ID');
  await fill('Personal code or username', KADRI);
  await press('Log in');
};

export const signIn = async (android: Android) => {
  await android.press('Skip intro');
  await enterPersonalCode(android);
  await android.see('Activate');
};

/** Ends in the settings. */
export const startWithFingerprint = async () => {
  const android = await startAndroid();
  await signIn(android);
  await android.press('Activate');
  await android.press('Yes');
  await android.see('Biometrics');
  return android;
};

export const reachHome = async ({ wait, closeModals, see }: Android) => {
  await wait(5000);
  await closeModals();
  await see(HOME);
};

export const startAtHome = async (build?: Parameters<typeof startAndroid>[0]) => {
  const android = await startAndroid(build);
  await signIn(android);
  await android.press('No thanks');
  await reachHome(android);
  return android;
};

/** Up to its confirmation. */
export const enterPayment = async ({ press, fill, see, wait }: Android, account: string) => {
  await press('Payment');
  await press(/New recipient/);
  await fill('Beneficiary', 'Oskar Mägi');
  await fill('Beneficiary’s account', account);
  await fill('Amount', '47,35');
  await fill('Description', 'Sünnipäevaks');
  await wait(2000);
  await press('Pay');
  await see('Entered by');
};

/** Something that happens to her at the bank. */
export const triggerEvent = async ({ bank }: Android, event: string) => {
  const options = { method: 'POST', headers: { 'Content-Type': 'application/json' } };
  const body = JSON.stringify({ personalCode: KADRI });
  const response = await bank.fetch(
    new Request(`http://localhost/demo/events/${event}`, { ...options, body }),
  );
  if (!response.ok) throw new Error(`The bank knows no event "${event}"`);
};
