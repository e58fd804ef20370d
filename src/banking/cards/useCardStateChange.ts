// Blocks, unblocks or closes a card.
import { useAction } from '@/banking/requests/useAction';
import { CardStatus } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { CUSTOMER_SUPPORT_NUMBER } from '@/core/network/endpoints';
import type { Card } from '@/core/store/cardRecords';
import { setCardBlockingActive, setCardState } from '@/core/store/cards';
import { dispatch } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { cardChangeName } from './cardTexts';
import { type ChosenState, changeCardState } from './changeCardState';
import { explainCardRefusal } from './findStateChange';

const changes = {
  [CardStatus.CARD_ACTIVE]: 'opening',
  [CardStatus.CARD_BLOCKED]: 'blocking',
  [CardStatus.CARD_CLOSED]: 'closing',
} as const;

interface StateChange {
  card: Card;
  cardState: ChosenState;
  /** Says what failed. The bank's reason, if any, follows it. */
  failureText?: string;
  onChanged?: () => void;
}

/** The cards tab ignores presses from the request until the reload after it has ended. */
export const useCardStateChange = () => {
  const { t } = useTranslation();
  const callUs = t('cardsView.blockCard.callUs', { phone: CUSTOMER_SUPPORT_NUMBER });

  const change = async (bank: Bank, { card, cardState, failureText, onChanged }: StateChange) => {
    const { cardNumber } = card;
    emit(Events.DISMISS_ERROR);
    dispatch(setCardBlockingActive(true));
    const outcome = await changeCardState(bank, card, cardState);
    if (outcome.ok) {
      // Stored at once: if the reload fails, a blocked card must not look active.
      dispatch(setCardState({ cardNumber, cardState }));
      emit(Events.ASSIGN_ACTIVATED_CARD_NUMBER, cardNumber);
      onChanged?.();
      return outcome;
    }
    if (outcome.error.kind === 'dropped') {
      dispatch(setCardBlockingActive(false));
      return outcome;
    }
    const explained = await explainCardRefusal(card, outcome);
    if (explained !== outcome) return explained;
    const { kind, message } = outcome.error;
    const lines = kind === 'unknown' ? [t('errors.outcomeUnknown'), callUs] : [failureText, message];
    return failure(kind, lines.filter(Boolean).join('\n') || undefined);
  };

  return useAction(change, {
    name: ({ card, cardState }) => cardChangeName(changes[cardState], card, t),
    advice: callUs,
  });
};
