/*
 * Pins down the rules of deposits by feeding small made-up records to plain functions and
 * comparing what comes back. Most records start from `baseDepositProfile` or
 * `initialDepositProfile`, take a few changes through `withAgreement`, and then go to the
 * functions that describe a deposit, build what is sent to the bank, or read the bank's answer.
 * The state predicates and the payout options get bare objects with just the fields they read.
 * Only the alert rows replace the clock; the payout rows pass their day as an argument.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { t } from '@/i18n/i18n';
import { getDepositAlert, getDetailsText, getProlongationDescription } from './depositDisplay';
import { isDraftOf, toInputInitiateDeposit, toInputModifyDeposit } from './depositInputs';
import {
  baseDepositProfile,
  type DepositAgreement,
  getFormattedDepositProfile,
  hasEnded,
  initialDepositProfile,
  isConcluded,
  isNotStarted,
  withAgreement,
} from './depositRecords';
import { getPayoutOptions } from './payoutRules';

// The alert rows freeze the date. Without this, the tests after them would run on that frozen day
// too.
afterEach(() => void vi.useRealTimers());

const euros = (value: string) => ({ value, currency: 'EUR' });

// The edge lies between 17 and 18 May: seven days ahead still warns, eight days ahead gives no
// alert and shows the plain range. An end date that has passed, such as 1 January, warns as well
// while the state is active. The date shown depends on the state: the end date for 2, the
// activation date for 7 and the cancellation date for 5.
test.each([
  [2, '2026-05-17', 'warning', 'depositDetails.state.ending', '17.05.2026'],
  [2, '2026-01-01', 'warning', 'depositDetails.state.ending', '01.01.2026'],
  [7, '2026-05-12', 'warning', 'depositDetails.state.waiting', '01.03.2025'],
  [5, '2026-01-01', 'info', 'depositDetails.state.expiringLong', '24.05.2026'],
  [51, null, 'info', 'depositDetails.state.needConfirm', ''],
  [1, '2026-05-12', 'error', 'depositDetails.state.waitLong', ''],
  [2, '2026-05-18T00:00:00Z', undefined, undefined, '01.03.2025-18.05.2026'],
  [2, null, undefined, undefined, '01.03.2025'],
] as const)(
  'on 10 May a row in state %i that ends on %s has the alert %s',
  (depositState, dateOfEnd, alert, key, date) => {
    // A time without a zone is local, so it is the afternoon of 10 May wherever the test runs. The
    // late hour shows that days are counted, not spans of 24 hours.
    vi.useFakeTimers({ now: new Date('2026-05-10T15:00') });
    const entry = { depositState, dateOfEnd, activationDate: '2025-03-01', cancellationDate: '2026-05-24' };
    expect(getDepositAlert(entry)).toBe(alert);
    expect(getDetailsText(entry, t)).toBe(key ? t(key, { date }) : date);
  },
);

// State 7 is signed but not begun, so two predicates hold at once. State 1 isn't concluded, as
// nothing binds it yet. Both approval states, 6 and 51, count as ended through
// `isBeingTerminated`.
test.each([
  [1, 'has earned nothing yet'],
  [2, 'ends by a signature'],
  [7, 'has earned nothing yet, ends by a signature'],
  [3, 'has been ended'],
  [4, 'has been ended'],
  [5, 'has been ended'],
  [6, 'has been ended'],
  [51, 'has been ended'],
])('a deposit in state %i %s', (depositState, expected) => {
  // The order here must match the wording of the rows. As the whole joined text is compared, a
  // predicate that holds where it shouldn't fails the row too.
  const facts = [
    isNotStarted({ depositState }) && 'has earned nothing yet',
    isConcluded({ depositState }) && 'ends by a signature',
    hasEnded({ depositState }) && 'has been ended',
  ];
  expect(facts.filter(Boolean).join(', ')).toBe(expected);
});

// `initialDepositProfile` leaves the frequency empty and the period at 0, so the 1 and the 12
// expected here come from `toInputInitiateDeposit`.
test('a new saver is initiated with monthly interest for twelve months, and without a renewal', () => {
  const account = { accountNumber: 'EE1', currency: 'EUR' };
  const saver = withAgreement(initialDepositProfile(account), { depositAmount: euros('12345.6') });
  expect(toInputInitiateDeposit(account, saver)).toMatchObject({
    depositType: 4,
    depositAmount: euros('12345.6'),
    interestPaymentFrequencyType: 1,
    lengthenPeriod: 12,
    automaticProlongation: undefined,
  });
});

test('what the bank leaves out of a deposit is sent back as it was, and no goal in euros', () => {
  const { depositAgreement } = baseDepositProfile({ depositId: '7' });
  // Both fields come back null, yet end differently: the amount falls back on the default with an
  // empty value, while the renewal stays null because null is a legitimate answer for it.
  const left = { depositType: '4', depositAmount: null, automaticProlongation: null };
  const depositAgreementV2 = { ...depositAgreement, ...left };
  const deposit = getFormattedDepositProfile({ cards: [], accounts: [], depositAgreementV2 });
  expect(deposit && toInputModifyDeposit(deposit)).toMatchObject({
    depositAmount: euros(''),
    automaticProlongation: null,
  });
  expect(getProlongationDescription(null)).toBe('deposits.createDeposit.renewalWithInterests');
});

/**
 * The term deposit as the user typed it. The rows below change one copy of it and compare that
 * with what was sent.
 */
const entered = baseDepositProfile({
  depositType: 2,
  principalAccountNumber: 'EE1',
  depositAmount: euros('1000'),
  lengthenPeriod: 12,
  activationDate: '2026-05-10',
  automaticProlongation: 'F',
});

// Only the first row may match: 1000 and 1000.00 are the same amount, and the id and hash are the
// bank's additions. Each other row changes a single choice of the user, which must be enough to
// make it a different deposit.
test.each<[what: string, differences: Partial<DepositAgreement>, expected: boolean]>([
  ['written as the bank does', { depositAmount: euros('1000.00'), depositId: '7', immutableHash: 'h' }, true],
  ['from another account', { principalAccountNumber: 'EE2' }, false],
  ['for another period', { lengthenPeriod: 6 }, false],
  ['from another day', { activationDate: '2026-05-11' }, false],
  ['of another name', { depositName: 'Suvila' }, false],
  ['of another amount', { depositAmount: euros('1000.01') }, false],
  ['with interest every month', { interestPaymentFrequencyType: 'K' }, false],
  ['that is renewed', { automaticProlongation: 'T' }, false],
])('whether an unsigned agreement %s is the one that has been entered', (_, differences, expected) => {
  const sent = toInputInitiateDeposit({ accountNumber: 'EE1', currency: 'EUR' }, entered);
  expect(isDraftOf(sent, withAgreement(entered, differences))).toBe(expected);
});

// The first day and the period of a saver aren't chosen by the user, so they may differ. The
// saving rule and its fixed amount are chosen, so either one tells two savers apart.
test.each<[what: string, differences: Partial<DepositAgreement>, expected: boolean]>([
  ['from another day', { activationDate: '2026-05-11', lengthenPeriod: 1 }, true],
  ['under another rule', { digitalSaverRuleType: 2 }, false],
  ['that saves another amount', { digitalSaverFixedAmount: euros('6') }, false],
])('whether an unsigned saver %s is the one that has been entered', (_, differences, expected) => {
  const rule = { digitalSaverRuleType: 1, digitalSaverFixedAmount: euros('5') };
  const saver = withAgreement(initialDepositProfile({ accountNumber: 'EE1', currency: 'EUR' }), rule);
  const sent = toInputInitiateDeposit({ accountNumber: 'EE1', currency: 'EUR' }, saver);
  expect(isDraftOf(sent, withAgreement(saver, differences))).toBe(expected);
});

// Accounts and cancellation reasons can be done without. An error on one of the other fields hides
// the whole deposit, and so does an error without a path, since it could concern anything.
test.each([
  { field: 'accounts', isShown: true },
  { field: 'cancellationReasons', isShown: true },
  { field: 'depositBalanceAmount', isShown: false },
  { field: 'depositAmount', isShown: false },
  { field: 'endDate', isShown: false },
  { field: 'automaticProlongation', isShown: false },
  { field: 'digitalSaverRuleType', isShown: false },
  { field: 'lengthenPeriod', isShown: false },
  { field: 'interestRate', isShown: false },
  { field: 'interestPaymentFrequencyType', isShown: false },
  { field: 'principalAccountNumber', isShown: false },
  { field: undefined, isShown: false },
])('a deposit of which the bank can’t read $field is shown: $isShown', ({ field, isShown }) => {
  // The agreement itself is complete in each row, so the error alone decides whether the deposit
  // is shown.
  const depositAgreementV2 = { ...baseDepositProfile({}).depositAgreement, depositType: '2' };
  const response = { cards: null, accounts: null, depositAgreementV2 };
  // A match on any step of the path counts, so it doesn't matter how deep the field's name stands.
  const path = field && ['getDepositProfile', 'depositAgreementV2', field];
  expect(getFormattedDepositProfile(response, [{ path: path || undefined }]) !== undefined).toBe(isShown);
});

// An error deep inside one card is enough to set the flag. An unreadable interest figure leaves
// the deposit readable but says nothing about its links.
test.each([
  [['getDepositProfile', 'cards', 0, 'cardNumber'], true],
  [['getDepositProfile', 'depositAgreementV2', 'accruedInterestAmount'], false],
  [undefined, false],
])('with an error at %j, some of what feeds a saver may be missing: %s', (path, expected) => {
  const { depositAgreement } = baseDepositProfile({});
  const depositAgreementV2 = { ...depositAgreement, depositType: '2' };
  const response = { cards: [], accounts: [], depositAgreementV2 };
  expect(getFormattedDepositProfile(response, path && [{ path }])?.lacksLinks).toBe(expected);
});

// Type 4 becomes '04'. The dash, the emoji and the euro sign are taken out of the name while the
// two spaces around the dash stay, hence 'Trip' with two spaces after it.
test('a modification pads the type, cleans the name, and names what feeds a saver only under a saving rule', () => {
  const accounts = [{ accountNumber: 'EE1', accountCurrency: 'EUR', valid: true, immutableHash: 'h' }];
  const card = { cardNumber: '1', valid: true, immutableHash: 'h', cardHolderName: 'K', accountNumber: '2' };
  const profile = baseDepositProfile({ depositType: 4, depositName: 'Trip – \u{1f3d6}€' });
  const saver = { ...profile, accounts, cards: [{ ...card, cardType: '', cardDesign: '' }] };
  // The profile does hold an account and a card, but its rule is null by default, so both lists go
  // out empty.
  expect(toInputModifyDeposit(saver)).toMatchObject({
    depositType: '04',
    depositName: 'Trip  ',
    digitalSaverAccounts: [],
    digitalSaverCards: [],
  });
  expect(toInputModifyDeposit(withAgreement(saver, { digitalSaverRuleType: 1 }))).toMatchObject({
    digitalSaverAccounts: [{ accountNumber: 'EE1', valid: true, immutableHash: 'h' }],
    digitalSaverCards: [card],
  });
});

// The notice must be exceeded, not just met: 24 May is 14 days away and too near for a private
// person, 25 May is 15 days away and far enough. For a company the same edge lies between 9 and 10
// June, at 30 days. A saver needs a known fee that its balance covers: 10.10 against 10.10 still
// passes and leaves 0.00, 11 doesn't. Type 98 is paid out at once even without a fee, type 99
// never is.
test.each([
  [2, 'PRIVATE_PERSON', '2026-05-24', '5', { offersFast: true, offersSlow: false }],
  [
    2,
    'PRIVATE_PERSON',
    '2026-05-25',
    undefined,
    { offersFast: true, offersSlow: true, exceedsBalance: false },
  ],
  [2, 'COMPANY', '2026-06-09', '5', { offersSlow: false }],
  [2, 'COMPANY', '2026-06-10', '5', { offersSlow: true }],
  [
    4,
    'PRIVATE_PERSON',
    null,
    '0.20',
    { offersFast: true, offersSlow: true, exceedsBalance: true, maxAmount: '9.90' },
  ],
  [4, 'PRIVATE_PERSON', null, '0', { offersFast: true, exceedsBalance: false, maxAmount: '10.10' }],
  [4, 'PRIVATE_PERSON', null, '10.10', { offersFast: true, maxAmount: '0.00' }],
  [4, 'PRIVATE_PERSON', null, '11', { offersFast: false }],
  [4, 'PRIVATE_PERSON', null, undefined, { offersFast: false }],
  [98, 'PRIVATE_PERSON', null, undefined, { offersFast: true }],
  [99, 'COMPANY', null, '0', { offersFast: false }],
] as const)(
  'paying out type %i of a %s, ending on %s, for a fee of %s',
  (depositType, customerType, endDate, fee, expected) => {
    // The whole balance is asked for, so any fee above zero exceeds it: 10.10 + 0.20 is more than
    // 10.10, and at most 9.90 can leave.
    const amount = euros('10.10');
    const agreement = { depositType, endDate, depositBalanceAmount: amount, depositCurrency: 'EUR' };
    // A fee of '0' is a non-empty string and stays a real fee of zero; only undefined means that
    // the fee isn't known.
    const payout = { agreement, amount, fee: fee && euros(fee) };
    expect(getPayoutOptions(payout, customerType, '2026-05-10')).toMatchObject(expected);
  },
);
