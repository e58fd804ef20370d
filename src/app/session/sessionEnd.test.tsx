/*
 * Drives the application against a simulated bank to check what the warning or the end of a
 * session leaves in place and what it clears. Links, a half-written text, a payment being signed
 * and a tapped message must come through, while the user's account and customer numbers must not.
 * Sessions end here by signOut, endSession, the logout action or a refused renewal. The last tests
 * refuse or delay the handover token and look for the iframe in which the internet bank opens.
 */
import { act, fireEvent } from '@testing-library/react';
import { field, navigate, notSee, openApp, openLink, press, see, type, until, wait } from '@tests/app';
import { expect, test } from 'vitest';
import { openMarketingPush } from '@/core/push/pushIntake';
import { logout } from '@/core/store/authentication';
import { setSessionEndingDialogVisible } from '@/core/store/misc';
import { dispatch } from '@/core/store/store';
import { endSession } from '@/features/auth/session/endSession';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { openSession } from '@/features/auth/session/openSession';
import { signOut } from '@/features/auth/session/signOut';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';
import { tapNotification } from '@/platform/browserPhone/tray.web';

test('a link opens only after the session dialog is answered', async () => {
  await openApp({ as: 'Kadri' });
  act(() => dispatch(setSessionEndingDialogVisible(true)));
  await see(/session will end in/);

  // The link arrives while the dialog is up. Its screen is looked for after the answer, so the
  // link has to be kept and not dropped.
  await openLink('AccountDetails');
  await press('Yes');

  await see('Account settings');
});

test('the session dialog leaves what the user was writing, and ignores a press meant for that', async () => {
  await openApp({ as: 'Kadri' });
  await press(/^(New messages|Messages)$/);
  await press('New message');
  await type('Message', 'Hello');
  act(() => dispatch(setSessionEndingDialogVisible(true)));
  await see(/session will end in/);
  // Clicked as soon as the dialog is there, as by a finger already on its way to something below.
  // Had this No counted, the session would have ended and the text would be lost.
  fireEvent.click(await see('No'));
  await press('Yes');

  await notSee(/session will end in/);
  expect((await field('Message')).value).toBe('Hello');
});

test('a session that the bank renews no more lasts until the payment is signed', async () => {
  const { bank, phoneAnswers } = await openApp();
  // Every renewal is refused from here on, so the session has just the lifetime of the tokens it
  // already holds.
  bank.fail('/authorize/token', { status: 400 });
  await phoneAnswers('silence');
  // Tokens live 15 minutes, and are renewed after 10.
  await wait(585_000);
  await navigate('LastPayments');
  await press(/^Marko Kivisild/);
  await type('Amount', '500');
  await press('Pay');
  await press('Confirm');
  await see(/^\d{4}$/);
  // The signing began after 585 seconds, shortly before the renewal at 600. Another 60 lead to
  // about 645, past the refused renewal but well within the 900 seconds that the token lives.
  await wait(60_000);
  await phoneAnswers('confirm');
  await see('Marko Kivisild will receive 500,00 EUR');
});

test.each([
  { end: 'the user has signed out', happens: signOut },
  { end: 'their session has ended', happens: endSession },
])('a message shown while signed in opens its account when it is tapped after $end', async ({ happens }) => {
  const { event } = await openApp();
  await event('incoming-payment');
  act(happens);
  await wait(2000);
  // Nobody is signed in at the tap, so the account to open has to be remembered until the sign-in
  // below is done.
  act(() => tapNotification());
  await press('Log in with Smart-ID');
  await see('Show earlier');
});

test('a message whose tap wakes a session that ends at that moment opens its account in the next one', async () => {
  const { event } = await openApp();
  await event('incoming-payment');
  // The order is the point: the tap starts to open the account in a session that ends before it
  // gets there.
  act(() => tapNotification());
  act(endSession);
  await press('Log in with Smart-ID');
  await see('Show earlier');
});

test('signing out clears push messages and the customer number', async () => {
  const { bank } = await openApp({ as: 'Kadri' });
  await see('Last transactions');
  const data = { personid: '7', iban: 'EE382200221020145685' };
  await openMarketingPush(data);

  act(() => dispatch(logout()));
  await wait(1000);

  // The spread copies the stored entries into a plain object, so that one search covers them all.
  expect(JSON.stringify({ ...localStorage })).not.toContain(data.iban);
  const numbers: (string | null)[] = [];
  // Notes the customer number in each profile request and passes the request on, so the bank
  // answers as usual.
  bank.on('getAppProfile', (request, forward) => {
    numbers.push(request.headers.get('ProfileCustomerNumber'));
    return forward(request);
  });
  const tokens = bank.signIn('37609220182');
  await keepTokens(tokens, () => false);
  act(() => openSession(tokens));
  // The first request after the sign-out counts: a number left from the previous user would show
  // up here.
  await until(() => expect(numbers[0]).toBe('Unidentified'));
});

test('the internet bank opens also where the bank has ended the access token early', async () => {
  const { bank } = await openApp({ as: 'Marko' });
  // Refuses the first handover alone, so the page can open only if the application asks a second
  // time.
  bank.on('/handover/token', async () => new Response(null, { status: 401 }), { once: true });
  await press('Become a client');
  await until(() => expect(document.querySelector('iframe')).not.toBeNull());
});

test.for([
  ['opens', false],
  ['stays closed after a sign-out', true],
] as const)('with a slow handover the internet bank %s', async ([, signsOut]) => {
  const { bank } = await openApp({ as: 'Marko' });
  const release = bank.hold('/handover/token');
  await press('Become a client');

  // Comes while the token is still held back, so the answer arrives when there is no session to
  // open the page for.
  if (signsOut) act(() => dispatch(logout()));
  release();
  await wait(3000);

  expect(document.querySelector('iframe') !== null).toBe(!signsOut);
});

test('a page of the internet bank waits for whoever looks at something else', async () => {
  const { bank } = await openApp({ as: 'Marko' });
  const release = bank.hold('/handover/token');
  await press('Become a client');
  act(goHome);
  // The token comes while the application is in the background, and the page has to be there after
  // the return.
  release();
  await wait(3000);
  // Its cover goes a moment later.
  openApplication();
  await until(() => expect(document.querySelector('iframe')).not.toBeNull());
});
