import { deleteFailedOperations, deletePayments } from '@/banking/payments/paymentApi';
import { reloadPayments } from '@/banking/payments/useUnconfirmedPayments';
import type { Bank } from '@/core/graphql/bank';

export interface Replaced {
  waitingId?: string;
  /** One that was sent without an answer. */
  mayAnotherWait: boolean;
  failedId?: string;
}

/** Once another payment has taken their place. Resolves with whether none is left. */
export const cancelReplaced = async (bank: Bank, { waitingId, failedId, mayAnotherWait }: Replaced) => {
  const outcomes = await Promise.all([
    waitingId && deletePayments(bank, [waitingId]),
    failedId && deleteFailedOperations(bank, [failedId]),
  ]);
  await reloadPayments();
  return outcomes.every((outcome) => !outcome || outcome.ok) && !mayAnotherWait;
};
