// What the cards tab offers for a card in its state.
import { hasEnded, isOnAnothersAgreement } from '@/banking/cards/cardRules';
import { CardClass, type CardStatus } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';
import { GooglePayModule } from '@/platform/wallet';

/**
 * Partial, because a state may have no stage: a card that is neither listed here nor ended gets
 * undefined.
 */
const stages: Partial<Record<CardStatus, 'onItsWay' | 'arrived' | 'active' | 'blocked'>> = {
  CARD_ORDERED: 'onItsWay',
  CARD_IN_PRODUCTION: 'onItsWay',
  CARD_READY_FOR_USE: 'arrived',
  CARD_WAITING_ACTIVATION: 'arrived',
  CARD_ACTIVE: 'active',
  CARD_BLOCKED: 'blocked',
};

/**
 * The check for an ended card comes first and wins over the table.
 */
export const stageOf = (card: Pick<Card, 'cardState'>) => (hasEnded(card) ? 'ended' : stages[card.cardState]);

export const isBeforeActivation = (card: Card) => stageOf(card) === 'onItsWay' || stageOf(card) === 'arrived';

/**
 * Blocked and ended cards are left out by their stage, while a card may be added before it is
 * activated.
 */
export const isWalletAddable = (card: Card) =>
  GooglePayModule.isLinked() &&
  card.cardClass !== CardClass.OV &&
  card.canAddToWallet &&
  !card.isAddedToWallet &&
  (stageOf(card) === 'active' || isBeforeActivation(card));

const ON_RECEIPT = 'cardsView.activate.details';
const NOT_OWNER = 'cardsView.activate.notOwner.details';
const AT_OFFICE = 'cardsView.activate.ready.details';

/** The key of the notice above a card that is not active yet, if it has one. */
export const activationNoticeOf = (card: Card, personalCode: string) => {
  // For a loyalty card the agreement's owner decides, not the right to activate.
  if (card.cardClass === CardClass.OV)
    return isOnAnothersAgreement(card, personalCode) ? NOT_OWNER : ON_RECEIPT;
  const { canActivateNew } = card.permissions;
  // Only a virtual card waiting for activation may go without a notice. One still in production
  // falls through to the rules below.
  if (card.isVirtual && card.cardState === 'CARD_WAITING_ACTIVATION')
    return canActivateNew ? undefined : NOT_OWNER;
  if (card.isSentByPost) return canActivateNew ? ON_RECEIPT : NOT_OWNER;
  // With the office "Tartu", a waiting card gets the office notice, and one in production the
  // notice for its receipt.
  return card.deliveryOfficeData && stageOf(card) === 'arrived' ? AT_OFFICE : ON_RECEIPT;
};
