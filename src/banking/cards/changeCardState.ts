// Handles the result of a request to block, unblock or close a card.
import { unlessUnknown } from '@/banking/requests/unlessUnknown';
import type { CardStatus } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { failure, type Outcome } from '@/core/graphql/request';
import { setCardBlockingActive, setCardState } from '@/core/store/cards';
import { dispatch } from '@/core/store/store';
import { onCardModifySuccess, reloadCard } from './cardEvents';

interface StateChange {
  cardNumber: string;
  cardState: CardStatus;
  send: () => Promise<Outcome<unknown>>;
  /** Says what failed. The bank's reason, if any, follows it. */
  failureText?: string;
  onChanged?: () => void;
}

/** The cards tab ignores presses from the request until the reload after it has ended. */
export const changeCardState = async ({
  cardNumber,
  cardState,
  send,
  failureText,
  onChanged,
}: StateChange) => {
  emit(Events.DISMISS_ERROR);
  dispatch(setCardBlockingActive(true));
  const outcome = await send();

  if (outcome.ok) {
    // Stored at once: if the reload fails, a blocked card must not look active.
    dispatch(setCardState({ cardNumber, cardState }));
    dispatch(setCardBlockingActive(true));
    onCardModifySuccess(cardNumber);
    onChanged?.();
    return outcome;
  }

  dispatch(setCardBlockingActive(false));
  const { kind, message } = outcome.error;
  if (kind === 'dropped') return outcome;
  // Fetches the current hash for the next try, and shows whether only the response was lost.
  reloadCard(cardNumber, (card) => {
    if (card.cardState !== cardState) return;
    emit(Events.DISMISS_ERROR);
    onChanged?.();
  });
  const text = [failureText, message].filter(Boolean).join('\n') || undefined;
  return failure(kind, unlessUnknown(outcome.error, text));
};
