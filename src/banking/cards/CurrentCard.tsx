import type { ReactNode } from 'react';
import type { Card } from '@/core/store/cardRecords';
import { useCardsSelector } from '@/core/store/selectors';

interface Props<Opened> {
  of: Opened;
  children: (card: Opened) => ReactNode;
}

/** For a sheet or modal about a card: the card's record across reloads, not the one that opened the sheet. */
export const CurrentCard = <Opened extends Card>({ of: { cardNumber }, children }: Props<Opened>) => {
  const card = useCardsSelector().find((other): other is Opened => other.cardNumber === cardNumber);
  return card && children(card);
};
