/*
 * Checks two pure rules on tables of cases: which typed amounts may be sent, and whose name
 * receives the money.
 */
import { expect, test } from 'vitest';
import { beneficiaryNameOf, checkAmount } from './transferRules';

// Negative funds cover nothing, so 5 against -20.00 lacks funds; zero and unreadable text give no
// amount without blaming the funds.
test.each([
  ['1 443,60', '1443.60', { amount: '1443.60', lacksFunds: false }],
  ['1\u00a0443,61', '1443.60', { lacksFunds: true }],
  ['0,56', '500.00', { amount: '0.56', lacksFunds: false }],
  ['9', '10.00', { amount: '9.00', lacksFunds: false }],
  ['5', '-20.00', { lacksFunds: true }],
  ['0,00', '10.00', { lacksFunds: false }],
  ['5abc', '10.00', { lacksFunds: false }],
  ['5', '', { amount: '5.00', lacksFunds: false }],
  ['5', undefined, { lacksFunds: false }],
])('%j against funds of %j', (typed, funds, expected) => {
  expect(checkAmount(typed, funds)).toEqual(expected);
});

// In the last row the owner is the customer as spelled on the card, so the ordinary spelling is
// used.
test.each([
  [false, 'Signe Ilves', 'Joosep Ilves'],
  [true, 'Signe Ilves', 'Signe Ilves'],
  [true, 'JOOSEP ILVES', 'Joosep Ilves'],
])('additional: %s, on the credit of %s, pays %s', (isAdditionalCard, loanOwnerName, expected) => {
  const profile = { customerName: 'Joosep Ilves', customerNameOnCard: 'JOOSEP ILVES' };
  expect(beneficiaryNameOf({ isAdditionalCard, loanOwnerName }, profile)).toBe(expected);
});
