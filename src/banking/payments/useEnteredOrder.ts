// "Pay" enters the payment at the bank, where it waits for its confirmation, whatever becomes of the form.
import { useState } from 'react';
import { phoneTime } from '@/core/clock';
import { Events } from '@/core/events';
import { type Bank, backgroundBank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { isDecidedHere } from '@/core/graphql/unanswered';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { InitiatedOrder, PaymentOrder } from '@/core/store/paymentOrder';
import { deepEqual } from '@/core/values';
import type { PlainTextKey } from '@/i18n/keys';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { findEntered, type SentOrder } from './enteredPayments';
import { type EnterOptions, initiatePaymentOrder } from './paymentApi';
import { toLists } from './paymentLists';
import { GetUnconfirmedPaymentsDocument } from './paymentLists.generated';

export type EnteredOrder = ReturnType<typeof useEnteredOrder>;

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

  /** Once another has taken their place, nobody is to confirm both. They may be somebody else's: never cancel them. */
  const tellOfReplaced = async (created: InitiatedOrder, replaced: SentOrder[]) => {
    const waiting = await findEntered(backgroundBank, ...replaced);
    if (waiting && waiting.id !== created.id) showErrorMessage('paymentForm.replacedStays');
  };

  /** Enters the order. With `enteredId` as its id, it changes that one rather than leaving a second one unconfirmed. */
  const enter = async (
    bank: Bank,
    order: PaymentOrder,
    { waitingId = id, instrument, onMade }: EnterOptions = {},
  ) => {
    // What an earlier try has entered, this one may have changed.
    const since = unanswered[0]?.since ?? phoneTime();
    const outcome = await initiatePaymentOrder(bank, order, {
      waitingId,
      instrument,
      onMade: (created) => {
        setId(created.id);
        return onMade?.(created);
      },
    });
    if (outcome.ok) {
      const replaced = unanswered.filter((earlier) => !deepEqual(earlier.order, order));
      setUnanswered(replaced);
      if (replaced.length > 0) void tellOfReplaced(outcome.data, replaced);
    } else if (outcome.error.kind === 'unknown') setUnanswered([...unanswered, { order, since }]);
    return outcome;
  };

  /** Whether one seems to wait that a try without an answer has entered. */
  const mayWait = async (bank: Bank) => {
    // The order that pays a failed e-invoice may be one like any other.
    const tries = unanswered.flatMap(({ order, since }) =>
      [order.clazz, undefined].map((clazz) => ({ order: { ...order, clazz }, since })),
    );
    return tries.length > 0 && (await findEntered(bank, ...tries)) !== false;
  };

  const unsaid = unanswered.length > 0 ? 'paymentForm.mayWait' : undefined;
  const details: PlainTextKey | undefined = enteredId ? 'paymentForm.staysWaiting' : unsaid;
  return {
    enteredId,
    /** For whoever leaves the form: what it has entered isn't lost, and goes with the next ones. */
    leaveQuestion: details && { title: 'leaveQuestion.title' as const, details },
    checkGone,
    enter,
    /** What was sent without an answer. */
    unanswered: unanswered.map(({ order }) => order),
    mayWait,
  };
};
