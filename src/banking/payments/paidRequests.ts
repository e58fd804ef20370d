// Which requests to pay have been paid on this phone. A request counts as paid by its order, whichever screen confirms
// that. The marks outlast a sign-out, so they are digests.
import { byteArrayToBase64Url } from '@/core/base64';
import { getItemData, getParsedItem, removeItemData, setItemData } from '@/core/storage';
import { getState } from '@/core/store/store';
import { sha256 } from '@/platform/cryptography';

/** Somebody else may pay the same request on the same phone. */
const markOf = async (kind: 'paid-request' | 'requested-order', id: string) => {
  const payer = getState().profile.agreements[0]?.authenticatedUserCode ?? '';
  return `${kind}:${byteArrayToBase64Url(await sha256(`${payer} ${id}`))}`;
};

export const isRequestPaid = async (request: string) =>
  (await getItemData(await markOf('paid-request', request))) !== null;

/** Call once the bank has created the order that pays the request. */
export const rememberRequestedOrder = async (request: string, order: string) =>
  setItemData(await markOf('requested-order', order), await markOf('paid-request', request));

const read = (key: string) => getParsedItem<string>(key).catch(() => null);

/**
 * Call before these orders are confirmed: from then on, the requests that they pay count as paid. Returns the function
 * that takes this back, for when nothing was paid.
 */
export const countAsPaid = async (orders: string[]) => {
  const marks: string[] = [];
  for (const order of orders) {
    const payment = await markOf('requested-order', order);
    const mark = await read(payment);
    if (!mark || (await read(mark))) continue;
    marks.push(mark);
    await setItemData(mark, payment);
  }
  return () => Promise.all(marks.map(removeItemData));
};

interface Cancellation {
  id: string;
  errorText: string | null;
}

/** Call once these orders have been cancelled: the requests that they were to pay can be paid again. */
export const countAsUnpaid = async (orders: Cancellation[]) => {
  for (const { id, errorText } of orders) {
    const payment = await markOf('requested-order', id);
    const mark = errorText ? null : await read(payment);
    // Another order may have paid the same request.
    if (mark && (await read(mark)) === payment) await removeItemData(mark);
  }
};
