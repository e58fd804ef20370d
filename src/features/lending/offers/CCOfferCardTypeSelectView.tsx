// A comparison of the virtual and the plastic card of an offer.
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import ShieldCheckIcon from 'lucide/dist/esm/icons/shield-check.mjs';
import SparklesIcon from 'lucide/dist/esm/icons/sparkles.mjs';
import { useState } from 'react';
import { CardFormSwitch } from '@/banking/cards/CardFormSwitch';
import { CardType } from '@/banking/cards/cardVocabulary';
import { CardCarouselItem } from '@/banking/cards/face/CardCarouselItem';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useCreditCardOffer } from '@/banking/offers/offerQueries';
import { creditCardTypeOf } from '@/banking/offers/offerRecords';
import { CardClass } from '@/core/enumerations';
import { useCCOfferSelector, useIsCompany, useProfileSelector } from '@/core/store/selectors';
import { formStyles } from '@/features/lending/fields';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { SloganRow } from '@/ui/lists/SloganRow';

/**
 * The number completes the translation keys and serves as the React key. as const keeps the
 * numbers literal, so the composed keys can be checked by type.
 */
const benefits = [
  [1, CreditCardIcon],
  [2, SparklesIcon],
  [3, ShieldCheckIcon],
] as const;

/**
 * virtual and plastic are layout types. An offer whose design equals offeredDesign is drawn with
 * shownDesign, so PCB1 is shown as PC1; other designs are drawn as they come. The virtual card's
 * texts are shared by both kinds of customer, so only the plastic ones need a group here.
 */
const variants = {
  private: {
    virtual: '40',
    plastic: '25',
    offeredDesign: 'PCB1',
    shownDesign: 'PC1',
    plasticBenefits: 'plastic',
  },
  company: {
    virtual: '43',
    plastic: '33',
    offeredDesign: 'BCB1',
    shownDesign: 'BC1',
    plasticBenefits: 'business',
  },
} as const;

/**
 * The choice is local state that sets the picture and the benefits, and it leaves the screen only
 * as a parameter of the offer form.
 */
export const CCOfferCardTypeSelectView = ({ navigation }: ScreenProps<'CCOfferCardTypeSelect'>) => {
  const { customerName } = useProfileSelector();
  const isCompany = useIsCompany();
  const stored = useCCOfferSelector().ccOffer;
  // Hooks can't be called conditionally, so the query is skipped for a private person, whose offer
  // is already in the store.
  const query = useCreditCardOffer({ skip: !isCompany });
  const [choice, setChoice] = useState<CardType>(CardType.VIRTUAL);
  const { t } = useTranslation();

  const offer = isCompany ? query.data : stored;
  // The empty string stands for a missing design and equals no offeredDesign, so it is passed on
  // unchanged.
  const cardDesign = offer?.cardDesign ?? '';
  const isVirtual = choice === CardType.VIRTUAL;
  const variant = isCompany ? variants.company : variants.private;
  const layoutType = isVirtual ? variant.virtual : variant.plastic;
  // A company's plastic card gives layout 33 and the group business; a private person's virtual
  // card gives 40 and virtual.
  const group = isVirtual ? 'virtual' : variant.plasticBenefits;

  const next = () => {
    navigation.navigate('CCOfferView', { cardType: creditCardTypeOf(isVirtual) });
  };

  // The query's data is replaced by the offer, since a skipped query has none of its own to show a
  // private person. Until there is an offer the button stays disabled. One text breaks the pattern
  // of the keys: the second benefit of a company's virtual card has its own details, though its
  // title is the shared one.
  return (
    <Screen
      title={t('cardsView.ordering.title')}
      contentStyle={formStyles.fields}
      footer={<PrimaryButton title={t('next')} leadsOn disabled={!offer} handleClick={next} />}
    >
      <QueryView query={{ ...query, data: offer }}>
        {() => (
          <>
            <CardFormSwitch selected={choice} onClick={setChoice} />
            <CardCarouselItem
              item={{
                cardClass: CardClass.CREDIT,
                cardLayoutType: layoutType,
                cardDesign: cardDesign === variant.offeredDesign ? variant.shownDesign : cardDesign,
              }}
              isVirtual={isVirtual}
              ownerName={customerName}
            />
            {benefits.map(([number, icon]) => (
              <SloganRow
                key={number}
                icon={icon}
                title={t(`additionalCreditCard.benefits.${group}.${number}.title`)}
                details={t(
                  isCompany && isVirtual && number === 2
                    ? 'additionalCreditCard.benefits.virtual.business.2.details'
                    : `additionalCreditCard.benefits.${group}.${number}.details`,
                )}
              />
            ))}
          </>
        )}
      </QueryView>
    </Screen>
  );
};
