/*
 * Drives whole sign-ins through the provider's API, against a test bank and on a fake clock, and
 * checks the store, the stored data and the errors shown. Before each test a new bank is connected
 * and the provider rendered; the test then starts an identification and moves the clock until the
 * expected state appears. The store and the run counter belong to modules and outlive a test, so
 * each one ends by signing out.
 */
import { render } from '@testing-library/react';
import { settled, until } from '@tests/clock';
import { connectBank } from '@tests/connectBank';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { getParsedItem } from '@/core/storage';
import { logout } from '@/core/store/authentication';
import { dispatch, getState, subscribe } from '@/core/store/store';
import {
  AuthenticationProvider,
  PIN_OR_PAN,
  useAuthenticationApi,
} from '@/features/auth/AuthenticationProvider';
import { getLongSessionToken, registerLongSessionToken } from '@/features/auth/tokens/longSession';
import { t } from '@/i18n/i18n';
import { initialise as initialiseAnalytics } from '@/platform/analytics';
import * as errorReports from '@/platform/errorReports';
import * as secureStore from '@/platform/secureStore';
import { ErrorMessageContext } from '@/ui/errors/GlobalErrorViewProvider';

// With `spy` the real functions still run, while their calls are recorded for the test on secrets.
vi.mock('@/platform/errorReports', { spy: true });

const KADRI = { personalCode: '48704152716', phoneNumber: '+37255501001' };

let bank: ReturnType<typeof connectBank>;
let api: ReturnType<typeof useAuthenticationApi>;
const showErrorMessage = vi.fn();

/**
 * A hook works only inside a component, so this one hands the API out to the tests.
 */
const Caller = () => {
  api = useAuthenticationApi();
  return null;
};

// The clock and the bank are replaced before rendering, so that nothing the provider starts uses
// the real ones.
beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  showErrorMessage.mockClear();
  bank = connectBank();
  render(
    <ErrorMessageContext value={{ showErrorMessage, showTechnicalError: vi.fn() }}>
      <AuthenticationProvider>
        <Caller />
      </AuthenticationProvider>
    </ErrorMessageContext>,
  );
});
afterEach(() => {
  emit(Events.RESET_ERROR_MESSAGE);
  // Also supersedes a run that the test has left waiting, so its late responses can't reach the
  // next test.
  dispatch(logout());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const authentication = () => getState().authentication;

const untilSignedIn = () => until(() => expect(getState().tokens.accessToken).toBeTruthy());
/**
 * The placeholder shown at the start is four dots, so the pattern insists on digits.
 */
const untilCodeIsShown = () => until(() => expect(authentication().verificationCode).toMatch(/^\d{4}$/));

const signIn = async () => {
  api.startSmartId(KADRI.personalCode);
  await untilSignedIn();
};

test.each([
  { name: 'Smart-ID', method: 'sid', start: () => api.startSmartId(KADRI.personalCode) },
  { name: 'Mobile-ID', method: 'mid', start: () => api.startMobileId(KADRI.personalCode, KADRI.phoneNumber) },
])('signs in with $name', async ({ method, start }) => {
  // Records the token at the first moment the store says authenticated. A missing token is kept as
  // an empty string, which `??=` doesn't overwrite later, so a token that came too late would fail
  // the test.
  let tokenInside: string | undefined;
  const end = subscribe(() => {
    if (authentication().authenticated) tokenInside ??= getState().tokens.accessToken ?? '';
  });
  start();
  // Checked without waiting: the start changes the store before its first request is answered.
  expect(authentication()).toMatchObject({ inProgress: true, verificationCode: '....' });
  await untilCodeIsShown();
  expect(authentication()).toMatchObject({ authenticated: false });
  await untilSignedIn();
  end();
  expect(authentication()).toMatchObject({ authenticated: true, inProgress: false });
  // The first screens send requests at once.
  expect(tokenInside).toBeTruthy();
  expect(await getParsedItem('accessToken')).toMatchObject({ accessToken: tokenInside });
  expect(getConfiguration().lastPerson).toMatchObject({
    authenticationMethod: method,
    personalCode: KADRI.personalCode,
    userLoggedOut: false,
  });
});

// Collects everything written to the console, the error reports and the statistics, and looks for
// the secrets there and in `localStorage`. The personal code may be in `localStorage`, but not in
// the reports.
test('secrets are stored only in the secure store', async () => {
  const written = [vi.spyOn(console, 'warn'), vi.spyOn(console, 'error'), vi.spyOn(console, 'log')];
  initialiseAnalytics({ url: 'https://statistics.example', siteId: 1 });
  await signIn();
  await api.createLongSessionToken('client');
  const { accessToken, refreshToken } = getState().tokens;
  const { token: longSessionToken } = await getLongSessionToken();
  const secrets = [accessToken, refreshToken, longSessionToken, await getParsedItem('codeVerifier')];
  // A refused sign-in, so that the reports of a failure are searched as well.
  api.startSmartId('39001010011');
  await until(() => expect(showErrorMessage).toHaveBeenCalled());

  const statistics = bank.requests.filter(({ url }) => url.startsWith('https://statistics.example'));
  const reported = JSON.stringify([
    written.map(({ mock }) => mock.calls),
    Object.values(errorReports).map((report) => (vi.isMockFunction(report) ? report.mock.calls : [])),
    await Promise.all(statistics.map((request) => request.text())),
  ]);
  const stored = JSON.stringify(localStorage);
  // Guards against an empty search: without any statistics the checks below would pass for
  // nothing. The next line does the same for the stored data.
  expect(statistics).not.toHaveLength(0);
  expect(stored).toContain(KADRI.personalCode);
  expect(reported).not.toContain(KADRI.personalCode);
  for (const secret of secrets) {
    // A secret that is missing would make the two searches after it meaningless.
    expect(secret).toBeTruthy();
    expect(reported).not.toContain(secret);
    expect(stored).not.toContain(secret);
  }
});

// The test bank answers each personal code in its own way. The view gets the message's key, not
// its translation.
test.each([
  { person: 'refuses', code: '39001010011', message: 'authentication.smart_id.user_cancelled' },
  { person: 'does not answer', code: '39001010033', message: 'authentication.smart_id.timeout' },
  { person: 'picks a wrong code', code: '39001010022', message: 'signingErrors.wrongCode' },
  { person: 'has no Smart-ID', code: '38001085718', message: 'authentication.smart_id.user_not_found' },
])('a user who $person sees an error and stays signed out', async ({ code, message }) => {
  api.startSmartId(code);
  await until(() => expect(showErrorMessage).toHaveBeenCalledExactlyOnceWith(message));
  expect(authentication()).toMatchObject({
    authenticated: false,
    inProgress: false,
    cancellationFinished: true,
  });
});

// Each case loses a different request for good: the first one, the polling of the status, or the
// exchange for tokens.
test.each([
  { when: 'at the start', isLost: () => true },
  { when: 'while the user confirms', isLost: (url: string) => url.includes('/status/') },
  { when: 'before the tokens arrive', isLost: (url: string) => url.endsWith('/token') },
])('a connection lost for good $when ends the sign-in', async ({ isLost }) => {
  // Rejects as `fetch` does when the network fails, which differs from an answer with an error
  // status.
  bank.intercept((request, ask) =>
    isLost(request.url) ? Promise.reject(new TypeError('Failed to fetch')) : ask(request),
  );
  api.startSmartId(KADRI.personalCode);
  await until(() => expect(showErrorMessage).toHaveBeenCalledExactlyOnceWith('errors.noResponse'), 50);
  expect(authentication()).toMatchObject({ authenticated: false, inProgress: false });
});

test.each([
  { what: 'a lost answer', fail: () => Promise.reject(new TypeError('Failed to fetch')) },
  { what: 'a fault at the bank', fail: async () => Response.json({}, { status: 500 }) },
])('the sign-in outlasts $what while the user confirms', async ({ fail }) => {
  let failures = 0;
  bank.intercept((request, ask) => {
    // The first two polls fail and raise the count to 2; from the third on the bank answers. The
    // count checked at the end proves that both failures took place.
    if (!request.url.includes('/status/') || failures > 1) return ask(request);
    failures += 1;
    return fail();
  });
  api.startSmartId(KADRI.personalCode);
  await untilSignedIn();
  expect(failures).toBe(2);
  expect(showErrorMessage).not.toHaveBeenCalled();
});

test('an unconfirmed sign-in times out after two minutes', async () => {
  // The bank keeps saying that the user hasn't answered, so only the time limit can end the
  // sign-in.
  bank.intercept((request, ask) =>
    request.url.includes('/status/') ? Promise.resolve(Response.json({ status: 'RUNNING' })) : ask(request),
  );
  api.startSmartId(KADRI.personalCode);
  await untilCodeIsShown();
  // The two steps enclose the limit: at 119 seconds after the code the sign-in still runs, at 121
  // the error has been shown.
  await vi.advanceTimersByTimeAsync(119_000);
  expect(authentication()).toMatchObject({ inProgress: true });
  await vi.advanceTimersByTimeAsync(2000);
  expect(showErrorMessage).toHaveBeenCalledExactlyOnceWith('authentication.smart_id.timeout');
});

/**
 * Cancels once the bank has answered but before the app receives the answer, the narrowest moment
 * for each case. The text is read from a clone, because a body can be read only once.
 */
const cancelOnAnswer = (text: string) =>
  bank.intercept(async (request, ask) => {
    const response = await ask(request);
    if ((await response.clone().text()).includes(text)) api.cancel();
    return response;
  });

test.each([
  { when: 'the user has just confirmed it', cancelThen: () => cancelOnAnswer('COMPLETE') },
  { when: 'its code is being exchanged', cancelThen: () => cancelOnAnswer('refreshToken') },
  {
    when: 'its tokens are being stored',
    // Replaces just one write to the secure store, which cancels instead of storing; later writes
    // are real again.
    cancelThen: () => vi.spyOn(secureStore, 'setItemAsync').mockImplementationOnce(async () => api.cancel()),
  },
])('a cancelled sign-in ends without an error, even if $when', async ({ cancelThen }) => {
  api.startSmartId(KADRI.personalCode);
  await untilCodeIsShown();
  cancelThen();
  // Leaves time for a late error or a late session to show itself.
  await vi.advanceTimersByTimeAsync(5000);
  expect(authentication()).toMatchObject({
    authenticated: false,
    inProgress: false,
    cancellationFinished: true,
  });
  expect(showErrorMessage).not.toHaveBeenCalled();
});

test('a cancelled sign-in does not affect one started right after it', async () => {
  api.startSmartId(KADRI.personalCode);
  await untilCodeIsShown();
  api.cancel();
  api.startSmartId(KADRI.personalCode);
  await vi.advanceTimersByTimeAsync(600);
  // The end of the cancelled run must not reset the state, which now belongs to the second one.
  expect(authentication()).toMatchObject({ inProgress: true });
  await untilSignedIn();
  // Longer than the two-minute limit, so a poll left over from the first run would have timed out
  // and shown its error by now.
  await vi.advanceTimersByTimeAsync(130_000);
  expect(authentication()).toMatchObject({ authenticated: true });
  expect(showErrorMessage).not.toHaveBeenCalled();
});

test('the end of the last long session, however late, neither delays the next sign-in nor ends its long session', async () => {
  await signIn();
  await api.createLongSessionToken(String(await getParsedItem('clientId')));
  const { token: lastToken } = await getLongSessionToken();
  // Holds the requests that end the old long session until `endAtLast` is called, so the second
  // sign-in has to finish without them.
  const endAtLast = bank.hold('/long-session/');
  api.logout();
  await signIn();
  await vi.advanceTimersByTimeAsync(5000);
  endAtLast();
  const { token } = await until(async () => {
    const record = await getLongSessionToken();
    // Waits for a record that is neither empty nor the old one, which means that the new long
    // session has been stored.
    expect(['', lastToken]).not.toContain(record.token);
    return record;
  });
  await vi.advanceTimersByTimeAsync(1000);
  // The bank still accepts the new token, so the late end has hit only the old session.
  expect((await settled(registerLongSessionToken(token)))?.accessToken).toBeTruthy();
});

describe('a signed-in user who reauthenticates for a card’s PIN', () => {
  const callback = vi.fn();

  beforeEach(async () => {
    callback.mockClear();
    await signIn();
    // No method is given, so the one just used for the sign-in, Smart-ID, is taken again.
    api.startReAuthentication(getState().tokens.accessToken ?? '', { purpose: PIN_OR_PAN.PIN, callback });
    await untilCodeIsShown();
  });

  test('gets an authorisation code, and the session is unchanged', async () => {
    const { tokens } = getState();
    await until(() => expect(callback).toHaveBeenCalledExactlyOnceWith('confirmed'));
    expect(authentication()).toMatchObject({ authenticated: true, reauthenticated: true });
    expect(authentication().authenticationCode).not.toBe('');
    // Compares by identity: the very same object shows that the tokens weren't even rewritten with
    // equal values.
    expect(getState().tokens).toBe(tokens);
  });

  test('stays signed in after cancelling, long session included', async () => {
    const clientId = await getParsedItem('clientId');
    api.cancel();
    await vi.advanceTimersByTimeAsync(2000);
    expect(authentication()).toMatchObject({
      authenticated: true,
      inProgress: false,
      reauthenticated: false,
    });
    expect(callback).toHaveBeenCalledExactlyOnceWith('cancelled');
    // Without this, a client id missing both before and after would pass as unchanged.
    expect(clientId).toBeTruthy();
    expect(await getParsedItem('clientId')).toBe(clientId);
  });

  test('is told why it has failed by whoever has asked', async () => {
    bank.loseConnection();
    // The callback gets the translated text, unlike the error view, which gets the key.
    await until(() => expect(callback).toHaveBeenCalledExactlyOnceWith({ reason: t('errors.noResponse') }));
    expect(authentication()).toMatchObject({ authenticated: true });
  });

  test('is not signed in again by a response that arrives after sign-out', async () => {
    dispatch(logout());
    await vi.advanceTimersByTimeAsync(10_000);
    expect(authentication()).toMatchObject({ authenticated: false, inProgress: false });
    // A superseded run still settles, so whoever has asked gets an answer, and just one.
    expect(callback).toHaveBeenCalledExactlyOnceWith('cancelled');
  });
});

test('cancelling a reauthentication started by a screen keeps the user signed in', async () => {
  await signIn();
  // The callback is what makes this a re-authentication, though it begins like an ordinary
  // sign-in.
  api.startSmartId(KADRI.personalCode, false, vi.fn());
  await untilCodeIsShown();
  api.cancel();
  // The flag is false from the start of the run, so waiting for it means waiting for the cancelled
  // run's end.
  await until(() => expect(authentication()).toMatchObject({ cancellationFinished: true }));
  expect(authentication()).toMatchObject({ authenticated: true, inProgress: false });
});

test('signing out does not wait for an unresponsive network', async () => {
  await signIn();
  // No request is ever answered from here on. The first checks follow without waiting, so signing
  // out must change the store at once.
  bank.intercept(() => new Promise(() => {}));
  api.logout();
  expect(authentication()).toMatchObject({ authenticated: false });
  expect(getState().tokens.accessToken).toBeUndefined();
  expect(await getParsedItem('accessToken')).toBeNull();
  expect(getConfiguration().lastPerson).toMatchObject({ userLoggedOut: true, manualLogout: true });
});
