/*
 * Checks the limit rules on plain card objects: which errors a set of typed limits gives, when a
 * daily limit raises the monthly one, and how typed texts are rewritten for sending. The cases
 * start from `cardOf`, whose limits are valid, and override a few of them through `withLimits`, so
 * a row names just what differs.
 */
import { expect, test } from 'vitest';
import {
  type CardWithLimits,
  updateCardLimits,
  validateLimits,
  withLimits,
  withParsedLimits,
} from './limitRules';

const amounts = (values: Record<string, string | undefined>) =>
  Object.fromEntries(Object.entries(values).map(([name, value = '']) => [name, { value, currency: 'EUR' }]));

/**
 * There is no minimum for cash, so only its maximum can be broken. The monthly minimum of 1100
 * lies above the daily payment limit of 1000, which lets the rows tell the two lower bounds apart.
 */
const cardOf = (cardClass: CardWithLimits['cardClass']): CardWithLimits => ({
  cardClass,
  contractLimits: amounts({
    monthlyLimit: '1500.00',
    dailyPaymentLimit: '1000.00',
    dailyCashLimit: '300.00',
    monthlyCashLimit: '500.00',
  }),
  minMaxLimits: amounts({
    dailyPaymentLimitMin: '10.00',
    dailyPaymentLimitMax: '1200.00',
    dailyCashLimitMax: '2000.00',
    monthlyLimitMin: '1100.00',
    monthlyLimitMax: '5000.00',
    monthlyCashLimitMax: '2500.00',
  }),
});

const RANGE = expect.stringMatching(/limitOutOfRange$/);
const TOO_SMALL = expect.stringMatching(/monthlyLimitTooSmall$/);
const HALF = expect.stringMatching(/halfLimitError$/);

// A monthly limit of 1000 passes for a debit card, where the larger daily limit counts, but 1099
// fails for a credit card, where the bank's 1100 does. An empty debit monthly limit passes, while
// "." is an error. With both limits at 5001, the lower bound exceeds the maximum of 5000, so "too
// small" wins over the range.
test.for([
  ['DEBIT', { dailyPaymentLimit: '1200' }, {}],
  ['DEBIT', { dailyPaymentLimit: '1200,01' }, { DAILY_PAYMENT: RANGE }],
  ['DEBIT', { dailyPaymentLimit: '9' }, { DAILY_PAYMENT: RANGE }],
  ['DEBIT', { dailyPaymentLimit: '', monthlyLimit: '' }, { DAILY_PAYMENT: RANGE }],
  ['DEBIT', { dailyCashLimit: '12abc', monthlyLimit: '.' }, { DAILY_CASH: RANGE, MONTHLY_LIMIT: RANGE }],
  ['DEBIT', { dailyCashLimit: '-5', monthlyLimit: '2e3' }, { DAILY_CASH: RANGE, MONTHLY_LIMIT: RANGE }],
  ['DEBIT', { monthlyLimit: '1000' }, {}],
  ['DEBIT', { monthlyLimit: '999' }, { MONTHLY_LIMIT: TOO_SMALL }],
  ['DEBIT', { dailyCashLimit: '1501' }, { MONTHLY_LIMIT: TOO_SMALL }],
  ['DEBIT', { monthlyLimit: '5001' }, { MONTHLY_LIMIT: RANGE }],
  [
    'DEBIT',
    { dailyCashLimit: '5001', monthlyLimit: '5001' },
    { DAILY_CASH: RANGE, MONTHLY_LIMIT: TOO_SMALL },
  ],
  ['CREDIT', { monthlyCashLimit: '750', dailyPaymentLimit: '' }, {}],
  ['CREDIT', { monthlyCashLimit: '751' }, { MONTHLY_CASH_HALF_LIMIT: HALF }],
  ['CREDIT', { monthlyCashLimit: '' }, { MONTHLY_CASH: RANGE, MONTHLY_CASH_HALF_LIMIT: HALF }],
  ['CREDIT', { monthlyLimit: '' }, { CARD_MONTHLY_LIMIT: RANGE }],
  ['CREDIT', { monthlyLimit: '1099' }, { CARD_MONTHLY_LIMIT: RANGE }],
  ['OV', { monthlyLimit: '1', dailyCashLimit: '2001' }, { DAILY_CASH: RANGE }],
  ['OV', { dailyPaymentLimit: '417,5' }, { DAILY_PAYMENT: RANGE }],
] as const)('%s with %o', ([cardClass, typed, errors]) => {
  // Compares the whole result, so an additional error fails the row too.
  expect(validateLimits(withLimits(cardOf(cardClass), amounts(typed)))).toEqual(errors);
});

// Only a daily change raises the monthly limit, so typing 900 there stays, though it is below
// 1000. An emptied payment limit counts as 0, which leaves 1600 as the larger one. An empty
// monthly limit is never filled in.
test.for([
  [{}, { dailyCashLimit: '2000,5' }, '2000.5'],
  [{}, { dailyPaymentLimit: '800' }, '1500.00'],
  [{}, { monthlyLimit: '900' }, '900'],
  [{ dailyPaymentLimit: '' }, { dailyCashLimit: '1600' }, '1600'],
  [{ dailyPaymentLimit: '1900' }, { dailyCashLimit: '1600' }, '1900'],
  [{ monthlyLimit: '' }, { dailyCashLimit: '2000' }, ''],
] as const)('after %o, typing %o makes the monthly limit "%s"', ([before, typed, monthly]) => {
  // `withLimits` raises nothing, so a payment limit of 1900 can stand beside a monthly 1500 until
  // the next daily edit.
  const card = withLimits(cardOf('DEBIT'), amounts(before));
  expect(updateCardLimits(card, amounts(typed)).contractLimits.monthlyLimit?.value).toBe(monthly);
});

test('typed limits are sent exactly as they were validated', () => {
  const withoutMonthly = { dailyCashLimit: '1 000,5', dailyPaymentLimit: '1 200', monthlyLimit: '' };
  const withMonthly = { monthlyLimit: '2 500,5', monthlyCashLimit: '1 250,25', contactlessLimit: '50,5' };
  const sent = (typed: Record<string, string>) =>
    withParsedLimits(withLimits(cardOf('DEBIT'), amounts(typed))).contractLimits;
  // The empty monthly limit can't be parsed, so its text is kept as it is.
  expect(sent(withoutMonthly)).toMatchObject(
    amounts({ dailyCashLimit: '1000.5', dailyPaymentLimit: '1200', monthlyLimit: '' }),
  );
  expect(sent(withMonthly)).toMatchObject(
    amounts({ monthlyLimit: '2500.5', monthlyCashLimit: '1250.25', contactlessLimit: '50.5' }),
  );
});
