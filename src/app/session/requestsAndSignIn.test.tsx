// Requests from elsewhere that come while the phone's own user is about to sign in.
import { pushedPaymentsOf } from '@bank/features/payments/pushedPayments';
import { act } from '@testing-library/react';
import { currentRoute, navigate, notSee, openApp, press, pressBackKey, see, type, wait } from '@tests/app';
import { describe, expect, test, vi } from 'vitest';
import { getDeviceId } from '@/core/device/device';
import { BIO_CONFIRM } from '@/core/network/endpoints';
import { openNotification, receiveInBackground } from '@/core/push/pushIntake';
import { signOut } from '@/features/auth/session/signOut';
import { startSmartId } from '@/features/auth/signIn/remote';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';

/**
 * The phone's own user. The other code belongs to a customer who signs in on the same phone.
 */
const KADRI = '48704152716';
const REIN = '37609220182';

test('a request from elsewhere leaves the control code of a running sign-in to be compared', async () => {
  const { event, phoneAnswers } = await openApp({ method: 'BIO_KEY' });
  act(signOut);
  // Without an answer the Smart-ID sign-in keeps running, and its control code stays on the screen
  // while the request arrives.
  await phoneAnswers('silence');
  await press('Log in with Smart-ID');
  await press('Log in');
  await see(/PIN1/);

  await event('sign-in');
  // The request is announced in a line of text and waits its turn. It opens once the sign-in is
  // confirmed, which the last step checks.
  await see(/^A request awaits your approval/);
  await see(/PIN1/);
  await phoneAnswers('confirm');
  await see('Log in to the Ruvo Pank Internet Bank');
});

test("another person's sign-in leaves a payment that waits for the phone's owner as it is", async () => {
  const { bank, person, event } = await openApp({ method: 'BIO_KEY' });
  act(signOut);
  await bank.demo('phone', { personalCode: REIN, answer: 'silence' });
  // Started directly with a code that is not the owner's. The payment then arrives while this
  // sign-in is still unanswered.
  act(() => startSmartId(REIN));
  await wait(2000);
  await event('payment');
  await see(/^A request awaits your approval/);
  await bank.demo('phone', { personalCode: REIN, answer: 'confirm' });
  await see('Rein Kaasik');
  // With the sign-in over, the payment's turn has come. The pause gives it time to open or to be
  // cancelled, and neither may happen.
  await wait(5000);
  expect(currentRoute()?.name).toBe('overviewTab');
  // Still pending at the bank under the owner's code, so the other person's session has neither
  // confirmed nor cancelled it.
  expect(pushedPaymentsOf(bank.world).pendingFor(person.personalCode)).toHaveLength(1);
});

// The last field is the check itself: see for the person who made the payment, notSee for the
// other one.
test.each([
  { who: 'the phone’s owner', personalCode: KADRI, partner: /^Marko Kivisild/, hears: see },
  { who: 'nobody else', personalCode: REIN, partner: /^Toomas Pärnapuu/, hears: notSee },
])('$who is asked about a payment that was confirmed before the sign-in, without an answer', async (row) => {
  const { bank, event } = await openApp({ method: 'BIO_KEY' });
  act(signOut);
  await event('payment');
  await see('Confirm payment');
  // The bank carries out the confirmation but its answer is lost, so the application can't know
  // whether the payment was made.
  bank.lose('/payment/confirm/session', { afterEffect: true });
  await press('Confirm');
  await press('Touch sensor');
  await see(/^We could not find out whether the payment was made/);
  act(() => startSmartId(row.personalCode));
  await see('Last transactions');
  await navigate('LastPayments');
  await press(row.partner);
  // The same amount as in the lost payment, though to another receiver. The owner is asked about
  // the earlier 24,90 EUR before this one goes on.
  await type('Amount', '24,90');
  await press('Pay');
  // Gives the question time to appear, as otherwise its absence in the second row would prove
  // little.
  await wait(2000);
  await row.hears(/^You sent this payment to the bank .*: 24,90 EUR to Raamatupood/);
});

describe('a payment that is left while the bank confirms it', () => {
  // Leaves the payment with its confirmation under way and returns the function that lets the
  // bank's answer through, so each test decides what happens before that.
  const confirmAndLeave = async ({ bank, event }: Awaited<ReturnType<typeof openApp>>) => {
    act(signOut);
    await event('payment');
    await see('Confirm payment');
    // Must be in place before the confirmation is sent, or the answer would arrive at once.
    const release = bank.hold('/payment/confirm/session');
    await press('Confirm');
    await press('Touch sensor');
    await see(/^The bank has not answered yet/);
    await pressBackKey();
    return release;
  };

  test('is not named to whoever signs in next', async () => {
    const release = await confirmAndLeave(await openApp({ method: 'BIO_KEY' }));
    act(() => startSmartId(REIN));
    await see('Last transactions');
    // The late answer reaches the application when somebody else's session is already open.
    release();
    await wait(1000);
    await notSee(/Raamatupood/);
  });

  test('is not said to be undone when it was decided on another phone', async () => {
    const app = await openApp({ method: 'BIO_KEY' });
    const release = await confirmAndLeave(app);
    // Goes to the bank past the application, as a decision on another phone would. The payment is
    // then gone from the pending ones while this phone still waits for its own answer.
    for (const { sessionId } of pushedPaymentsOf(app.bank.world).pendingFor(KADRI))
      await app.bank.fetch(new Request(`${BIO_CONFIRM}${sessionId}`, { method: 'DELETE' }));
    release();
    // That the payment no longer waits doesn't tell how it was decided, so the text claims neither
    // outcome.
    await see(/^24,90 EUR to Raamatupood Lehekülg: the bank has not said whether it was done/);
  });
});

test('a request that no message announces opens on return, also after a look for it without an answer', async () => {
  const { bank, person } = await openApp({ method: 'BIO_KEY' });
  act(goHome);
  await bank.demo('events/sign-in', { personalCode: person.personalCode });
  // Loses one answer, so the first look on return finds nothing out and a later one has to bring
  // the request.
  bank.lose('getPendingBiometricServices', { once: true });
  act(openApplication);
  await see('Log in to the Ruvo Pank Internet Bank');
});

test.each([
  ['sign-in', 'Log in to the Ruvo Pank Internet Bank'],
  ['payment', 'Confirm payment'],
])(
  'a tapped %s comes without a sign-in here, however long the application was away',
  async (event, title) => {
    const { bank, person } = await openApp({ method: 'BIO_KEY' });
    act(goHome);
    // Moves the clock by twenty minutes without running the timers in between, as when a phone
    // suspends the application.
    vi.setSystemTime(Date.now() + 20 * 60_000);
    await bank.demo(`events/${event}`, { personalCode: person.personalCode });
    const [message] = await (await fetch(`/demo/push/missed?deviceId=${await getDeviceId()}`)).json();
    // The message is received while the application is still in the background, and the tap comes
    // after it has opened. Neither call is awaited, because the request stays open until the test
    // cancels it.
    void receiveInBackground(message);
    await wait(1000);
    act(openApplication);
    void openNotification(message);

    await see(title);
    await notSee('Log in to the mobile bank');
    // The tap must not start the user's own biometric sign-in. That way in is offered again after
    // the request is cancelled.
    expect(bank.sent('/bio/start')).toEqual([]);
    await press('Cancel');
    await see('Log in with biometrics');
  },
);
