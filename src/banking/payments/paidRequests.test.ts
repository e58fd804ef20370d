import { beforeEach, expect, test } from 'vitest';
import { directBank } from '@/core/graphql/bank';
import { createEmptyOrder } from './orderModel';
import {
  countAsPaid,
  countAsUnpaid,
  isPaidByAnother,
  isRequestPaid,
  rememberRequestedOrder,
} from './paidRequests';

beforeEach(() => localStorage.clear());

const order = (id: string) => ({ ...createEmptyOrder(null), id });

test('a request to pay is paid by one order, whatever becomes of another', async () => {
  const isPaid = (own?: string) => isRequestPaid(directBank, 'request', own);
  for (const id of ['first', 'second']) await rememberRequestedOrder('request', id);
  expect(await isPaid()).toBe(false);

  await countAsPaid([order('of no request'), order('first')]);
  expect([await isPaid(), await isPaid('first'), await isPaid('second')]).toEqual([true, false, true]);
  expect(await isPaidByAnother(directBank, order('first'))).toBe(false);
  expect(await isPaidByAnother(directBank, order('second'))).toBe(true);
  expect(await isPaidByAnother(directBank, order('of no request'))).toBe(false);

  const takeBack = await countAsPaid([order('second')]);
  await takeBack();
  await countAsUnpaid(['of no request', 'second']);
  expect(await isPaid()).toBe(true);
  await countAsUnpaid(['first']);
  expect(await isPaid()).toBe(false);
});
