/*
 * Runs the whole app against a simulated bank and checks how advertisements, content cards and
 * campaign pages behave for the user. Most tests open the app with a person, date or route, make
 * the bank slow, failing or silent where needed, and then read the screen. What the bank has
 * received, through its sent requests and the card reports, is checked next to what is shown.
 * Since home takes in new advertisements on a later visit, many tests leave it and come back
 * before they look for a banner.
 */
import { reportsOf } from '@bank/features/marketing/contentCards';
import { act } from '@testing-library/react';
import {
  currentRoute,
  navigate,
  notSee,
  openApp,
  press,
  pressBackKey,
  see,
  turnTo,
  until,
  wait,
} from '@tests/app';
import type { TestBank } from '@tests/connectBank';
import { loadedPage, postFromPage } from '@tests/webPage';
import { expect, test } from 'vitest';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { requestContentCardsRefresh } from '@/platform/customerMessaging';

const HANDOVER = '/eapi/handover/token';
const PROFILE_DATA = 'getAdditionalProfileData';
const CONTENT_CARDS = '/demo/content-cards';
const PAYBACK_ADVERTISEMENT = 'Win back your month’s expenses!';
/**
 * Lies between the campaign's bounds of 1 May and 30 June 2024, so the deposit campaign runs.
 */
const IN_CAMPAIGN = '2024-06-03T12:00:00';

/** What is advertised on home waits for the next visit. */
const revisitHome = async () => {
  // The second spent away from home gives the profile data and content cards time to arrive before
  // the return.
  await navigate('AccountDetails');
  await wait(1000);
  await pressBackKey();
};

test('an advertisement that comes late moves nothing on home, and waits for the next visit', async () => {
  await openApp();
  await see('Last transactions');
  await notSee('Put money aside');
  await navigate('paymentsTab');
  // A short hop to another tab and back must not bring the card in under the user's finger. It
  // shows only after the fuller visit further down.
  await wait(200);
  await navigate('overviewTab');
  await wait(1000);
  await notSee('Put money aside');
  await revisitHome();
  await see('Put money aside');
});

test.each([
  { tab: 'moreTab', content: 'Uus köök', late: 'How much is enough?', from: CONTENT_CARDS },
  { tab: 'moreTab', content: 'Uus köök', late: 'Open deposit', from: 'getAdditionalProfileData' },
  { tab: 'loans', content: 'My loans and leases', late: 'Dreaming of a home?', from: CONTENT_CARDS },
] as const)('"$late" comes late to an open tab, and waits for the next visit', async (row) => {
  await openApp({ route: [row.tab], prepare: ({ bank }) => bank.delay(row.from, 8000) });
  await see(row.content);
  // Waits longer than the 8000 ms delay, so the response is in by the time of the check. Text that
  // is missing then has been held back, and is not merely still loading.
  await wait(12_000);
  expect(document.body.textContent).not.toContain(row.late);
  await navigate('paymentsTab');
  await wait(1000);
  await navigate(row.tab);
  await until(() => expect(document.body.textContent).toContain(row.late));
});

test('home logs a content card only when it is pressed or dismissed, and a dismissed one stays hidden', async () => {
  const { bank } = await openApp();
  const reports = reportsOf(bank.world.cast.kadri.customer);
  await revisitHome();
  await see('Put money aside');
  // Having been seen on home is not logged by itself. The impression goes out together with the
  // press or dismissal, which is why the list below has them in pairs.
  expect(reports).toEqual([]);

  await press('Close: Put money aside');
  await notSee('Put money aside');
  // Fetches the cards anew, as the dismissed one must not return with a fresh response.
  requestContentCardsRefresh();
  await wait(1000);
  await notSee('Put money aside');

  await press('Order a card');
  await until(() => expect(currentRoute()).toMatchObject({ name: 'cardsTab' }));
  // Reports arrive on their own time, so the test waits for the fourth before it compares their
  // order.
  await until(() => expect(reports).toHaveLength(4));
  expect(reports).toEqual([
    'impression savings-goal',
    'dismissal savings-goal',
    'impression new-card',
    'click new-card',
  ]);
});

test('a page of the internet bank opens signed in, and not at all after a failed handover', async () => {
  const { bank } = await openApp({ route: ['loans'] });
  await see('Dreaming of a home?');
  // Unlike on home, a card on the loans tab logs its impression as soon as it is shown.
  await until(() => expect(reportsOf(bank.world.cast.kadri.customer)).toEqual(['impression home-loan']));

  bank.fail(HANDOVER, { status: 500 });
  await press('Work it out');
  await see('Technical error');
  // An error alone is not enough: no page may have been opened without a token.
  expect(document.querySelector('iframe')).toBeNull();

  bank.restore();
  await press('Work it out');
  expect((await loadedPage()).src).toContain('/handover/?token=');
  // Takes the last request, the one made after the bank was restored. The address must carry the
  // language and the profile, or the page would open for the wrong ones.
  expect(bank.sent(HANDOVER).at(-1)).toEqual({
    targetUrl: expect.stringMatching(/\?lang=en&ProfileID=241170$/),
  });
});

test('a page of the internet bank that comes late leaves open what the user has gone on to', async () => {
  const { bank } = await openApp({ route: ['loans'] });
  // Keeps the handover's response back until release is called, by which time the user has opened
  // the settings.
  const release = bank.hold(HANDOVER);
  await press('Work it out');
  await press(/Profile and settings/);
  await see('Limits and rights');
  release();
  // Gives the released response time to open a page, so that the check for no iframe means
  // something.
  await wait(2000);
  await see('Limits and rights');
  expect(document.querySelector('iframe')).toBeNull();
});

test('an outside page gets no handover, and has a button that closes it', async () => {
  const { bank } = await openApp({ route: ['moreTab'] });
  await turnTo('Read the guide');
  await press('Read the guide');
  expect((await loadedPage()).src).toBe(`${bank.world.outsideOrigin}/site/en/saving`);
  await press('Close');
  await until(() => expect(document.querySelector('iframe')).toBeNull());
  // An outside address must not receive a sign-in token, so none may even be asked for.
  expect(bank.sent(HANDOVER)).toEqual([]);
});

test('an action link in the messages logs its event, and thanks over the open messages', async () => {
  const { bank } = await openApp({ link: 'Overview?shouldOpenMessages=true' });
  await press('I am interested');
  await see('Thank you for your interest!');
  // The thanks must lie over the messages and not replace them.
  await see('Received messages');
  await until(() => expect(reportsOf(bank.world.cast.kadri.customer)).toContain('event newsletter_interest'));
});

test('the payback banner opens the public page, and stays hidden once closed', async () => {
  const { bank } = await openApp();
  await revisitHome();
  await turnTo('5/5');
  await see(/^You participate in the lottery/);
  await press('Read more');
  expect((await loadedPage()).src).toMatch(/\/outside\/site\/en\/payback$/);
  expect(bank.sent(HANDOVER)).toEqual([]);

  // The back key closes the page first, and only then can the banner's own close button be
  // reached.
  await pressBackKey();
  await press('Close: Payback');
  // With the goal of five reached, the closing rule hides the banner for the rest of the month, so
  // another visit to home must not bring it back.
  await navigate('AccountDetails');
  await press('Back');
  await see('Last transactions');
  expect(document.body.textContent).not.toContain('Completed transactions');
});

// The banner needs the count, while the content cards come from another service. A fault in the
// first must not take the second along.
test.each([
  ['all of the data', (bank: TestBank) => bank.refuse(PROFILE_DATA)],
  ['the count alone', (bank: TestBank) => bank.lack(PROFILE_DATA, 'currentMonthTransactionsCount')],
])(
  'where the bank can’t read %s, there is no payback banner, but the content cards are there',
  async (_, fault) => {
    await openApp({ prepare: ({ bank }) => fault(bank) });
    await revisitHome();
    await see('Put money aside');
    expect(document.body.textContent).not.toContain('Completed transactions');
  },
);

test('where the bank names no count, nobody has paid by card yet', async () => {
  // A null without an error means that there is nothing to count, and reads as zero. A count that
  // could not be read, as in the test before, hides the banner instead.
  const empty = {
    customerDepositCampaigns: null,
    currentMonthTransactionsCount: null,
    charityAgreements: null,
  };
  await openApp({
    prepare: ({ bank }) => bank.answer(PROFILE_DATA, { getAdditionalProfileData: empty }),
  });
  await revisitHome();
  await turnTo('0/5');
});

test('the count follows a card payment when the user returns to the home screen', async () => {
  const { bank, person } = await openApp({ as: 'Karl' });
  await revisitHome();
  await turnTo('0/5');
  await navigate('AccountDetails');
  const from = person.roles[0]?.customer.accounts[0];
  if (!from) throw new Error('Karl has no account');
  const card = { number: '1', subType: 'CARDPAYMENT_SUBTYPE_PMNT', terminal: 'Pood' };
  // The payment is made in the bank's ledger behind the app's back, so 1/5 can only come from
  // reading the count again on the return.
  bank.world.ledger.reserve({ from, cents: 100, card });
  await press('Back');
  await see('1/5');
});

test.each([
  ['fails', (bank: TestBank) => bank.fail(CONTENT_CARDS)],
  ['never responds', (bank: TestBank) => void bank.hold(CONTENT_CARDS)],
  ['returns malformed data', (bank: TestBank) => bank.answer(CONTENT_CARDS, [{ id: 'broken' }])],
])('home is complete without content cards when their service %s', async (_, fault) => {
  await openApp({ prepare: ({ bank }) => fault(bank) });
  await revisitHome();
  // The short limit shows that home does not wait for the content cards before it draws the rest.
  await see('5/5', { within: 1 });
  await see('Igapäevane', { within: 1 });
  await notSee('Put money aside');
  await notSee('Technical error', { within: 0 });
});

test('the content cards follow a change of language', async () => {
  await openApp();
  await revisitHome();
  await see('Put money aside');
  await press(/Profile and settings/);
  await press('Settings');
  await press(/^Language/);
  await press(/Eesti|Estonian|EST/);
  // The cards' texts come from their service in one language, so they have to be fetched again and
  // wait for the next visit like other cards.
  await revisitHome();
  await until(() => expect(document.body.textContent).toContain('Pane raha kõrvale'));
});

test('a company has no payback banner, and none of the person’s cards', async () => {
  await openApp({ as: 'Rein', profile: 'Emajõe Sadam AS' });
  await revisitHome();
  await see('A virtual card');
  await notSee('Put money aside');
  await notSee('Completed transactions');
});

test('the payback advertisement waits for the home screen, and is shown once', async () => {
  // Before the advertisement's end on 1 January 2024 and not yet shown, so it is due from the
  // start. Only the open account screen holds it back.
  await openApp({ date: '2023-12-10T12:00:00', route: ['AccountDetails'] });
  // The change comes from outside React, so act flushes the updates that it causes before the test
  // goes on.
  act(() => changeConfiguration({ digitalSaverAdvertisementShown: true }));
  await wait(2000);
  await notSee(PAYBACK_ADVERTISEMENT);

  await press('Back');
  await see(PAYBACK_ADVERTISEMENT);
  await press('No thanks');
  await navigate('AccountDetails');
  await press('Back');
  await wait(2000);
  await notSee(PAYBACK_ADVERTISEMENT);
});

test('the deposit campaign accepts messages only from the bank, and ends on the deposits page', async () => {
  const { bank } = await openApp({ date: IN_CAMPAIGN, route: ['Partners'] });
  await press('Use the offer');
  // The same message as the one further down, from another origin. Only the origin can be the
  // reason that it is ignored.
  await postFromPage({ status: 'OK' }, 'https://evil.example');
  await wait(1000);
  await notSee('Deposit agreement has been concluded.');

  await postFromPage({ status: 'OK' });
  await see('Deposit agreement has been concluded.');
  expect(currentRoute()).toMatchObject({ name: 'moreTab' });
  // One handover for the whole course: neither message makes the app ask for another.
  expect(bank.sent(HANDOVER)).toEqual([
    { targetUrl: expect.stringMatching(/\/deposits-eng\?ProfileID=241170$/) },
  ]);
});

test('the campaign’s banner in the settings shows an error when the handover fails, and can be closed', async () => {
  const { bank } = await openApp({ date: IN_CAMPAIGN });
  bank.fail(HANDOVER, { status: 500 });
  await press(/Profile and settings/);
  await press('Open deposit');
  await see('Technical error');

  // The settings are opened anew, since the banner has to be there still after the failure and
  // close on the user's wish.
  await press(/Profile and settings/);
  await press('Close: Earn more on your deposit!');
  await notSee('Earn more on your deposit!');
});
