// "Pay" enters the payment at the bank, where it waits for its confirmation, also when the user leaves the
// form or changes it. So a changed form has to replace what it has entered, or both could be confirmed.
import { useState, useSyncExternalStore } from 'react';
import { findDecision, type Replaced } from '@/core/changes/sentChanges';
import { onWaitsChange } from '@/core/changes/waits';
import type { Bank } from '@/core/graphql/bank';
import { failure, type Outcome } from '@/core/graphql/request';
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
  /** The order pays a failed payment, under whose id each try is sent. */
  keepsId?: boolean;
}

/** The order that the form has entered, for as long as nobody else has paid or cancelled it. */
export const useEnteredOrder = () => {
  const { showErrorMessage } = useErrorMessages();
  const [enteredId, setEnteredId] = useState<string>();
  /** Orders that were sent without an answer: each may wait at the bank all the same. */
  const [unanswered, setUnanswered] = useState<PaymentOrder[]>([]);

  /**
   * Finds the form's earlier order, which the next one replaces. Fails if that was paid or cancelled on
   * another phone, so that the user doesn't pay twice unawares. The next press then enters a new one.
   */
  const findReplaced = async (bank: Bank, waitingId?: string): Promise<Outcome<Replaced | undefined>> => {
    if (waitingId) return { ok: true, data: { draft: `payment ${waitingId}`, isWaiting: true } };
    if (!enteredId) return { ok: true, data: undefined };
    const lists = await readLists(bank);
    const { singles = [], hasAllUnconfirmed = false } = lists.ok ? lists.data : {};
    const isListed = singles.some(({ id }) => id === enteredId);
    const isWaiting = isListed || (hasAllUnconfirmed ? false : undefined);
    const draft = `payment ${enteredId}` as const;
    // Who has confirmed or cancelled it on this phone knows why it is gone.
    if (isWaiting !== false || findDecision(draft)) return { ok: true, data: { draft, isWaiting } };
    setEnteredId(undefined);
    return failure('refused', 'paymentConfirmForm.madeMeanwhile');
  };

  /** Enters the order, or changes the one that the form has entered before rather than leaving two unconfirmed. */
  const enter = async (
    bank: Bank,
    given: PaymentOrder,
    { waitingId, keepsId, instrument, onMade }: Options = {},
  ) => {
    const found = await findReplaced(bank, waitingId);
    if (!found.ok) return found;
    const replaced = found.data;
    // The bank changes the order whose id it gets, and refuses the id of one that no longer waits.
    const keepsGivenId = keepsId || waitingId || replaced?.isWaiting === false;
    const order = keepsGivenId ? given : { ...given, id: enteredId ?? given.id };
    const outcome = await initiatePaymentOrder(bank, order, {
      replaced,
      instrument,
      onMade: (created) => {
        setEnteredId(created.id);
        return onMade?.(created);
      },
    });
    if (outcome.ok) {
      // An earlier version without an answer may wait beside this one: the user must not confirm both.
      if (!replaced && !keepsId && unanswered.some((other) => !deepEqual(other, order)))
        showErrorMessage('paymentForm.replacedStays');
      setUnanswered([]);
    } else if (outcome.error.kind === 'unknown') setUnanswered([...unanswered, order]);
    return outcome;
  };

  const decision = useSyncExternalStore(onWaitsChange, () =>
    enteredId ? findDecision(`payment ${enteredId}`) : undefined,
  );
  const mayWait = decision === 'unclear' || unanswered.length > 0 ? 'paymentForm.mayWait' : undefined;
  const details: PlainTextKey | undefined = enteredId && !decision ? 'paymentForm.staysWaiting' : mayWait;
  return {
    enteredId,
    /** Asked instead of "the data you entered will be deleted", which isn't true of an order at the bank. */
    leaveQuestion: details && { title: 'leaveQuestion.title' as const, details },
    enter,
    unanswered,
  };
};
