/*
 * Drives the whole app against a test bank and checks when a card's PIN, number and CVC appear,
 * how long they stay and where they may be kept. Most tests open the cards tab, ask for a secret
 * through `askFor` and let the identification succeed, fail or hang. They then read the screen,
 * the requests that reached the bank, the store or a clipboard spy. An empty list of requests
 * matters as much as an empty screen: it proves that the secret never left the bank.
 */
import { cardsOf, changeCard } from '@bank/features/cards/cards';
import { act } from '@testing-library/react';
import { field, navigate, notSee, openApp, press, see, type, until, wait } from '@tests/app';
import { debitCard } from '@tests/cards';
import { expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import { logout } from '@/core/store/authentication';
import { selectProfile } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { Backend, getActiveBackend } from '@/features/auth/tokens/tokenExchange';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';
import * as clipboard from '@/platform/clipboard';

/**
 * These have to equal what the test bank answers for the card, because the tests search the screen
 * and the clipboard for them.
 */
const PIN = '4831';
const CVC = '527';
const NUMBER = '9042001000004417';
/**
 * The digits of `NUMBER` in groups of four, as the modal shows them; the clipboard gets them
 * without spaces.
 */
const SHOWN_NUMBER = '9042 0010 0000 4417';
/**
 * A PIN has the same shape, so this identifies a control code only while no PIN is on the screen.
 */
const CONTROL_CODE = /^\d{4}$/;

const openCards = (method?: 'MOBILE_ID' | 'BIO_KEY') => openApp({ method, route: ['cardsTab'] });

/**
 * Returns once the question is confirmed, not once the identification ends, so a test can still
 * step in while it runs.
 */
const askFor = async (tile: 'PIN' | '*4417/CVC') => {
  await press(tile);
  await press('Yes');
};

/**
 * Joins the store and the local storage into one text to search. The tests look for a secret
 * together with its quotes, so that 527 inside a longer number does not count.
 */
const storedTexts = () => JSON.stringify([getState(), { ...localStorage }]);

test.for([undefined, 'MOBILE_ID', 'BIO_KEY'] as const)(
  'the PIN shows for 90 seconds after an identification (%s)',
  async (method) => {
    const { bank } = await openCards(method);
    await askFor('PIN');
    if (method === 'BIO_KEY') await press('Touch sensor');
    // The request may go out only after the identification, so nothing has been sent yet.
    expect(bank.sent('getCardPin')).toEqual([]);
    await see('Ruvo debit card (*4417)');
    await see(PIN);
    expect(storedTexts()).not.toContain(`"${PIN}"`);
    // Brackets the 90 seconds: the PIN is still there after 85 and has to be gone at most 7
    // seconds later.
    await wait(85_000);
    await see(PIN);
    await notSee(PIN, { within: 7 });
  },
);

test('the number and CVC show after an identification, and a tap copies and hides them', async () => {
  const { bank } = await openCards();
  const writeText = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue();
  await askFor('*4417/CVC');
  await see(SHOWN_NUMBER);
  expect(bank.sent('/viewPan')).toHaveLength(1);
  expect(storedTexts()).not.toContain(`"${CVC}"`);
  await press(/Copy CVC/);
  await see('CVC copied');
  expect(writeText).toHaveBeenCalledExactlyOnceWith(CVC);
  await notSee(SHOWN_NUMBER);
  // After 58 seconds the copied CVC is still the only write; two seconds later a second write has
  // replaced it.
  await wait(58_000);
  expect(writeText).toHaveBeenCalledOnce();
  await wait(2000);
  expect(writeText).toHaveBeenLastCalledWith('');
});

// Each row holds what the clipboard contains at sign-out, a word for the test's name, and the
// expected writes in order. Only a clipboard that still holds the card number is written to again,
// so text the user has copied since survives.
test.for([
  [NUMBER, 'leaves', [NUMBER, '']],
  ['A poem', 'stays in', [NUMBER]],
] as const)('at sign-out %j %s the clipboard after a card number was copied', async ([current, , copied]) => {
  await openCards();
  const writeText = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue();
  vi.spyOn(clipboard, 'readText').mockResolvedValue(current);
  await askFor('*4417/CVC');
  await press(/Copy card number/);
  await see('Card number copied');
  act(() => void dispatch(logout()));
  await wait(100);
  expect(writeText.mock.calls.flat()).toEqual(copied);
});

test('the CVC opens its modal before it has loaded, and leaving the tab ends both', async () => {
  const { bank } = await openCards();
  const release = bank.hold('getCardCvv');
  await askFor('*4417/CVC');
  await see(SHOWN_NUMBER);
  await navigate('overviewTab');
  await notSee(SHOWN_NUMBER);
  // The answer comes only after the modal has gone, and must not bring anything back.
  release();
  await wait(2000);
  await notSee(CVC, { within: 0 });
});

test.for([
  ['PIN', 'getCardPin', PIN, 90],
  ['*4417/CVC', 'getCardCvv', CVC, 45],
] as const)(
  'a slow answer takes nothing of the time that the %s shows',
  async ([tile, query, secret, seconds]) => {
    const { bank } = await openCards();
    bank.answerLate(query, 30_000);
    await askFor(tile);
    await see(secret, { within: 40 });
    // The time counts from the answer, not from the opening. With 90 seconds, the PIN is still
    // there after 87 and gone by about 91, although the answer itself took 30.
    await wait((seconds - 3) * 1000);
    await see(secret, { within: 0 });
    await notSee(secret, { within: 4 });
  },
);

// Neither answer holds a CVC. The number comes from a request of its own and stays visible beside
// the error.
test.for([null, { getCardCvv: '' }])('a CVC response of %j shows the error in its place', async (data) => {
  const { bank } = await openCards();
  bank.answer('getCardCvv', data);
  await askFor('*4417/CVC');
  await see(SHOWN_NUMBER);
  await see('Technical error');
  await notSee('Copy CVC');
});

test('the activation\'s "View PIN" identifies too, without the cards tab being open', async () => {
  const { bank } = await openApp();
  act(() => emit(Events.SHOW_CARD_PIN, debitCard()));
  await see('Ruvo debit card (*4417)');
  await see(PIN);
  expect(bank.sent('/viewPin')).toHaveLength(1);
});

// Without a message from the bank the general error is shown. The default for `shown` only
// satisfies the type, as both rows supply a text.
test.for([
  [undefined, 'Technical error'],
  ['Your PIN is on its way by post.', 'Your PIN is on its way by post.'],
])(
  'a PIN request refused with the reason %j shows "%s" in its place',
  async ([localizedMessage, shown = '']) => {
    const { bank } = await openCards();
    bank.refuse('getCardPin', { localizedMessage });
    await askFor('PIN');
    await see(shown);
  },
);

test('each failed identification offers Smart-ID and Mobile-ID, until one succeeds', async () => {
  const { bank, phoneAnswers } = await openCards('BIO_KEY');
  // Set in advance for the Smart-ID attempt below; the first failure comes from putting off the
  // biometric prompt.
  await phoneAnswers('wrongCode');
  await askFor('PIN');
  await press('Later');
  await see('Biometric authentication was unsuccessful.');
  await see('Change your authentication method and try again.');
  // The backend has to be restored after each failure, not just at the end.
  expect(getActiveBackend()).toBe(Backend.OAUTH2);

  await press(/Smart-ID/);
  await see('Smart-ID authentication was unsuccessful.');
  await see(
    'You have selected the wrong verification code. Change your authentication method and try again.',
  );
  expect(getActiveBackend()).toBe(Backend.OAUTH2);
  expect(bank.sent('getCardPin')).toEqual([]);

  await phoneAnswers('confirm');
  await press(/Mobile-ID/);
  await press('Confirm');
  await see('Ruvo debit card (*4417)');
  await see(PIN);
});

test('an identification for one customer reveals nothing once another is selected', async () => {
  const { bank, phoneAnswers } = await openApp({ as: 'Rein', route: ['cardsTab'] });
  // Silence keeps the identification pending, which leaves time to change the customer under it.
  await phoneAnswers('silence');
  await askFor('PIN');
  await see(CONTROL_CODE);
  const other = getState().profile.agreements[0]?.profiles.at(-1);
  if (!other) throw new Error('Rein acts for nobody else');
  act(() => dispatch(selectProfile(other)));
  await phoneAnswers('confirm');
  // Waiting for this first proves that the identification did succeed, so the missing request can
  // only be due to the change of customer.
  await until(() => expect(getState().authentication.reauthenticated).toBe(true), 10);
  await wait(2000);
  expect(bank.sent('getCardPin')).toEqual([]);
});

test('a cancelled identification reveals nothing, and resets the backend for the next sign-in', async () => {
  const { bank, phoneAnswers } = await openCards();
  await phoneAnswers('silence');
  await askFor('*4417/CVC');
  await see(CONTROL_CODE);
  await press('Cancel');
  await wait(5000);
  await notSee(/unsuccessful/);
  expect(bank.sent('getCardCvv')).toEqual([]);
  expect(getActiveBackend()).toBe(Backend.OAUTH2);
  expect(getState().authentication).toMatchObject({ authenticated: true });
});

/**
 * Lets an identification succeed while the application is in the background, and checks that the
 * PIN is not requested there. It returns with the application still in the background. The control
 * code has to be on the screen before `goHome`, or the identification might not have begun.
 */
const identifyInBackground = async () => {
  const app = await openCards();
  await askFor('PIN');
  await see(CONTROL_CODE);
  act(goHome);
  await until(() => expect(getState().authentication.authenticationCode).not.toBe(''));
  await wait(2000);
  expect(app.bank.sent('getCardPin')).toEqual([]);
  return app;
};

test('the PIN shows only in the foreground, and is hidden on moving to the background', async () => {
  await identifyInBackground();
  act(openApplication);
  await see(PIN);
  act(goHome);
  await wait(1000);
  act(openApplication);
  await see('Debit card *4417');
  await notSee(PIN, { within: 0 });
});

test('a sign-out ends the wait for the foreground', async () => {
  await identifyInBackground();
  // The sign-out comes before the return to the foreground, so the wait ends with an aborted
  // session and no modal opens.
  act(() => void dispatch(logout()));
  act(openApplication);
  await wait(2000);
  await notSee('If needed, you can view PIN again later.', { within: 0 });
});

test('after a refusal, the PIN says what the card has become elsewhere', async () => {
  const { bank } = await openCards();
  // Changes the card at the bank alone; the app still holds the earlier state when it asks for the
  // PIN.
  const card = cardsOf(bank.world.cast.kadri.customer).find(({ number }) => number === NUMBER);
  if (card) changeCard(card, { state: 'CARD_BLOCKED' });
  await askFor('PIN');
  await see('This card has been blocked.');
  await see('Open card');
});

test('whoever has begun to write by the end of a slow identification keeps their text', async () => {
  const { bank } = await openCards('BIO_KEY');
  // The delay leaves time to reach the message form and type before the sensor is pressed.
  bank.delay('/start/', 8000);
  await askFor('PIN');
  await press('Home');
  await press(/^(New messages|Messages)$/);
  await press('New message');
  await type('Message', 'A long text');
  await press('Touch sensor');
  await wait(4000);
  expect(await field('Message')).toMatchObject({ value: 'A long text' });
  expect(bank.sent('getCardPin')).toEqual([]);
});
