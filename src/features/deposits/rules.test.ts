/*
 * Checks the deposit rules as plain functions, without rendering a screen or calling the bank.
 * Most of the rules get their day, language or viewer as an argument, so the tables pin exact
 * results around one fixed day. Many rows sit on either side of a limit, and moving a limit in a
 * rule should break one of them.
 */
import { expect, test } from 'vitest';
import { getFinalAmount } from './agreement/finalAmount';
import { formatCount, formatTimeLeft, getDaysToSign, getElapsedShare } from './agreement/timeLeft';
import { findRenewalCampaign, getCampaignPeriod, getHighestCampaign, getLastDayToRenew } from './campaigns';
import { getDepositActions } from './details/detailsRules';
import { readPayment, toPartnerAddress } from './pension/pensaro';
import { getComparedKinds, getPages, type Viewer } from './tab/tabRules';
import {
  getAmountError,
  getPeriodBracket,
  getPeriodError,
  getStartDates,
  parseWhole,
} from './term/termRules';

/**
 * The expected days and texts in this file are worked out from this day, so changing it means
 * recalculating the rows.
 */
const today = '2026-03-20';
const inLanguage = (language: string) => ({
  language,
  // Returns the second part of the key instead of a translation, so the tests see which form was
  // chosen: a key ending in '.days' reads as 'days'. The other arguments are ignored.
  t: (key: string, ..._: unknown[]) => key.split('.')[1] ?? '',
});

// Whole months are counted first and then the days left: from 20 March, three months reach 20
// June, and four days more the 24th. Today and tomorrow both give '1 day'. With years switched on,
// days are dropped once a full year is reached, so 2027-03-25 is '1 year', while 2026-04-25 keeps
// its 5 days.
test.each([
  ['2026-06-24', false, '3 months 4 days'],
  ['2027-03-20', false, '12 months'],
  ['2026-03-21', false, '1 day'],
  ['2026-03-20', false, '1 day'],
  ['2025-01-01', false, '0 days'],
  ['2028-09-25', true, '2 years 6 months'],
  ['2027-03-25', true, '1 year'],
  ['2026-04-25', true, '1 month 5 days'],
])('the time left until %s', (endDate, inYears, text) => {
  expect(formatTimeLeft({ endDate, today, inYears }, inLanguage('en'))).toBe(text);
});

// The last digit decides, except in the teens: 21 goes with 1 and 22 with 2, but 12 and 111 take
// the same form as 5.
test('Russian counts take three forms', () => {
  const texts = [2, 5, 12, 21, 22, 111].map((count) => formatCount(count, 'day', inLanguage('ru')));
  expect(texts).toEqual(['2 daysSingle', '5 days', '12 days', '21 day', '22 daysSingle', '111 days']);
});

test('the days to sign are never negative, and the elapsed share stays within the ring', () => {
  // Both ends count: 20, 21, 22 and 23 March make 4 days, and today alone makes 1. A day that has
  // passed gives 0.
  expect(['2026-03-23', today, '2026-03-01'].map((day) => getDaysToSign(day, today))).toEqual([4, 1, 0]);
  // In order: 10 of 20 days gone, not started yet, long over, a period without length, and one
  // without an end. The fourth would divide by zero if it weren't handled, and the last has
  // nothing to measure against.
  const terms = [
    ['2026-03-10', '2026-03-30'],
    ['2026-04-01', '2026-05-01'],
    ['2025-01-01', '2025-02-01'],
    [today, today],
    [today, null],
  ] as const;
  expect(terms.map(([start, end]) => getElapsedShare(start, end, today))).toEqual([50, 0, 100, 0, 0]);
});

// Both limits belong to the allowed range, so 100 and 500000 pass while 99 and 500001 fail. Text
// that isn't a whole number has no value and gets the same error as an amount that is too small.
// Spaces between groups are accepted.
test.each([
  ['99', 99, 'amountError'],
  ['99,5', undefined, 'amountError'],
  ['100', 100, undefined],
  ['1 000', 1000, undefined],
  ['500000', 500_000, undefined],
  ['500001', 500_001, 'tooBigAmountErrorBusiness'],
  ['150abc', undefined, 'amountError'],
  [',', undefined, 'amountError'],
])('the amount "%s" of a company', (text, value, error) => {
  expect(parseWhole(text)).toBe(value);
  // For a row without an error, `&&` keeps undefined, so the expectation is that no error is
  // returned.
  expect(getAmountError(text, 'COMPANY')).toBe(error && `deposits.createDeposit.${error}`);
});

// The range is 1 to 120 months, both included. Only the presence of an error is checked, not its
// text.
test.each([
  ['0', false],
  ['1', true],
  ['120', true],
  ['121', false],
])('a deposit can be made for %s months: %s', (text, expected) => {
  expect(getPeriodError(text) === undefined).toBe(expected);
});

// Brackets start at 12 and at 60 months: 11 and 59 still belong to the ones before. Only equality
// is compared, so the brackets' own values may change freely.
test.each([
  [12, 17, true],
  [11, 12, false],
  [59, 60, false],
])('a rate, and its promotional code, for %i months holds for %i: %s', (months, others, expected) => {
  expect(getPeriodBracket(months) === getPeriodBracket(others)).toBe(expected);
});

// With 'L' the interest is added to the deposit, 1000 + 24.00, and the sum is written '1024'
// without decimals. With 'K' the deposit amount stands alone.
test.each([
  ['K', '1000'],
  ['L', '1024'],
])('the amount on the expiry date with interest paid as "%s"', (interestPaymentFrequencyType, value) => {
  const eur = (amount: string) => ({ value: amount, currency: 'EUR' });
  const terms = { depositAmount: eur('1000'), calculatedInterestAmount: eur('24.00') };
  expect(getFinalAmount({ ...terms, interestPaymentFrequencyType })).toEqual(eur(value));
});

// In state 1 a start date that has passed moves to today in both places, and a later one is kept.
// In state 5 the old date is still shown, but today is sent.
test.each([
  [1, '2026-03-23', '2026-03-23', '2026-03-23'],
  [1, '2026-03-10', today, today],
  [5, '2025-08-20', '2025-08-20', today],
])(
  'concluding in state %i with the start date %s shows %s and sends %s',
  (depositState, activationDate, shown, sent) => {
    expect(getStartDates({ depositState, activationDate }, today)).toEqual({ shown, sent });
  },
);

// Without full rights at most the statement remains. Concluding is offered in state 1 alone, and
// resuming in state 5 alone. The payment type is the same in all rows, so its influence isn't
// covered here.
test.each([
  [2, 1, true, 'renew rename conclude'],
  [2, 1, false, ''],
  [2, 2, true, 'renew rename statement terminate'],
  [2, 2, false, 'statement'],
  [2, 5, true, 'resume'],
  [2, 5, false, ''],
  [2, 6, true, ''],
  [2, 7, true, 'rename terminate'],
  [3, 2, true, 'statement'],
  [98, 51, true, ''],
  [2, 3, true, ''],
  [2, 4, true, ''],
])('type %i in state %i, with full rights: %s, offers "%s"', (...row) => {
  const [depositType, depositState, isFull, offered] = row;
  const agreement = { depositType, depositState, interestPaymentFrequencyType: 'K' };
  const actions = getDepositActions(agreement, isFull);
  // Joins the names of the actions that are on, in the order of the returned object's keys.
  // Reordering those keys breaks the rows even if the same actions are offered.
  expect(
    Object.entries(actions)
      .flatMap(([name, isOn]) => (isOn ? name : []))
      .join(' '),
  ).toBe(offered);
});

/**
 * The starting point for the rows below, each of which names only what differs from it.
 */
const adult: Viewer = {
  customerType: 'PRIVATE_PERSON',
  age: 40,
  isUnderage: false,
  isOwn: true,
  rights: { depositAgreement: 'WRITE', canViewAccounts: true },
};
const child = { age: 14, isUnderage: true };

// Each row gives the changes to the adult, the deposit types held already, the expected pages, and
// for each kind where its Open button appears: on the card, in the description, in both or
// nowhere. Holding type 4 or 98 takes away that kind's buttons, while type 2 keeps its own. The
// pension page needs an adult who acts for themselves.
test.each<[string, Partial<Viewer>, string[], string, string]>([
  ['an adult', { age: 18 }, [], 'list pension comparison', '4 card description, 2 card description'],
  ['an adult with a saver', {}, ['4'], 'list pension comparison', '4, 2 card description'],
  [
    'a viewer',
    { ...child, isOwn: false, rights: { depositAgreement: 'READ', canViewAccounts: true } },
    [],
    'list comparison',
    '4, 98, 2',
  ],
  ['a company', { customerType: 'COMPANY', isOwn: false }, [], 'list', '2 card description'],
  [
    'a parent',
    { ...child, isOwn: false },
    ['4'],
    'list comparison',
    '4, 98 card description, 2 card description',
  ],
  ['a parent of an adult', { isOwn: false }, ['4'], 'list comparison', '4, 2 card description'],
  [
    'a parent whose child has one',
    { ...child, isOwn: false },
    ['4', '98'],
    'list comparison',
    '4, 98, 2 card description',
  ],
  [
    'a parent who may not see the accounts',
    { ...child, isOwn: false, rights: { depositAgreement: 'WRITE', canViewAccounts: false } },
    [],
    'list comparison',
    '4 card, 98 card, 2',
  ],
  ['a child', child, ['4'], 'list comparison', '4, 98 description, 2 card description'],
  [
    'a seventeen-year-old not marked under age',
    { age: 17 },
    ['4'],
    'list comparison',
    '4, 2 card description',
  ],
])('the pages and Open buttons of %s', (_, changes, held, pages, buttons) => {
  // The spread is shallow, so a row that changes `rights` has to give both of its fields; a field
  // left out would be missing, not taken from the adult.
  const viewer = { ...adult, ...changes };
  const kinds = getComparedKinds(
    viewer,
    held.map((depositType) => ({ depositType })),
    [{ depositType: '04' }],
  );
  expect(getPages(viewer).join(' ')).toBe(pages);
  expect(
    kinds
      .map(
        ({ kind, onCard, inDescription }) =>
          `${kind}${onCard ? ' card' : ''}${inDescription ? ' description' : ''}`,
      )
      .join(', '),
  ).toBe(buttons);
});

test('campaigns: the highest is offered, and a renewal matches by term strictly within the dates', () => {
  const dates = { dateFrom: '2026-03-01', dateTo: '2026-04-01' };
  const monthly = { ...dates, campaignType: 'TH_EUR_01', percentage: '10.00' };
  const campaigns = [
    { ...dates, campaignType: 'TH_EUR_06', percentage: '9.50' },
    monthly,
    { ...monthly, campaignType: 'TH_EUR_03' },
  ];
  // Percentages have to be compared as numbers: as texts, '9.50' would beat '10.00'. Two campaigns
  // share the highest value, and `toBe` expects the very object that comes first in the list.
  expect(getHighestCampaign(campaigns)).toBe(monthly);
  expect(getCampaignPeriod(monthly)).toBe('1');
  // The dates at either end of the campaign don't match, only a day between them, and an agreement
  // without an end date finds nothing.
  const matches = ['2026-03-01', '2026-03-02', '2026-04-01', null].map((endDate) =>
    findRenewalCampaign(campaigns, { lengthenPeriod: 0, endDate }),
  );
  expect(matches).toEqual([undefined, monthly, undefined, undefined]);
});

// The last day is the one before the end, but never earlier than today: a deposit that ends today
// can still be extended today.
test.each([
  ['2026-04-14', '2026-04-13'],
  ['2026-03-21', '2026-03-20'],
  ['2026-03-20', '2026-03-20'],
])('a deposit that ends on %s can be extended until %s', (endDate, lastDay) => {
  expect(getLastDayToRenew({ endDate }, today)).toBe(lastDay);
});

test("the partner's URL gets the provider, the count and the procedure, and must be a web URL", () => {
  // The provider is put in once, so `b` keeps its text: `replace` with a plain text changes the
  // first occurrence only. The rest is appended with '&', as the address already has its query.
  expect(toPartnerAddress('https://p.example/?a=nzwvuukntgbd2&b=nzwvuukntgbd2', 'III', 2)).toBe(
    'https://p.example/?a=BMGL_QYWD&b=nzwvuukntgbd2&recurringPaymentCount=2&procedure=partner-3rd-pillar-flow',
  );
  // This parses as an address, but its scheme is neither http nor https, so nothing is returned.
  expect(toPartnerAddress('javascript:alert(1)', 'II', 0)).toBeUndefined();
});

test('a number that the partner writes in groups is read without them', () => {
  // One gap is a no-break space, which `\s` matches as well as the ordinary ones.
  const data = { accountNumber: 'EE70 2200\u00a02210 0001 0203', reference: '990 000 0017' };
  expect(readPayment({ data })).toMatchObject({
    accountNumber: 'EE702200221000010203',
    reference: '9900000017',
  });
});

test("fields of the partner's message that have the wrong type or shape count as missing", () => {
  // Each field fails in its own way: an object and a number instead of text, characters outside
  // the account's pattern, a direction mark inside the description, and a day that isn't in the
  // calendar. `amount` isn't among the fields that are read, so it never appears in the result.
  const data = {
    recipientName: { a: 1 },
    accountNumber: 'EE1/..',
    currency: 7,
    description: 'III\u202esammas',
    firstPaymentDate: '2026-02-30',
    amount: '9',
  };
  // The currency falls back to the system's instead of an empty text. `firstPaymentDate` can be
  // left out, because `toEqual` treats an undefined field like a missing one.
  const empty = { recipientName: '', accountNumber: '', currency: 'EUR', description: '', reference: '' };
  expect(readPayment({ data })).toEqual(empty);
  // `typeof null` is 'object' as well, so this covers the extra check that keeps `Object.entries`
  // from throwing.
  expect(readPayment({ data: null })).toEqual(empty);
});
