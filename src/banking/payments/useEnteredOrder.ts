// "Pay" enters the payment at the bank, where it waits for its confirmation, whatever becomes of the form.
import { useState } from 'react';
import { Events } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { isDecidedHere } from '@/core/graphql/unanswered';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { findEntered } from './enteredPayments';
import { toLists } from './paymentLists';
import { GetUnconfirmedPaymentsDocument } from './paymentLists.generated';

export type EnteredOrder = ReturnType<typeof useEnteredOrder>;

/** The id of the order that the form has entered: `enteredId` for as long as it waits, then `goneId`. */
export const useEnteredOrder = (isFormShown: boolean) => {
  const [id, setId] = useState<string>();
  /** The tries whose answer got lost, and when they were sent. */
  const [unanswered, setUnanswered] = useState<{ order: PaymentOrder; since: number }[]>([]);
  const list = useBankQuery(GetUnconfirmedPaymentsDocument, {
    skip: id === undefined || !isFormShown,
    reloadOn: [Events.RELOAD_PAYMENTS],
    allowPartial: true,
    select: toLists,
  });
  // Until it has loaded anew, the list may be older than the order.
  const isLoaded = !list.loading && !list.error;
  const { hasAllUnconfirmed = false, singles = [] } = list.data ?? {};
  const isGone =
    id !== undefined && isLoaded && hasAllUnconfirmed && !singles.some((payment) => payment.id === id);

  /** Call before another is entered. Fails once where the user may not know that somebody else has paid this one. */
  const checkGone = () => {
    if (!isGone || isDecidedHere(`payment ${id}`)) return undefined;
    setId(undefined);
    return failure('refused', 'paymentConfirmForm.madeMeanwhile');
  };

  /** Whether one seems to wait that a try without an answer has entered. It may be somebody else's: never cancel it. */
  const mayWait = async (bank: Bank) => {
    // The order that pays a failed e-invoice may be one like any other.
    for (const { order, since } of unanswered)
      for (const clazz of new Set([order.clazz, undefined]))
        if ((await findEntered(bank, { ...order, clazz }, since)) !== false) return true;
    return false;
  };

  return {
    enteredId: isGone ? undefined : id,
    goneId: isGone ? id : undefined,
    setEnteredId: setId,
    mayWait,
    unanswered,
    setUnanswered,
    checkGone,
  };
};
