/*
 * Follows requests to pay from the order made for them, through being counted as paid, to a
 * refusal or cancellation that frees them again. The marks in storage link orders to requests, so
 * each case must remember its orders before it counts them as paid.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { directBank } from '@/core/graphql/bank';
import * as client from '@/core/graphql/client';
import { createEmptyOrder } from './orderModel';
import {
  countAsPaid,
  countAsUnpaid,
  isPaidByAnother,
  isRequestPaid,
  rememberRequestedOrder,
} from './paidRequests';
import { deletePayments } from './paymentApi';

// The module's `tries` outlives this, but `countAsPaid` starts a new set for a request that has no
// mark.
beforeEach(() => localStorage.clear());

const order = (id: string) => ({ ...createEmptyOrder(null), id });

test('a request to pay is paid by one order, whatever becomes of another', async () => {
  // No day is remembered for these payments, so the answer comes from storage alone, without
  // asking the bank for its lists.
  const isPaid = (own?: string) => isRequestPaid(directBank, 'request', own);
  for (const id of ['first', 'second']) await rememberRequestedOrder('request', id);
  expect(await isPaid()).toBe(false);

  await countAsPaid([order('of no request'), order('first')]);
  expect([await isPaid(), await isPaid('first'), await isPaid('second')]).toEqual([true, false, true]);
  expect(await isPaidByAnother(directBank, order('first'))).toBe(false);
  expect(await isPaidByAnother(directBank, order('second'))).toBe(true);
  expect(await isPaidByAnother(directBank, order('of no request'))).toBe(false);

  // The second order joins the tries for a request that the first has paid. Taking it back removes
  // only its own try, so the mark stays.
  const takeBack = await countAsPaid([order('second')]);
  await takeBack();
  await countAsUnpaid(['of no request', 'second']);
  expect(await isPaid()).toBe(true);
  await countAsUnpaid(['first']);
  expect(await isPaid()).toBe(false);
});

test('a request stays paid until each of two tries to pay it is refused, in either order', async () => {
  await rememberRequestedOrder('request', 'order');
  for (const [first, last] of [
    [0, 1],
    [1, 0],
  ] as const) {
    // The second call finds the mark already set and only adds its try, so the mark goes with the
    // last of the two.
    const tries = [await countAsPaid([order('order')]), await countAsPaid([order('order')])] as const;
    await tries[first]();
    expect(await isRequestPaid(directBank, 'request')).toBe(true);
    await tries[last]();
    expect(await isRequestPaid(directBank, 'request')).toBe(false);
  }
});

// An order absent from the results counts as cancelled, as "a" does in the second row. Only one
// with an error stays paid.
test.each([
  { what: 'both', results: [], paid: [false, false] },
  { what: 'one', results: [{ id: 'b', status: 'ERROR', errorText: null }], paid: [false, true] },
  {
    what: 'one, and says so',
    results: [
      { id: 'a', status: 'OK', errorText: null },
      { id: 'b', status: null, errorText: 'It has been paid.' },
    ],
    paid: [false, true],
  },
])('of two requests whose payments are cancelled, the bank cancels $what', async ({ results, paid }) => {
  const ids = ['a', 'b'];
  for (const id of ids) await rememberRequestedOrder(`request ${id}`, id);
  await countAsPaid(ids.map(order));
  vi.spyOn(client, 'sendToBank').mockResolvedValue(Object({ data: { deletePayments: results } }));
  expect(await deletePayments(directBank, ids)).toMatchObject({ ok: true });
  expect(await Promise.all(ids.map((id) => isRequestPaid(directBank, `request ${id}`)))).toEqual(paid);
});
