// Blocks, unblocks or closes a card.
import { useRef } from 'react';
import { unlessUnknown } from '@/banking/requests/unlessUnknown';
import { useBankAction } from '@/banking/requests/useBankAction';
import type { CardStatus } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { failure, type Outcome } from '@/core/graphql/request';
import { setCardBlockingActive, setCardState } from '@/core/store/cards';
import { dispatch, getState } from '@/core/store/store';
import { requestCardsRefresh } from './cardEvents';

interface StateChange {
  cardNumber: string;
  cardState: CardStatus;
  send: () => Promise<Outcome<unknown>>;
  /** Says what failed. The bank's reason, if any, follows it. */
  failureText?: string;
  onChanged?: () => void;
}

const isMade = ({ cardNumber, cardState }: StateChange) =>
  getState().cards.allCards.some((card) => card.cardNumber === cardNumber && card.cardState === cardState);

/** The cards tab ignores presses from the request until the reload after it has ended. */
export const useCardStateChange = () => {
  const failed = useRef<StateChange>(undefined);

  const change = async (wanted: StateChange) => {
    const { cardNumber, cardState, send, failureText, onChanged } = wanted;
    emit(Events.DISMISS_ERROR);
    dispatch(setCardBlockingActive(true));
    const outcome = await send();
    failed.current = outcome.ok ? undefined : wanted;

    if (outcome.ok) {
      // Stored at once: if the reload fails, a blocked card must not look active.
      dispatch(setCardState({ cardNumber, cardState }));
      emit(Events.ASSIGN_ACTIVATED_CARD_NUMBER, cardNumber);
      onChanged?.();
      return outcome;
    }
    const { kind, message } = outcome.error;
    if (kind === 'dropped') {
      dispatch(setCardBlockingActive(false));
      return outcome;
    }
    const text = [failureText, message].filter(Boolean).join('\n') || undefined;
    return failure(kind, unlessUnknown(outcome.error, text));
  };

  /** The card may be in the wanted state all the same: only the response was lost, or it was changed elsewhere. */
  const reload = async () => {
    await requestCardsRefresh();
    if (!failed.current || !isMade(failed.current)) return;
    emit(Events.DISMISS_ERROR);
    failed.current.onChanged?.();
  };

  return useBankAction(change, { reload });
};
