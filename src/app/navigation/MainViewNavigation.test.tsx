/*
 * Drives the whole application from start-up to home against a simulated bank, mostly from a phone
 * that already holds a long session. The tests share `startWithLongSession`, which creates that
 * session before the application opens, and then vary what the bank, the connection or the clock
 * does. What they check is the screen that appears, the requests that the bank received and
 * whether the stored token is still there. Several depend on order: a reply is delayed, and the
 * test looks both before and after it arrives.
 */
import { act, screen } from '@testing-library/react';
import { lastPersonOf, notSee, openApp, press, see, settled, until, wait } from '@tests/app';
import { expect, test, vi } from 'vitest';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { dumpStorageAfterNativeInstall } from '@/core/device/deviceState';
import { Events, emit } from '@/core/events';
import { openExternalLink } from '@/core/links/links';
import { setItemData } from '@/core/storage';
import { dispatch, getState } from '@/core/store/store';
import { generateLongSessionToken } from '@/features/auth/tokens/longSession';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';
import { changeSettings } from '@/platform/browserPhone/settings.web';
import * as secureStore from '@/platform/secureStore';

/**
 * Taken from openApp's own signature. Its argument is optional, so undefined has to be removed
 * first.
 */
type Options = NonNullable<Parameters<typeof openApp>[0]>;

/** Starts on a phone where an earlier sign-in has left a long session. */
const startWithLongSession = ({ prepare, link }: Pick<Options, 'prepare' | 'link'> = {}) =>
  openApp({
    signedIn: false,
    link,
    // The caller's `prepare` runs last, so a refusing or delayed bank affects the application's
    // start and not the making of the token.
    prepare: async ({ bank, person }) => {
      // A phone with a fingerprint sensor gives up its long session.
      changeSettings({ fingerprintSensor: false });
      await dumpStorageAfterNativeInstall();
      await setItemData('clientId', 'client');
      await settled(generateLongSessionToken('client', bank.signIn(person.personalCode).accessToken));
      // Forgets the requests made while preparing, so that later checks see only what the
      // application sends.
      bank.requests.length = 0;
      await prepare?.({ bank, person });
    },
  });

/**
 * The store answers null when there is no entry, so anything else counts as a session.
 */
const hasLongSession = async () => (await settled(secureStore.getItemAsync('LONG_SESSION_TOKEN'))) !== null;
const seesOffers = () => until(() => screen.getByRole('heading', { name: 'Offers' }));
/**
 * Either text will do, since the first signed-out screen can be the intro or the sign-in methods.
 */
const seesSignIn = () => see(/Skip intro|Log in with Smart-ID/);
const seesHome = () => until(() => screen.getByTestId('home-tab'));

/** A request's path and operation. */
const describeRequest = async (request: Request) => {
  // GraphQL requests share one path, so the operation is needed to tell them apart: `/ib/graphql
  // getAppProfile`. A body that isn't a JSON object leaves just the path.
  const { pathname } = new URL(request.url);
  const body = await request.text();
  return body.startsWith('{') ? `${pathname} ${JSON.parse(body).operationName ?? ''}` : pathname;
};

test('a first start reads the long-session token twice, then opens the intro', async () => {
  const read = vi.spyOn(secureStore, 'getItemAsync');
  await openApp({ signedIn: false, prepare: () => changeConfiguration({ tourHasShown: false }) });
  await see('Skip intro');
  // Counts the reads of this one key, as the store is asked for others too.
  const looks = () => read.mock.calls.filter(([name]) => name === 'LONG_SESSION_TOKEN');
  await until(() => expect(looks()).toHaveLength(2));
});

test('a long session opens the home tab without user input, and sends no duplicate requests', async () => {
  const { bank } = await startWithLongSession();
  await seesHome();
  await see('Home');
  // Includes the requests of what loads after the first screen.
  await wait(5000);
  const sentRequests = await Promise.all(bank.requests.map(describeRequest));
  // A Set drops repeats, so the lists differ as soon as one request was sent twice, and the
  // failure shows which.
  expect(sentRequests).toEqual([...new Set(sentRequests)]);
  expect(sentRequests).toContain('/ib/graphql getAppProfile');
});

// The flag is set to true beforehand, so the test passes only if the sign-in from the long session
// resets it.
test('a long session does not count as authentication for a card payment', async () => {
  await startWithLongSession({
    prepare: async ({ bank, person: { personalCode } }) => {
      await bank.demo('events/card-payment', { personalCode, amount: 5 });
      dispatch({ type: 'AUTH_MASTERCARD_FLOW', payload: { masterCardAuth: true } });
    },
  });
  await see('Confirm card transaction');
  expect(getState().authentication).toMatchObject({ masterCardAuth: false });
});

test.each([true, false])(
  'whoever returns later than their token lasts finds the card payment, since the long session goes on (pushed: %s)',
  async (isPushed) => {
    const { bank, person, event } = await startWithLongSession();
    await seesHome();
    // The order is the point: the application leaves the screen, 20 minutes pass, the payment
    // arrives, and only then does it return.
    act(goHome);
    // A phone's timers stand still meanwhile.
    vi.setSystemTime(Date.now() + 20 * 60_000);
    if (isPushed) await event('card-payment');
    else await bank.demo('events/card-payment', { personalCode: person.personalCode });
    // The token's reply takes 4 seconds and the next look comes after 3, so it falls while the
    // session is still being renewed. No notice of a waiting request may show then; the payment
    // itself must follow.
    bank.delay('/token', 4000);
    act(openApplication);
    await wait(3000);
    await notSee(/^A request awaits your approval/, { within: 0 });
    await see('Confirm card transaction', { within: 10 });
  },
);

const isTokenRequest = ({ url }: Request) => url.includes('/authorize/token');

// Only a refusal ends the long session. After 401 the token is gone; after 503 it is kept for
// another attempt, though sign-in shows in both cases.
test.each([
  { answer: 'refuses', status: 401, isKept: false },
  { answer: 'is unavailable', status: 503, isKept: true },
])('a long session falls back to sign-in when the bank $answer', async ({ status, isKept }) => {
  // Only token requests get the prepared status; the others go on to the bank through `ask`.
  await startWithLongSession({
    prepare: ({ bank }) =>
      bank.intercept(async (request, ask) =>
        isTokenRequest(request) ? Response.json({}, { status }) : ask(request),
      ),
  });
  await seesSignIn();
  expect(await hasLongSession()).toBe(isKept);
});

test('a refusal of the old long session that comes after a manual sign-in leaves the new one alone', async () => {
  await startWithLongSession({
    prepare: async ({ bank, person }) => {
      changeConfiguration({ lastPerson: lastPersonOf(person) });
      const { accessToken } = bank.signIn(person.personalCode);
      await settled(generateLongSessionToken(person.username, accessToken));
      // Holds back the first token reply for 25 seconds, and `once` leaves later ones undelayed.
      // The manual sign-in is over by then, and the wait of 30 seconds below outlasts the delay.
      bank.delay('/authorize/token', 25_000, { once: true });
    },
  });
  await press('Log in with Smart-ID');
  await seesHome();
  await wait(30_000);
  expect(await hasLongSession()).toBe(true);
});

test('an offline start opens sign-in and shows the error, and the long session goes on once there is a connection', async () => {
  const { setOnline } = await startWithLongSession({
    prepare: ({ bank }) => {
      // The browser's own flag and the bank's connection are separate, so both have to be switched
      // off.
      vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
      bank.loseConnection();
    },
  });
  await see('No Internet connection');
  await seesSignIn();
  expect(await hasLongSession()).toBe(true);

  // Nothing is pressed after this: home has to appear from the kept session alone.
  setOnline(true);
  await seesHome();
});

test('the link that started the application opens after sign-in, once', async () => {
  await startWithLongSession({ link: 'Partners' });
  await seesOffers();

  await press('Back');
  await seesHome();
  // Signing out and in again remounts the navigator. The heading would return if the link were
  // still stored after it had opened.
  act(() => dispatch({ type: 'LOGOUT' }));
  await seesSignIn();
  act(() => dispatch({ type: 'AUTH_SUCCESS' }));
  await seesHome();
  expect(screen.queryByRole('heading', { name: 'Offers' })).toBeNull();
});

test('an incoming link or request opens over the current screen, and leaves it unchanged', async () => {
  await startWithLongSession();
  await seesHome();

  act(() => openExternalLink('Partners'));
  await seesOffers();

  // Parsed by the pending-request screen; the test recognises that screen by the code 4711.
  const request = { type: 'BIOMETRIC_AUTH', verificationCode: '4711', sessionId: 's', challenge: 'c' };
  act(() => emit(Events.START_BIOMETRIC_VERIFICATION, JSON.stringify(request)));
  await see('4711');
  // Ending the request must uncover the offers, not home, which shows that the screens beneath
  // were kept.
  act(() => emit(Events.END_BIOMETRIC_VERIFICATION));
  await seesOffers();

  await press('Back');
  // One press of Back has to be enough; a second copy of the offers would still show the heading.
  await until(() => expect(screen.queryByRole('heading', { name: 'Offers' })).toBeNull(), 1);
  await seesHome();
});
