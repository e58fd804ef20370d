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
  /** The last try whose answer got lost, and when it was sent. */
  const [unanswered, setUnanswered] = useState<{ order: PaymentOrder; since: number }>();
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

  const enteredId = isGone ? undefined : id;

  /** Also where its answer got lost. False if there is none, undefined if the bank can't say. */
  const findEnteredId = async (bank: Bank) => {
    if (enteredId || !unanswered) return enteredId ?? false;
    const found = await findEntered(bank, unanswered.order, unanswered.since);
    if (!found) return found;
    setId(found.id);
    return found.id;
  };

  return {
    enteredId,
    goneId: isGone ? id : undefined,
    setEnteredId: setId,
    findEnteredId,
    unanswered,
    setUnanswered,
    checkGone,
  };
};
