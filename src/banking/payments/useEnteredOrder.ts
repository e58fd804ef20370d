// "Pay" enters the payment at the bank, where it waits for its confirmation, whatever becomes of the form.
import { useState } from 'react';
import { phoneTime } from '@/core/clock';
import { Events } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { isDecidedHere } from '@/core/graphql/unanswered';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { findEntered, type SentOrder } from './enteredPayments';
import { type EnterOptions, initiatePaymentOrder } from './paymentApi';
import { toLists } from './paymentLists';
import { GetUnconfirmedPaymentsDocument } from './paymentLists.generated';

export type EnteredOrder = ReturnType<typeof useEnteredOrder>;

/** Whether another than `id` seems to wait that one of these tries has entered. It may be somebody else's: never cancel it. */
const anotherWaits = async (bank: Bank, tries: SentOrder[], id?: string) => {
  if (tries.length === 0) return false;
  // The order that pays a failed e-invoice may be one like any other.
  const likeAny = tries.map(({ order, since }) => ({ order: { ...order, clazz: undefined }, since }));
  const found = await findEntered(bank, ...tries, ...likeAny);
  return found === undefined || (found !== false && found.id !== id);
};

/** The order that the form has entered: `enteredId` for as long as it waits. */
export const useEnteredOrder = (isFormShown: boolean) => {
  const { showErrorMessage } = useErrorMessages();
  const [id, setId] = useState<string>();
  const [unanswered, setUnanswered] = useState<SentOrder[]>([]);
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
  const enteredId = isGone ? undefined : id;

  /** Call before another is entered. Fails once where the user may not know that somebody else has paid this one. */
  const checkGone = () => {
    if (!isGone || isDecidedHere(`payment ${id}`)) return undefined;
    setId(undefined);
    return failure('refused', 'paymentConfirmForm.madeMeanwhile');
  };

  /** Enters the order, or changes the one that waits already: no second one is left unconfirmed. */
  const enter = async (
    bank: Bank,
    given: PaymentOrder,
    { waitingId = enteredId, instrument, onMade }: EnterOptions = {},
  ) => {
    // That one hasn't failed, whatever it pays.
    const order = waitingId ? { ...given, id: waitingId, status: undefined } : given;
    const since = phoneTime();
    const outcome = await initiatePaymentOrder(bank, order, {
      instrument,
      waitingId: waitingId ?? id,
      onMade: (created) => {
        setId(created.id);
        return onMade?.(created);
      },
    });
    if (outcome.ok) {
      setUnanswered([]);
      if (!waitingId && (await anotherWaits(bank, unanswered, outcome.data.id)))
        showErrorMessage('paymentForm.replacedStays');
    } else if (outcome.error.kind !== 'refused') setUnanswered([...unanswered, { order, since }]);
    return outcome;
  };

  return {
    enteredId,
    checkGone,
    enter,
    /** What was sent without an answer. */
    unanswered: unanswered.map(({ order }) => order),
    mayWait: (bank: Bank) => anotherWaits(bank, unanswered),
  };
};
