import { cancelPayment, deleteFailedOperations } from '@/banking/payments/paymentApi';
import { type ListedPayment, listKeyOf } from '@/banking/payments/paymentLists';
import type { BatchResult } from '@/banking/payments/paymentRecords';
import type { Bank } from '@/core/graphql/bank';
import { isFailure, type Outcome } from '@/core/graphql/request';

type Deletion = { keys: string[]; outcome: Outcome<BatchResult[]> };

const resultsOf = ({ keys, outcome }: Deletion): BatchResult[] =>
  outcome.ok
    ? outcome.data
    : keys.map((id) => ({ id, status: 'ERROR', errorText: outcome.error.message ?? null }));

/** A standing order's payments share its id, so each is deleted by its day. All others take one request. */
export const deleteFailed = async (
  bank: Bank,
  payments: ListedPayment[],
): Promise<Outcome<BatchResult[]>> => {
  const ofOrders = payments.filter((payment) => listKeyOf(payment) !== payment.id);
  const others = payments.filter((payment) => !ofOrders.includes(payment)).map(({ id }) => id);

  const deleteByDay = async (payment: ListedPayment): Promise<Deletion> => {
    const outcome = await cancelPayment(bank, payment);
    return { keys: [listKeyOf(payment)], outcome: outcome.ok ? { ok: true, data: [] } : outcome };
  };
  const deleteOthers = async () => ({ keys: others, outcome: await deleteFailedOperations(bank, others) });
  // At once: whoever leaves after the first answer would otherwise hear "done" of requests that are never sent.
  const deletions = await Promise.all([
    ...ofOrders.map(deleteByDay),
    ...(others.length > 0 ? [deleteOthers()] : []),
  ]);

  const failures = deletions.map(({ outcome }) => outcome).filter(isFailure);
  const unclear = failures.find(({ error }) => error.kind === 'unknown' || error.kind === 'dropped');
  const [failure] = failures.length === deletions.length ? failures : [];
  return unclear ?? failure ?? { ok: true, data: deletions.flatMap(resultsOf) };
};
