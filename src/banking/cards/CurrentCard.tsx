import { type ReactNode, useEffect } from 'react';
import type { Card } from '@/core/store/cardRecords';
import { useCardsSelector } from '@/core/store/selectors';

interface Props<Opened> {
  of: Opened;
  /** Called when the card has left the list: there is nothing to show any more. */
  onClose: () => void;
  children: (card: Opened) => ReactNode;
}

/** For a sheet or modal about a card: the card's record across reloads, not the one that opened the sheet. */
export const CurrentCard = <Opened extends Card>({
  of: { cardNumber },
  onClose,
  children,
}: Props<Opened>) => {
  const card = useCardsSelector().find((other): other is Opened => other.cardNumber === cardNumber);
  const hasLeft = card === undefined;
  useEffect(() => {
    if (hasLeft) onClose();
  }, [hasLeft, onClose]);
  return card && children(card);
};
