// Which entry of the carousel is in focus. It is kept by key, so it survives any reload that reorders the list.
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { CardClass, CardStatus } from '@/core/enumerations';
import { Events, useEventListener } from '@/core/events';
import { getState } from '@/core/store/store';
import type { CarouselEntry } from './carouselEntries';

interface Focus {
  /** Without one, or when its entry is gone, the first entry is in focus. */
  key?: string;
  /** A card that takes the focus as soon as the list holds it. */
  pending?: string;
}

export const useCardFocus = (entries: readonly CarouselEntry[]) => {
  const isInFront = useIsFocused();
  const [focus, setFocus] = useState<Focus>({});
  const indexOf = (key: string | undefined) => entries.findIndex((entry) => entry.key === key);
  if (indexOf(focus.pending) >= 0) setFocus({ key: focus.pending });

  // What the user sees stays, whatever a reload sorts before it.
  const [first] = entries;
  if (isInFront && !focus.key && !focus.pending && first && first.kind !== 'placeholder')
    setFocus({ key: first.key });

  const focusOn = (key?: string) => setFocus({ key });

  useEventListener(Events.SCROLL_TO_FIRST_CARD, () => focusOn());
  useEventListener(Events.ASSIGN_ACTIVATED_CARD_NUMBER, (pending) =>
    setFocus(({ key }) => ({ key, pending })),
  );
  useEventListener(Events.SCROLL_TO_NEW_CREDIT_CARD, () => {
    const cards = getState().cards.allCards;
    const waiting = cards.find(
      ({ cardClass, cardState }) =>
        cardClass === CardClass.CREDIT && cardState === CardStatus.CARD_WAITING_ACTIVATION,
    );
    focusOn((waiting ?? cards[0])?.cardNumber);
  });

  return { index: Math.max(indexOf(focus.key), 0), focusOn };
};
