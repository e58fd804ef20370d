// Two people use one phone, or one browser: a session, a name and an identification are always the same person's.
import { act } from '@testing-library/react';
import {
  currentRoute,
  lastPersonOf,
  navigate,
  openApp,
  openLink,
  press,
  see,
  settled,
  startApp,
  type,
  until,
  wait,
} from '@tests/app';
import { registerBiometricKey, signBiometricKey } from '@tests/biometricKey';
import { findTexts } from '@tests/page';
import { expect, test, vi } from 'vitest';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { dumpStorageAfterNativeInstall } from '@/core/device/deviceState';
import { Events, emit } from '@/core/events';
import { addTokens, decodeClaims } from '@/core/network/tokens';
import { getParsedItem, setItemData } from '@/core/storage';
import { getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { checkIfKeysExist } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { magicLogin } from '@/features/auth/screens/development/magicLogin';
import { startSmartId } from '@/features/auth/signIn/remote';
import { getClientId } from '@/features/auth/tokens/clientId';
import {
  createLongSession,
  generateLongSessionToken,
  registerLongSessionToken,
} from '@/features/auth/tokens/longSession';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';
import { changeSettings } from '@/platform/browserPhone/settings.web';
import * as keyValueStore from '@/platform/keyValueStore';
import * as secureStore from '@/platform/secureStore';
import { endSession } from './endSession';
import { signOut } from './signOut';

const KADRI = '48704152716';
const REIN = '37609220182';

/**
 * Both the options of openApp and their prepare are optional, so each has to be made non-null
 * before the parameter inside it can be reached.
 */
type Phone = Parameters<NonNullable<NonNullable<Parameters<typeof openApp>[0]>['prepare']>>[0];

/** Kadri has a long session on the phone. Returns its token. */
const stayLoggedIn = async ({ bank, person }: Phone) => {
  // A phone with a fingerprint sensor gives up its long session.
  changeSettings({ fingerprintSensor: false });
  await dumpStorageAfterNativeInstall();
  // The client id has to match the person whose token is generated on the next line. With a
  // different one, the application doesn't resume the long session at its start.
  await setItemData('clientId', person.username);
  return settled(generateLongSessionToken(person.username, bank.signIn(KADRI).accessToken));
};

/**
 * Waits for the store first and then for the name on the screen, so the new session is open and
 * shown before a test goes on.
 */
const signInAsRein = async () => {
  act(() => startSmartId(REIN));
  await until(() => expect(getState().authentication).toMatchObject({ authenticated: true }));
  await see('Rein Kaasik');
};

test('a cancelled sign-in that ends late leaves alone the long session that goes on', async () => {
  const { bank, phoneAnswers } = await openApp({
    signedIn: false,
    prepare: async (phone) => {
      changeConfiguration({ lastPerson: lastPersonOf(phone.person) });
      await stayLoggedIn(phone);
      // The token has to be generated while the bank can still be reached. Cutting the connection
      // afterwards keeps the long session from being resumed at the start, so the sign-in screen
      // appears.
      phone.bank.loseConnection();
    },
  });
  bank.restore();
  await phoneAnswers('silence');
  await press('Log in with Smart-ID');
  await see(/^\d{4}$/);
  // The status answer takes three seconds, so the press on Cancel after one second falls while it
  // is outstanding. The five seconds at the end outlast it, and the resumed session must still be
  // there.
  bank.answerLate('/status/', 3000);
  await wait(1000);
  await press('Cancel');
  await wait(500);
  // Returning to the application resumes the long session, now that the bank answers again.
  act(goHome);
  act(openApplication);
  await see('Last transactions');
  await wait(5000);
  await see('Last transactions');
});

test("another person's sign-in ends the long session, and the next start greets that person", async () => {
  // Kept outside prepare so that the test can later ask the bank whether this very token still
  // works.
  let token = '';
  const { bank } = await openApp({
    signedIn: false,
    prepare: async (phone) => {
      token = await stayLoggedIn(phone);
      phone.bank.loseConnection();
    },
  });
  bank.restore();
  await signInAsRein();
  await wait(2000);
  // The bank gives no access token for the old long session any more, so Rein's sign-in has ended
  // it there and not just on the phone.
  expect(await settled(registerLongSessionToken(token))).toMatchObject({ accessToken: '' });

  act(endSession);
  await startApp();
  await see('Dear Rein');
  await press('Log in with Smart-ID');
  await see('Rein Kaasik');
});

test('whoever signs out ends their long session at the bank, too', async () => {
  let token = '';
  await openApp({
    prepare: async (phone) => {
      token = await stayLoggedIn(phone);
    },
  });
  // Shows that the token works before the sign-out. Without this, the empty answer at the end
  // could come from a token that never worked.
  expect(await settled(registerLongSessionToken(token))).toMatchObject({
    accessToken: expect.stringMatching(/./),
  });
  act(signOut);
  // signOut sends its request to the bank without waiting for the answer, so the bank needs a
  // moment before it is asked.
  await wait(1000);
  expect(await settled(registerLongSessionToken(token))).toMatchObject({ accessToken: '' });
});

test("a session stays its own person's, though the bank says the client id of neither", async () => {
  const { bank } = await openApp({ signedIn: false });
  changeSettings({ fingerprintSensor: false });
  // Short-lived tokens are renewed early, so the 40 seconds below can take in a renewal, the
  // moment at which a token of the wrong person could come in.
  bank.world.conditions.tokenSeconds = 60;
  // Forwards the request and overwrites just the client id. The null has to come after the spread,
  // or the bank's own value would win.
  bank.on('/status/', async (request, forward) =>
    Response.json({ ...(await (await forward(request)).json()), clientId: null }),
  );
  act(() => startSmartId(KADRI));
  await see('Last transactions');
  const { accessToken = '' } = getState().tokens;
  // Creating the long session may fail without a client id. The test is about whose tokens come
  // later, so either outcome will do.
  await settled(createLongSession(await getClientId(), accessToken).catch(noop));
  act(endSession);
  await signInAsRein();
  await wait(40_000);
  // A different token isn't enough, since a renewal of Kadri's would differ, too. The claims say
  // whose it is.
  expect(getState().tokens.accessToken).not.toBe(accessToken);
  expect(decodeClaims(getState().tokens.accessToken)).toMatchObject({ firstName: 'Rein' });
});

test('whoever signs in again stays in, though the bank refuses their new token once', async () => {
  const { bank } = await openApp({ prepare: stayLoggedIn });
  act(signOut);
  await wait(1000);
  // Set after the sign-out has had its second, so that the single refusal isn't used up by the
  // request that ends the old long session.
  bank.on('/long-session', async () => new Response(null, { status: 401 }), { once: true });
  act(() => startSmartId(KADRI));
  // Passes as soon as one such request has been sent, whatever it holds. The five seconds after it
  // give the refusal time to do harm.
  await until(() => expect(bank.sent('/authorize/token')).toContainEqual(expect.anything()));
  await wait(5000);
  expect(getState().authentication).toMatchObject({ authenticated: true });
});

test('a sign-in that begins while the long session is being resumed comes first', async () => {
  const { bank } = await openApp({
    signedIn: false,
    prepare: async (phone) => {
      await stayLoggedIn(phone);
      // The original is kept before the spy replaces it, because the replacement calls it.
      // stayLoggedIn has already run, so its own writes aren't slowed down.
      const store = secureStore.setItemAsync;
      vi.spyOn(secureStore, 'setItemAsync').mockImplementation(async (...entry) => {
        await new Promise((resolve) => setTimeout(resolve, 3000));
        return store(...entry);
      });
    },
  });
  // The resumption has asked for its tokens, and storing them takes three seconds per entry, so
  // Rein's sign-in begins in the middle of it.
  await until(() => expect(bank.sent('/authorize/token')).toHaveLength(1));
  act(() => startSmartId(REIN));
  await until(() => expect(getState().authentication).toMatchObject({ authenticated: true }));
  // Either sign-in would make the store say authenticated. The claims tell which of the two has
  // won.
  expect(decodeClaims(getState().tokens.accessToken)).toMatchObject({ firstName: 'Rein' });
});

test("the development sign-in's session stays its own person's, also once it is renewed", async () => {
  const { bank } = await openApp({
    signedIn: false,
    prepare: async (phone) => {
      await stayLoggedIn(phone);
      phone.bank.loseConnection();
    },
  });
  bank.restore();
  await settled(magicLogin(`{"idCode":"${REIN}"}`));
  await see('Rein Kaasik');
  const { accessToken } = getState().tokens;
  // The renewal comes minutes after the sign-in, so this wait has a much longer limit than the
  // others.
  await until(() => expect(getState().tokens.accessToken).not.toBe(accessToken), 15 * 60);
  expect(decodeClaims(getState().tokens.accessToken)).toMatchObject({ firstName: 'Rein' });
});

test("a key that is registered late becomes its own person's, not that of who has signed in since", async () => {
  const { bank } = await openApp();
  bank.answerLate('/complete', 20_000);
  const complete = await signBiometricKey();
  // Not awaited yet: the promise is kept while Kadri signs out and Rein signs in, and it settles
  // only when the answer arrives 20 seconds late.
  const registration = complete();
  await until(() => expect(bank.sent('/complete')).toHaveLength(1));
  act(signOut);
  await signInAsRein();
  // The late registration has to finish before the checks, or they would pass without having
  // tested anything.
  await settled(registration);
  await wait(2000);
  expect(getState().authentication).toMatchObject({ authenticated: true });
  expect(getConfiguration().lastPerson).toMatchObject({
    authenticationMethod: 'sid',
    personalCode: REIN,
    // The one before is Kadri's, and would go into Rein's sign requests.
    phoneNumber: '',
  });
});

test('whoever signs in hears nothing of what the last person waits for, and can do the same at once', async () => {
  const { bank } = await openApp();
  const register = async () => {
    await press('Profile and settings');
    await press('Settings');
    await press('Biometrics');
    await press('Yes');
  };
  const start = '/secure/rest/bio/registration/v2/start';
  // Once, so that the first registration alone is held up for 25 seconds and Rein's, further down,
  // is answered normally.
  bank.answerLate(start, 25_000, { once: true });
  await register();
  await until(() => expect(bank.sent(start)).toHaveLength(1));
  act(signOut);
  await signInAsRein();
  await wait(14_000);
  // The notice that the bank hasn't answered belongs to Kadri's registration, which was abandoned
  // with her session. Rein must not see it.
  expect(findTexts(/not answered yet/)).toEqual([]);
  await register();
  await see('Touch the fingerprint sensor');
});

test('whoever signs in with a username stays the same person, with their number and their key', async () => {
  const { person } = await openApp({ signedIn: false });
  const { username, phoneNumber, personalCode } = person;
  await press('Log in with Mobile-ID');
  await type('Personal code or username', username);
  await type('Phone number', phoneNumber);
  await press('Log in');
  await see('Kadri Lepik');
  // The user typed a username, but the personal code has to be remembered, because later sign-ins
  // are compared by person.
  expect(getConfiguration().lastPerson).toMatchObject({ personalCode, phoneNumber });

  await registerBiometricKey();
  act(signOut);
  act(() => startSmartId(username));
  await see('Kadri Lepik');
  await wait(3000);
  // Smart-ID asks for no phone number, and this time the user gave a username. Number and key
  // survive only if the application recognises the same person, whereas for somebody else the
  // number is emptied.
  expect(getConfiguration().lastPerson).toMatchObject({ personalCode, phoneNumber, bioEnabled: true });
  expect(await settled(checkIfKeysExist())).toBe(true);
});

test('a phone that shows no notifications leaves on those of a person who has never set them there', async () => {
  const { bank } = await openApp();
  await press('Profile and settings');
  await press('Notifications');
  await see('Incomings');
  await press('Back');
  act(signOut);
  changeSettings({ notifications: 'denied' });
  await signInAsRein();
  await wait(3000);
  // The phone's denial isn't a choice that Rein has made, so it must not be sent to the bank as a
  // setting.
  expect(bank.sent('setPushNotificationSettings')).toEqual([]);
});

test('a long session that is not the last person’s waits for its own', async () => {
  await openApp({
    signedIn: false,
    prepare: async (phone) => {
      await stayLoggedIn(phone);
      // Has to follow stayLoggedIn, which stores the matching client id and would overwrite this
      // one.
      await setItemData('clientId', 'another');
    },
  });
  await wait(3000);
  expect(getState().authentication).toMatchObject({ authenticated: false });
});

test.for([
  { where: 'on a phone whose storage is full', isFull: true },
  { where: 'while another tab has another session', isFull: false },
])('requests carry the token of their own session $where', async ({ isFull }) => {
  const { bank } = await openApp({ signedIn: false });
  // Writes Kadri's tokens to storage alone, as another tab would. The store of this window doesn't
  // change.
  const keepTokensOfKadri = () => setItemData('accessToken', addTokens(bank.signIn(KADRI)));
  if (isFull) {
    // Has to happen before the writes are made to fail, so that Kadri's tokens are already in
    // storage when Rein signs in.
    await settled(keepTokensOfKadri());
    vi.spyOn(console, 'warn').mockReturnValue();
    const quotaExceeded = new DOMException('The quota has been exceeded', 'QuotaExceededError');
    vi.spyOn(keyValueStore, 'setItem').mockRejectedValue(quotaExceeded);
    vi.spyOn(secureStore, 'setItemAsync').mockRejectedValue(quotaExceeded);
  }
  await signInAsRein();
  // On a full phone Rein's tokens can't be stored, and Kadri's must be gone rather than left to be
  // read in their place. In the other case Kadri's tokens land in storage after Rein's sign-in, so
  // storage and store disagree from here on.
  if (isFull) expect(await settled(getParsedItem('accessToken'))).toBeNull();
  else await settled(keepTokensOfKadri());

  // Drops the requests of the sign-in, so that those caused by the event are judged alone.
  bank.requests.length = 0;
  emit(Events.REFETCH_AGREEMENTS);
  await wait(2000);
  const asked = bank.requests.filter(({ url }) => url.endsWith('/graphql'));
  const askers = asked.map(({ headers }) => decodeClaims(headers.get('authorization') ?? '').firstName);
  // Also fails if no request was sent, since the list would then be empty.
  expect([...new Set(askers)]).toEqual(['Rein']);
  expect(getConfiguration().lastPerson).toMatchObject({ personalCode: REIN, name: 'Rein Kaasik' });
});

test('a link tapped while home loads opens, also after a first sign-in by username', async () => {
  const { bank, person } = await openApp({ signedIn: false });
  // Holds back the profile that home needs, so the link arrives while home is still loading. It is
  // released after the tap.
  const release = bank.hold('getAppProfile');
  act(() => startSmartId(person.username));
  await until(() => expect(getState().authentication).toMatchObject({ authenticated: true }));
  await openLink('Statement');
  release();
  await see('Show earlier');
});

test('a link that somebody taps while they are signing opens for nobody else', async () => {
  const { phoneAnswers } = await openApp();
  // The phone stays silent, so the payment is still waiting for its signature when the link is
  // tapped and the user signs out.
  await phoneAnswers('silence');
  await navigate('LastPayments');
  await press(/^Marko Kivisild/);
  await type('Amount', '500');
  await press('Pay');
  await press('Confirm');
  await see(/^\d{4}$/);
  await openLink('Cards');
  act(signOut);
  // Rein's own sign-in needs a phone that confirms.
  await phoneAnswers('confirm');
  await signInAsRein();
  await wait(3000);
  // The link was tapped in Kadri's session and ends with it, so Rein lands on the overview and not
  // on the cards.
  expect(currentRoute()?.name).toBe('overviewTab');
});

test('a link that is tapped before the sign-in opens for whoever signs in, also if that is somebody else', async () => {
  await openApp();
  act(signOut);
  await see('Dear Kadri');
  // Nobody is signed in at this point, so the link belongs to no session and waits for the next
  // one, whoever opens it.
  await openLink('Partners');
  act(() => startSmartId(REIN));
  await until(() => expect(currentRoute()?.name).toBe('Partners'));
});
