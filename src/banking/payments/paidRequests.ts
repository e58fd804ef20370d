// Which requests to pay have been paid on this phone. A request counts as paid by its order, whichever screen confirms
// that. The marks outlast a sign-out, so they are digests.
import { byteArrayToBase64Url } from '@/core/base64';
import { nowInModelFormat } from '@/core/dates';
import type { Bank } from '@/core/graphql/bank';
import { selectCustomerNumber } from '@/core/graphql/request';
import { getParsedItem, removeItemData, setItemData } from '@/core/storage';
import type { InitiatedOrder, PaymentOrder } from '@/core/store/paymentOrder';
import { getState } from '@/core/store/store';
import { sha256 } from '@/platform/cryptography';
import { toLists } from './paymentLists';
import { GetUnconfirmedPaymentsDocument } from './paymentLists.generated';
import { termsOf } from './paymentTerms';

/** Somebody else may pay the same request on the same phone. */
type Mark =
  'paid-request' | 'requested-order' | 'requested-terms' | 'payment-day' | 'urgent-payment' | 'sent-payment';
export const markOf = async (kind: Mark, id: string) => {
  const payer = getState().profile.agreements[0]?.authenticatedUserCode ?? '';
  return `${kind}:${byteArrayToBase64Url(await sha256(`${payer} ${id}`))}`;
};

/** Call once the bank has created the order that pays the request. */
export const rememberRequestedOrder = async (request: string, order: string) =>
  setItemData(await markOf('requested-order', order), await markOf('paid-request', request));

/** Call when the bank has not said which order it has created for the request: the next one like it is. */
export const rememberRequestedTerms = async (request: string, order: PaymentOrder) =>
  setItemData(await markOf('requested-terms', termsOf(order)), await markOf('paid-request', request));

const read = (key: string) => getParsedItem<string>(key).catch(() => null);

/** Call once the bank has created an order that pays a failed one anew. Nothing changes while that counts as paid. */
export const passRequestOn = async (failed: string, order: string) => {
  const payment = await markOf('requested-order', failed);
  const request = await read(payment);
  if (request && (await read(request)) !== payment)
    await setItemData(await markOf('requested-order', order), request);
};

const findRequestOf = async (order: InitiatedOrder) => {
  const payment = await markOf('requested-order', order.id);
  const unnamed = await markOf('requested-terms', termsOf(order));
  const request = (await read(payment)) ?? (await read(unnamed));
  if (request) await setItemData(payment, request);
  await removeItemData(unnamed);
  return { payment, request };
};

/** Only the customer who pays has the payment in their lists. */
const dayMarkOf = (payment: string, customerNumber = selectCustomerNumber(getState())) =>
  markOf('payment-day', `${payment} ${customerNumber}`);

/** Whether a payment for a later day is in no list any more: it has been cancelled, here or in the internet bank. */
const isCancelled = async (bank: Bank, payment: string) => {
  const day = await read(await dayMarkOf(payment));
  if (!day || day <= nowInModelFormat()) return false;
  const lists = await bank.query(GetUnconfirmedPaymentsDocument, {
    select: (data) => {
      const { singles = [], awaiting = [] } = toLists(data);
      return [...singles, ...awaiting];
    },
  });
  if (!lists.ok) return false;
  const waiting = await Promise.all(lists.data.map(({ id }) => markOf('requested-order', id)));
  return !waiting.includes(payment);
};

/** The payment that has paid the request, if that hasn't been cancelled. */
const findPayment = async (bank: Bank, mark: string) => {
  const payment = await read(mark);
  if (!payment || !(await isCancelled(bank, payment))) return payment;
  await removeItemData(mark);
  return null;
};

/** By another payment than `own`, which the user may still change. */
export const isRequestPaid = async (bank: Bank, request: string, own = '') => {
  const payment = await findPayment(bank, await markOf('paid-request', request));
  return payment !== null && payment !== (await markOf('requested-order', own));
};

/** Call once the request has been paid in the internet bank, which names no order. */
export const countPaidAbroad = async (request: string) =>
  setItemData(await markOf('paid-request', request), 'abroad');

/** Whether the request that the order was to pay has been paid by another one meanwhile, or one `beside` it is to pay it. */
export const isPaidByAnother = async (
  bank: Bank,
  { id }: Pick<InitiatedOrder, 'id'>,
  beside: Pick<InitiatedOrder, 'id'>[] = [],
) => {
  const own = await markOf('requested-order', id);
  const mark = await read(own);
  if (!mark) return false;
  const payment = await findPayment(bank, mark);
  if (payment && payment !== own) return true;
  const others = beside.filter((other) => other.id !== id);
  const marks = await Promise.all(
    others.map(async (other) => read(await markOf('requested-order', other.id))),
  );
  return marks.includes(mark);
};

/** The tries to pay each request, but for those by which nothing was paid. */
const tries = new Map<string, Set<symbol>>();

/**
 * Call before these orders are confirmed: from then on, the requests that they pay count as paid. Returns the function
 * that takes this back, for those that weren't paid: another try may have paid them all the same.
 */
export const countAsPaid = async (orders: InitiatedOrder[]) => {
  const thisTry = Symbol();
  const marks = new Map<string, string>();
  for (const order of orders) {
    const { payment, request: mark } = await findRequestOf(order);
    if (!mark) continue;
    marks.set(order.id, mark);
    if (!(await read(mark))) {
      tries.set(mark, new Set());
      await setItemData(mark, payment);
    }
    tries.get(mark)?.add(thisTry);
  }
  return async (unpaid: Pick<InitiatedOrder, 'id'>[] = orders) => {
    for (const { id } of unpaid) {
      const mark = marks.get(id) ?? '';
      const others = tries.get(mark);
      if (others?.delete(thisTry) && others.size === 0) await removeItemData(mark);
    }
  };
};

/**
 * Call once the bank will make these payments by itself: one that is in no list before its day has been cancelled. While
 * it lacks a signature, others may also give it another day, and make it. `customerNumber`: who pays, if the user may have
 * gone on to another customer.
 */
export const rememberDays = async (
  orders: Pick<InitiatedOrder, 'id' | 'dueDate'>[],
  customerNumber?: string,
) => {
  for (const { id, dueDate } of orders) {
    const payment = await markOf('requested-order', id);
    if (await read(payment)) await setItemData(await dayMarkOf(payment, customerNumber), dueDate);
  }
};

/** Call once these orders have been cancelled or refused: the requests that they were to pay can be paid again. */
export const countAsUnpaid = async (orders: string[]) => {
  for (const id of orders) {
    const payment = await markOf('requested-order', id);
    const mark = await read(payment);
    // Another order may have paid the same request.
    if (mark && (await read(mark)) === payment) await removeItemData(mark);
  }
};
