// Maps the bank's three lists to the store's card records.
import { CardClass } from '@/core/enumerations';
import type { Card, CreditCard, DebitCard, Orvandi } from '@/core/store/cardRecords';
import { allKinds } from '@/core/store/cards';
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

const listNames = { DEBIT: 'debitCards', CREDIT: 'creditCards', OV: 'orvandiCards' } as const;

export interface CardList {
  cards: Card[];
  /** Their back end is down. */
  failedKinds: readonly CardClass[];
}

/** A missing list means no cards, but for one that is missing beside an error. */
export const mergeCards = (
  { getDebitCreditCardsV2: lists }: GetDebitCreditCardsV2Query,
  errors?: readonly unknown[],
): CardList | undefined => {
  if (!lists && errors) return undefined;
  return {
    cards: [
      ...(lists?.debitCards ?? []).map(toDebitCard),
      ...(lists?.creditCards ?? []).map(toCreditCard),
      ...(lists?.orvandiCards ?? []).map(toLoyaltyCard),
    ],
    failedKinds: errors ? allKinds.filter((kind) => !lists?.[listNames[kind]]) : [],
  };
};
