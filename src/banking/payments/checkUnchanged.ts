// What is confirmed is what was shown. Another phone may have changed a payment since.
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import type { Bank } from '@/core/graphql/bank';
import { failure, type Outcome } from '@/core/graphql/request';
import { type InitiatedOrder, setPaymentOrder } from '@/core/store/paymentOrder';
import { dispatch } from '@/core/store/store';
import { pausePresses } from '@/ui/navigation/unasked';
import { type ListedPayment, toListedPayment } from './paymentLists';
import { GetUnconfirmedPaymentsDocument, type GetUnconfirmedPaymentsQuery } from './paymentLists.generated';
import { hasSameTerms } from './paymentTerms';
import { reloadPayments } from './useUnconfirmedPayments';

const HAS_CHANGED = 'paymentConfirmForm.hasChanged';

const readLists = <Value>(bank: Bank, select: (data: GetUnconfirmedPaymentsQuery) => Value) =>
  bank.query(GetUnconfirmedPaymentsDocument, { select, allowPartial: true });

const showChange = async () => {
  await reloadPayments();
  pausePresses();
  return failure('refused', HAS_CHANGED);
};

/**
 * Fails when the bank holds one of these payments with other terms. They then replace what is shown, in the lists too.
 * A payment that no longer waits for a confirmation passes, and is in the result's `gone`.
 */
export const checkUnchanged = async <Order extends InitiatedOrder>(
  bank: Bank,
  shown: Order[],
): Promise<Outcome<{ gone: Order[]; waiting: ListedPayment[] }>> => {
  const outcome = await readLists(bank, (data) => data.getUnconfirmedPayments);
  if (!outcome.ok) return outcome;
  const { unconfirmedPayments, jointPayments } = outcome.data;
  const waiting = [...(unconfirmedPayments ?? []), ...(jointPayments ?? [])].map(toListedPayment);
  const changed = shown.flatMap((old) => {
    const current = waiting.find(({ id }) => id === old.id);
    return current && !hasSameTerms(old, current) ? { ...old, ...current } : [];
  });
  const isListed = ({ clazz }: Order) => (clazz === PaymentClass.JOINT ? jointPayments : unconfirmedPayments);
  const gone = shown.filter((old) => isListed(old) && !waiting.some(({ id }) => id === old.id));
  if (changed.length === 0) return { ok: true, data: { gone, waiting } };
  for (const payment of changed) dispatch(setPaymentOrder(payment));
  return showChange();
};

/** The same for a payment that the bank will make by itself. */
export const checkAwaitingUnchanged = async (bank: Bank, shown: ListedPayment): Promise<Outcome<unknown>> => {
  const outcome = await readLists(bank, (data) => data.getAwaitingOperationsV2);
  if (!outcome.ok) return outcome;
  const current = outcome.data.payments?.find(({ id }) => id === shown.id);
  return current && !hasSameTerms(shown, toListedPayment(current)) ? showChange() : outcome;
};

/** Small payments need no signature until they have added up. The next press signs. */
const showNeedOfSignature = (shown: InitiatedOrder[], waiting: ListedPayment[]) => {
  for (const old of shown) {
    const state = waiting.find(({ id }) => id === old.id)?.state;
    if (state?.PIN2Required && old.state?.PIN2Required === false)
      dispatch(setPaymentOrder({ ...old, state }));
  }
};

/**
 * The bank may have refused over terms that have changed meanwhile, also with "not signed", since a signature is for
 * the old ones. Says so then, beside the new terms.
 */
export const explainRefusal = async <Value>(
  bank: Bank,
  shown: InitiatedOrder[],
  outcome: Outcome<Value>,
): Promise<Outcome<Value>> => {
  if (outcome.ok || outcome.error.kind !== 'refused') return outcome;
  const current = await checkUnchanged(bank, shown);
  if (!current.ok) return current.error.message === HAS_CHANGED ? current : outcome;
  showNeedOfSignature(shown, current.data.waiting);
  return outcome;
};
