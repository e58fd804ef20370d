// Which entry of the carousel is in focus. It is kept by key, so it survives any reload that reorders the list.
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { hasEnded } from '@/banking/cards/cardRules';
import { CardClass } from '@/core/enumerations';
import { Events, useEventListener } from '@/core/events';
import type { Card, CreditCard } from '@/core/store/cardRecords';
import { getState } from '@/core/store/store';
import type { CarouselEntry } from './carouselEntries';

interface Focus {
  /** Without one, or when its entry is gone, the tab is at its start. */
  key?: string;
  /** A card that takes the focus as soon as the list holds it. */
  pending?: string;
}

/** Whatever its state: a virtual card is active at once, and a plastic one is on its way. */
const newestCreditCard = (cards: readonly Card[]) =>
  cards
    .filter((card) => card.cardClass === CardClass.CREDIT)
    .reduce<CreditCard | undefined>(
      (newest, card) => ((card.cardOrderedDate ?? '') > (newest?.cardOrderedDate ?? '') ? card : newest),
      undefined,
    );

/** The first entry, past the cards that have ended. */
const startOf = (entries: readonly CarouselEntry[]) => {
  const start = entries.findIndex(
    (entry) => entry.kind === 'offer' || (entry.kind === 'card' && !hasEnded(entry.card)),
  );
  return Math.max(start, 0);
};

export const useCardFocus = (entries: readonly CarouselEntry[]) => {
  const isInFront = useIsFocused();
  const [focus, setFocus] = useState<Focus>({});
  const indexOf = (key: string | undefined) => entries.findIndex((entry) => entry.key === key);
  if (indexOf(focus.pending) >= 0) setFocus({ key: focus.pending });

  // What the user sees stays, whatever a reload sorts before it.
  const start = startOf(entries);
  const first = entries[start];
  if (isInFront && focus.key === undefined && !focus.pending && first && first.kind !== 'placeholder')
    setFocus({ key: first.key });

  const focusOn = (key?: string) => setFocus({ key });

  useEventListener(Events.SCROLL_TO_FIRST_CARD, () => focusOn());
  useEventListener(Events.ASSIGN_ACTIVATED_CARD_NUMBER, (pending) =>
    setFocus(({ key }) => ({ key, pending })),
  );
  useEventListener(Events.SCROLL_TO_NEW_CREDIT_CARD, () =>
    focusOn(newestCreditCard(getState().cards.allCards)?.cardNumber),
  );

  const position = indexOf(focus.key);
  const index = position < 0 ? start : position;
  return { index, isAtStart: index === start, focusOn };
};
