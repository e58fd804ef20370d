// Finds a payment whose answer got lost: the bank lists one with the same terms, which wasn't listed before.

import { findDecision } from '@/core/changes/sentChanges';
import { phoneTime } from '@/core/clock';
import type { BankReader } from '@/core/graphql/bank';
import { onSignOut } from '@/core/store/onSignOut';
import type { InitiatedOrder, PaymentOrder } from '@/core/store/paymentOrder';
import { type PaymentLists, readLists } from './paymentLists';
import { isAutomated } from './paymentRecords';
import { hasSameTerms } from './paymentTerms';

/** When the lists have first shown each payment that waits for its confirmation. */
const firstListedAt = new Map<string, number>();
onSignOut(() => firstListedAt.clear());

/** Call once the bank has said which payment it has entered: that one belongs to no lost answer. */
export const noteEntered = (id: string) => void firstListedAt.set(id, 0);

/** Call whenever the lists have been loaded. */
export const noteLists = (
  lists: Pick<PaymentLists, 'paymentsWaitingForUserApproval' | 'paymentsWaitingForOthers'>,
) => {
  for (const { id } of [...lists.paymentsWaitingForUserApproval, ...lists.paymentsWaitingForOthers])
    if (!firstListedAt.has(id)) firstListedAt.set(id, phoneTime());
};

/** Finds the payment sent at that time, if it waits unconfirmed. False if not, undefined if the bank can't tell. */
export const findEntered = async (
  bank: BankReader,
  order: PaymentOrder,
  sentAt: number,
): Promise<InitiatedOrder | false | undefined> => {
  const waiting = await readLists(bank);
  if (!waiting.ok) return undefined;
  const { singles = [], hasAllUnconfirmed } = waiting.data;
  const draft = singles.find(
    (payment) =>
      (firstListedAt.get(payment.id) ?? sentAt) >= sentAt &&
      hasSameTerms(order, payment) &&
      // An equal payment isn't this one if the user has confirmed or cancelled it, its day is earlier, or only one
      // of the two pays an e-invoice or a standing order.
      !findDecision(`payment ${payment.id}`) &&
      payment.dueDate >= order.dueDate &&
      isAutomated(order) === isAutomated(payment),
  );
  if (draft) return { ...order, ...draft };
  return hasAllUnconfirmed ? false : undefined;
};
