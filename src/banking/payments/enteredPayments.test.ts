// Looks in the bank's lists for a payment whose answer got lost.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { phoneTime } from '@/core/clock';
import { directBank } from '@/core/graphql/bank';
import * as client from '@/core/graphql/client';
import { findEntered, noteLists } from './enteredPayments';
import { toListedPayment } from './paymentLists';

// What is found depends on when a payment was first listed and when the order was sent, so the
// tests set the clock themselves.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-20T12:00:00Z') }));
afterEach(() => {
  vi.useRealTimers();
});

/**
 * The terms shared by the sent order and the bank's payments.
 */
const sent = {
  amount: { value: '5.00', currency: 'EUR' },
  remitterAccount: { accountNumber: 'EE1', currency: 'EUR' },
  beneficiaryAccount: { accountNumber: 'EE2', currency: 'EUR' },
  dueDate: '2026-03-21',
};
const payment = { ...toListedPayment({ id: '1', ...sent }), isPartial: false, sellerContract: undefined };
test('a payment without an answer isn’t mistaken for an earlier one, or for an e-invoice’s', async () => {
  // Payment 1 is noted on 20 March, a day before the order is sent.
  noteLists({ paymentsWaitingForUserApproval: [payment], paymentsWaitingForOthers: [] });
  vi.setSystemTime('2026-03-21T12:00:00Z');
  const sentAt = phoneTime();
  // Each differs from the sent order in one thing. None has been noted before, so its age alone
  // wouldn't rule it out.
  const others = [
    { ...sent, id: 'dearer', amount: { value: '6.00', currency: 'EUR' } },
    { ...sent, id: 'of an earlier day', dueDate: '2026-03-20' },
    { ...sent, id: 'of an e-invoice', clazz: 'EBILL' },
  ];
  // Has the bank list the three others first, then equal payments with the given ids.
  const find = async (...ids: string[]) => {
    const unconfirmedPayments = [...others, ...ids.map((id) => ({ ...sent, id }))];
    const data = { getUnconfirmedPayments: { unconfirmedPayments, jointPayments: [] } };
    vi.spyOn(client, 'sendToBank').mockResolvedValue(Object({ data }));
    return findEntered(directBank, payment, sentAt);
  };
  // Equal, but listed before the sending.
  expect(await find('1')).toBe(false);
  // Payment 2 is new to the lists, so it is the one.
  expect(await find('1', '2')).toMatchObject({ id: '2' });
});
