/*
 * Reports the steps of ordering a card to Matomo. The wording of an event depends on the card
 * class and on whether a company orders, and the company is tested first, so its credit card gets
 * the business wording.
 */
import { CardType } from '@/banking/cards/cardVocabulary';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { t } from '@/i18n/i18n';

type OrderableClass = 'DEBIT' | 'CREDIT' | 'OV';

const CATEGORY = 'Order new card';

/**
 * A company's virtual debit card gives "Business virtual debit card chosen", a private customer's
 * "Virtual debit card chosen".
 */
export const reportCardChosen = (cardClass: OrderableClass, form: CardType, isCompany: boolean) => {
  const formWord = form === CardType.VIRTUAL ? 'Virtual' : 'Plastic';
  const start = isCompany ? `Business ${formWord.toLowerCase()}` : formWord;
  registerMatomoEvent(CATEGORY, `${start} ${cardClass.toLowerCase()} card chosen`);
};

/**
 * The event carries the translated label of the button as its last value, so that value changes
 * with the translation.
 */
const reportButtonClick = (cardClass: OrderableClass) =>
  registerMatomoEvent(
    CATEGORY,
    'Order card button click',
    t(`cardsView.ordering.types.${cardClass}.selectTypeButton`),
  );

export const reportOrderPressed = (cardClass: OrderableClass, isCompany: boolean) => {
  if (isCompany)
    registerMatomoEvent(CATEGORY, `Order business ${cardClass.toLowerCase()} card button clicked`);
  else if (cardClass === 'CREDIT') registerMatomoEvent(CATEGORY, 'Order credit card button clicked');
  else reportButtonClick(cardClass);
};

export const reportOfferAccepted = (isCompany: boolean) => {
  if (isCompany) registerMatomoEvent('Credit card offer', 'Accept business credit card offer button clicked');
  else reportButtonClick('CREDIT');
};
