// The first step of the sheet: the kinds of card that the customer can order, and their benefits.
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { allowsPayments } from '@/banking/accounts/accountSelection';
import { CardFormSwitch } from '@/banking/cards/CardFormSwitch';
import { CardType } from '@/banking/cards/cardVocabulary';
import { CardCarouselItem } from '@/banking/cards/face/CardCarouselItem';
import { CARD_CONTAINER_WIDTH } from '@/banking/cards/face/CardItemBaseLayout';
import { creditCardTypeOf, isCaseInProgress } from '@/banking/offers/offerRecords';
import { CardClass } from '@/core/enumerations';
import { formatDecimal } from '@/core/money/amount';
import type { Profile } from '@/core/store/profileRecords';
import { useCCOfferSelector } from '@/core/store/selectors';
import { type Orderer, obstacleTo, ownerNameOf } from '@/features/card_ordering/orderer';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Carousel, type CarouselHandle } from '@/ui/carousel/Carousel';
import { AdvertisementPagination } from '@/ui/carousel/pagination';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { StepLayout } from '@/ui/flow/StepLayout';
import { Icon } from '@/ui/icons/Icon';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { Sizing } from '@/ui/theme/sizing';
import { AcceptOfferButton } from './AcceptOfferButton';
import { CardDetails } from './CardDetails';
import { OrderObstacle } from './OrderObstacle';
import { reportCardChosen, reportOrderPressed } from './orderEvents';

/** The form that an order of each card class starts with. */
export const initialChoices: Readonly<Record<'DEBIT' | 'CREDIT' | 'OV', CardType>> = {
  DEBIT: CardType.VIRTUAL,
  CREDIT: CardType.VIRTUAL,
  OV: CardType.PLASTIC,
};

type Choices = typeof initialChoices;
/**
 * Narrowing the class to the keys of the choices lets a card's class index the forms directly,
 * with no case for a missing one.
 */
export type OrderableCard = Profile['availableCardTypes'][number] & { cardClass: keyof Choices };

/**
 * Credit offers are dropped, and the rest keep their order. The array is new on each call but
 * holds the profile's own objects, so an item found in one call is still found by identity in the
 * next.
 */
export const orderableCards = ({ availableCardTypes }: Profile) =>
  availableCardTypes.filter((type): type is OrderableCard => type.cardClass !== CardClass.CREDIT_OFFER);

interface Props {
  orderer: Orderer;
  /** The card in view. */
  item: OrderableCard;
  onItemChange: (item: OrderableCard) => void;
  choices: Choices;
  /**
   * Takes the whole record, not one entry, so the caller of it must carry the other classes' forms
   * along.
   */
  setChoices: (choices: Choices) => void;
  loading: boolean;
  onSelected: () => void;
}

export const CardTypeSelect = ({
  orderer,
  item,
  onItemChange,
  choices,
  setChoices,
  loading,
  onSelected,
}: Props) => {
  const { t } = useTranslation();
  const { ccOffer, initialCcOffer } = useCCOfferSelector();
  // Needed because the pagination lies outside the carousel and has to move it.
  const carousel = useRef<CarouselHandle>(null);

  const items = orderableCards(orderer.profile);
  // Compares by identity, so the item must come from this same profile's list and not be a copy.
  const index = items.indexOf(item);
  const { cardClass } = item;
  const form = choices[cardClass];
  const isCompany = orderer.kind === 'company';
  // Only the credit card can carry an offer. The offer is read from initialCcOffer, whereas the
  // obstacle below looks at ccOffer.
  const hasOffer = cardClass === CardClass.CREDIT && initialCcOffer.externalId !== '';
  // Whoever has none could accept the bank's offer, but not confirm its terms on the next screen.
  const hasPayableAccount = orderer.eurAccounts.some(({ rights }) => allowsPayments(rights));
  const obstacle = obstacleTo(cardClass, orderer, isCaseInProgress(ccOffer));

  // Reports on the first render and again whenever the class or form changes: swiping from debit
  // to credit is one report, and switching credit to plastic is another.
  useEffect(() => reportCardChosen(cardClass, form, isCompany), [cardClass, form, isCompany]);

  // A position outside the list keeps the current card: with two cards, position 2 finds nothing
  // and the item in view is passed on again.
  const showItem = (position: number) => onItemChange(items[position] ?? item);
  // A tap on the pagination must both move the carousel and tell the parent, while a swipe has
  // already moved it and only needs showItem.
  const jumpTo = (position: number) => {
    carousel.current?.snapToItem(position);
    showItem(position);
  };
  // The press is reported before the order starts, so it counts even if the check that follows
  // fails.
  const request = () => {
    reportOrderPressed(cardClass, isCompany);
    onSelected();
  };

  // The order of the cases matters, as an offer is looked at before any obstacle. A credit card
  // with an offer shows the banner if no euro account allows payments, and otherwise the accept
  // button, even if obstacleTo found something. Without an offer, an obstacle takes the button's
  // place, and only then comes the plain order button.
  const footer = () => {
    if (hasOffer && !hasPayableAccount) return <InfoBanner text={t('creditCardOffer.euroAccountNeeded')} />;
    if (hasOffer)
      return (
        <AcceptOfferButton
          externalId={initialCcOffer.externalId}
          cardType={creditCardTypeOf(form === CardType.VIRTUAL)}
        />
      );
    if (obstacle) return <OrderObstacle obstacle={obstacle} orderer={orderer} />;
    return (
      <PrimaryButton
        title={t(`cardsView.ordering.types.${cardClass}.selectTypeButton`)}
        handleClick={request}
        loading={loading}
        automationId={AutomationIds.cards.requestCard}
      />
    );
  };

  // The switch changes the form of the class in view and copies the others, so going from debit to
  // credit and back keeps both choices. It is disabled for OV, which therefore stays plastic. Each
  // carousel card is drawn in its own class's form, not in that of the card in view. The
  // pagination appears from two cards up.
  return (
    <StepLayout footer={footer()}>
      <CardFormSwitch
        selected={form}
        onClick={(chosen) => setChoices({ ...choices, [cardClass]: chosen })}
        disabled={cardClass === CardClass.OV}
      />
      <View style={styles.carousel}>
        <Carousel
          ref={carousel}
          label={t('cardsView.ordering.cardTypeChoiceTitle')}
          items={items}
          keyOf={(type) => type.cardClass + type.cardLayoutType}
          itemWidth={CARD_CONTAINER_WIDTH}
          firstItem={index}
          onSnapToItem={showItem}
          renderItem={(type) => (
            <CardCarouselItem
              item={type}
              isVirtual={choices[type.cardClass] === CardType.VIRTUAL}
              ownerName={ownerNameOf(orderer)}
              isFocused={type === item}
            />
          )}
        />
        {items.length > 1 ? (
          <AdvertisementPagination
            index={index}
            count={items.length}
            itemName={t(`cardsView.ordering.types.${cardClass}.name`)}
            onSnapToItem={jumpTo}
          />
        ) : null}
      </View>
      {hasOffer ? (
        <StateWithIcon
          icon={<Icon icon={CreditCardIcon} size={20} />}
          bubbleDiameter={40}
          title={t('creditCardOffer.initialOfferDetails', {
            limit: formatDecimal(initialCcOffer.offeredLimit),
          })}
          isNew
          hideRightIcon
        />
      ) : null}
      <CardDetails cardClass={cardClass} layout={item.cardLayoutType} isVirtual={form === CardType.VIRTUAL} />
    </StepLayout>
  );
};

/**
 * The negative margin widens the carousel by one base spacer on either side of the step's content.
 */
const styles = StyleSheet.create({
  carousel: { gap: Sizing.spacer.macro, marginHorizontal: -Sizing.spacer.base },
});
