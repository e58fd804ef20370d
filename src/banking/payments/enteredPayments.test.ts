// What the bank's lists say of a payment whose answer got lost.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { phoneTime } from '@/core/clock';
import { directBank } from '@/core/graphql/bank';
import * as client from '@/core/graphql/client';
import { beginDoubts, findEarlier, forgetAllDoubts } from '@/core/graphql/doubts';
import { failure } from '@/core/graphql/request';
import { beginWait } from '@/core/network/waits';
import { findEntered, noteLists } from './enteredPayments';
import { toListedPayment } from './paymentLists';
import { nameOfPayment } from './paymentRecords';

beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-20T12:00:00Z') }));
afterEach(() => {
  forgetAllDoubts();
  vi.useRealTimers();
});

const sent = {
  amount: { value: '5.00', currency: 'EUR' },
  remitterAccount: { accountNumber: 'EE1', currency: 'EUR' },
  beneficiaryAccount: { accountNumber: 'EE2', currency: 'EUR' },
  dueDate: '2026-03-21',
};
const payment = { ...toListedPayment({ id: '1', ...sent }), isPartial: false, sellerContract: undefined };
const noLists = {
  isWhole: true,
  paymentsWaitingForUserApproval: [],
  paymentsWaitingForOthers: [],
  confirmedFuturePayments: [],
};

test.each([
  { what: 'gone before its day has been cancelled', isAsked: false },
  { what: 'gone on its day has been made', today: '2026-03-21', isAsked: true },
  {
    what: 'gone on the day of its value has been made',
    dueDate: '2026-03-25',
    today: '2026-03-21',
    isAsked: true,
  },
  { what: 'that the bank couldn’t list isn’t gone', isWhole: false, isAsked: true },
])('a payment without an answer $what', ({ dueDate, today = '2026-03-20', isWhole = true, isAsked }) => {
  const pays = [nameOfPayment(payment)];
  const request = { records: [], customerNumber: '', pays };
  const outcome = failure('unknown');
  const lost = { ...request, key: 'confirm', wait: beginWait(), ending: Promise.resolve(outcome), outcome };
  beginDoubts({ ...lost, does: 'conclude', records: ['payment 1'] }, () => undefined);

  const taken = { ...payment, ...(dueDate && { dueDate, valueDate: '2026-03-21' }) };
  noteLists({ ...noLists, confirmedFuturePayments: [taken] });
  vi.setSystemTime(`${today}T12:00:00Z`);
  noteLists({ ...noLists, isWhole });
  expect(findEarlier({ ...request, key: 'enter', does: 'draft' }) !== undefined).toBe(isAsked);
});

test.each([
  { what: 'was there before', isWhole: true },
  { what: 'was there before, in lists without others', isWhole: false },
])('an equal payment that $what, or pays an e-invoice, is another', async ({ isWhole }) => {
  noteLists({ ...noLists, isWhole, paymentsWaitingForUserApproval: [payment] });
  vi.setSystemTime('2026-03-21T12:00:00Z');
  const since = phoneTime();
  const others = [
    { ...sent, id: 'dearer', amount: { value: '6.00', currency: 'EUR' } },
    { ...sent, id: 'of an earlier day', dueDate: '2026-03-20' },
    { ...sent, id: 'of an e-invoice', clazz: 'EBILL' },
  ];
  const find = async (...ids: string[]) => {
    const unconfirmedPayments = [...others, ...ids.map((id) => ({ ...sent, id }))];
    const data = { getUnconfirmedPayments: { unconfirmedPayments, jointPayments: [] } };
    vi.spyOn(client, 'sendToBank').mockResolvedValue(Object({ data }));
    return findEntered(directBank, { order: payment, since });
  };
  expect(await find('1')).toBe(false);
  expect(await find('1', '2')).toMatchObject({ id: '2' });
});
