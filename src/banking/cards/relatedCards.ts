import { CardClass } from '@/core/enumerations';
import { systemCurrency } from '@/core/money/basics';
import type { Card, DebitCard } from '@/core/store/cardRecords';

/** The debit cards that pay from an account. The bank names that account by the end of its number. */
export const getRelatedCards = (
  account: { accountNumber: string; currency: string } | null | undefined,
  cards: readonly Card[],
): DebitCard[] => {
  if (account?.currency !== systemCurrency) return [];
  return cards.filter(
    (card): card is DebitCard =>
      card.cardClass === CardClass.DEBIT &&
      card.cardAccount !== '' &&
      account.accountNumber.endsWith(card.cardAccount),
  );
};
