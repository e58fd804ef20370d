// Which payments the bank has, for changes whose answer gets lost: a payment is recognised by its terms, unless it was
// listed before.
import { nowInModelFormat } from '@/core/dates';
import type { Bank } from '@/core/graphql/bank';
import { isListedSince, noteListed } from '@/core/graphql/doubts';
import { findDraft, isDecidedHere } from '@/core/graphql/unanswered';
import type { InitiatedOrder, PaymentOrder } from '@/core/store/paymentOrder';
import { type ListedPayment, type PaymentLists, toLists } from './paymentLists';
import { GetUnconfirmedPaymentsDocument } from './paymentLists.generated';
import { isAutomated, nameOfPayment } from './paymentRecords';
import { hasSameTerms } from './paymentTerms';

type ListKind = keyof Pick<
  PaymentLists,
  'paymentsWaitingForUserApproval' | 'paymentsWaitingForOthers' | 'confirmedFuturePayments'
>;

/** When the payments that the bank has taken are to be made. Gone by then, they aren't cancelled. */
const days = new Map<string, string>();

/** Call whenever the lists have been loaded. */
export const noteLists = (lists: Pick<PaymentLists, ListKind | 'isWhole'>) => {
  const { paymentsWaitingForUserApproval, paymentsWaitingForOthers, confirmedFuturePayments } = lists;
  const taken = (payment: ListedPayment) => {
    const id = `taken ${payment.id}`;
    days.set(id, payment.valueDate || payment.dueDate);
    return { id, terms: nameOfPayment(payment).terms };
  };
  const signed = paymentsWaitingForOthers.filter(({ state }) => state?.signedByName);
  noteListed([
    ...[...paymentsWaitingForUserApproval, ...paymentsWaitingForOthers].map(({ id }) => ({ id })),
    ...[...signed, ...confirmedFuturePayments].map(taken),
    // What hasn't come isn't gone, and what is gone on its day has been made.
    ...[...days].filter(([, day]) => !lists.isWhole || day <= nowInModelFormat()).map(([id]) => ({ id })),
  ]);
};

/** A payment that was sent to the bank, and when. */
export interface SentOrder {
  order: PaymentOrder;
  since: number;
}

/** The payment that one of these tries has entered, if it waits for its confirmation. */
export const findEntered = async (
  bank: Bank,
  ...tries: SentOrder[]
): Promise<InitiatedOrder | false | undefined> => {
  const waiting = await bank.query(GetUnconfirmedPaymentsDocument, {
    select: toLists,
    allowPartial: true,
  });
  if (!waiting.ok) return undefined;
  const { singles = [], hasAllUnconfirmed } = waiting.data;
  for (const { order, since } of tries) {
    const draft = singles.find(
      (payment) =>
        isListedSince(payment.id, since) &&
        hasSameTerms(order, payment) &&
        // Another is one whose entry was answered, or that has been confirmed, from an earlier day, or for an e-invoice.
        !findDraft(`payment ${payment.id}`) &&
        !isDecidedHere(`payment ${payment.id}`) &&
        payment.dueDate >= order.dueDate &&
        isAutomated(order) === isAutomated(payment),
    );
    if (draft) return { ...order, ...draft };
  }
  return hasAllUnconfirmed ? false : undefined;
};
