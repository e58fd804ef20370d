/*
 * Runs the two screens of a returning user against a test bank. Most tests mount one screen alone
 * through a shared helper, which writes the last person's settings before the screen appears and
 * hands over the bank. They then press buttons, look for texts, and check the requests that
 * reached the bank or the resulting state. The test of the 90 days instead starts the whole
 * application several times, with the clock moved on between the starts.
 */
import { act, screen } from '@testing-library/react';
import { control, lastPersonOf, openApp, press, see, settled, startApp, type, until, wait } from '@tests/app';
import type { TestBank } from '@tests/connectBank';
import type { ComponentType } from 'react';
import { describe, expect, test, vi } from 'vitest';
import type { LastPerson } from '@/core/configuration/configuration';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { BIOMETRIC_PUSH_NOTIFICATION, SHOULD_DELETE_BIO, setItemData } from '@/core/storage';
import { ALLOW_BIO_AUTH, logout } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
import { clearStoredRequest } from '@/features/auth/biometrics/requests/pushedRequest';
import { endSession } from '@/features/auth/session/endSession';
import { getItem } from '@/platform/keyValueStore';
import { AuthenticateWithBiometricsView } from './AuthenticateWithBiometricsView';
import { AuthenticationKnownUserView } from './AuthenticationKnownUserView';

/**
 * Spread over the stored last person. The method signed in bioSignedMethod is the one to fall back
 * on: a test below expects authenticationMethod to turn from 'bio' into 'sid'.
 */
const withBiometrics: Partial<LastPerson> = {
  authenticationMethod: 'bio',
  bioEnabled: true,
  bioSignedMethod: 'sid',
};

/**
 * Set anew by each call of open, so it must not be read before that call has begun its
 * preparation.
 */
let bank: TestBank;

const open = (
  ReturningScreen: ComponentType,
  lastPerson: Partial<LastPerson> = {},
  prepare?: () => unknown,
) =>
  openApp({
    signedIn: false,
    content: <ReturningScreen />,
    exits: ['Authentication'],
    prepare: (context) => {
      // Must come before prepare is called, because a test's own preparation may already use the
      // bank, as the one with the bad line does.
      bank = context.bank;
      // The given fields win over those derived from the person, and what a test leaves out keeps
      // its usual value.
      changeConfiguration({ lastPerson: { ...lastPersonOf(context.person), ...lastPerson } });
      return prepare?.();
    },
  });

test('during an outage, each press on "Log in" says so', async () => {
  await open(AuthenticationKnownUserView);
  for (let press_ = 0; press_ < 3; press_ += 1) {
    bank.lose('/authorize/sid/start');
    await press('Log in with Smart-ID');
    await see(/^The bank is not responding/);
    await wait(1000);
  }
});

describe('a person who signs in with biometrics', () => {
  // Matches part of the URL, so anything sent below that path counts, not just the start of a
  // sign-in.
  const starts = () => bank.requests.filter(({ url }) => url.includes('/authorize/bio')).length;
  // Gives an unwanted prompt two seconds to show up. Without this pause, a count could be checked
  // before the screen had the time to ask again.
  const settle = () => wait(2000);

  test('is prompted only once no pushed request is pending', async () => {
    const request = {
      type: 'BIOMETRIC_AUTH',
      sessionId: 'session',
      challenge: 'challenge',
      verificationCode: '1234',
    };
    // The time is read while the application is being prepared, so the stored request is new when
    // the screen looks for it.
    await open(AuthenticateWithBiometricsView, withBiometrics, () =>
      setItemData(BIOMETRIC_PUSH_NOTIFICATION, { ...request, timerAddedAt: Date.now() }),
    );
    await see('Dear Kadri');
    await settle();
    expect(starts()).toBe(0);
    // The request has to be gone before the action allows biometrics. The count then goes from 0
    // to 1, and the second pause shows that it stays there.
    await settled(clearStoredRequest());
    dispatch({ type: ALLOW_BIO_AUTH });
    await until(() => expect(starts()).toBe(1));
    await settle();
    expect(starts()).toBe(1);
  });

  test('sees that a sign-in on a bad line is at work, and after its failure is not prompted again, but can retry', async () => {
    // Fails as fetch does when the network breaks, but only after five seconds, which leaves time
    // to see the button busy.
    const loseLater = () =>
      new Promise<never>((_, reject) => setTimeout(() => reject(new TypeError('Failed to fetch')), 5000));
    await open(AuthenticateWithBiometricsView, withBiometrics, () =>
      bank.on('/authorize/bio/start', loseLater),
    );
    const isBusy = async () => (await control('Log in with biometrics')).element.getAttribute('aria-busy');
    await until(async () => expect(await isBusy()).toBe('true'));
    // The failure takes five seconds to arrive, hence the explicit limit.
    await see(/^The bank is not responding/, { within: 6 });
    await settle();
    // Still the one request from the opening: the failure has not led to another prompt. The
    // button is no longer busy, so the person can press it.
    expect(starts()).toBe(1);
    expect(await isBusy()).toBe('false');
  });

  test('sees an error when offline', async () => {
    // Has to precede the opening, since the screen would otherwise send its request at once.
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
    await open(AuthenticateWithBiometricsView, withBiometrics);
    await see('No Internet connection');
    expect(starts()).toBe(0);
    await until(() => screen.getByRole('button', { name: 'Log in with biometrics' }));
  });

  test('chooses a method after having signed out', async () => {
    // The sign-out is dispatched during the preparation, so the screen finds it already done when
    // it mounts and leads on to the list of methods.
    await open(AuthenticateWithBiometricsView, { ...withBiometrics, manualLogout: true }, () =>
      dispatch(logout()),
    );
    await see('The page Authentication');
    await settle();
    expect(starts()).toBe(0);
  });
});

test('a fingerprint signs in for 90 days after its registration, and after each sign-in by another method', async () => {
  // Ends the session, moves the clock and starts the application again, as if the person came back
  // after that many days. The days add up over successive calls.
  const returnAfter = async (days: number) => {
    act(endSession);
    vi.setSystemTime(Date.now() + days * 24 * 60 * 60 * 1000);
    await startApp();
  };
  // This bank hides the shared one of the same name, which only open sets.
  const { bank, person } = await openApp({ method: 'BIO_KEY' });
  await returnAfter(89);
  await see('Touch the fingerprint sensor');
  await press('Cancel');
  await press('Change login method or user');
  // Day 89: this sign-in starts the 90 days afresh.
  await press('Log in with Smart-ID');
  await type('Personal code or username', person.personalCode, { submit: true });
  await see('Last transactions');
  // Now 178 days after the registration, but 89 after the sign-in with Smart-ID, so biometrics are
  // still offered.
  await returnAfter(89);
  await see('Log in with biometrics');
  // 89 and 2 make 91 days since Smart-ID, one more than allowed.
  await returnAfter(2);
  // Earlier prompts may have sent requests, so the last press is measured against the count so
  // far: it must be turned down without asking the bank.
  const asked = bank.sent('/authorize/bio/start').length;
  await press('Log in with biometrics');
  await see(/^Every 90 days, log in with Smart-ID or Mobile-ID once/);
  expect(bank.sent('/authorize/bio/start')).toHaveLength(asked);
});

describe('a returning user', () => {
  test('signs in with one press', async () => {
    await open(AuthenticationKnownUserView, { authenticationMethod: 'mid' });
    await press('Log in with Mobile-ID');
    await see(/^\d{4}$/);
    await until(() => expect(getState().authentication).toMatchObject({ authenticated: true }));
  });

  test('has to wait until a cancelled sign-in has ended', async () => {
    await open(AuthenticationKnownUserView);
    await press('Log in with Smart-ID');
    await see(/^\d{4}$/);
    await press('Cancel');
    // The button may be absent or disabled at first. Both make the callback throw, and until tries
    // again.
    await until(() =>
      expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Log in with Smart-ID' }).disabled).toBe(
        false,
      ),
    );
    expect(getState().authentication).toMatchObject({ authenticated: false });
  });

  test('whose fingerprint is no longer enrolled gets the previous method, and the key is marked for deletion', async () => {
    // This screen has no biometric button. Opening it with biometrics set is enough to make the
    // settings fall back, without a press.
    await open(AuthenticationKnownUserView, withBiometrics);
    await until(() => screen.getByRole('button', { name: 'Log in with Smart-ID' }));
    expect(getConfiguration().lastPerson).toMatchObject({ authenticationMethod: 'sid', bioEnabled: false });
    expect(await getItem(SHOULD_DELETE_BIO)).toBe('true');
  });

  test('is notified of a pending card payment, and need not authenticate again for it', async () => {
    await open(AuthenticationKnownUserView);
    // Makes sure that the screen is up before the event is emitted.
    await see('Dear Kadri');
    emit(Events.MASTERCARD_PENDING_PAYMENTS);
    await see('Please perform authentication for payment confirmation');
    expect(getState().authentication).toMatchObject({ masterCardAuth: true });
  });
});
