// "Pay" enters the payment at the bank, where it waits for its confirmation, whatever becomes of the form.
import { useState } from 'react';
import type { Bank } from '@/core/graphql/bank';
import { failure, type Outcome } from '@/core/graphql/request';
import { isDecidedHere, type Replaced } from '@/core/graphql/sentChanges';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { deepEqual } from '@/core/values';
import type { PlainTextKey } from '@/i18n/keys';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { type EnterOptions, initiatePaymentOrder } from './paymentApi';
import { readLists } from './paymentLists';

export type EnteredOrder = ReturnType<typeof useEnteredOrder>;

interface Options extends Omit<EnterOptions, 'replaced'> {
  /** The order that the form was opened to change, and that still waits. */
  waitingId?: string;
  /** A failed payment is paid by its own id, however often. */
  keepsId?: boolean;
}

/** The order that the form has entered, for as long as nobody else has paid or cancelled it. */
export const useEnteredOrder = () => {
  const { showErrorMessage } = useErrorMessages();
  const [enteredId, setEnteredId] = useState<string>();
  /** What was sent without an answer, and may wait all the same. */
  const [unanswered, setUnanswered] = useState<PaymentOrder[]>([]);

  /** What the next order takes the place of. Fails once if somebody else has paid or cancelled that. */
  const findReplaced = async (bank: Bank): Promise<Outcome<Replaced | undefined>> => {
    if (!enteredId) return { ok: true, data: undefined };
    const lists = await readLists(bank);
    const { singles = [], hasAllUnconfirmed = false } = lists.ok ? lists.data : {};
    const isListed = singles.some(({ id }) => id === enteredId);
    const isWaiting = isListed || (hasAllUnconfirmed ? false : undefined);
    const draft = `payment ${enteredId}` as const;
    if (isWaiting !== false || isDecidedHere(draft)) return { ok: true, data: { draft, isWaiting } };
    setEnteredId(undefined);
    return failure('refused', 'paymentConfirmForm.madeMeanwhile');
  };

  /** Enters the order, or changes the one that the form has entered before rather than leaving two unconfirmed. */
  const enter = async (
    bank: Bank,
    given: PaymentOrder,
    { waitingId, keepsId = false, instrument, onMade }: Options = {},
  ) => {
    const found = waitingId
      ? { ok: true as const, data: { draft: `payment ${waitingId}` as const, isWaiting: true } }
      : await findReplaced(bank);
    if (!found.ok) return found;
    const replaced = found.data;
    const hasOwnId = keepsId || waitingId || replaced?.isWaiting === false;
    const order = hasOwnId ? given : { ...given, id: enteredId ?? given.id };
    const outcome = await initiatePaymentOrder(bank, order, {
      replaced,
      instrument,
      onMade: (created) => {
        setEnteredId(created.id);
        return onMade?.(created);
      },
    });
    if (outcome.ok) {
      // Nobody is to confirm both.
      const mayLeaveAnother = !replaced && !keepsId && unanswered.some((other) => !deepEqual(other, order));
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
