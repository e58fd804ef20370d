// The day is the bank's: whoever is elsewhere, or whose phone has a wrong clock, pays, saves and signs all the same.
import { ordersAt } from '@bank/features/payments/orders';
import { balanceOf } from '@bank/people/bookings';
import { navigate, openApp, press, see, startApp, type, until, wait } from '@tests/app';
import { describe, expect, test } from 'vitest';
import { bankTime, forgetBankTime } from '@/core/clock';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { rights, standing } from './changes/agreements';
import type { Change } from './changes/change';
import { payments } from './changes/payments';
import { savings } from './changes/savings';
import { openTrial } from './changes/trial';

const HOUR = 3_600_000;
const YEAR = 365 * 24 * HOUR;

/**
 * Each row is a name for the report and the options by which `openApp` sets up the phone. `HOUR /
 * 20` is 180,000 ms, three minutes.
 */
const phones = [
  // In Tallinn it is half past eleven at night.
  ['in Auckland, where tomorrow has begun', { zone: 'Pacific/Auckland', date: '2026-03-20T21:30:00Z' }],
  // In Tallinn it is one o'clock in the morning.
  ['in New York, where it is still yesterday', { zone: 'America/New_York', date: '2026-03-20T23:00:00Z' }],
  ['whose clock is a year ahead', { phoneAhead: YEAR }],
  ['whose clock is three minutes ahead', { phoneAhead: HOUR / 20 }],
] as const;

/** Changes that name a day, or that have to be made before a time runs out. */
const dated =
  /^(confirmPayment|confirmRegularPaymentAgreement|confirmEBillAgreement|addCustomerAuthority|authorizeMastercardPayment|initiateDepositActivation of (a term|a child|a saver)|.bio.payment)/;

/**
 * Gives "initiateDepositActivation of a term", or the operation alone where a change has no `of`.
 * `dated` is matched against this text, so a renamed change can silently drop out of the tests.
 */
const nameOf = ({ operation, of }: Change) => [operation, of].filter(Boolean).join(' of ');
const changes = [...payments, ...savings, ...standing, ...rights].filter((change) =>
  dated.test(nameOf(change)),
);

describe.each(phones)('a phone %s', (_, phone) => {
  test.each(changes.map((change) => [nameOf(change), change] as const))('%s', async (_name, change) => {
    // The phone is spread last, so its zone, date or lead replaces what the change itself would
    // open with.
    const { observe, effects } = await openTrial({ ...change, open: { ...change.open, ...phone } });
    const result = await observe(change.commit);
    // The page is passed as the message, so a failure shows what the customer saw. Success has to
    // be claimed, and below it the bank has to have acted exactly once.
    expect(result, result.page).toMatchObject({ claimsSuccess: true, claimsFailure: false });
    expect(effects()).toBe(1);
  });
});

test.each([-YEAR, -5 * HOUR, -HOUR, 3 * HOUR, YEAR])(
  'the bank’s time is known on a phone that is %d milliseconds ahead',
  async (phoneAhead) => {
    await openApp({ phoneAhead });
    // The test's clock is the phone's, so the bank's time is that clock less `phoneAhead`. Up to 5
    // s of difference are allowed.
    expect(Math.abs(bankTime() - (Date.now() - phoneAhead))).toBeLessThan(5000);
  },
);

// At 23:00 UTC it is 01:00 on 21 March in Tallinn and 19:00 on 20 March in New York. Tomorrow is
// therefore the 22nd for the bank and the 21st for the phone.
test('on a New York evening a payment for tomorrow waits for the day that the calendar shows', async () => {
  const { bank } = await openApp({
    zone: 'America/New_York',
    date: '2026-03-20T23:00:00Z',
    route: ['LastPayments'],
  });
  const { customer, accounts } = bank.world.cast.kadri;
  // Both numbers are taken before the payment, so the checks at the end don't depend on what the
  // account already holds.
  const before = balanceOf(accounts.everyday).balance;
  const waiting = ordersAt(customer, 'awaiting').length;
  await press(/^Marko Kivisild/);
  await type('Amount', '45,17');
  await press('More choices');
  await press(/^Payment date/);
  await press('22 March 2026');
  await press('Pay');
  await press('Confirm');
  await see(/22\.03\.2026/);
  await until(() => expect(ordersAt(customer, 'awaiting')).toHaveLength(waiting + 1));
  // Checked after the order has appeared among the waiting ones: the payment is accepted, but no
  // money has moved yet.
  expect(balanceOf(accounts.everyday).balance).toBe(before);
});

test('a month begins on the statement when it does at the bank', async () => {
  // In Tallinn, on summer time since 29 March, this is 00:30 on 1 April. In New York it is still
  // the afternoon of 31 March.
  const { bank } = await openApp({ zone: 'America/New_York', date: '2026-03-31T21:30:00Z' });
  await navigate('Statement', { isAccountStatement: true });
  await see('April 2026');
  await until(() =>
    expect(bank.sent('getStatement')).toMatchObject([{ startDate: '2026-04-01', endDate: '2026-04-30' }]),
  );
});

test('a company that has 18 days left for its update keeps them on a phone that is 30 days ahead', async () => {
  // By the phone's clock the 18 days would have ended 12 days ago, and the reminder could no
  // longer be put off.
  await openApp({ as: 'Rein', profile: 'Kaasik ja Pojad OÜ', phoneAhead: 30 * 24 * HOUR });
  await press('Remind me next time');
  await see('Available funds');
});

test('a version that may be used for 20 more days isn’t closed on a phone that is 30 days ahead', async () => {
  await openApp({
    signedIn: false,
    phoneAhead: 30 * 24 * HOUR,
    // With 20 days left, a phone that is 30 days ahead is already ten days past this date.
    prepare: ({ bank }) => bank.demo('conditions', { updateBy: '2026-04-09' }),
  });
  await press('Not now');
  await see('Log in with Smart-ID');
});

test.each([3, -3])(
  'a phone %i minutes ahead, on which nobody has signed in, shows a payment before it expires',
  async (minutes) => {
    const { event } = await openApp({ method: 'BIO_KEY', phoneAhead: (minutes / 60) * HOUR });
    // Opening the application may have taught it the bank's time. Signing out, forgetting that
    // time and starting anew leave it with the phone's clock alone when the payment arrives.
    dispatch(logout());
    forgetBankTime();
    await startApp();
    await event('payment');
    await see(/Raamatupood Lehekülg/);
    // The payment has to outlast these 10 s as well, and not just appear for a moment.
    await wait(10_000);
    await press('Confirm');
    await press('Touch sensor');
    await see(/^Payment is confirmed/);
  },
);
