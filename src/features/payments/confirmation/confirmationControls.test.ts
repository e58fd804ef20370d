/*
 * Tests which buttons a payment gets on its confirmation screen, one table row for each case. A
 * row's changes are laid over an order that may be both approved and cancelled, and its last
 * column names the expected buttons in the order `confirmationControls` returns them.
 */
import { expect, test } from 'vitest';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { emptyAccount } from '@/core/store/profileRecords';
import { confirmationControls } from './confirmationControls';

const account = { ...emptyAccount, accountNumber: 'EE1', currency: 'EUR' };
/**
 * EE2 is not in the profile, which holds EE1 alone, so neither `change` nor `newPayment` is
 * expected for it.
 */
const fromCard = { remitterAccount: { accountNumber: 'EE2', currency: 'EUR' } };
const confirmed = { status: 'OPERATION_WAITING', availableActions: ['CANCEL'] };

const listed = { fromMainView: true };
const waiting = { ...listed, canBeChanged: true };

test.each<[string, Partial<PaymentOrder>, typeof waiting | typeof listed | undefined, string]>([
  ['has just been entered', {}, undefined, 'confirm putOnHold cancel'],
  ['only others may confirm', { availableActions: ['CANCEL'] }, undefined, 'save cancel'],
  ['pays an e-invoice', { clazz: 'EBILL' }, undefined, 'confirm cancel'],
  ['waits', {}, waiting, 'confirm change cancel'],
  ['waits, and comes from a card', fromCard, waiting, 'confirm cancel'],
  ['may only be looked at', { availableActions: [] }, waiting, ''],
  ['is confirmed for a later day', confirmed, listed, 'newPayment cancel'],
  ['is confirmed, and could not be read whole', { ...confirmed, lacksTerms: true }, listed, 'cancel'],
  ['is confirmed, and comes from a card', { ...confirmed, ...fromCard }, listed, 'cancel'],
  ['is being made', { ...confirmed, status: 'OPERATION_BLOCKED' }, listed, 'newPayment'],
  ['a standing order will make', { ...confirmed, clazz: 'STANDING_ORDER' }, listed, ''],
  ['is made for a standing order', { clazz: 'STANDING_ORDER' }, undefined, 'confirm putOnHold cancel'],
])('a payment that %s', (_, changes, params, buttons) => {
  // The row's changes come last, so its `availableActions` replace the default pair instead of
  // adding to it.
  const order = { ...createEmptyOrder(account), availableActions: ['APPROVE', 'CANCEL'], ...changes };
  // `cancelAsPill` can be true with no button shown, as in the "may only be looked at" row, so it
  // is kept out of the names.
  const { cancelAsPill: __, ...shown } = confirmationControls(
    order,
    { id: '', ...params },
    { accounts: [account] },
    'Kadri',
  );
  const names = Object.entries(shown).flatMap(([name, isShown]) => (isShown ? name : []));
  expect(names.join(' ')).toBe(buttons);
});
