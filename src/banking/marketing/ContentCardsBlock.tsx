// The content cards that the bank's marketing has published for one place in the application.
import { Image, StyleSheet } from 'react-native';
import { expoVersion } from '@/core/device/device';
import { setBrazeContentCards } from '@/core/store/misc';
import { useContentCards, useIsLoggedInUser } from '@/core/store/selectors';
import { dispatch, getState } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import {
  type ContentCard,
  logContentCardDismissed,
  logContentCardImpression,
  requestContentCardsRefresh,
} from '@/platform/customerMessaging';
import { Sizing } from '@/ui/theme/sizing';
import { AdvertiseBanner, BANNER_PICTURE_SIZE, BannerContentCard } from './AdvertiseBanner';
import { AdvertisementStrip, type Slide } from './AdvertisementStrip';
import { AdvertisementsOfVisit } from './AdvertisementsOfVisit';
import { type ContentCardPlacing, ContentCardTypes, selectContentCards } from './contentCardRules';
import { useContentCardPress } from './useContentCardPress';

/**
 * Takes the card out of the store at once, so its slide disappears without waiting for the refresh
 * requested at the end.
 */
const dismiss = ({ id }: ContentCard) => {
  logContentCardImpression(id);
  logContentCardDismissed(id);
  // The list is read at the moment of the press, not taken from the render, so cards stored in
  // between aren't overwritten.
  dispatch(setBrazeContentCards(getState().misc.contentCards.filter((card) => card.id !== id)));
  requestContentCardsRefresh();
};

/**
 * A component of its own because it uses hooks, which `toSlide` can't call while it maps over a
 * list of changing length.
 */
const BrazeCarouselItem = ({ card }: { card: ContentCard }) => {
  const press = useContentCardPress();
  const { t } = useTranslation();
  const { type, title, cardDescription, image, domain } = card;
  // Without `onClose` neither form draws a cross, so a card that isn't dismissible can't be
  // closed.
  const actions = { onPress: () => press(card), onClose: card.dismissible ? () => dismiss(card) : undefined };

  // The title isn't drawn over the picture, but it names the button and replaces a failed picture.
  // A label is required, hence the general text for a card without a title.
  if (type === ContentCardTypes.BANNER)
    return <BannerContentCard imageUri={image} label={title || t('partners.readMore')} {...actions} />;
  // The other types share this form. The card's `domain` is the button's text, so a card without
  // it has no button; an empty `image` leaves no picture column.
  return (
    <AdvertiseBanner
      title={title}
      details={cardDescription}
      buttonTitle={domain}
      picture={image ? <Image source={{ uri: image }} alt="" style={styles.picture} /> : undefined}
      {...actions}
    />
  );
};

/**
 * The key has to stay the card's id: the strip hands it to `onShown`, which is
 * `logContentCardImpression` in both blocks below.
 */
export const toSlide = (card: ContentCard): Slide => ({
  key: card.id,
  name: card.title,
  element: <BrazeCarouselItem card={card} />,
});

/**
 * Selects anew on each render. The selection filters into a new array before sorting, so the
 * stored list keeps its order.
 */
export const usePlacedCards = (placing: ContentCardPlacing) => {
  const isLoggedInUser = useIsLoggedInUser();
  return selectContentCards(useContentCards(), { placing, version: expoVersion, isLoggedInUser });
};

interface BlockProps {
  type: ContentCardPlacing;
}

/** Takes no room while there are no cards. */
export const ContentCardsBlock = ({ type }: BlockProps) => (
  <AdvertisementStrip slides={usePlacedCards(type).map(toSlide)} onShown={logContentCardImpression} />
);

/** The same for a screen. */
export const ScreenContentCards = ({ type }: BlockProps) => (
  <AdvertisementsOfVisit slides={usePlacedCards(type).map(toSlide)} onShown={logContentCardImpression} />
);

const styles = StyleSheet.create({
  picture: {
    width: BANNER_PICTURE_SIZE,
    height: BANNER_PICTURE_SIZE,
    borderRadius: Sizing.borderRadius.base,
  },
});
