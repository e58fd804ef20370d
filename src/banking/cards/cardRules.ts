import { CardClass, CardStatus } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';

export const getLastFourCardNumbers = (cardNumber: string) => cardNumber.slice(-4);

const endedStates: readonly CardStatus[] = [
  CardStatus.CARD_CANCELED,
  CardStatus.CARD_EXPIRED,
  CardStatus.CARD_CLOSED,
];

/** Nobody can pay with it any more, and it can't be unblocked. */
export const hasEnded = ({ cardState }: Pick<Card, 'cardState'>) => endedStates.includes(cardState);

export const shouldShowCardNumbers = ({ cardState }: Pick<Card, 'cardState'>) =>
  cardState !== CardStatus.CARD_CANCELED && cardState !== CardStatus.CARD_CLOSED;

/**
 * Whether a loyalty card is on an agreement of somebody other than the signed-in person. The operations on the
 * agreement (its credit, activations, new cards) name no customer: they would be on the person's own.
 */
export const isOnAnothersAgreement = (card: Card, personalCode: string) =>
  card.cardClass === CardClass.OV && card.cardAccountOwnerCode !== personalCode;

export const shouldShowCardActivationButton = (card: Card, personalCode: string) =>
  Boolean(card.permissions.canActivateNew) && !isOnAnothersAgreement(card, personalCode);

export const isVirtualCard = (card: Card) => card.cardClass !== CardClass.OV && card.isVirtual;

/** The cards that take part in a person's donation programme: their own, and those they have given to others. */
export const getFilteredCards = (cards: readonly Card[], personalCode: string) =>
  cards.filter(
    (card) =>
      card.isAdditionalCard !== (card.cardOwnerCode === personalCode) &&
      card.cardClass !== CardClass.OV &&
      card.cardState !== CardStatus.CARD_CANCELED,
  );
