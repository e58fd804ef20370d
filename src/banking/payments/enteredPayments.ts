// Which payments the bank has, for changes whose answer gets lost: a payment is recognised by its terms, unless it was
// listed before.
import { phoneTime } from '@/core/clock';
import type { Bank } from '@/core/graphql/bank';
import type { Outcome } from '@/core/graphql/request';
import { noteListed } from '@/core/graphql/unanswered';
import { onSignOut } from '@/core/store/onSignOut';
import type { InitiatedOrder, PaymentOrder } from '@/core/store/paymentOrder';
import { type ListedPayment, type PaymentLists, toLists } from './paymentLists';
import { GetUnconfirmedPaymentsDocument } from './paymentLists.generated';
import { nameOfPayment } from './paymentRecords';
import { hasSameTerms } from './paymentTerms';

/** When each was first listed. Undefined before the lists have been loaded. */
let firstListedAt: Map<string, number> | undefined;
onSignOut(() => {
  firstListedAt = undefined;
});

type ListKind = keyof Pick<
  PaymentLists,
  'paymentsWaitingForUserApproval' | 'paymentsWaitingForOthers' | 'confirmedFuturePayments'
>;

/** Call whenever the lists have been loaded. */
export const noteLists = (lists: Pick<PaymentLists, ListKind | 'missing'>) => {
  // What hasn't come isn't gone.
  if (lists.missing.length > 0) return;
  const { paymentsWaitingForUserApproval, paymentsWaitingForOthers, confirmedFuturePayments } = lists;
  const now = phoneTime();
  firstListedAt ??= new Map();
  for (const { id } of [...paymentsWaitingForUserApproval, ...paymentsWaitingForOthers])
    if (!firstListedAt.has(id)) firstListedAt.set(id, now);

  const taken = (payment: ListedPayment) => ({
    id: `taken ${payment.id}`,
    terms: nameOfPayment(payment).terms,
  });
  const signed = paymentsWaitingForOthers.filter(({ state }) => state?.signedByName);
  noteListed([...signed, ...confirmedFuturePayments].map(taken));
};

/** The payment that an earlier try to enter this one has made, if it waits for its confirmation. */
export const findEntered = async (
  bank: Bank,
  order: PaymentOrder,
  since: number,
): Promise<Outcome<{ draft: InitiatedOrder | undefined }>> => {
  const waiting = await bank.query(GetUnconfirmedPaymentsDocument, {
    select: (data) => toLists(data).singles,
    allowPartial: true,
  });
  if (!waiting.ok) return waiting;
  const isNew = ({ id }: ListedPayment) => (firstListedAt?.get(id) ?? since) >= since;
  const draft = waiting.data.find((payment) => isNew(payment) && hasSameTerms(order, payment));
  return { ok: true, data: { draft: draft && { ...order, ...draft } } };
};
