import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useCardsLoadingSelector, useCardsSelector } from '@/core/store/selectors';

/** A screen's card from the store, following every reload. Opens the cards tab when there is no such card. */
export const useCard = (cardNumber: string | undefined) => {
  const card = useCardsSelector().find((other) => other.cardNumber === cardNumber);
  const isMissing = !useCardsLoadingSelector() && !card;
  // Not while another screen covers this one: that would be closed, too.
  const isLost = useIsFocused() && isMissing;
  useEffect(() => {
    if (isLost) finishFlow({ name: 'cardsTab' });
  }, [isLost]);
  return card;
};
