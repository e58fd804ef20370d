/*
 * Draws the carousel of the cards tab, with pagination below it once there is more than one entry.
 * The parent owns `index`: swipes and the pagination report a new one through `onIndexChange`, and
 * it comes back as a prop. `shownIndex` holds where the list itself stands, so that it scrolls
 * only when the two differ. An entry is a card, a credit offer or a placeholder, and its kind
 * decides both its face and its name.
 */
import { useIsFocused } from '@react-navigation/native';
import PlusIcon from 'lucide/dist/esm/icons/plus.mjs';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getFilteredCards } from '@/banking/cards/cardRules';
import { cardTitle } from '@/banking/cards/cardTexts';
import { CharityType } from '@/banking/cards/cardVocabulary';
import { layoutOf } from '@/banking/cards/face/artwork';
import { cardHeightOf, cardRadiusOf } from '@/banking/cards/face/CardBaseImage';
import {
  CARD_CONTAINER_WIDTH,
  CARD_WIDTH,
  CardItemBaseLayout,
} from '@/banking/cards/face/CardItemBaseLayout';
import { CreditCardType } from '@/banking/offers/offerRecords';
import { Events, emit } from '@/core/events';
import type { Card } from '@/core/store/cardRecords';
import { useIsCompany, useIsLoggedInUser, useProfileSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { CardFace } from '@/features/cards/CardFace';
import type { Translate } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { Carousel, type CarouselHandle } from '@/ui/carousel/Carousel';
import { CardsPagination } from '@/ui/carousel/pagination';
import { Icon } from '@/ui/icons/Icon';
import { RowGuard } from '@/ui/lists/RowGuard';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import type { CarouselEntry } from './carouselEntries';

/**
 * Height and corner radius follow from the width, so the placeholder keeps a card's proportions if
 * `CARD_WIDTH` changes.
 */
export const faceSize = {
  width: CARD_WIDTH,
  height: cardHeightOf(CARD_WIDTH),
  borderRadius: cardRadiusOf(CARD_WIDTH),
};

/** A touch shortcut; the button under the carousel does the same. */
const PlaceholderFace = () => {
  const { backgroundChamp700, backgroundChamp400, backgroundWhiteDefault } = useTheme().colorThemeTokens;
  return (
    <Pressable
      aria-hidden
      tabIndex={-1}
      onPress={() => emit(Events.ORDER_CARD_CLICKED)}
      style={[styles.placeholder, { borderColor: backgroundChamp700, backgroundColor: backgroundChamp400 }]}
    >
      <SmallBubble diameter={56} color={backgroundWhiteDefault}>
        <Icon icon={PlusIcon} tone="interactive" />
      </SmallBubble>
    </Pressable>
  );
};

/**
 * Returns a function instead of a flag, because the hooks must run for each entry while only some
 * entries have a card to test. `getFilteredCards` works on lists, so the card goes in alone and a
 * non-empty result means that it qualifies.
 */
const useIsDonating = () => {
  const { personalCode } = useProfileSelector();
  const isOwnProfile = useIsLoggedInUser();
  const hasJoined = useSelector(({ donation }) =>
    donation.agreements.some(({ partnerCode }) => partnerCode === CharityType.ZORMELIN),
  );
  return (card: Card) => isOwnProfile && hasJoined && getFilteredCards([card], personalCode).length > 0;
};

/**
 * Both hooks run before the first return, since React needs the same hooks in the same order even
 * if the entry changes its kind.
 */
const EntryFace = ({ entry, isFocused }: { entry: CarouselEntry; isFocused: boolean }) => {
  const isCompany = useIsCompany();
  const isDonating = useIsDonating();
  if (entry.kind === 'placeholder') return <PlaceholderFace />;
  if (entry.kind === 'card')
    return <CardFace card={entry.card} isFocused={isFocused} hasKilvaruActive={isDonating(entry.card)} />;
  // Only an offer gets this far. A company's offer is drawn with the design `BC1`, whatever design
  // the offer itself names.
  const isVirtual = entry.offer.creditCardType === CreditCardType.VIRTUAL_CREDIT_CARD;
  return (
    <CardItemBaseLayout
      layoutId={layoutOf({ isCredit: true, isCompany, isVirtual })}
      cardDesign={isCompany ? 'BC1' : entry.offer.cardDesign}
    />
  );
};

/**
 * Names the current entry for the pagination. Offers and the placeholder have no title of their
 * own, so each gets a fixed text.
 */
const nameOf = (entry: CarouselEntry, t: Translate) => {
  if (entry.kind === 'card') return cardTitle(entry.card, t);
  return t(entry.kind === 'offer' ? 'mainHeader.creditCard' : 'cardsView.orderNew.title');
};

interface Props {
  entries: readonly CarouselEntry[];
  index: number;
  onIndexChange: (index: number) => void;
  onMoving: (isMoving: boolean) => void;
}

export const CardsCarousel = ({ entries, index, onIndexChange, onMoving }: Props) => {
  const { t } = useTranslation();
  const isVisible = useIsFocused();
  const carousel = useRef<CarouselHandle>(null);
  // Kept from the first render, so `firstItem` doesn't change under the list. Later moves go
  // through `snapToItem`.
  const [firstIndex] = useState(index);
  // The index at which the list stands, or `undefined` while the screen is hidden. It is a ref
  // because changing it needs no new render.
  const shownIndex = useRef<number | undefined>(index);

  // A hidden list can't be scrolled, so it catches up when its screen regains focus. It must know before the next
  // scroll event which index is the user's own.
  useLayoutEffect(() => {
    // After a swipe from 0 to 2, `onSwiped` has already stored 2, so the returning `index` of 2
    // causes no scroll. If the pagination asks for 2, the stored 0 differs and the list jumps
    // there without animation. When focus returns, the stored `undefined` differs from every
    // index, so the list is put in place again.
    if (isVisible && shownIndex.current !== index) carousel.current?.snapToItem(index, false);
    shownIndex.current = isVisible ? index : undefined;
  }, [index, isVisible]);

  const onSwiped = (swipedTo: number) => {
    // Scroll events from a hidden list must not change the parent's selection.
    if (!isVisible) return;
    // Stored before the parent is told, so that the effect finds both equal and doesn't scroll
    // against the user's swipe.
    shownIndex.current = swipedTo;
    onIndexChange(swipedTo);
  };

  // Can be `undefined`, for example when there are no entries, hence the check where its name is
  // built.
  const entry = entries[index];
  return (
    <View>
      <Carousel
        ref={carousel}
        items={entries}
        keyOf={({ key }) => key}
        renderItem={(entry, position) => (
          <View style={styles.item} testID={AutomationIds.cards.card}>
            <RowGuard>
              <EntryFace entry={entry} isFocused={position === index} />
            </RowGuard>
          </View>
        )}
        itemWidth={CARD_CONTAINER_WIDTH}
        firstItem={firstIndex}
        onSnapToItem={onSwiped}
        snapsInMotion
        onMoving={onMoving}
        label={t('cardsView.title')}
        automationId="cards-carousel"
      />
      <View style={styles.pagination}>
        {entries.length > 1 ? (
          <CardsPagination
            index={index}
            total={entries.length}
            itemName={entry && nameOf(entry, t)}
            onSnapToItem={onIndexChange}
          />
        ) : null}
      </View>
    </View>
  );
};

/**
 * The pagination's box keeps its height of 28 even when empty, so what lies below doesn't move
 * when a second entry appears.
 */
const styles = StyleSheet.create({
  item: { alignItems: 'center', paddingTop: Sizing.spacer.macro, paddingBottom: 20 },
  placeholder: {
    ...faceSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderStyle: 'dashed',
  },
  pagination: { height: 28, alignItems: 'center', justifyContent: 'center', marginTop: -6 },
});
