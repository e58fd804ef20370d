import { expect, test } from 'vitest';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import {
  type BeneficiaryBank,
  fastPaymentOptionIsAvailable,
  hasUnsavedChanges,
  isDomesticReference,
  needsInternetBank,
  withAccountNumber,
  withPayer,
  withPicked,
} from './formRules';

const orderTo = (accountNumber: string, value = '10.00', currency = 'EUR') => ({
  ...createEmptyOrder(null, '', { accountNumber, currency }),
  amount: { value, currency },
});

const sepa = { isSepaParticipant: true };
const slow = { ...sepa, isLocal: true };
const instant = { ...slow, isInstantPaymentParticipant: true };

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
  const order = { ...orderTo('EE38'), remitterAccount: { accountNumber: 'EE1', currency: 'EUR' } };
  expect(hasUnsavedChanges({ ...order, ...change }, order)).toBe(expected);
});

test("another account drops the recipient's bank and phone number, and theirs brings them back", () => {
  const filled = {
    ...orderTo('EE38'),
    beneficiaryName: 'Rein',
    alias: '5550',
    beneficiaryAgentName: 'Lahe Pank',
  };
  const other = withAccountNumber(filled, 'EE39', filled);
  expect(other).toMatchObject({
    beneficiaryName: 'Rein',
    alias: undefined,
    beneficiaryAgentName: undefined,
  });
  expect(withAccountNumber(other, 'ee 38', filled)).toMatchObject({
    alias: '5550',
    beneficiaryAgentName: 'Lahe Pank',
  });
});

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
  expect(withPicked(filled, { filled, picked, keepsTerms: true })).toMatchObject(filled);
  const unnumbered = { ...picked, beneficiaryReference: '' };
  expect(withPicked(filled, { filled, picked: unnumbered })).toMatchObject(filled);
});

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

test("a picked recipient's last payment changes neither the payer nor which order it is", () => {
  const payer = { accountNumber: 'EE1', currency: 'EUR' };
  const filled = { ...orderTo(''), id: '7', remitterAccount: payer };
  const last = { ...orderTo('EE38', '25.00'), id: '3', remitterAccount: { ...payer, accountNumber: 'EE2' } };
  expect(withPicked(filled, { filled, picked: last })).toMatchObject({
    id: '7',
    remitterAccount: payer,
    beneficiaryAccount: { accountNumber: 'EE38' },
    amount: { value: '25.00' },
  });
});
