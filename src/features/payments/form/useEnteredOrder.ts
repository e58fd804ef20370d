// "Pay" enters the payment at the bank, where it waits for its confirmation, whatever becomes of the form.
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { deleteFailedOperations, deletePayments } from '@/banking/payments/paymentApi';
import { GetUnconfirmedPaymentsDocument } from '@/banking/payments/paymentLists.generated';
import { reloadPayments } from '@/banking/payments/useUnconfirmedPayments';
import { Events } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { useBankQuery } from '@/core/graphql/useBankQuery';

/** The id of the order that the form has entered: `enteredId` for as long as it waits, then `goneId`. */
export const useEnteredOrder = () => {
  const [id, setId] = useState<string>();
  const isFocused = useIsFocused();
  const list = useBankQuery(GetUnconfirmedPaymentsDocument, {
    skip: id === undefined || !isFocused,
    reloadOn: [Events.RELOAD_PAYMENTS],
    allowPartial: true,
    select: ({ getUnconfirmedPayments: lists }) => lists?.unconfirmedPayments?.map((payment) => payment.id),
  });
  // Until it has loaded anew, the list may be older than the order.
  const isLoaded = !list.loading && !list.error;
  const isGone = id !== undefined && isLoaded && list.data?.includes(id) === false;
  return { enteredId: isGone ? undefined : id, goneId: isGone ? id : undefined, setEnteredId: setId };
};

export interface Replaced {
  waitingId?: string;
  failedId?: string;
}

/** Once another payment has taken their place. Resolves with whether both are gone. */
export const cancelReplaced = async (bank: Bank, { waitingId, failedId }: Replaced) => {
  const outcomes = await Promise.all([
    waitingId && deletePayments(bank, [waitingId]),
    failedId && deleteFailedOperations(bank, [failedId]),
  ]);
  await reloadPayments();
  return outcomes.every((outcome) => !outcome || outcome.ok);
};
