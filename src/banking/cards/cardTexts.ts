// Texts that name a card. They take the component's `t`, so that they follow a change of language.
import { CardClass, type CardStatus } from '@/core/enumerations';
import { type Amount, moneyValues } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Card } from '@/core/store/cardRecords';
import type { Translate } from '@/i18n/keys';
import { getLastFourCardNumbers, shouldShowCardNumbers } from './cardRules';

/** "Debit card *4417"; a closed card has no digits. */
export const cardTitle = (card: Card, t: Translate) => {
  const cardNumber = shouldShowCardNumbers(card) ? `*${getLastFourCardNumbers(card.cardNumber)}` : '';
  return t(`mainHeader.${card.cardClass}`, { cardNumber }).trim();
};

type CardChange = 'blocking' | 'opening' | 'closing' | 'activation' | 'limits' | 'pin' | 'repayment';

/** What a change of a card is called once its user has gone on to something else. */
export const cardChangeName = (change: CardChange, card: Card, t: Translate) =>
  t(`cardsView.changeNames.${change}`, { card: cardTitle(card, t) });

const stateLabels: Partial<
  Record<CardStatus, 'onItsWay' | 'notActivated' | 'blocked' | 'expired' | 'closed'>
> = {
  CARD_ORDERED: 'onItsWay',
  CARD_IN_PRODUCTION: 'onItsWay',
  CARD_READY_FOR_USE: 'notActivated',
  CARD_WAITING_ACTIVATION: 'notActivated',
  CARD_BLOCKED: 'blocked',
  CARD_EXPIRED: 'expired',
  CARD_CANCELED: 'closed',
  CARD_CLOSED: 'closed',
};

/** Why the card can't be used. An active one has no label. */
export const cardStateLabel = ({ cardState }: Pick<Card, 'cardState'>, t: Translate) => {
  const label = stateLabels[cardState];
  return label && t(`cardsView.state.${label}`);
};

export const holderNameOf = (card: Card) =>
  card.cardClass === CardClass.OV ? card.cardOwnerName : card.cardOwnerNameOnCard;

const headerKeys = { DEBIT: 'debitCard', CREDIT: 'creditCard', OV: 'ovCard' } as const;

/** "Ruvo debit card (*4417)": the line under a screen's title. */
export const headerDetails = (
  { cardClass, cardNumber }: Pick<Card, 'cardClass' | 'cardNumber'>,
  t: Translate,
) =>
  t(`cardsView.settings.limitsDetails.details.${headerKeys[cardClass]}`, {
    cardNumber: getLastFourCardNumbers(cardNumber),
  });

/** The texts of the modal that explains a credit card's debt. */
export const infoModalOption = ({ loanDebt }: { loanDebt?: Amount | null }, t: Translate) => ({
  title: t('creditCard.creditSettings.debtDetailsModal.title', moneyValues(loanDebt)),
  details: t('creditCard.creditSettings.debtDetailsModal.details'),
});

export const trackCardSelection = ({ cardClass, cardNumber }: Card) =>
  registerMatomoEvent('Cards', `Selected ${cardClass} *${getLastFourCardNumbers(cardNumber)}`);
