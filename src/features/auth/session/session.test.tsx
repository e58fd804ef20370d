/*
 * Runs a signed-in session against a simulated bank on a fake clock, and checks when its tokens
 * are renewed, when idleness ends it and what is left in storage afterwards. The setup before each
 * test stores tokens, opens a session with them and then renders a window with an activity
 * observer and a token refresher. Tests move the clock by seconds, touch the window or change the
 * bank's answers, then read the store, the stored tokens and the requests that the bank received.
 * Session state is global, so each test ends with a logout while the clock is still fake.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { connectBank } from '@tests/connectBank';
import { Text } from 'react-native';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { beginWait, endWait } from '@/core/changes/waits';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { getParsedItem } from '@/core/storage';
import { logout } from '@/core/store/authentication';
import { setSessionEndingDialogVisible } from '@/core/store/misc';
import { dispatch, getState } from '@/core/store/store';
import { forgetFailure, registerFailureView } from '@/features/auth/failureMessage';
import { createLongSession, deleteLongSessionToken } from '@/features/auth/tokens/longSession';
import { storeClientIdToStorage } from '@/features/auth/tokens/tokenExchange';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';
import * as secureStore from '@/platform/secureStore';
import { ActivityObserver } from './ActivityObserver';
import { noteActivity } from './activity';
import { keepTokens } from './keepTokens';
import { openSession } from './openSession';
import { signOut } from './signOut';
import { TokenRefresher } from './TokenRefresher';

// Encryption takes real time, which fake timers don't advance.
vi.mock('@/platform/secureStore', async (importOriginal) => {
  // localStorage.clear() doesn't reach this map. An entry outlasts its test unless the code under
  // test or the test itself deletes it.
  const entries = new Map<string, string>();
  return {
    ...(await importOriginal<object>()),
    // A missing entry reads as null, not as the undefined that Map returns.
    getItemAsync: async (name: string) => entries.get(name) ?? null,
    setItemAsync: async (name: string, value: string) => void entries.set(name, value),
    deleteItemAsync: async (name: string) => void entries.delete(name),
  };
});

const KADRI = '48704152716';

let bank: ReturnType<typeof connectBank>;

/**
 * The async variant also lets promises settle between timers. With the synchronous one, a request
 * started by a timer would still be unanswered when the next line runs.
 */
const seconds = (count: number) => vi.advanceTimersByTimeAsync(count * 1000);
const isSignedIn = () => getState().authentication.authenticated;
/**
 * Counts the refreshes since the bank was connected, not since the last call. A body can be read
 * once, so a clone is read and the recorded request stays usable for the next count.
 */
const refreshes = async () => {
  const bodies = await Promise.all(bank.requests.map((request) => request.clone().text()));
  return bodies.filter((body) => body.includes('REFRESH_TOKEN')).length;
};

/**
 * Signs in without the screens: tokens go to storage first, then the session opens with them. The
 * constant false tells keepTokens that the session goes on. Tests call this again after a logout
 * to get a second session on the same clock.
 */
const signIn = async () => {
  const tokens = bank.signIn(KADRI);
  await keepTokens(tokens, () => false);
  openSession(tokens);
};

/**
 * The text is there to be touched: events on it bubble up to the observer, which reports them to
 * noteActivity.
 */
const openWindow = () =>
  render(
    <ActivityObserver onActivity={noteActivity}>
      <Text>Accounts</Text>
      <TokenRefresher />
    </ActivityObserver>,
  );

/** Access tokens live 900 seconds, so they are renewed after 600 and their user is idle after 830. */
beforeEach(async () => {
  // The clock must be fake before the sign-in, or the session's times would be taken from the real
  // one and seconds() wouldn't move them.
  vi.useFakeTimers();
  localStorage.clear();
  bank = connectBank();
  changeConfiguration({
    lastPerson: {
      authenticationMethod: 'sid',
      personalCode: KADRI,
      personalCodeCountry: 'EE',
      phoneNumber: '',
      name: 'Kadri Lepik',
    },
  });
  await signIn();
  openWindow();
});
afterEach(() => {
  vi.restoreAllMocks();
  dispatch(logout());
  forgetFailure();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const touch = () => fireEvent.pointerDown(screen.getByText('Accounts'));

describe('token refresh', () => {
  test('an expiring token is refreshed once, however slow the response is', async () => {
    const { accessToken } = getState().tokens;
    // The refresh goes out at about 600 seconds and is answered at about 608, so second 615 is
    // past both. A count of 1 then shows that nothing asked again while the answer was
    // outstanding.
    bank.intercept(async (request, ask) => {
      await new Promise((resolve) => setTimeout(resolve, 8000));
      return ask(request);
    });
    await seconds(595);
    expect(await refreshes()).toBe(0);
    await seconds(20);
    expect(await refreshes()).toBe(1);
    expect(isSignedIn()).toBe(true);
    const renewed = getState().tokens.accessToken;
    expect(renewed).not.toBe(accessToken);
    expect(await getParsedItem('accessToken')).toMatchObject({ accessToken: renewed });
  });

  test('a token that is about to expire is refreshed at once in a window that opens anew', async () => {
    // Without a window nothing renews the token, which has 16 of its 900 seconds left when the new
    // window opens. The check comes at second 904, when the first token has expired, so being
    // signed in proves the renewal. The touch rules out idleness.
    cleanup();
    await seconds(884);
    openWindow();
    touch();
    await seconds(20);
    expect(isSignedIn()).toBe(true);
  });

  test.each([
    { used: 9 * 60, away: 14 * 60, renewals: 1 },
    { used: 50, away: 13 * 60, renewals: 0 },
  ])('after $used seconds of use, $away seconds away lose nothing', async ({ used, away, renewals }) => {
    // Leaving after 540 seconds renews the token, which then lasts until about 1440, and the user
    // is back at 1381. Leaving after 50 seconds renews nothing, because the return at 831 is still
    // within the first token's 900 seconds.
    await seconds(used);
    touch();
    goHome();
    await seconds(1);
    expect(await refreshes()).toBe(renewals);
    // No timer runs in the background.
    vi.setSystemTime(Date.now() + away * 1000);
    // setSystemTime moves the clock without firing the timers that fall due in between, so the
    // session has to be judged by the time on return, not by timers that ran.
    openApplication();
    await seconds(20);
    expect(isSignedIn()).toBe(true);
  });

  test('whoever leaves to sign keeps their tokens', async () => {
    await seconds(300);
    // The wait has to be open before the application is left, and it ends before the user returns.
    // A departure during it must send no refresh.
    const signing = beginWait({ watchDeparture: () => () => false });
    goHome();
    await seconds(1);
    expect(await refreshes()).toBe(0);
    endWait(signing);
    openApplication();
  });

  test('a long session that the phone can no longer decrypt ends no other', async () => {
    // From here on each read of the secure store fails. The refresh at 600 seconds must still go
    // out, with the tokens that the running session has in the store.
    vi.spyOn(secureStore, 'getItemAsync').mockRejectedValue(new Error('Could not decrypt the value'));
    await seconds(615);
    expect(await refreshes()).toBe(1);
    expect(isSignedIn()).toBe(true);
  });

  test.each([
    () => Response.json({ error: 'invalid_grant' }, { status: 400 }),
    () => new Response(null, { status: 401 }),
  ])('a refused refresh ends the session, and the last user is remembered', async (refuse) => {
    bank.intercept(async () => refuse());
    await seconds(605);
    expect(isSignedIn()).toBe(false);
    expect(getConfiguration().lastPerson).toMatchObject({ name: 'Kadri Lepik', userLoggedOut: true });
    // signOut sets manualLogout. Its absence tells a session that the bank ended from one that the
    // user ended.
    expect(getConfiguration().lastPerson?.manualLogout).toBeUndefined();
  });

  test('an unanswered refresh is repeated for as long as the token lasts, and then the user is told', async () => {
    const showMessage = vi.fn();
    const endShowing = registerFailureView(showMessage);
    // Fails token requests alone, with the TypeError that fetch throws when there is no
    // connection. Other requests still reach the bank.
    const loseTokens = () =>
      bank.intercept((request, ask) =>
        request.url.endsWith('/token') ? Promise.reject(new TypeError('Failed to fetch')) : ask(request),
      );
    const { accessToken } = getState().tokens;
    loseTokens();
    // The refresh has failed since second 600, but the token lasts until 900, so the user stays
    // in. Once the bank answers again, a retry must succeed within ten seconds.
    await seconds(620);
    expect(isSignedIn()).toBe(true);
    bank.restore();
    await seconds(10);
    expect(getState().tokens.accessToken).not.toBe(accessToken);

    loseTokens();
    touch();
    // The token renewed between seconds 620 and 630 expires between 1520 and 1530. Second 1510 is
    // just before that and 1540 just after, so the message may appear in the last step but not
    // earlier.
    await seconds(880);
    expect(isSignedIn()).toBe(true);
    expect(showMessage).not.toHaveBeenCalled();
    await seconds(30);
    expect(isSignedIn()).toBe(false);
    expect(showMessage).toHaveBeenCalledExactlyOnceWith('errors.sessionLost');
    endShowing();
  });

  test('a refresh whose answer is lost leaves the user in for as long as the token lasts', async () => {
    await seconds(700);
    touch();
    // The second refresh replaces the refresh token, and the phone never gets the new one.
    bank.lose('/token', { afterEffect: true, once: true });
    // The first refresh, at about 600, gave a token that lasts until about 1500. The second, at
    // about 1200, loses its answer. The user is therefore still in at 1480 and out at 1500. The
    // touches at 700 and 1220 keep idleness from ending the session first.
    await seconds(520);
    touch();
    await seconds(260);
    expect(isSignedIn()).toBe(true);
    await seconds(20);
    expect(isSignedIn()).toBe(false);
  });

  test('a session ends when the answer to its refresh was lost and the bank takes neither token any more', async () => {
    const showMessage = vi.fn();
    const endShowing = registerFailureView(showMessage);
    bank.lose('/token', { once: true });
    await seconds(602);
    expect(isSignedIn()).toBe(true);
    // After a lost answer, a refusal may just mean that the refresh token was already used. It
    // doesn't end the session while the access token still works; the event below says that it no
    // longer does.
    bank.fail('/token', { status: 400 });
    await seconds(10);
    expect(isSignedIn()).toBe(true);
    emit(Events.TOKEN_REFUSED);
    await seconds(8);
    expect(isSignedIn()).toBe(false);
    expect(showMessage).toHaveBeenCalledExactlyOnceWith('errors.sessionLost');
    endShowing();
  });

  test('a token that the bank no longer takes is renewed, or ends the session', async () => {
    const { accessToken } = getState().tokens;
    // The token is new here, so it is the event that brings the renewal, not the 600-second
    // schedule.
    emit(Events.TOKEN_REFUSED);
    await seconds(8);
    expect(getState().tokens.accessToken).not.toBe(accessToken);
    bank.fail('/token', { status: 400 });
    emit(Events.TOKEN_REFUSED);
    await seconds(8);
    expect(isSignedIn()).toBe(false);
  });

  test('a refused refresh ends the session, also after a session whose refresh had no answer', async () => {
    bank.lose('/token');
    await seconds(605);
    // The first session has a lost answer behind it, which makes a later refusal forgivable. That
    // must not carry over: in the second session a plain 401 has to end it.
    dispatch(logout());
    await signIn();
    bank.fail('/token', { status: 401 });
    await seconds(605);
    expect(isSignedIn()).toBe(false);
  });

  test('a refusal that arrives after the sign-out does not end the next session', async () => {
    bank.intercept(async () => {
      await new Promise((resolve) => setTimeout(resolve, 10_000));
      return Response.json({ error: 'invalid_grant' }, { status: 400 });
    });
    await seconds(603);
    // The refresh sent at 600 is refused at about 610, when the second session is already open.
    // renewTokens holds on to the session it began with, finds it aborted and returns true, so its
    // caller ends nothing.
    dispatch(logout());
    await signIn();
    await seconds(30);
    expect(isSignedIn()).toBe(true);
  });

  test('tokens stored while the user signs out are removed again', async () => {
    // False once and then true plays a sign-out that falls while the tokens are being stored.
    const isOver = vi.fn().mockReturnValueOnce(false).mockReturnValue(true);
    expect(await keepTokens(bank.signIn(KADRI), isOver)).toBe(false);
    expect(await getParsedItem('accessToken')).toBeNull();
  });

  test('tokens that arrive after the sign-out are dropped', async () => {
    bank.intercept(async (request, ask) => {
      // Delays the token answer alone, so it arrives at about 610, seven seconds after the
      // sign-out. The sign-out's own request isn't held up.
      if (request.url.endsWith('/token')) await new Promise((resolve) => setTimeout(resolve, 10_000));
      return ask(request);
    });
    await seconds(603);
    expect(await refreshes()).toBe(1);
    signOut();
    await seconds(30);
    expect(isSignedIn()).toBe(false);
    expect(getState().tokens.accessToken).toBeUndefined();
    expect(await getParsedItem('accessToken')).toBeNull();
  });
});

/** Whether the question has shown since the last call. */
const isWarned = () => {
  const { sessionEndingDialogVisible } = getState().misc;
  // Clears what it has read, so a later true means that the question was shown again. A test that
  // must leave the dialog as it is reads the store directly.
  dispatch(setSessionEndingDialogVisible(false));
  return sessionEndingDialogVisible;
};

describe('the idle timeout', () => {
  test('an idle user is warned for seventy seconds and then signed out', async () => {
    // The warning starts at 830 and counts down 70 seconds to the end of the token at 900. It is
    // absent at 825, present at 840, and the user is out by 910.
    await seconds(825);
    expect(getState().misc).toMatchObject({ sessionEndingDialogVisible: false });
    await seconds(15);
    expect(getState().misc).toMatchObject({ sessionEndingDialogVisible: true });
    const { logoutCounter } = getState().userActivityReducer.sessionActivity;
    expect(logoutCounter).toBeLessThan(70);
    await seconds(10);
    // Ten seconds lower the counter by exactly ten, so a single countdown is running.
    expect(getState().userActivityReducer.sessionActivity.logoutCounter).toBe(logoutCounter - 10);
    expect(isSignedIn()).toBe(true);
    await seconds(60);
    expect(isSignedIn()).toBe(false);
  });

  test.each([
    ['a touch', touch],
    ['a pressed key', () => fireEvent.keyDown(document.body, { key: 'Tab' })],
    ['typed text', () => fireEvent.input(screen.getByText('Accounts'))],
    ['a press without a touch, as of a screen reader', () => fireEvent.click(screen.getByText('Accounts'))],
  ])('%s resets the timer', async (_, act) => {
    await seconds(820);
    act();
    // The act at 820 moves the warning to 1650, so none has shown at 1640 and one has at 1660. The
    // second act must also stop the countdown: 200 seconds later its 70 would be long over.
    await seconds(820);
    expect(isWarned()).toBe(false);
    await seconds(20);
    expect(isWarned()).toBe(true);
    act();
    await seconds(2);
    expect(isWarned()).toBe(false);
    await seconds(200);
    expect(isSignedIn()).toBe(true);
  });

  test('focus that the application moves does not reset it', async () => {
    await seconds(820);
    const field = document.body.appendChild(document.createElement('input'));
    // Moves the focus without a key or a pointer, as application code does. The warning must still
    // come at 830.
    field.focus();
    await seconds(20);
    field.remove();
    expect(isWarned()).toBe(true);
  });

  test('restarts when the session is extended without a touch, as with a screen reader', async () => {
    await seconds(840);
    expect(isWarned()).toBe(true);
    noteActivity();
    await seconds(800);
    expect(isWarned()).toBe(false);
    await seconds(40);
    expect(isWarned()).toBe(true);
  });

  // signsOutAfter counts from the opening of a session that nobody touches. Where the tokens don't
  // state their lifetime, it is 900 although the bank is set to 300.
  const kinds: {
    tokens: string;
    tokenSeconds: number;
    signsOutAfter: number;
    refreshToken?: string;
    method?: 'BIO_KEY';
  }[] = [
    { tokens: 'live five minutes', tokenSeconds: 300, signsOutAfter: 300 },
    { tokens: 'live one minute', tokenSeconds: 60, signsOutAfter: 60 },
    { tokens: 'live an hour', tokenSeconds: 3600, signsOutAfter: 3600 },
    { tokens: 'can’t be refreshed', tokenSeconds: 900, signsOutAfter: 900, refreshToken: '' },
    { tokens: 'don’t state their lifetime', tokenSeconds: 300, signsOutAfter: 900, method: 'BIO_KEY' },
  ];

  test.each(kinds)('ends a session whose tokens $tokens, and leaves active users in', async (kind) => {
    const { tokenSeconds, signsOutAfter, method, refreshToken } = kind;
    // Set before open(), because the bank applies it to the tokens that it issues from then on.
    bank.world.conditions.tokenSeconds = tokenSeconds;
    const open = () => {
      const tokens = bank.signIn(KADRI, method);
      openSession({ ...tokens, refreshToken: refreshToken ?? tokens.refreshToken });
    };
    open();
    // 87 steps of ten seconds make 870, which stays below the 900 that a token without renewal
    // lasts, since touches can't prolong that one.
    for (let time = 0; time < 870; time += 10) {
      await seconds(10);
      touch();
    }
    expect(isSignedIn()).toBe(true);
    // Fewer than 60 in 870 seconds allows about one every 15 seconds, enough for one-minute tokens
    // but not for a refresh that keeps repeating itself.
    expect(await refreshes()).toBeLessThan(60);
    expect(isWarned()).toBe(false);
    // A fresh session, now without touches. With one-minute tokens the user is warned but still in
    // at second 57, and out at 63.
    open();
    await seconds(signsOutAfter - 3);
    expect(isSignedIn()).toBe(true);
    expect(isWarned()).toBe(true);
    await seconds(6);
    expect(isSignedIn()).toBe(false);
  });

  test('never signs out a user with a long session', async () => {
    await storeClientIdToStorage('client');
    await createLongSession('client', getState().tokens.accessToken ?? '');
    // More than four times the 900 seconds that end an ordinary idle session.
    await seconds(4000);
    expect(isSignedIn()).toBe(true);
    expect(await refreshes()).toBe(0);
    // The long session would otherwise be able to outlast this test.
    await deleteLongSessionToken();
  });
});
