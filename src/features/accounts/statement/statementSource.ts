// Whose bookings a statement lists: an account's, or those of one card.

import type { AccountReference } from '@/banking/accounts/accountSelection';
import { CardClass } from '@/core/enumerations';
import { systemCurrency } from '@/core/money/basics';
import type { Card } from '@/core/store/cardRecords';

export type StatementSource = AccountReference & { cardNumber?: string };

/** The loyalty card has its own ledger, identified by the card's number alone. */
const accountNumberOf = (card: Card) => {
  switch (card.cardClass) {
    case CardClass.CREDIT:
      return card.loanAccount;
    case CardClass.DEBIT:
      return card.cardAccount;
    default:
      return '';
  }
};

export const getCardSource = (card: Card): StatementSource => ({
  accountNumber: accountNumberOf(card),
  currency: systemCurrency,
  cardNumber: card.cardNumber,
});
