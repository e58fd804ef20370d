// The offered card, how long the offer is valid, and its campaign.
import GiftIcon from 'lucide/dist/esm/icons/gift.mjs';
import { StyleSheet, View } from 'react-native';
import { layoutOf } from '@/banking/cards/face/artwork';
import { CardItemBaseLayout } from '@/banking/cards/face/CardItemBaseLayout';
import { CreditCardType } from '@/banking/offers/offerRecords';
import { formatDay } from '@/core/dates';
import type { CreditCardOffer } from '@/core/store/ccOffer';
import { useIsCompany } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { IS_SHORT, Sizing } from '@/ui/theme/sizing';
import { getBannerText } from './offerForm';

interface Props {
  offer: CreditCardOffer;
  cardType: CreditCardType;
}

/**
 * The card type is a prop of its own, not read from offer.creditCardType, so a caller can pass a
 * type that has been through its own defaults: OfferTerms passes the one that initialEntries
 * settles on, which is plastic unless the offer says virtual.
 */
export const OfferIntro = ({ offer, cardType }: Props) => {
  const isCompany = useIsCompany();
  const { t, language } = useTranslation();
  const isVirtual = cardType === CreditCardType.VIRTUAL_CREDIT_CARD;
  // The validity line depends on the formatted text, not on the raw date: when formatDay gives
  // nothing to show, the whole line is left out rather than ending in a bare full stop.
  const validTo = formatDay(offer.offerValidTo);
  // Takes the text for RUS when the app language is ru, ENG for en and EST for the rest. Without a
  // matching campaign this is an empty string, and no banner is drawn.
  const campaign = getBannerText(offer, language);

  return (
    <>
      <View style={styles.card}>
        <CardItemBaseLayout
          layoutId={layoutOf({ isCredit: true, isCompany, isVirtual })}
          cardDesign={offer.cardDesign ?? ''}
          width={IS_SHORT ? 100 : 180}
        />
        {validTo ? (
          <Text
            variant="P14"
            tone="secondary"
            align="center"
          >{`${t('creditCardOffer.validTo')}${validTo}.`}</Text>
        ) : null}
      </View>
      {campaign ? <InfoBanner icon={<Icon icon={GiftIcon} tone="info" />} text={campaign} /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: Sizing.spacer.base, marginTop: Sizing.spacer.macro },
});
