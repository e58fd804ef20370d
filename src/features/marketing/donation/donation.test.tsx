/*
 * Follows the donation programme through the whole app against a simulated bank: joining with a
 * signature, the totals, withdrawal and what the screens say when the bank fails. Tests prepare
 * the bank's own records or its responses, act as the user would, and then compare the screen with
 * the requests that were sent. Several hold or lose a response, to show that a change is not sent
 * twice and that its effect is read back from the bank. The simulated day is 20 March 2026, from
 * which the end dates follow.
 */
import { cardsOf } from '@bank/features/cards/cards';
import { donationAgreementsOf } from '@bank/features/marketing/donations';
import { roleFor } from '@bank/server/access';
import { currentRoute, navigate, notSee, openApp, press, see, until, wait } from '@tests/app';
import { expect, test, vi } from 'vitest';

const FAILURE = 'Failed to join the ‘Kilvaru’ programme.';
const WITHDRAW = 'Withdrawing from the programme';

/**
 * Needs the programme's screen open and not activated. It stops at the confirmation without
 * waiting for the signing, so that each caller can check its own outcome.
 */
const acceptConditions = async () => {
  await press(/Not activated/);
  await see('You can withdraw from the programme at any time.');
  await press('Next');
  await see('Linked cards');
  await press('Next');
  await see(/Kilvaru SA \(EE41/);
  await press('Confirm');
};

test('the programme is joined with a signature, also after a refused one and an earlier withdrawal', async () => {
  const { phoneAnswers } = await openApp({
    as: 'Priit',
    route: ['Charity'],
    // Leaves an agreement that ended a year earlier in the bank's records. It must not count as
    // membership, or the row would not offer to join.
    prepare: ({ person }) => {
      const earlier = { partnerCode: 'APM01', agreementNumber: 'K-1', agreementDate: '2025-01-02' };
      const { customer } = roleFor(person, person.customerNumber);
      donationAgreementsOf(customer).push({ ...earlier, endDate: '2025-03-04' });
    },
  });
  // The answer is set before the confirmation, as the signing asks the phone straight after it.
  await phoneAnswers('refuse');
  await acceptConditions();
  await see('Signing cancelled by user.');

  await phoneAnswers('confirm');
  await acceptConditions();
  await see('You have signed up to ‘Kilvaru’ programme.');
  expect(currentRoute()).toMatchObject({ name: 'cardsTab' });

  await navigate('Charity');
  await press(/Kilvaru.*Activated/);
  await see('0,00 EUR');
});

test('what is given by a credit card counts as a contribution too', async () => {
  await openApp({
    route: ['CharityDetails'],
    prepare: ({ bank: { world } }) => {
      const { customer } = world.cast.kadri;
      const from = cardsOf(customer).find(({ kind }) => kind === 'CREDIT')?.credit;
      if (!from) throw new Error('Kadri has no credit card');
      const details = { description: 'Annetus kaardimaksetelt', isDonation: true };
      // The amount is in cents, so this adds 5,00 EUR. The expected 20,10 holds only if it is
      // added to the 15,10 given from elsewhere.
      world.ledger.transfer({ from, to: { name: 'Kilvaru' }, cents: 5_00, ...details });
    },
  });
  await see(/My contribution 20,10\sEUR/);
});

test('a late enrolment leaves the user on the screen that they have gone on to', async () => {
  const { bank } = await openApp({ as: 'Priit', route: ['Charity'] });
  const release = bank.hold('initiateCharityAgreement');
  await acceptConditions();
  // Makes sure that the enrolment is under way before the user leaves. A user who stays is taken
  // to the cards tab, but a late response must not pull this one away.
  await until(() => expect(bank.sent('initiateCharityAgreement')).toHaveLength(1));
  await navigate('AccountDetails');
  release();
  await see('You have signed up to ‘Kilvaru’ programme.');
  expect(currentRoute()).toMatchObject({ name: 'AccountDetails' });
});

test('a refused enrolment says why until it has been read', async () => {
  const { bank } = await openApp({ as: 'Priit', route: ['Charity'] });
  bank.refuse('initiateCharityAgreement', { localizedMessage: 'Your card is blocked.' });
  await acceptConditions();
  await see(/^Failed to join the ‘Kilvaru’ programme\.\s+Your card is blocked\./);
  // An ordinary notice could have gone by now. The bank's reason has to stay until the user closes
  // it.
  await wait(30_000);
  await see(/Your card is blocked\./);
});

test('a signing without an agreement number sends nothing', async () => {
  const { bank } = await openApp({ as: 'Priit', route: ['Charity'] });
  // The signing itself succeeds, but without a number there is no agreement to name when
  // concluding, so the second request must not go out.
  bank.edit('signZormAgreement', (data) => {
    data.signZormAgreement.agreementNumber = null;
  });
  await acceptConditions();
  await see(FAILURE);
  expect(bank.sent('initiateCharityAgreement')).toEqual([]);
});

test('a member withdraws although the totals have failed, and sees the last day', async () => {
  const { bank } = await openApp({ route: ['Charity'] });
  bank.refuse('getCharityTotalAmount');
  // Only the first revocation is answered with false, which must count as a failure although the
  // request went through. The second reaches the bank's normal handling.
  bank.answer('revokeCharityAgreement', { revokeCharityAgreement: false }, { once: true });
  await press(/Kilvaru.*Activated/);
  await see('Try again');
  await press(WITHDRAW);
  await press('Yes');
  await see('Technical error');
  await press('Close');

  await press(WITHDRAW);
  await press('Yes');
  await see('The contract ends today.');
  await press('Close');
  // The agreement ends on the day of the withdrawal, so it is still open and can be entered, but
  // no longer offers to withdraw.
  await press(/Active until 20\.03\.2026/);
  await see('Linked cards');
  await notSee(WITHDRAW);
});

test.for([
  ['the first is on its way', 'revokeCharityAgreement'],
  ['the agreement reloads', 'getAdditionalProfileData'],
] as const)('a withdrawal that is asked for again while %s is sent once', async ([, slow]) => {
  const { bank } = await openApp({ route: ['Charity'] });
  await press(/Kilvaru.*Activated/);
  // Held only after the details are open, so the first load of the agreement is not affected.
  const release = bank.hold(slow);
  await press(WITHDRAW);
  await press('Yes');
  // While the revocation is held there is no result yet, and the user leaves by going back. When
  // only the reload is held, the confirmation is already there and has to be closed.
  await press(slow === 'revokeCharityAgreement' ? 'Back' : 'Close');
  // The row still says activated, as the end date has not been read. This is the state in which a
  // second withdrawal could be asked for.
  await press(/Kilvaru.*Activated/);
  await press(WITHDRAW);
  await press('Yes');
  await wait(2000);
  release();
  await wait(2000);
  await notSee('Technical error');
  await notSee(WITHDRAW);
  expect(bank.sent('revokeCharityAgreement')).toHaveLength(1);
});

test('an enrolment whose response was lost shows as activated', async () => {
  const { bank } = await openApp({ as: 'Priit', route: ['Charity'] });
  // The bank carries the enrolment out and only the response is lost. The screen must therefore
  // read the agreements again and not trust the failure.
  bank.lose('initiateCharityAgreement', { afterEffect: true });
  await acceptConditions();
  await see('Activated');
  await notSee('Not activated');
});

test('a withdrawal whose response was lost shows its last day', async () => {
  const { bank } = await openApp({ route: ['Charity'] });
  bank.lose('revokeCharityAgreement', { afterEffect: true });
  await press(/Kilvaru.*Activated/);
  await press(WITHDRAW);
  await press('Yes');
  // Going back before the request is out would test nothing, so the test waits for it first.
  await until(() => expect(bank.sent('revokeCharityAgreement')).not.toEqual([]));
  await press('Back');
  await see(/Active until 20\.03\.2026/);
});

test('a card payment’s cent goes to the fund on the next day', async () => {
  const { bank, person } = await openApp({ as: 'Priit', route: ['Charity'] });
  await acceptConditions();
  await see('You have signed up to ‘Kilvaru’ programme.');
  const { ledger } = bank.world;
  const card = { number: '1', subType: 'CARDPAYMENT_SUBTYPE_PMNT', terminal: 'Pood' };
  const from = person.roles[0]?.customer.accounts[0];
  if (!from) throw new Error('Priit has no account');

  // The agreement takes effect on the day after its signing.
  for (const nextDay of ['2026-03-21T12:00', '2026-03-22T12:00']) {
    ledger.reserve({ from, cents: 100, card });
    vi.setSystemTime(new Date(nextDay));
    await bank.demo('conditions', {});
  }
  // The first payment falls on the signing day, 20 March, and gives nothing. The second, on the
  // 21st, gives one cent, booked by the 22nd. Two payments thus leave a single donation of -1.
  expect(from.bookings.filter(({ isDonation }) => isDonation)).toMatchObject([{ cents: -1 }]);
});

type App = Awaited<ReturnType<typeof openApp>>;
type Bank = App['bank'];

/**
 * Puts null with an error in place of the current agreement and leaves one that has ended. Without
 * regard for the error, only the ended one would remain and the customer would seem not to have
 * joined.
 */
const hideAgreement = (bank: Bank) =>
  bank.edit('getAdditionalProfileData', (data) => {
    const ended = { partnerCode: 'APM01', agreementDate: '2025-01-02', endDate: '2025-03-04' };
    data.getAdditionalProfileData.charityAgreements = [null, ended];
    return [{ message: '', path: ['getAdditionalProfileData', 'charityAgreements', 0] }];
  });

test.each([
  ['all agreements', (bank: Bank) => bank.refuse('getAdditionalProfileData')],
  ['the one that goes on', hideAgreement],
])('what the bank can’t read is not shown as "Not activated": %s', async (_, fail) => {
  const { bank } = await openApp();
  // The fault begins after the sign-in, so it hits the reading that the programme's screen does
  // itself.
  fail(bank);
  await navigate('Charity');
  await see('Try again');
  await notSee('Not activated');

  bank.restore();
  await press('Try again');
  await see('Activated');
});

test('the details open the programme’s screen when there is no agreement', async () => {
  await openApp({ as: 'Laura', route: ['CharityDetails'] });
  await until(() => expect(currentRoute()).toMatchObject({ name: 'Charity' }));
  await see("Oops, you don't have a Ruvo Pank card yet!");
});

/**
 * Gives the bank's own list and not a copy: the rows below push to it or empty it in place to
 * change what the bank will answer next.
 */
const agreementsOf = ({ person }: App) =>
  donationAgreementsOf(roleFor(person, person.customerNumber).customer);

const joinElsewhere = (app: App) =>
  agreementsOf(app).push({ partnerCode: 'APM01', agreementNumber: 'K-1', agreementDate: '2026-01-02' });

test.each([
  ['was joined elsewhere', 'Priit', joinElsewhere, 'Activated'],
  ['has ended elsewhere', 'Kadri', (app: App) => agreementsOf(app).splice(0), 'Not activated'],
  ['can’t be read again', 'Kadri', ({ bank }: App) => bank.refuse('getAdditionalProfileData'), 'Activated'],
])(
  'a card’s settings follow what the programme’s screen has read: one that %s',
  async (_, as, change, status) => {
    const app = await openApp({ as });
    const [card] = cardsOf(roleFor(app.person, app.person.customerNumber).customer);
    // The app has signed in by now and holds the earlier state, so the new status can reach the
    // card's settings only through the programme's screen. In the last row the reading fails, and
    // what was known before must stay.
    change(app);
    await navigate('Charity');
    await wait(2000);
    await navigate('CardSettings', { cardNumber: card?.number ?? '', isMyOwnCard: true });
    await see(status);
  },
);

test('an agreement that failed to load at the sign-in opens its details', async () => {
  const { bank } = await openApp({ prepare: ({ bank }) => bank.refuse('getAdditionalProfileData') });
  // The bank works again before the screen opens, whose own reading must then fill the store.
  // Otherwise the details would find no agreement there and lead straight back.
  bank.restore();
  await navigate('Charity');
  await press(/Kilvaru.*Activated/);
  await see('Linked cards');
});

test('a minor who follows a link to the programme is told from when they can join', async () => {
  await openApp({ as: 'Oskar', route: ['Charity'] });
  await see('You can join the donation programme from the age of 18.');
  await notSee('Kilvaru');
});

test('a customer of whom the bank has nothing more to say may join', async () => {
  const { bank } = await openApp({ as: 'Priit' });
  // A null without an error is an answer: there are no agreements, so joining is offered. A
  // refused request shows a retry instead.
  bank.answer('getAdditionalProfileData', { getAdditionalProfileData: null });
  await navigate('Charity');
  await see('Not activated');
});
