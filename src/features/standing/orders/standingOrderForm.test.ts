/*
 * Runs the form's conversions and checks on plain objects, with no screen and no bank. One
 * complete agreement is the base: `formWith` turns it into a form and replaces the fields under
 * test, so a row fails for its own change alone. The last two tables cover who can have standing
 * orders and which states count as paying.
 */
import { expect, test } from 'vitest';
import {
  canHaveStandingOrders,
  isActive,
  type RegularPaymentAgreement,
} from '@/banking/standing/regularPayments';
import {
  type AmountType,
  changesIn,
  changesTerms,
  missingIn,
  newAgreement,
  type StandingOrderForm,
  toAgreement,
  toForm,
} from './standingOrderForm';

const euros = (value: string) => ({ value, currency: 'EUR' });

const agreement: RegularPaymentAgreement = newAgreement(
  {
    newAgreement: true,
    beneficiaryName: 'Muusikakool',
    beneficiaryAccount: { accountNumber: 'EE12', currency: 'EUR' },
    description: 'Õppemaks',
    amount: '1250.00',
  },
  { name: 'Kadri', account: { accountNumber: 'EE01', currency: 'EUR' } },
);

/**
 * `missingIn` marks a missing field with true, so a form is complete when no value is true.
 */
const isComplete = (form: StandingOrderForm) => !Object.values(missingIn(form)).includes(true);

const formWith = (changes: Partial<StandingOrderForm>) => ({ ...toForm(agreement), ...changes });

test.each<[AmountType, string, string | false]>([
  ['fixedAmount', '0,01', '0.01'],
  ['fixedAmount', '1 234,5', '1234.50'],
  ['fixedAmount', '0,00', false],
  ['fixedAmount', '12abc', false],
  ['fixedAmount', '-5', false],
  ['sumOverBalance', '', false],
  ['sumOverBalance', ',', false],
  ['sumOverBalance', '1e3', false],
  ['sumOverBalance', '0', '0.00'],
  ['sumOverBalance', '500', '500.00'],
  ['allBalance', 'left over', '0'],
])('%s with "%s" sends %s', (amountType, typed, sent) => {
  const form = formWith({ amountType, amount: euros(typed) });
  // An incomplete form gives false here instead of an amount, which is what false in the table
  // stands for. The text typed for 'allBalance' is ignored, so "left over" still gives 0.
  expect(isComplete(form) && toAgreement(form).amount.value).toBe(sent);
});

test.each<[string, AmountType, boolean]>([
  ['900.00', 'sumOverBalance', true],
  ['0.00', 'allBalance', true],
  ['', 'sumOverBalance', false],
])('an order that pays what the balance has over "%s" is a %s, complete: %s', (value, type, expected) => {
  // The amount alone tells the two types apart: 0.00 is a decimal that isn't positive, so it reads
  // as 'allBalance', while "" is no decimal and stays a 'sumOverBalance' that lacks its sum.
  const form = toForm({ ...agreement, paymentType: 'RLP_TYPE_ABOVE_AMOUNT', amount: euros(value) });
  expect([form.amountType, isComplete(form)]).toEqual([type, expected]);
});

test.each<[AmountType, string]>([
  ['fixedAmount', 'RLP_TYPE_FIXED_AMOUNT'],
  ['sumOverBalance', 'RLP_TYPE_ABOVE_AMOUNT'],
  ['allBalance', 'RLP_TYPE_ABOVE_AMOUNT'],
])('%s is sent as %s, and read as it was chosen', (amountType, paymentType) => {
  // The 0 that `toAgreement` puts in for 'allBalance' is what lets `toForm` find that type again
  // under the shared payment type.
  const sent = toAgreement(formWith({ amountType }));
  expect([sent.paymentType, toForm(sent).amountType]).toEqual([paymentType, amountType]);
});

test.each<[Partial<StandingOrderForm>, boolean]>([
  [{ beneficiaryName: '  ' }, false],
  [{ beneficiaryAccount: { accountNumber: '', currency: 'EUR' } }, false],
  [{ description: ' ' }, false],
  [{ description: '', externalReference: '1234561' }, true],
])('the mandatory fields with %j: %s', (changes, isSet) => {
  expect(isComplete(formWith(changes))).toBe(isSet);
});

test.each<[Partial<StandingOrderForm>, boolean]>([
  [{ regularPaymentName: 'Kool' }, false],
  [{ amount: euros('1250') }, false],
  [{ amount: euros('1250,01') }, true],
  [{ endDate: '2030-01-01' }, true],
])('%j needs a signature: %s', (changes, isSigned) => {
  // Both sides pass through `toAgreement` first, so 1250 equals the stored 1250.00 and only the
  // cent more is a change.
  expect(changesTerms(changesIn(formWith(changes), agreement))).toBe(isSigned);
});

test.each([
  ['70241170', '241170', true],
  ['70241170', '2411701', false],
  ['241170', '241170', false],
  ['', '241170', false],
])('user "%s" of customer "%s" can have standing orders: %s', (username, customerNumber, expected) => {
  expect(canHaveStandingOrders(username, customerNumber)).toBe(expected);
});

test.each([
  ['RLPAYMENT_ACTIVE', true],
  [null, true],
  ['RLPAYMENT_STARTED', true],
  ['RLPAYMENT_ENTERED', false],
  ['RLPAYMENT_CANCELED', false],
  ['RLPAYMENT_REVOKED', false],
])('a standing order in state %s is shown as one that pays: %s', (state, expected) => {
  expect(isActive({ state })).toBe(expected);
});
