/*
 * Checks the payment form's rules as tables, where a row holds the inputs and ends with the
 * expected result. The orders come from one small builder, and the bank's abilities from plain
 * objects, so nothing is rendered or requested. Several rows sit right at a limit or leave a value
 * empty, which is where a changed rule shows first.
 */
import { expect, test } from 'vitest';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import {
  type BeneficiaryBank,
  fastPaymentOptionIsAvailable,
  hasUnsavedChanges,
  isDomesticReference,
  needsInternetBank,
  withPayer,
} from './formRules';

/**
 * The currency goes to both the account and the amount, so the two agree unless a test overrides
 * one.
 */
const orderTo = (accountNumber: string, value = '10.00', currency = 'EUR') => ({
  ...createEmptyOrder(null, '', { accountNumber, currency }),
  amount: { value, currency },
});

/**
 * Each of these banks adds one ability to the one before, so neighbouring rows differ in a single
 * flag.
 */
const sepa = { isSepaParticipant: true };
const slow = { ...sepa, isLocal: true };
const instant = { ...slow, isInstantPaymentParticipant: true };

// A bank not yet known differs from one known to lack SEPA: GE29 in euros gives false for
// undefined but true for an empty object. The account without a country code gives true even with
// no bank known.
test.each<[string, string, BeneficiaryBank | undefined, boolean]>([
  ['DE89', 'EUR', sepa, false],
  ['DE89', 'USD', sepa, true],
  ['GE29', 'EUR', {}, true],
  ['GE29', 'EUR', undefined, false],
  ['ee38', 'USD', {}, false],
  ['LV80', 'USD', { isInHouse: true }, false],
  ['8830176642', 'EUR', undefined, true],
  ['', 'USD', undefined, false],
])('account %j in %s at %j needs the internet bank: %s', (account, currency, bank, expected) => {
  expect(needsInternetBank(orderTo(account, '10.00', currency), bank)).toBe(expected);
});

// The limit itself is still within the instant payment: 100000.00 gives false and 100000.01 gives
// true. A local bank without instant payments gets the offer even with no amount.
test.each<[string, string, BeneficiaryBank | undefined, boolean]>([
  ['', 'USD', slow, true],
  ['100000.01', 'EUR', instant, true],
  ['100000.00', 'EUR', instant, false],
  ['100000.01', 'USD', instant, false],
  ['100000.01', 'EUR', { ...instant, isInHouse: true }, false],
  ['100000.01', 'EUR', sepa, false],
  ['100000.01', 'EUR', undefined, false],
])('%j %s to %j offers the urgent payment: %s', (value, currency, bank, expected) => {
  expect(fastPaymentOptionIsAvailable(orderTo('EE38', value, currency), bank)).toBe(expected);
});

// With weights 7, 3, 1 from the right, 123456 sums to 42+15+4+21+6+1 = 89, so the check digit is 1
// and 1234562 fails. An empty reference passes.
test.each([
  ['', true],
  ['1234561', true],
  ['1234562', false],
  ['0', false],
  ['12 34561', false],
  ['RF18539007547034', true],
])('the reference %j passes the domestic check: %s', (reference, expected) => {
  expect(isDomesticReference(reference)).toBe(expected);
});

// A waiting payment is sent to the bank only if one of these has changed.
test.each<[Partial<PaymentOrder>, boolean]>([
  [{ amount: { value: '10,0', currency: 'EUR' } }, false],
  [{ amount: { value: '10.00', currency: 'USD' } }, true],
  [{ remitterAccount: { accountNumber: 'EE1', currency: 'USD' } }, true],
  [{ dueDate: '2999-01-01' }, true],
  [{ isRTGS: true }, true],
])('%j is a change: %s', (change, expected) => {
  // The base amount is 10.00, so the row with 10,0 shows that amounts are compared by value, not
  // as text.
  const order = { ...orderTo('EE38'), remitterAccount: { accountNumber: 'EE1', currency: 'EUR' } };
  expect(hasUnsavedChanges({ ...order, ...change }, order)).toBe(expected);
});

// An empty amount follows the new payer's currency only if it was in the old payer's: EUR becomes
// USD, while SEK stays. Once 100 is entered, its currency stays too.
test.each([
  ['', 'EUR', 'USD'],
  ['', 'SEK', 'SEK'],
  ['100', 'EUR', 'EUR'],
])('an amount of "%s" %s from an account in euros is in %s from one in dollars', (value, before, after) => {
  const order = {
    ...orderTo('EE38', value, before),
    remitterAccount: { accountNumber: 'EE1', currency: 'EUR' },
  };
  expect(withPayer(order, { accountNumber: 'EE1', currency: 'USD' }).amount).toEqual({
    value,
    currency: after,
  });
});
