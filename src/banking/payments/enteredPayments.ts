// Which payments the bank has, for changes whose answer gets lost: a payment is recognised by its terms, unless it was
// listed before.
import { phoneTime } from '@/core/clock';
import type { BankReader } from '@/core/graphql/bank';
import { findEntry, isDecidedHere } from '@/core/graphql/sentChanges';
import { onSignOut } from '@/core/store/onSignOut';
import type { InitiatedOrder, PaymentOrder } from '@/core/store/paymentOrder';
import { type PaymentLists, readLists } from './paymentLists';
import { isAutomated } from './paymentRecords';
import { hasSameTerms } from './paymentTerms';

/** When the lists have first shown each payment that waits for its confirmation. */
const firstListedAt = new Map<string, number>();
onSignOut(() => firstListedAt.clear());

/** Call whenever the lists have been loaded. */
export const noteLists = (
  lists: Pick<PaymentLists, 'paymentsWaitingForUserApproval' | 'paymentsWaitingForOthers'>,
) => {
  for (const { id } of [...lists.paymentsWaitingForUserApproval, ...lists.paymentsWaitingForOthers])
    if (!firstListedAt.has(id)) firstListedAt.set(id, phoneTime());
};

/** The payment that was sent at that time without an answer, if it waits for its confirmation. */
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
      // Another is one whose entry was answered, or that has been confirmed, from an earlier day, or for an e-invoice.
      !findEntry(`payment ${payment.id}`) &&
      !isDecidedHere(`payment ${payment.id}`) &&
      payment.dueDate >= order.dueDate &&
      isAutomated(order) === isAutomated(payment),
  );
  if (draft) return { ...order, ...draft };
  return hasAllUnconfirmed ? false : undefined;
};
