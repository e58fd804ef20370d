// "Pay" enters the payment at the bank, where it waits for its confirmation, whatever becomes of the form.
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { deleteFailedOperations, deletePayments } from '@/banking/payments/paymentApi';
import { GetUnconfirmedPaymentsDocument } from '@/banking/payments/paymentLists.generated';
import { reloadPayments } from '@/banking/payments/useUnconfirmedPayments';
import { Events } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';

/** The id of the order that the form has entered, for as long as it waits. */
export const useEnteredOrder = () => {
  const [id, setId] = useState<string>();
  const isFocused = useIsFocused();
  const { data: waiting } = useBankQuery(GetUnconfirmedPaymentsDocument, {
    skip: id === undefined || !isFocused,
    reloadOn: [Events.RELOAD_PAYMENTS],
    allowPartial: true,
    select: ({ getUnconfirmedPayments: lists }) => lists?.unconfirmedPayments?.map((payment) => payment.id),
  });
  const isGone = id !== undefined && waiting !== undefined && !waiting.includes(id);
  return { enteredId: isGone ? undefined : id, setEnteredId: setId };
};

export interface Replaced {
  waitingId?: string;
  failedId?: string;
}

/** Once another payment has taken their place. Resolves with whether both are gone. */
export const cancelReplaced = async ({ waitingId, failedId }: Replaced) => {
  const outcomes = await Promise.all([
    waitingId && deletePayments([waitingId]),
    failedId && deleteFailedOperations([failedId]),
  ]);
  await reloadPayments();
  return outcomes.every((outcome) => !outcome || outcome.ok);
};
