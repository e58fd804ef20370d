/*
 * Drives the whole app through its visible texts against a simulated bank, then checks both what
 * the screen says and what the bank has recorded. Most tests start with `openDeposit`, which goes
 * through the deposit list and returns the bank's own record together with a measure of the money
 * paid out. Changes to the bank's data go into `prepare`, or are made mid-test to play a lost
 * answer or a change from elsewhere. Amounts are in cents, and the expected dates count from 20
 * March 2026 unless a test sets its own date.
 */
import { depositsOf, State } from '@bank/features/deposits/deposits';
import { balanceOf } from '@bank/people/bookings';
import { addDays } from '@bank/server/days';
import { control, notSee, openApp, press, pressBackKey, see, texts, type, wait } from '@tests/app';
import { expect, test } from 'vitest';

const TERMINATED = 'The term deposit agreement has been terminated.';

/**
 * Opens a deposit from the list by its name, so the list and the navigation are exercised as well.
 */
const openDeposit = async (name: string, options: Parameters<typeof openApp>[0] = { as: 'Helmi' }) => {
  // The route comes after the spread, so a test's options can't replace it.
  const app = await openApp({ ...options, route: ['moreTab'] });
  // Rein's company is due for a data update.
  if (options.profile) await press('Remind me next time');
  await press(name);
  await see('Agreement details');
  // A person may act for several customers, so the deposit is searched for under all of the roles.
  const deposit = app.person.roles
    .flatMap(({ customer }) => depositsOf(customer))
    .find((own) => own.name === name);
  // Fails with the name, rather than later on a property of undefined.
  if (!deposit) throw new Error(`No deposit is named ${name}`);
  // The balance is taken before the test does anything, and `received` compares with it when
  // called. A result of 0 therefore means that nothing has been paid in or taken out.
  const before = balanceOf(deposit.principalAccount).balance;
  return { ...app, deposit, received: () => balanceOf(deposit.principalAccount).balance - before };
};

/**
 * Stops after confirming, so that each test can check the outcome it expects.
 */
const rename = async (name: string) => {
  await press('Change: Deposit name');
  await type('Name', name);
  await press('Confirm');
};

/**
 * Passes both steps of a renewal change on a concluded agreement: the choice in the modal, then
 * the consent, which repeats the chosen value before "Agree".
 */
const endRenewal = async () => {
  await press('Change: Automatic extension');
  await press('No extension');
  await press('Confirm');
  await see('Automatic extension: No extension');
  await press('Agree');
};

/**
 * Ends at the first question after the confirmation: the payout speed for a private customer, the
 * reason for a company.
 */
const terminate = async () => {
  await press('Terminating the agreement');
  await press('Yes');
};

test('a refused renewal is reverted and left out of the next change, which the list shows', async () => {
  const { bank, deposit } = await openDeposit('Pensionilisa');
  // Refused only once, so that the renaming that follows gets through.
  bank.refuse('modifyDeposit', { localizedMessage: 'Not today.', once: true });
  await endRenewal();
  await see('Not today.');
  await notSee('No extension');

  await rename('Vanadus ☀');
  await see('The name of the deposit has been changed.');
  // The renewal is still T, so the refused F didn't travel along with the new name. The bank keeps
  // the name without its symbol.
  expect(deposit).toMatchObject({ name: 'Vanadus', renewal: 'T' });
  await pressBackKey();
  await see('All deposits');
  await see('Vanadus');
});

test('after a refused termination a renewal change is signed as a change', async () => {
  const { bank, deposit } = await openDeposit('Pensionilisa');
  bank.refuse('terminateDeposit');
  await terminate();
  await press('Immediately');
  await see('Failed to terminate the term deposit agreement.');

  await endRenewal();
  await see('The term deposit agreement has been changed.');
  expect(deposit.renewal).toBe('F');
  // The one termination signing belongs to the refused attempt. A second would mean that the
  // renewal change had been signed as a termination.
  expect(bank.sent('signDepositTerminationAgreement')).toHaveLength(1);
});

test('an immediate termination, even in the last days, shows its fee first, and pays out the rest', async () => {
  const { received } = await openDeposit('Pensionilisa', {
    as: 'Helmi',
    prepare: ({ person }) => {
      // Ends ten days after the test's day, well within the 30 days that a notice takes.
      for (const deposit of person.roles.flatMap(({ customer }) => depositsOf(customer)))
        if (deposit.name === 'Pensionilisa') deposit.endDate = '2026-03-30';
    },
  });
  await terminate();
  await see('Subject to a service fee of 50,00 EUR');
  await press('Immediately');
  await see(TERMINATED);
  await see('All deposits');
  await notSee('Pensionilisa');
  // 10 000 euros less the fee of 50 is 9950 euros.
  expect(received()).toBe(9950_00);
});

test('a termination whose response is lost is looked up, and reported as made', async () => {
  const { bank, received } = await openDeposit('Pensionilisa');
  // The bank carries out the termination and only its answer is lost, so the app has to read the
  // deposit again to learn the outcome.
  bank.lose('terminateDeposit', { afterEffect: true });
  await terminate();
  await press('Immediately');
  await see('The term deposit agreement has been terminated.');
  expect(received()).toBe(9950_00);
});

test("a termination that can't be looked up either is not called failed", async () => {
  const { bank } = await openDeposit('Pensionilisa');
  // The lookup is cut off before the request is forwarded. The termination then takes effect, but
  // neither its own answer nor a later read can tell the app so.
  bank.on('terminateDeposit', async (request, forward) => {
    bank.lose('getDepositProfile');
    await forward(request);
    return Response.error();
  });
  await terminate();
  await press('Immediately');
  await see(/could not find out/, { within: 60 });
  // The outcome is unknown here, and calling it a failure would be false, as the money has been
  // paid out.
  await notSee(/^Failed to terminate/);
});

test('an immediate payout that is refused, as another phone has ordered a later one, isn’t reported as made', async () => {
  const { deposit, received } = await openDeposit('Pensionilisa');
  await terminate();
  await see('Immediately');
  // Changes the bank's record while the payout choice is open, as another phone would. The app
  // still holds the old hash, so its order no longer matches the deposit.
  Object.assign(deposit, { state: State.TERMINATING, cancellationDate: '2026-04-03', hash: 'later' });
  await press('Immediately');
  await see(/have changed in the meantime/);
  expect(received()).toBe(0);
});

test('a company gives a reason, orders a free payout, and then takes the money at once without signing', async () => {
  const { bank, received } = await openDeposit('Reserv', { as: 'Rein', profile: 'Kaasik ja Pojad OÜ' });
  await terminate();
  await see('Reason for termination');
  // Leaving at the reasons and starting again checks that an abandoned termination doesn't block
  // the next one.
  await pressBackKey();
  await terminate();
  // Without a reason, it leads to the reasons.
  await press('Confirm');
  await press('An investment');
  await press('Confirm');
  await press('After 30 days');
  await see('19.04.2026');
  // Giving notice moves no money; the payout comes only with the next step.
  expect(received()).toBe(0);

  await press('Obtain money immediately');
  await see(/The service fee is 100,00 EUR/);
  await press('Yes');
  await see('All deposits');
  // 20 000 euros less the fee of 100 is 19 900 euros.
  expect(received()).toBe(19_900_00);
  // Exactly two orders are expected, as matching an array also compares its length: first the
  // company's slow type with the reason, then the fast type.
  expect(bank.sent('terminateDeposit')).toMatchObject([
    { inputTerminateDeposit: { cancellationType: '7', cancellationReasonType: 'INVESTMENT' } },
    { inputTerminateDeposit: { cancellationType: '1', signatureContainerId: '' } },
  ]);
});

test('a company is told when it is too late to give notice', async () => {
  await openDeposit('Käibevaru', {
    as: 'Rein',
    profile: 'Kaasik ja Pojad OÜ',
    prepare: ({ bank }) => {
      // A notice given on 20 March runs for 30 days and ends on 19 April. An end date on that same
      // day is already too late.
      for (const deposit of depositsOf(bank.world.cast.rein.companies.weavers))
        deposit.endDate = '2026-04-19';
    },
  });
  // The helper isn't used, because the message comes at once and there is no "Yes" to press.
  await press('Terminating the agreement');
  await see('The deposit can no longer be terminated before its end date, 19.04.2026.');
});

// The two cases where notice is still possible: no end date at all, and an end date one day after
// the notice runs out on 19 April.
test.each([undefined, '2026-04-20'])(
  'an operating deposit until %s is paid out after the notice',
  async (endDate) => {
    await openDeposit('Käibevaru', {
      as: 'Rein',
      profile: 'Kaasik ja Pojad OÜ',
      prepare: ({ bank }) => {
        for (const deposit of depositsOf(bank.world.cast.rein.companies.weavers)) deposit.endDate = endDate;
      },
    });
    await terminate();
    await press('Reason for termination');
    await press('An investment');
    await press('Confirm');
    await press('After 30 days');
    await see('19.04.2026');
    await control('Continue the deposit');
    // The footer shows its second button only if the payout rules offer a fast payout, which they
    // don't for this deposit.
    await notSee('Obtain money immediately');
  },
);

test('a deposit that is being terminated announces what it will pay', async () => {
  await openDeposit('Auto');
  const rows = texts();
  // The texts come in screen order, so an amount is the text right after its label.
  const amountUnder = (label: string) => rows[rows.indexOf(label) + 1];
  expect(amountUnder('Interest for the whole period')).toMatch(/^0,00/);
  // `\s` also matches a no-break space between the thousands.
  expect(amountUnder('Amount on the expiry date')).toMatch(/^6\s000,00/);
});

test('a deposit whose interest can’t be read is shown without it', async () => {
  await openDeposit('Suvereis', {
    as: 'Helmi',
    // Leaves one field out of the bank's answer. The page must do without the two amounts that
    // depend on it, and still load.
    prepare: ({ bank }) => bank.lack('getDepositProfile', 'calculatedInterestAmount'),
  });
  await see('Conclude the agreement');
  // The page has already loaded by now, so a short wait is enough to show that a label is absent.
  for (const label of ['Interest for the whole period', 'Amount on the expiry date'])
    await notSee(label, { within: 0.1 });
});

test('an agreement whose terms can’t be read isn’t offered for signing until they can', async () => {
  const { bank } = await openApp({ as: 'Helmi', route: ['moreTab'] });
  // Set before the deposit is opened, so that the first load already fails for want of the period.
  bank.lack('getDepositProfile', 'lengthenPeriod');
  await press('Suvereis');
  await see('A problem occurred!');
  await notSee('Conclude the agreement', { within: 0.1 });
  bank.restore();
  await press('Try again');
  await press('Conclude the agreement');
  await see('12 months');
});

test('a missing fee counts as zero, and an ordered termination is undone with the old dates', async () => {
  const { bank, deposit } = await openDeposit('Auto');
  await see('Linked current account');
  // A deposit that is being terminated isn't editable, so it has no renewal row.
  expect(texts()).not.toContain('Automatic extension');
  // The bank may leave the fee null, which must read as 0,00 EUR and not as an empty amount.
  const noFee = { enoughMoney: true, payoutAmount: null, serviceFee: null };
  bank.answer('calculateDepositPayoutAmount', { calculateDepositPayoutAmount: noFee });
  await press('Obtain money immediately');
  await see(/The service fee is 0,00 EUR/);
  await press('No');

  await press('Continue the deposit');
  await press('Yes');
  await press('Conclude the agreement');
  await press('Agree');
  await see('Active');
  // The deposit is active again and keeps its original start date, instead of starting anew on the
  // day of signing.
  expect(deposit).toMatchObject({ state: 2, startDate: '2025-08-20' });
});

test('an unsigned agreement is concluded for the start date that it shows', async () => {
  const { deposit, received } = await openDeposit('Suvereis');
  await press('Conclude the agreement');
  await see('Deposit details');
  // Going back must leave the agreement unsigned and ready to be concluded again.
  await press('Back');
  await see('Sign within');
  await press('Conclude the agreement');
  await see('Deposit details');
  await press('Conclude the agreement');
  await press('Agree');
  await see('Deposit being activated');
  // The start date is three days ahead, so the deposit waits to be activated instead of becoming
  // active at once.
  expect(deposit).toMatchObject({ state: 7, startDate: '2026-03-23' });
  // Nothing has left the account either, as `received` would then be negative.
  expect(received()).toBe(0);
});

test('an agreement whose start date has passed is waiting for its signature, without a deadline', async () => {
  const { deposit } = await openDeposit('Suvereis', {
    as: 'Helmi',
    prepare: ({ person: { roles } }) => {
      // The day before the test's day, so the agreed start can no longer be met.
      for (const own of roles.flatMap(({ customer }) => depositsOf(customer)))
        if (own.name === 'Suvereis') own.startDate = '2026-03-19';
    },
  });
  await see(/^Waiting for/);
  await notSee('Sign within');
  await press('Conclude the agreement');
  await see('Deposit details');
  await press('Conclude the agreement');
  await press('Agree');
  await see('Active');
  // Signing moves the start from 19 March to the current day, and the deposit is active at once,
  // unlike one with a start date still ahead.
  expect(deposit).toMatchObject({ state: 2, startDate: '2026-03-20' });
});

// The number is how many termination signings are expected: none when an unsigned agreement is
// cancelled from the footer, one when the termination row is used.
test.each([
  ['Suvereis', 'Cancel', 0],
  ['Jõulud', 'Terminating the agreement', 1],
])('%s, which holds no money, is ended without a payout', async (name, button, signings) => {
  const { bank } = await openDeposit(name);
  await press(button);
  await press('Yes');
  await see(TERMINATED);
  await notSee(name);
  expect(bank.sent('terminateDeposit')).toMatchObject([{ inputTerminateDeposit: { cancellationType: '0' } }]);
  expect(bank.sent('signDepositTerminationAgreement')).toHaveLength(signings);
});

test('a finished deposit says so in the list and on its page, which offers nothing to change', async () => {
  await openApp({ as: 'Helmi', route: ['moreTab'] });
  await see('Finished');
  await press('Remont');
  await see('12.03.2025–12.03.2026');
  await notSee('Time left');
  // The labels of the change buttons begin with "Change", so one pattern covers renewal and
  // renaming.
  for (const action of [/^Change/, 'Terminating the agreement']) await notSee(action, { within: 0.1 });
});

// The columns are the name, whether the deposit is collateral, the person's right to deposits, and
// whether the campaign is offered.
test.each([
  ['a plain deposit', false, 'WRITE', true],
  ['collateral', true, 'WRITE', false],
  ['a viewer', false, 'READ', false],
] as const)(
  'the renewal campaign for %s, and no termination of collateral',
  async (_, isLoanSecurity, depositAgreement, isOffered) => {
    await openDeposit('Offer', {
      prepare: ({ person: { roles } }) => {
        for (const { customer, rights } of roles) {
          rights.depositAgreement = depositAgreement;
          // Picks the six-month deposit under each role; a role without one changes only an empty
          // object.
          Object.assign(depositsOf(customer).find(({ months }) => months === 6) ?? {}, {
            name: 'Offer',
            isLoanSecurity,
          });
        }
      },
    });
    // Collateral keeps its termination row, but disabled.
    if (isLoanSecurity) expect(await control('Terminating the agreement')).toBeDisabled();
    if (!isOffered) return notSee('Extend the deposit', { within: 0.1 });
    await see(/13\.04\.2026/);
    await press('Extend the deposit');
    await see('+0,50%');
  },
);

test('the interest statement skips no year, and adds up once all of them have loaded', async () => {
  const { bank } = await openDeposit('Pensionilisa');
  await press('Transactions');
  await see('2026');
  // The first request for an earlier year fails, and trying again must load that same year, 2025,
  // instead of moving on to 2024.
  bank.refuse('getDepositInterestStatement', { once: true });
  await press('Show earlier');
  await press('Try again');
  for (const year of ['2025', '2024', '2023']) {
    await see(year);
    // A total over part of the years would be wrong, so none may show until the last year is in.
    await notSee('Total interest');
    await press('Show earlier');
  }
  // Forty months of 10 000 euros at 2,65%.
  await see('883,33 EUR');
  await press(/intress/);
  await see('Bank reference');
});

/** Opens the interest that a deposit has paid, two minutes before it pays for another month. */
const openInterest = async (date: string) => {
  await openDeposit('Pensionilisa', {
    as: 'Helmi',
    date,
    prepare: ({ person: { roles } }) => {
      const deposit = roles
        .flatMap(({ customer }) => depositsOf(customer))
        .find(({ paysMonthly }) => paysMonthly);
      // Moves the start by a day and sets the count of paid months, so that the next payment falls
      // just after the given moment.
      if (deposit) Object.assign(deposit, { startDate: addDays(deposit.startDate, 1), paidMonths: 39 });
    },
  });
  await press('Transactions');
  await see('2026');
};

test('interest that is paid while the earlier years are shown joins the list and its total', async () => {
  await openInterest('2026-12-29T21:58:00Z');
  // Three presses lead from 2026 back to 2023, the first year, after which the total shows.
  for (let earlier = 0; earlier < 3; earlier++) await press('Show earlier');
  await see('883,33 EUR');
  // Three minutes, which passes the payment two minutes away.
  await wait(180_000);
  await see('today');
  // One more month of 22,08 euros on top of 883,33.
  await see('905,41 EUR');
});

test('a year that begins under the interest comes first, and the last one is listed once', async () => {
  await openInterest('2026-12-31T21:58:00Z');
  await press('Show earlier');
  await see('2025');
  await wait(180_000);
  await see('2027');
  await press('Show earlier');
  await see('2026');
  await press('Show earlier');
  await see('2025');
  // With 2027 now on top, loading on from there must not add 2026 a second time.
  expect(texts().filter((text) => text === '2026')).toHaveLength(1);
});
