import type { ReactNode } from 'react';
import { AdvertisementsOfVisit } from '@/banking/marketing/AdvertisementsOfVisit';
import { toSlide, usePlacedCards } from '@/banking/marketing/ContentCardsBlock';
import { type ContentCardPlacing, isPrioritised } from '@/banking/marketing/contentCardRules';

interface Props {
  contentCardPlacing: ContentCardPlacing;
  /** The screen's own banner, shown after the prioritised cards and before the others. */
  banner?: ReactNode;
}

/** Unlike `ContentCardsBlock`, it reports no impression of a card that is merely shown. */
export const AdvertisementsCarousel = ({ contentCardPlacing, banner }: Props) => {
  const cards = usePlacedCards(contentCardPlacing);
  const slides = [
    ...cards.filter(isPrioritised).map(toSlide),
    ...(banner ? [{ key: 'OWN_BANNER', element: banner }] : []),
    ...cards.filter((card) => !isPrioritised(card)).map(toSlide),
  ];
  return <AdvertisementsOfVisit slides={slides} />;
};
