// Blocks, unblocks or closes a card.
import { useRef } from 'react';
import { useBankAction } from '@/banking/requests/useBankAction';
import { CardStatus } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { failure, type Outcome } from '@/core/graphql/request';
import { CUSTOMER_SUPPORT_NUMBER } from '@/core/network/endpoints';
import type { Card } from '@/core/store/cardRecords';
import { setCardBlockingActive, setCardState } from '@/core/store/cards';
import { dispatch, getState } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { requestCardsRefresh } from './cardEvents';
import { cardChangeName } from './cardTexts';
import { stateChangeOf } from './findStateChange';

const changes = {
  [CardStatus.CARD_ACTIVE]: 'opening',
  [CardStatus.CARD_BLOCKED]: 'blocking',
  [CardStatus.CARD_CLOSED]: 'closing',
} as const;

interface StateChange {
  card: Card;
  cardState: keyof typeof changes;
  send: () => Promise<Outcome<unknown>>;
  /** Says what failed. The bank's reason, if any, follows it. */
  failureText?: string;
  onChanged?: () => void;
}

const isMade = ({ card: { cardNumber }, cardState }: StateChange) =>
  getState().cards.allCards.some((card) => card.cardNumber === cardNumber && card.cardState === cardState);

/** The cards tab ignores presses from the request until the reload after it has ended. */
export const useCardStateChange = () => {
  const { t } = useTranslation();
  const { showErrorMessage } = useErrorMessages();
  const failed = useRef<StateChange>(undefined);
  const callUs = t('cardsView.blockCard.callUs', { phone: CUSTOMER_SUPPORT_NUMBER });

  const change = async (wanted: StateChange) => {
    const { cardState, send, failureText, onChanged } = wanted;
    const { cardNumber } = wanted.card;
    emit(Events.DISMISS_ERROR);
    dispatch(setCardBlockingActive(true));
    const outcome = await send();
    failed.current = outcome.ok || outcome.error.kind === 'dropped' ? undefined : wanted;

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
    const lines = outcome.error.isOutcomeUnknown
      ? [t('errors.outcomeUnknown'), callUs]
      : [failureText, message];
    return failure(kind, lines.filter(Boolean).join('\n') || undefined);
  };

  /** The card may be in the wanted state all the same: only the response was lost, or it was changed elsewhere. */
  const reload = async () => {
    await requestCardsRefresh();
    if (!failed.current) return;
    const elsewhere = stateChangeOf(failed.current.card);
    if (!elsewhere) return;
    emit(Events.DISMISS_ERROR);
    if (isMade(failed.current)) failed.current.onChanged?.();
    else showErrorMessage(elsewhere);
  };

  return useBankAction(change, {
    name: ({ card, cardState }) => cardChangeName(changes[cardState], card, t),
    reload,
    advice: callUs,
  });
};
