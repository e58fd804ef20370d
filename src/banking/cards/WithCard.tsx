import type { ReactNode } from 'react';
import { Redirect } from '@/banking/navigation/Redirect';
import type { Card } from '@/core/store/cardRecords';
import { useCardsLoadingSelector, useCardsSelector } from '@/core/store/selectors';
import { ListSkeleton } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';

type CardOf<Class> = Extract<Card, { cardClass: Class }>;

interface Props<Class> {
  cardClass: Class;
  cardNumber: string | undefined;
  /** The screen's title while the cards load. */
  title: string;
  children: (card: CardOf<Class>) => ReactNode;
}

/** Provides a screen's card from the store, across reloads. Opens the cards tab when there is no such card. */
export const WithCard = <Class extends Card['cardClass']>({
  cardClass,
  cardNumber,
  title,
  children,
}: Props<Class>) => {
  const isLoading = useCardsLoadingSelector();
  const card = useCardsSelector().find(
    (other): other is CardOf<Class> => other.cardClass === cardClass && other.cardNumber === cardNumber,
  );
  if (card) return children(card);
  return <Screen title={title}>{isLoading ? <ListSkeleton /> : <Redirect to="cardsTab" />}</Screen>;
};
