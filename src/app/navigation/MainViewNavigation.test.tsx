import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { settled, until, wait } from '@tests/clock';
import { connectBank } from '@tests/connectBank';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

const KADRI = '48704152716';

/** The secure store, which survives restarts. Encryption is tested in `platform`. */
const secrets = vi.hoisted(() => new Map<string, string>());
vi.mock('@/platform/secureStore', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  getItemAsync: async (name: string) => secrets.get(name) ?? null,
  setItemAsync: async (name: string, value: string) => void secrets.set(name, value),
  deleteItemAsync: async (name: string) => void secrets.delete(name),
}));

vi.mock('@/platform/fonts', () => ({ loadFonts: async () => undefined }));

let bank: ReturnType<typeof connectBank>;

/** Starts the application as a new process on the same phone. */
const start = async ({ link = '/' } = {}) => {
  cleanup();
  vi.resetModules();
  window.history.replaceState({}, '', link);
  const { changeSettings } = await import('@/platform/browserPhone/settings.web');
  changeSettings({ fingerprintSensor: false });
  const { App } = await import('@/app/App');
  render(<App />);
};

/** Within 8 seconds of the fake clock, which stands still while modules load. */
const soon = <Found,>(check: () => Found) => until(check, 8);
const seesText = (text: string | RegExp) => soon(() => screen.getByText(text));
const seesOffers = () => soon(() => screen.getByRole('heading', { name: 'Offers' }));
const seesSignIn = () => seesText(/Skip intro|Log in with Smart-ID/);
const seesHome = () => soon(() => screen.getByTestId('home-tab'));

/** Leaves a long session on the phone, as an earlier sign-in would have. */
const createLongSession = async () => {
  vi.resetModules();
  const { setItemData } = await import('@/core/storage');
  const { generateLongSessionToken } = await import('@/features/auth/tokens/longSession');
  const { dumpStorageAfterNativeInstall } = await import('@/core/device/deviceState');
  await dumpStorageAfterNativeInstall();
  const { changeConfiguration } = await import('@/core/configuration/configurationRecord');
  changeConfiguration(() => ({ tourHasShown: true, extendedLoginIsOffered: true }));
  await setItemData('clientId', 'client');
  await settled(generateLongSessionToken('client', bank.signIn(KADRI).accessToken));
};

/** A request's path and operation. */
const describeRequest = async (request: Request) => {
  const { pathname } = new URL(request.url);
  const body = await request.text();
  return body.startsWith('{') ? `${pathname} ${JSON.parse(body).operationName ?? ''}` : pathname;
};

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-20T12:00:00') });
  localStorage.clear();
  secrets.clear();
  localStorage.setItem('store:lang', 'en');
  bank = connectBank({ phoneDelay: 0 });
});
afterEach(async () => {
  cleanup();
  // Ends pending work now, so that it doesn't leak into the next test.
  const { dispatch } = await import('@/core/store/store');
  dispatch({ type: 'LOGOUT' });
  await wait(10_000);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('a first start looks twice for a long session, and leads to the intro', async () => {
  const read = vi.spyOn(secrets, 'get');
  await start();
  expect(await seesText('Skip intro')).toBeTruthy();
  const looks = () => read.mock.calls.filter(([name]) => name === 'LONG_SESSION_TOKEN');
  await soon(() => expect(looks()).toHaveLength(2));
});

test('a long session leads to the home tab without a touch, and asks the bank for nothing twice', async () => {
  await createLongSession();
  bank.requests.length = 0;
  await start();
  expect(await seesHome()).toBeTruthy();
  await seesText('Home');
  // Includes the requests of what loads after the first screen.
  await wait(5000);
  const sentRequests = await Promise.all(bank.requests.map(describeRequest));
  expect(sentRequests).toEqual([...new Set(sentRequests)]);
  expect(sentRequests).toContain('/ib/graphql getAppProfile');
});

test('a long session identifies nobody for a card payment', async () => {
  await createLongSession();
  await bank.demo('events/card-payment', { personalCode: KADRI, amount: 5 });
  await start();
  const { dispatch, getState } = await import('@/core/store/store');
  act(() => dispatch({ type: 'AUTH_MASTERCARD_FLOW', payload: { masterCardAuth: true } }));
  await seesText('Confirm card transaction');
  expect(getState().authentication.masterCardAuth).toBe(false);
});

const isTokenRequest = ({ url }: Request) => url.includes('/authorize/token');

test.each([
  { answer: 'refuses', status: 401, isKept: false },
  { answer: 'is out of order', status: 503, isKept: true },
])('a long session whose bank $answer leads to sign-in', async ({ status, isKept }) => {
  await createLongSession();
  bank.intercept(async (request, ask) =>
    isTokenRequest(request) ? Response.json({}, { status }) : ask(request),
  );
  await start();
  expect(await seesSignIn()).toBeTruthy();
  expect(secrets.has('LONG_SESSION_TOKEN')).toBe(isKept);
});

test('a start without a network leads to sign-in, says what is wrong, and keeps the long session', async () => {
  await createLongSession();
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  bank.loseConnection();
  await start();
  expect(await seesText('No Internet connection')).toBeTruthy();
  expect(await seesSignIn()).toBeTruthy();
  expect(secrets.has('LONG_SESSION_TOKEN')).toBe(true);
});

test('the link that started the application opens after sign-in, once', async () => {
  await createLongSession();
  await start({ link: '/Partners' });
  expect(await seesOffers()).toBeTruthy();

  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  expect(await seesHome()).toBeTruthy();
  const { dispatch } = await import('@/core/store/store');
  act(() => dispatch({ type: 'LOGOUT' }));
  await seesSignIn();
  act(() => dispatch({ type: 'AUTH_SUCCESS' }));
  expect(await seesHome()).toBeTruthy();
  expect(screen.queryByRole('heading', { name: 'Offers' })).toBeNull();
});

test('what comes while the user is busy opens over it, and leaves it as it was', async () => {
  await createLongSession();
  await start();
  await seesHome();
  const { openExternalLink } = await import('@/core/links/links');
  const { emit, Events } = await import('@/core/events');

  act(() => openExternalLink('Partners'));
  expect(await seesOffers()).toBeTruthy();

  const request = { type: 'BIOMETRIC_AUTH', verificationCode: '4711', sessionId: 's', challenge: 'c' };
  act(() => emit(Events.START_BIOMETRIC_VERIFICATION, JSON.stringify(request)));
  expect(await seesText('4711')).toBeTruthy();
  act(() => emit(Events.END_BIOMETRIC_VERIFICATION));
  expect(await seesOffers()).toBeTruthy();

  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  await until(() => expect(screen.queryByRole('heading', { name: 'Offers' })).toBeNull(), 1);
  expect(await seesHome()).toBeTruthy();
});
