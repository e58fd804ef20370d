// "Pay" enters the payment at the bank, where it waits for its confirmation, whatever becomes of the form.
import { useState } from 'react';
import { Events } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { failure, type Outcome } from '@/core/graphql/request';
import { isDecidedHere } from '@/core/graphql/sentChanges';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { deepEqual } from '@/core/values';
import type { PlainTextKey } from '@/i18n/keys';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { type EnterOptions, initiatePaymentOrder, type Replaced } from './paymentApi';
import { readLists, toLists } from './paymentLists';
import { GetUnconfirmedPaymentsDocument } from './paymentLists.generated';

export type EnteredOrder = ReturnType<typeof useEnteredOrder>;

interface Options extends Omit<EnterOptions, 'replaced'> {
  /** The order that the form was opened to change, and that still waits. */
  waitingId?: string;
  /** A failed payment is paid by its own id, however often. */
  keepsId?: boolean;
}

type Lists = ReturnType<typeof toLists>;

/** Undefined if the bank doesn't say. */
const isWaiting = ({ singles = [], hasAllUnconfirmed }: Lists, id: string) =>
  singles.some((payment) => payment.id === id) || (hasAllUnconfirmed ? false : undefined);

/** The order that the form has entered: `enteredId` for as long as it waits. */
export const useEnteredOrder = (isFormShown: boolean) => {
  const { showErrorMessage } = useErrorMessages();
  const [id, setId] = useState<string>();
  /** What was sent without an answer, and may wait all the same. */
  const [unanswered, setUnanswered] = useState<PaymentOrder[]>([]);
  const list = useBankQuery(GetUnconfirmedPaymentsDocument, {
    skip: id === undefined || !isFormShown,
    reloadOn: [Events.RELOAD_PAYMENTS],
    select: toLists,
  });
  // Until it has loaded anew, the list may be older than the order.
  const current = list.loading || list.error ? undefined : list.data;
  const enteredId = id && current && isWaiting(current, id) === false ? undefined : id;

  /** What the next order takes the place of. Fails once if somebody else has paid or cancelled that. */
  const findReplaced = async (bank: Bank): Promise<Outcome<Replaced>> => {
    if (!id) return { ok: true, data: {} };
    const lists = await readLists(bank);
    const waits = lists.ok ? isWaiting(lists.data, id) : undefined;
    if (waits !== false || isDecidedHere(`payment ${id}`))
      return { ok: true, data: { id, isWaiting: waits } };
    setId(undefined);
    return failure('refused', 'paymentConfirmForm.madeMeanwhile');
  };

  /** Enters the order, or changes the one that the form has entered before rather than leaving two unconfirmed. */
  const enter = async (
    bank: Bank,
    given: PaymentOrder,
    { waitingId, keepsId = false, instrument, onMade }: Options = {},
  ) => {
    const found = waitingId
      ? { ok: true as const, data: { id: waitingId, isWaiting: true } }
      : await findReplaced(bank);
    if (!found.ok) return found;
    const replaced = found.data;
    const order = keepsId || replaced.isWaiting === false ? given : { ...given, id: replaced.id ?? given.id };
    const outcome = await initiatePaymentOrder(bank, order, {
      replaced,
      instrument,
      onMade: (created) => {
        setId(created.id);
        return onMade?.(created);
      },
    });
    if (outcome.ok) {
      // Nobody is to confirm both.
      const mayLeaveAnother =
        !replaced.id && !keepsId && unanswered.some((other) => !deepEqual(other, order));
      if (mayLeaveAnother) showErrorMessage('paymentForm.replacedStays');
      setUnanswered([]);
    } else if (outcome.error.kind === 'unknown') setUnanswered([...unanswered, order]);
    return outcome;
  };

  const unsaid = unanswered.length > 0 ? 'paymentForm.mayWait' : undefined;
  const details: PlainTextKey | undefined = enteredId ? 'paymentForm.staysWaiting' : unsaid;
  return {
    enteredId,
    /** For whoever leaves the form: what it has entered isn't lost, and goes with the next ones. */
    leaveQuestion: details && { title: 'leaveQuestion.title' as const, details },
    enter,
    unanswered,
  };
};
