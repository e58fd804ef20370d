import { CardClass, CardStatus } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';

export const getLastFourCardNumbers = (cardNumber: string) => cardNumber.slice(-4);

export const shouldShowCardNumbers = ({ cardState }: Pick<Card, 'cardState'>) =>
  cardState !== CardStatus.CARD_CANCELED && cardState !== CardStatus.CARD_CLOSED;

/** Whether the card is an additional loyalty card on somebody else's agreement. */
export const isAdditionalOVCardGivenToMe = (card: Card, customerName: string) =>
  card.cardClass === CardClass.OV &&
  card.isAdditionalCard &&
  card.cardAccountOwnerName.toLocaleLowerCase() !== customerName.toLocaleLowerCase();

export const shouldShowCardActivationButton = (card: Card, customerName: string) =>
  Boolean(card.permissions.canActivateNew) && !isAdditionalOVCardGivenToMe(card, customerName);

export const hasOnlyOvCards = (cards: readonly Card[]) =>
  cards.every(({ cardClass }) => cardClass === CardClass.OV);

export const isVirtualCard = (card: Card) => card.cardClass !== CardClass.OV && card.isVirtual;

/** The cards that take part in a person's donation programme: their own, and those they have given to others. */
export const getFilteredCards = (cards: readonly Card[], personalCode: string) =>
  cards.filter(
    (card) =>
      card.isAdditionalCard !== (card.cardOwnerCode === personalCode) &&
      card.cardClass !== CardClass.OV &&
      card.cardState !== CardStatus.CARD_CANCELED,
  );
