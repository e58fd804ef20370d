// Maps the bank's three lists to the store's card records.
import { CardClass } from '@/core/enumerations';
import type { Card, CreditCard, DebitCard, Orvandi } from '@/core/store/cardRecords';
import type {
  CreditCardFieldsFragment,
  DebitCardFieldsFragment,
  LoyaltyCardFieldsFragment,
} from './cardFields.generated';
import type { GetDebitCreditCardsV2Query } from './cards.generated';

export const toDebitCard = (card: DebitCardFieldsFragment): DebitCard => ({
  ...card,
  cardClass: CardClass.DEBIT,
});

const toCreditCard = (card: CreditCardFieldsFragment): CreditCard => ({
  ...card,
  cardClass: CardClass.CREDIT,
  cardAccount: card.loanCurrentAccount,
  cardOwnerName: card.cardOwnerName ?? card.loanOwnerName,
});

export const toLoyaltyCard = (card: LoyaltyCardFieldsFragment): Orvandi => ({
  cardDesign: '',
  ...card,
  cardClass: CardClass.OV,
});

/** A null list means no cards. */
export const mergeCards = ({ getDebitCreditCardsV2: lists }: GetDebitCreditCardsV2Query): Card[] => [
  ...(lists?.debitCards ?? []).map(toDebitCard),
  ...(lists?.creditCards ?? []).map(toCreditCard),
  ...(lists?.orvandiCards ?? []).map(toLoyaltyCard),
];
