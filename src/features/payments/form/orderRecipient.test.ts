/*
 * Runs withTypedRecipient and withPicked on plain order objects, without rendering the form. Both
 * functions take the current order and `filled`, what the form held before anything was typed, so
 * the tests build the two separately and let them differ just where the user is meant to have
 * typed.
 */
import { expect, test } from 'vitest';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { withPicked, withTypedRecipient } from './orderRecipient';

const orderTo = (accountNumber: string, value = '10.00') => ({
  ...createEmptyOrder(null, '', { accountNumber, currency: 'EUR' }),
  amount: { value, currency: 'EUR' },
});

test("another account drops the recipient's bank and phone number, and theirs brings them back", () => {
  const filled = {
    ...orderTo('EE38'),
    beneficiaryName: 'Rein',
    alias: '5550',
    beneficiaryAgentName: 'Lahe Pank',
  };
  // EE39 isn't the account of `filled`, so nothing is copied from there: the name stays, while the
  // phone number and the bank's name are cleared.
  const other = withTypedRecipient(filled, { accountNumber: 'EE39' }, filled);
  expect(other).toMatchObject({
    beneficiaryName: 'Rein',
    alias: undefined,
    beneficiaryAgentName: undefined,
  });
  // Accounts are compared normalized, so "ee 38" counts as EE38 and `filled` gives back what
  // `other` has lost.
  expect(withTypedRecipient(other, { accountNumber: 'ee 38' }, filled)).toMatchObject({
    alias: '5550',
    beneficiaryAgentName: 'Lahe Pank',
  });
});

// An emptied account falls back to that of `filled`: with `hasLeft`, EE38 is still what the
// reference was typed for. It survives picking EE38, but gives way to 990 for EE39. With no
// account on either side it is kept.
test.each([
  { typedFor: '', picked: 'EE39', reference: '1234561' },
  { typedFor: 'EE38', picked: 'ee 38', reference: '1234561' },
  { typedFor: 'EE38', picked: 'EE39', reference: '990' },
  { typedFor: 'EE38', hasLeft: true, picked: 'EE38', reference: '1234561' },
  { typedFor: 'EE38', hasLeft: true, picked: 'EE39', reference: '990' },
])(
  'the reference number typed for "$typedFor" once $picked is picked, its account gone: $hasLeft',
  ({ typedFor, hasLeft = false, picked, reference }) => {
    const filled = orderTo(typedFor);
    const order = { ...(hasLeft ? orderTo('') : filled), beneficiaryReference: '1234561' };
    const recipient = { ...orderTo(picked), beneficiaryReference: '990' };
    for (const keepsTerms of [false, true])
      expect(withPicked(order, { filled, picked: recipient, keepsTerms }).beneficiaryReference).toBe(
        reference,
      );
  },
);

test('another child of the same kindergarten brings their own reference number and terms', () => {
  const filled = { ...orderTo('EE38', '78.00'), beneficiaryReference: '204178', description: 'Mari' };
  const picked = { ...orderTo('EE38', '55.00'), beneficiaryReference: '333337', description: 'Juku' };
  expect(withPicked(filled, { filled, picked })).toMatchObject(picked);
  // With keepsTerms the order's own terms win, and its reference stays too because both accounts
  // are EE38.
  expect(withPicked(filled, { filled, picked, keepsTerms: true })).toMatchObject(filled);
  const unnumbered = { ...picked, beneficiaryReference: '' };
  expect(withPicked(filled, { filled, picked: unnumbered })).toMatchObject(filled);
});

test("a picked recipient's last payment changes neither the payer nor which order it is", () => {
  const payer = { accountNumber: 'EE1', currency: 'EUR' };
  const filled = { ...orderTo(''), id: '7', remitterAccount: payer };
  // The id 3 and the payer EE2 must both lose to the order's own, which withPicked lays over the
  // picked payment last.
  const last = { ...orderTo('EE38', '25.00'), id: '3', remitterAccount: { ...payer, accountNumber: 'EE2' } };
  expect(withPicked(filled, { filled, picked: last })).toMatchObject({
    id: '7',
    remitterAccount: payer,
    beneficiaryAccount: { accountNumber: 'EE38' },
    amount: { value: '25.00' },
  });
});
