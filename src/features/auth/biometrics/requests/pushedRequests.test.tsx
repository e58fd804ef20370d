/*
 * Drives biometric sign-in and payment requests from the bank's push message to the message that
 * the user reads at the end. Most tests mount a small shell that shows nothing but the waiting
 * request; those about sheets, navigation or a half-filled payment start the application itself. A
 * test usually triggers a request at the demo bank, may then change what the bank, the network or
 * the phone does, and presses the buttons. The order matters: what is arranged before the trigger
 * also affects how the request loads, what comes later affects only its decision.
 */
import { pushedPaymentsOf } from '@bank/features/payments/pushedPayments';
import { balanceOf } from '@bank/people/bookings';
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import {
  control,
  navigate,
  notSee,
  openApp,
  press,
  pressBackKey,
  see,
  settled,
  startApp,
  type,
  until,
  wait,
} from '@tests/app';
import { attempt } from '@tests/changes/steps';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { usePendingRequest } from '@/app/session/usePendingRequest';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { getDeviceId } from '@/core/device/device';
import { BIO_CONFIRM, BIOMETRIC_AUTHORIZATION } from '@/core/network/endpoints';
import { receiveInBackground } from '@/core/push/pushIntake';
import { BIOMETRIC_PUSH_NOTIFICATION, setItemData } from '@/core/storage';
import { logout } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
import {
  checkIfKeysExist,
  getPendingBiometricServices,
} from '@/features/auth/biometrics/keys/deviceBiometrics';
import { i18n } from '@/i18n/i18n';
import * as application from '@/platform/application';
import { goHome, openApplication as openPhone } from '@/platform/browserPhone/lifecycle.web';
import { changeSettings } from '@/platform/browserPhone/settings.web';
import * as keyValueStore from '@/platform/keyValueStore';
import { Text } from '@/ui/text/Text';
import { PendingBiometricServiceView } from './PendingBiometricServiceView';

/**
 * Replaced before each test, so a table row may use it only inside a function: the tables are
 * built while this is still unassigned.
 */
let app: Awaited<ReturnType<typeof openApp>>;

/**
 * Stands in for the application's window. "Nothing waits" is the sign that no request is open, so
 * tests look for it both before a request comes and after it has closed.
 */
const Shell = () => {
  const pendingBioServiceData = usePendingRequest();
  if (!pendingBioServiceData) return <Text>Nothing waits</Text>;
  return <PendingBiometricServiceView route={{ params: { pendingBioServiceData } }} />;
};

const openApplication = () => startApp(<Shell />);

/** Starts a request in another channel. Returns what delivers the bank's message to the phone. */
const triggerRequestLater = async (event: 'sign-in' | 'payment') => {
  // The bank's event only creates the request; its message is then fetched from the list of missed
  // ones. Keeping creation and delivery apart lets a test decide on the request before the phone
  // hears of it.
  await app.bank.demo(`events/${event}`, { personalCode: app.person.personalCode });
  const address = `${location.origin}/demo/push/missed?deviceId=${await getDeviceId()}`;
  const [message] = await (await fetch(address)).json();
  // Delivery isn't awaited, so a test has to wait for what appears on the screen. Each call hands
  // over the same message with the same session.
  return () => void receiveInBackground(message);
};

/** Returns what brings the message again. */
const triggerRequest = async (event: 'sign-in' | 'payment') => {
  const deliver = await triggerRequestLater(event);
  deliver();
  return deliver;
};

/**
 * Sends the DELETE straight to the bank, past the application, which therefore learns of the
 * decision only when it next asks. Every payment pending for this person is cancelled, not just
 * the latest.
 */
const decideElsewhere = async () => {
  for (const { sessionId } of pushedPaymentsOf(app.bank.world).pendingFor(app.person.personalCode))
    await app.bank.fetch(new Request(`${BIO_CONFIRM}${sessionId}`, { method: 'DELETE' }));
};

// The first opening registers a person with a biometric key. Its screen is then unmounted, so that
// each test can mount the shell or the application on top of the same bank and person.
beforeEach(async () => {
  vi.spyOn(application, 'exitApp');
  app = await openApp({ method: 'BIO_KEY' });
  cleanup();
});

/**
 * Signed out, the application can't look into the bank's list of pending requests and assumes that
 * the request is still pending. The same outcomes have to be reached without that look.
 */
const signedInOrNot = [
  { who: 'a signed-in user', arrange: () => undefined },
  { who: 'a signed-out user', arrange: () => dispatch(logout()) },
];

describe.each(signedInOrNot)('$who', ({ arrange }) => {
  beforeEach(async () => {
    arrange();
    await openApplication();
    await see('Nothing waits');
  });

  test('confirms a sign-in, and the application exits', async () => {
    await triggerRequest('sign-in');
    await see(/^\d{4}$/);
    await press('Log in');
    await press('Touch sensor');
    await see('Confirmed successfully.');
    // Whatever they began here, they would be taken from it.
    await wait(4000);
    // Four seconds after the confirmation the request's window must still be there; only after it
    // has gone may the application exit, and just once.
    expect(screen.queryByText('Nothing waits')).toBeNull();
    await see('Nothing waits');
    await until(() => expect(application.exitApp).toHaveBeenCalledOnce());
  });

  test('declines a sign-in', async () => {
    await triggerRequest('sign-in');
    await press('Cancel');
    await see('The login has been cancelled.');
    expect(app.bank.sent('/bio/cancel')).toHaveLength(1);
    await press('Close');
    await until(() => expect(getState().authentication).toMatchObject({ biometricCancelled: true }));
  });

  test('confirms a payment', async () => {
    // The bookings are counted before the payment is triggered, so that the final comparison
    // proves exactly one new booking, not merely a message of success.
    const account = app.person.roles[0]?.customer.accounts[0];
    const bookings = account?.bookings.length ?? 0;
    await triggerRequest('payment');
    await see('Beneficiary Raamatupood Lehekülg');
    screen.getByText('24,90');
    await press('Confirm');
    await press('Touch sensor');
    await see(/^Payment is confirmed/);
    await see('Nothing waits');
    expect(account?.bookings).toHaveLength(bookings + 1);
  });

  test('sees each payment on a phone whose storage is full', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    await triggerRequest('payment');
    await control('Confirm');
    // Writing starts to fail only once the first payment is on the screen. Resolving that one and
    // opening the second must then both work without anything being stored.
    vi.spyOn(keyValueStore, 'setItem').mockRejectedValue(new Error('The disk is full'));
    await press('Cancel');
    await see(/^Payment is cancelled/);
    await see('Nothing waits');
    await triggerRequest('payment');
    await press('Confirm');
    await press('Touch sensor');
    await see(/^Payment is confirmed/);
  });

  test('declines a payment', async () => {
    await triggerRequest('payment');
    await press('Cancel');
    await see(/^Payment is cancelled/);
    await see('Nothing waits');
  });

  // Each way reaches the same message differently. Signed in, Confirm looks at the pending list
  // first and then asks the bank to cancel; signed out, only the answer to the signed confirmation
  // tells. Cancel and the time-out learn it from the answer to the cancellation, where "ended"
  // goes before "timed out".
  test.each([
    { by: 'Confirm', steps: ['Confirm', 'Touch sensor'] },
    { by: 'Cancel', steps: ['Cancel'] },
    { by: 'the end of its time', steps: [() => wait(120_000)] },
  ])('is told by $by that a payment has been decided on another phone', async ({ steps }) => {
    await triggerRequest('payment');
    await control('Confirm');
    await decideElsewhere();
    await attempt(app, steps, 2);
    await see('This payment no longer waits for a confirmation.');
    await see('Nothing waits');
  });

  test.each([
    { event: 'sign-in', message: 'Your authentication session has expired.' },
    { event: 'payment', message: /Payment confirmation expired/ },
  ] as const)('sees a message when a $event request times out', async ({ event, message }) => {
    await triggerRequest(event);
    await wait(120_000);
    await see(message);
    await see('Nothing waits');
    // For a sign-in, running out of time is only shown: the bank gets no cancellation for it.
    expect(app.bank.sent('/bio/cancel')).toHaveLength(0);
  });
});

test.each(['Log in', 'Cancel'])(
  '"%s" says of a sign-in decided on another phone that it no longer waits',
  async (button) => {
    await openApplication();
    await triggerRequest('sign-in');
    await see(/^\d{4}$/);
    const pending = await settled(getPendingBiometricServices());
    // The push message isn't at hand here, so the session is taken from the bank's own list, where
    // this sign-in is the first entry.
    const sessionId = pending.ok && pending.data.pendingBiometricAuthentications?.[0]?.sessionId;
    const body = JSON.stringify({ sessionId, deviceId: await getDeviceId() });
    const cancellation = new Request(`${BIOMETRIC_AUTHORIZATION}/cancel`, { method: 'POST', body });
    const answer = await app.bank.fetch(cancellation);
    // Makes sure that the other phone's cancellation has really gone through; otherwise the button
    // below would be tested against a request that is still pending.
    expect(await answer.json()).toEqual({ bioCompleteStatus: 'COMPLETED' });

    await press(button);
    await see('This login no longer waits for a confirmation.');
    await see('Nothing waits');
  },
);

/**
 * Shared by the two rows in which the bank itself hasn't answered: the cancellation may or may not
 * have arrived, so neither success nor failure may be claimed.
 */
const unknown = /^We could not find out whether the bank received your request/;

test.each([
  {
    answer: 'that it is over',
    give: () => Response.json({ bioCompleteStatus: 'FAILED' }),
    message: 'This login no longer waits for a confirmation.',
  },
  { answer: 'nothing', give: () => Promise.reject(new TypeError('Failed to fetch')), message: unknown },
  {
    answer: 'nothing, and a gateway does',
    // A well-formed JSON body isn't enough to count as the bank's word. With status 504 it comes
    // from the gateway, so the outcome stays unknown, just as when the connection breaks.
    give: () => Response.json({ message: 'Endpoint request timed out' }, { status: 504 }),
    message: unknown,
  },
])(
  'whoever declines a sign-in while signed out is told the truth when the bank says $answer',
  async (row) => {
    dispatch(logout());
    await openApplication();
    await triggerRequest('sign-in');
    await see(/^\d{4}$/);
    // Only the cancellation gets the row's answer; other requests still reach the demo bank, so
    // the sign-in opens as usual.
    app.bank.intercept(async (request, ask) =>
      request.url.endsWith('/bio/cancel') ? row.give() : ask(request),
    );
    await press('Cancel');
    await see(row.message);
    await see('Nothing waits');
  },
);

test.each([true, false])(
  'a payment that has waited its turn and was decided on elsewhere meanwhile has not failed (signed in: %s)',
  async (isSignedIn) => {
    if (!isSignedIn) dispatch(logout());
    await openApplication();
    const deliver = await triggerRequestLater('payment');
    // The payment is over before its message arrives. Opening it starts both the loading of its
    // data and, when signed in, the look at the pending list; whichever finds out first must
    // report the end, and the other must not add a loading error.
    await decideElsewhere();
    deliver();
    await see('This payment no longer waits for a confirmation.');
    await notSee(/Failed to load data/, { within: 0 });
  },
);

test("a stranger's sign-in over a payment takes no press meant for the payment, which is still there after it", async () => {
  await startApp();
  await navigate('LastPayments');
  await press(/^Marko Kivisild/);
  await type('Amount', '5');
  await press('Pay');
  await control('Confirm');
  await app.event('sign-in');
  // A bare click at the very moment the button appears, as from a finger already on its way to the
  // payment's button below. Two seconds later no fingerprint dialog may be open, since that is
  // where a signature would be asked for.
  fireEvent.click(await see('Log in'));
  await wait(2000);
  expect(document.querySelector('dialog[open]')).toBeNull();
  await press('Cancel');
  await press('Close');
  // Nothing was signed for the stranger: no completion has left the phone, and the payment's own
  // button is back once the sign-in is closed.
  expect(app.bank.sent('/bio/complete')).toEqual([]);
  await control('Confirm');
});

test('a sign-in approved in the middle of a payment leads back to the payment', async () => {
  await startApp();
  await navigate('LastPayments');
  await press(/^Marko Kivisild/);
  await app.event('sign-in');
  await press('Log in');
  await press('Touch sensor');
  await see('Confirmed successfully.');
  // Being able to type the amount shows that the payment form has survived under the sign-in. The
  // long wait then rules out a late exit, which would throw the form away.
  await type('Amount', '5');
  await wait(10_000);
  expect(application.exitApp).not.toHaveBeenCalled();
});

test('a second request waits until the first is resolved, and neither takes a press meant for what it covers', async () => {
  await openApplication();
  await triggerRequest('payment');
  await see('Beneficiary Raamatupood Lehekülg');
  await triggerRequest('sign-in');
  // Clicks as soon as the button can be found, which must have no effect; the press after the
  // pause is the one that cancels the payment. The same pair is repeated below for the sign-in
  // that takes its place.
  fireEvent.click(await see('Cancel'));
  await wait(5000);
  await press('Cancel');
  await see(/^Payment is cancelled/);
  await press('Close');
  await see(/^\d{4}$/);
  fireEvent.click(await see('Log in'));
  await wait(1000);
  expect(document.querySelector('dialog[open]')).toBeNull();
  await press('Log in');
  await see('Touch the fingerprint sensor');
});

// A sheet can go away by the back key or because its user signs out, and the waiting request has
// to open after either. Signing out must not drop a request that was merely announced.
test.each([
  { event: 'sign-in', shown: /^\d{4}$/, end: 'closes the sheet', finish: pressBackKey },
  {
    event: 'payment',
    shown: 'Beneficiary Raamatupood Lehekülg',
    end: 'signs out',
    finish: () => press('Log out'),
  },
  { event: 'card-payment', shown: 'Confirm card transaction', end: 'closes the sheet', finish: pressBackKey },
])(
  'a $event that waits behind an open sheet is announced there, and opens when its user $end',
  async ({ event, shown, finish }) => {
    await startApp();
    await press('Profile and settings');
    await control('Log out');
    await app.event(event);
    await see(/^A request awaits your approval/);
    await finish();
    await see(shown);
  },
);

// With nothing open, the request itself appears on return and an announcement would be
// superfluous; with a sheet open, the announcement is all that may appear.
test.each([
  { event: 'sign-in', opened: [], shown: /^\d{4}$/ },
  { event: 'payment', opened: [], shown: 'Beneficiary Raamatupood Lehekülg' },
  { event: 'card-payment', opened: [], shown: 'Confirm card transaction' },
  { event: 'payment', opened: ['Profile and settings'], shown: /^A request awaits your approval/ },
  { event: 'card-payment', opened: ['Profile and settings'], shown: /^A request awaits your approval/ },
])('whoever comes back for a $event hears that it waits only if it does (open: $opened)', async (row) => {
  await startApp();
  for (const button of row.opened) await press(button);
  act(goHome);
  await app.event(row.event);
  await wait(3000);
  // While the application is in the background, nobody can read the announcement, so it must not
  // be used up there. It is due only after the phone is opened again.
  await notSee(/^A request awaits your approval/, { within: 0 });
  act(openPhone);
  await see(row.shown);
  if (row.opened.length === 0) await notSee(/^A request awaits your approval/, { within: 0 });
});

test.each([
  { event: 'sign-in', what: 'login' },
  { event: 'payment', what: 'payment' },
  { event: 'card-payment', what: 'payment' },
])('a $event that ends behind an open sheet is not forgotten without a word', async ({ event, what }) => {
  await startApp();
  await press('Profile and settings');
  await control('Log out');
  await app.event(event);
  await see(/^A request awaits your approval/);
  // Much longer than the 120 seconds that a request lasts by default, so it ends while still
  // behind the sheet. Closing the sheet must then bring an explanation instead of a request or an
  // error.
  await wait(400_000);
  await pressBackKey();
  await see(`This ${what} no longer waits for a confirmation.`);
  await notSee(/^Error/);
});

test.each([
  { event: 'sign-in', button: 'Log in', prompt: 'Log in', message: 'Confirmation failed.' },
  {
    event: 'payment',
    button: 'Confirm',
    prompt: 'Identify yourself using your fingerprint',
    message: /^Payment is cancelled/,
  },
] as const)('a cancelled prompt ends the $event and keeps the key', async (row) => {
  const { event, button, prompt, message } = row;
  await openApplication();
  await triggerRequest(event);
  await press(button);
  await see('Touch the fingerprint sensor');
  expect(document.querySelector('dialog[open]')?.textContent).toContain(prompt);
  await press('Cancel');
  await see(message);
  // Refusing one prompt says nothing about the key. Were it deleted here, the next request could
  // no longer be signed and the person would have to register again.
  expect(await checkIfKeysExist()).toBe(true);
});

test.each([
  { event: 'sign-in', button: 'Log in' },
  { event: 'payment', button: 'Confirm' },
] as const)('an invalidated key explains the end of the $event and disables biometrics', async (row) => {
  await openApplication();
  await triggerRequest(row.event);
  // The fingerprints change after the request has arrived but before it is signed, so the key
  // turns out to be unusable only at the prompt. Unlike a cancelled prompt, this must take
  // biometrics away from the remembered person.
  changeSettings({ fingerprints: 'second' });
  await press(row.button);
  await see(/Your biometric signature has changed\. Please re-register your fingerprint\./);
  expect(getConfiguration().lastPerson).toMatchObject({ authenticationMethod: 'sid', bioEnabled: false });
});

test('a returning user can still sign in after a lost response', async () => {
  dispatch(logout());
  await openApplication();
  await triggerRequest('sign-in');
  // The completion is rejected without being passed on. Whatever the outcome at the bank, the
  // state must not stay "in progress", or it would keep blocking other ways to sign in.
  app.bank.intercept((request, ask) =>
    request.url.endsWith('/bio/complete') ? Promise.reject(new TypeError('Failed to fetch')) : ask(request),
  );
  await press('Log in');
  await press('Touch sensor');
  await see('Technical error');
  await see('Nothing waits');
  expect(getState().authentication).toMatchObject({ biometricCancelled: true, bioInProgress: false });
});

test('a payment is not said to be confirmed over the next one', async () => {
  await openApplication();
  await triggerRequest('payment');
  await control('Confirm');
  // The second payment arrives while the first is open and has to queue. The first window stays
  // until its success message has gone, so the message is never read as being about the payment
  // that follows.
  await triggerRequest('payment');
  await press('Confirm');
  await press('Touch sensor');
  await see(/^Payment is confirmed/);
  await control('Confirm');
  await notSee(/^Payment is confirmed/, { within: 0 });
});

test.each([
  { event: 'payment', fails: '/display-data/', steps: [], message: /Failed to load data/ },
  { event: 'sign-in', fails: '/bio/complete', steps: ['Log in', 'Touch sensor'], message: 'Technical error' },
] as const)('a $event that has failed here opens again by its message', async (row) => {
  await openApplication();
  app.bank.fail(row.fails, { once: true });
  const bringAgain = await triggerRequest(row.event);
  for (const button of row.steps) await press(button);
  await see(row.message);
  await see('Nothing waits');
  // Delivers the very same message, so the session is a known one. It opens only because the
  // failure has released that session; without this, the second arrival would be dropped as a
  // duplicate.
  bringAgain();
  await see(/^\d{4}$/);
});

/**
 * Answers as GraphQL does when one field fails: data and an error whose path names the payments.
 * It returns a function because the table is built before the application exists.
 */
const readPart = (pendingBiometricPayments: null | null[]) => () =>
  app.bank.on('getPendingBiometricServices', async () =>
    Response.json({
      data: { getAppProfile: { pendingBiometricPayments, pendingBiometricAuthentications: [] } },
      errors: [{ message: 'Out of order', path: ['getAppProfile', 'pendingBiometricPayments'] }],
    }),
  );

// None of these answers proves that the payment is over, so each has to count as "still pending".
// An entry of null must not be read for its session either, which would throw.
test.each([
  { what: 'refuses', arrange: () => app.bank.refuse('getPendingBiometricServices') },
  { what: 'is slow with', arrange: () => app.bank.delay('getPendingBiometricServices', 30_000) },
  { what: 'loses', arrange: () => app.bank.lose('getPendingBiometricServices') },
  { what: 'can’t read', arrange: readPart(null) },
  { what: 'can read only a part of', arrange: readPart([null]) },
])('a payment is confirmed though the bank $what its list of requests', async ({ arrange }) => {
  await openApplication();
  arrange();
  await triggerRequest('payment');
  await control('Confirm');
  await press('Confirm');
  // The look at the list is given up after 3 seconds, far sooner than the 30 of the slow row. The
  // longer limit here leaves room for that before the prompt appears.
  await press('Touch sensor', { within: 5 });
  await see(/^Payment is confirmed/);
});

test.each([true, false])(
  'whoever leaves a payment that has no answer hears what has become of it (signed in: %s)',
  async (isSignedIn) => {
    if (!isSignedIn) dispatch(logout());
    await openApplication();
    await triggerRequest('payment');
    // The answer comes 30 seconds late, so the user can leave while it is still unknown. The
    // outcome must then reach them with the amount and beneficiary, because the window that gave
    // "Payment is confirmed" its context is gone.
    app.bank.answerLate('/confirm/session/', 30_000);
    await press('Confirm');
    await press('Touch sensor');
    await see(/^The bank has not answered yet/, { within: 20 });
    await pressBackKey();
    await see('Nothing waits');
    await see(/^24,90 EUR .*Raamatupood Lehekülg/, { within: 20 });
    await notSee(/^Payment is confirmed/, { within: 0 });
  },
);

test.each([504, 429])(
  'a payment that a gateway answers in the bank’s place has not failed: %i',
  async (status) => {
    await openApplication();
    await triggerRequest('payment');
    await control('Confirm');
    // Set only once the payment is shown, so loading succeeds and just the confirmation is hit.
    // Neither status says whether the bank has booked anything; "failed" could lead to paying
    // twice.
    app.bank.fail('/confirm/session/', { status });
    await press('Confirm');
    await press('Touch sensor');
    await see(/could not find out whether the payment was made/);
  },
);

test('a payment cancelled without a connection opens again by its message', async () => {
  dispatch(logout());
  await openApplication();
  const bringAgain = await triggerRequest('payment');
  await control('Confirm');
  // The cancellation never reaches the bank, so the payment is still pending there. Its session is
  // released, and the same message can open it again to be confirmed after all.
  app.setOnline(false);
  await press('Cancel');
  await see('No Internet connection');
  await see('Nothing waits');
  app.setOnline(true);
  bringAgain();
  await press('Confirm');
  await press('Touch sensor');
  await see(/^Payment is confirmed/);
});

test('without a connection, whoever is signed out is told so, and may confirm later', async () => {
  dispatch(logout());
  await openApplication();
  await triggerRequest('payment');
  await control('Confirm');
  app.setOnline(false);
  // A confirmation that can't start must not use up the request: the same window stays, and the
  // second press works without a new message.
  await press('Confirm');
  await see('No Internet connection');
  app.setOnline(true);
  await press('Confirm');
  await press('Touch sensor');
  await see(/^Payment is confirmed/);
});

// Covers a field that is missing and one that is empty. What can't be shown in full must not be
// signed, so the payment closes with a loading error before any button can be pressed.
test.each([{ Saaja: 'Raamatupood' }, { Saaja: '', Summa: '24.90' }, { Summa: '24.90' }])(
  'a payment with only %j cannot be signed',
  async (displayData) => {
    await openApplication();
    app.bank.intercept(async (request, ask) =>
      request.url.includes('/display-data/') ? Response.json(displayData) : ask(request),
    );
    await triggerRequest('payment');
    await see(/Failed to load data/);
    await see('Nothing waits');
  },
);

test('whoever lacks the money for a payment reads so, in their language', async () => {
  await openApplication();
  await settled(i18n.changeLanguage('ru'));
  const { world } = app.bank;
  const { everyday, rainyDay } = world.cast.kadri.accounts;
  await triggerRequest('payment');
  // Empties the account after the request was created, so the refusal comes at the confirmation.
  // The bank's reason follows the general text, hence the white space allowed between the two
  // sentences below.
  world.ledger.transfer({ from: everyday, to: rainyDay, cents: balanceOf(everyday).usable });
  await press('Подтвердить');
  await press('Touch sensor');
  await see(/Не удалось подтвердить платеж\.\s+На счете недостаточно средств\.$/);
});

test('a failed cancellation is not shown as cancelled', async () => {
  await openApplication();
  // The bank does answer, but not that the payment is cancelled. Saying otherwise would leave the
  // user unaware of a payment that can still go through.
  app.bank.intercept(async (request, ask) =>
    request.method === 'DELETE' ? Response.json({ status: 'IN_PROGRESS' }) : ask(request),
  );
  await triggerRequest('payment');
  await press('Cancel');
  await see(/Payment cancellation failed/);
});

test('a payment being submitted cannot time out or be cancelled', async () => {
  await openApplication();
  app.bank.intercept(async (request, ask) => {
    const answer = await ask(request);
    if (request.method === 'POST' && request.url.includes('/confirm/session/')) {
      // The bank has already handled the confirmation; only its answer is held back. With the 100
      // seconds waited below, 25 more make 125, so the request's 120 seconds run out in the middle
      // of the submission.
      await new Promise((resolve) => setTimeout(resolve, 25_000));
    }
    return answer;
  });
  await triggerRequest('payment');
  await see(/^Beneficiary/);
  await wait(100_000);
  await press('Confirm');
  await press('Touch sensor');
  await see(/^Payment is confirmed/);
  expect(app.bank.requests.filter(({ method }) => method === 'DELETE')).toHaveLength(0);
});

// Here the message came while no window was open, so the request is taken from storage at the
// start, and its age is what decides.
describe('a request received before launch', () => {
  const store = (age: number) =>
    setItemData(BIOMETRIC_PUSH_NOTIFICATION, {
      type: 'BIOMETRIC_AUTH',
      sessionId: 'session',
      challenge: 'challenge',
      verificationCode: '1234',
      timerAddedAt: Date.now() - age,
    });

  beforeEach(() => dispatch(logout()));

  test('is resumed if it has not expired', async () => {
    // Without an end from the bank, 120 seconds count from arrival: 2 are left, still more than
    // the last second in which a request already counts as expired.
    await store(118_000);
    await openApplication();
    await see('1234');
  });

  // At exactly 120 seconds the record is too old, as its age must be below that. Text that can't
  // be parsed has no arrival time and is passed over in the same way.
  test.each([
    { what: 'an old one', arrange: () => store(120_000) },
    { what: 'none', arrange: () => setItemData(BIOMETRIC_PUSH_NOTIFICATION, '') },
    { what: 'no record', arrange: () => setItemData(BIOMETRIC_PUSH_NOTIFICATION, '{') },
  ])('lets the user sign in when there is $what', async ({ arrange }) => {
    await arrange();
    await openApplication();
    await wait(1000);
    screen.getByText('Nothing waits');
    // Automatic biometric sign-in has to be free again, and the outdated challenge must not stay
    // in storage.
    expect(getState().authentication).toMatchObject({ allowBioAuth: true });
    expect(localStorage.getItem(BIOMETRIC_PUSH_NOTIFICATION) ?? '').not.toContain('challenge');
  });
});
