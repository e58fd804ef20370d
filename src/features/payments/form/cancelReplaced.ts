import { deleteFailedOperations, deletePayments } from '@/banking/payments/paymentApi';
import type { EnteredOrder } from '@/banking/payments/useEnteredOrder';
import { reloadPayments } from '@/banking/payments/useUnconfirmedPayments';
import type { Bank } from '@/core/graphql/bank';

export interface Replaced {
  findWaitingId: EnteredOrder['findEnteredId'];
  failedId?: string;
}

/** Once another payment has taken their place. Resolves with whether both are gone. */
export const cancelReplaced = async (bank: Bank, { findWaitingId, failedId }: Replaced) => {
  const waitingId = await findWaitingId(bank);
  const outcomes = await Promise.all([
    waitingId && deletePayments(bank, [waitingId]),
    failedId && deleteFailedOperations(bank, [failedId]),
  ]);
  await reloadPayments();
  return waitingId !== undefined && outcomes.every((outcome) => !outcome || outcome.ok);
};
