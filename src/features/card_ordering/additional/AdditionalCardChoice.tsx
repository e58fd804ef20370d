// The first step of an extra credit card: virtual or plastic, and what the user should know before ordering.
import CalendarCheckIcon from 'lucide/dist/esm/icons/calendar-check.mjs';
import ChartPieIcon from 'lucide/dist/esm/icons/chart-pie.mjs';
import GlobeIcon from 'lucide/dist/esm/icons/globe.mjs';
import LeafIcon from 'lucide/dist/esm/icons/leaf.mjs';
import ShieldCheckIcon from 'lucide/dist/esm/icons/shield-check.mjs';
import SlidersIcon from 'lucide/dist/esm/icons/sliders-horizontal.mjs';
import SmartphoneNfcIcon from 'lucide/dist/esm/icons/smartphone-nfc.mjs';
import UserPlusIcon from 'lucide/dist/esm/icons/user-plus.mjs';
import ZapIcon from 'lucide/dist/esm/icons/zap.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardFormSwitch } from '@/banking/cards/CardFormSwitch';
import { CardType } from '@/banking/cards/cardVocabulary';
import { CardCarouselItem } from '@/banking/cards/face/CardCarouselItem';
import type { CreditCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { SloganRow } from '@/ui/lists/SloganRow';
import { Dialog } from '@/ui/modal/Dialog';
import { ModalFooter } from '@/ui/modal/ModalFooter';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { Sizing } from '@/ui/theme/sizing';

/**
 * The groups and row numbers match the parts of the translation keys, so a new row needs an icon
 * here as well as its texts.
 */
const icons = {
  virtual: { 1: ZapIcon, 2: SmartphoneNfcIcon, 3: LeafIcon },
  plastic: { 1: GlobeIcon, 2: CalendarCheckIcon, 3: ShieldCheckIcon },
  business: { 1: GlobeIcon, 2: SlidersIcon, 3: ChartPieIcon },
} as const;

/**
 * Lists three advantages of the chosen form. Being virtual outweighs being a company's: a
 * company's virtual card uses the virtual group, and only its plastic card uses the business one.
 */
const Benefits = ({ isVirtual, isCompany }: { isVirtual: boolean; isCompany: boolean }) => {
  const { t } = useTranslation();
  const plasticGroup = isCompany ? 'business' : 'plastic';
  const group = isVirtual ? 'virtual' : plasticGroup;
  // The literal types keep the row usable both as an index of icons and inside the typed
  // translation keys. For a company's virtual card, row 2 takes its title from virtual.2 but its
  // details from virtual.business.2; rows 1 and 3 are the same as for a private customer.
  return ([1, 2, 3] as const).map((row) => (
    <SloganRow
      key={`${group} ${row}`}
      icon={icons[group][row]}
      title={t(`additionalCreditCard.benefits.${group}.${row}.title`)}
      details={t(
        isVirtual && isCompany && row === 2
          ? 'additionalCreditCard.benefits.virtual.business.2.details'
          : `additionalCreditCard.benefits.${group}.${row}.details`,
      )}
    />
  ));
};

/**
 * Shows what to know before ordering, with three points for a company and five for a private
 * customer.
 */
const InfoModalContent = ({ isCompany }: { isCompany: boolean }) => {
  const { t } = useTranslation();
  const points = isCompany
    ? ([1, 2, 3] as const).map((point) => t(`additionalCreditCard.info.company.${point}`))
    : ([1, 2, 3, 4, 5] as const).map((point) => t(`additionalCreditCard.info.private.${point}`));
  // The translated text is the key, so the points of one list must differ from each other.
  return points.map((point) => (
    <View key={point} style={styles.point}>
      <Text aria-hidden variant="L14">
        {t('bulletPoint')}
      </Text>
      <View style={styles.fill}>
        <TextContent text={point} />
      </View>
    </View>
  ));
};

/**
 * Picks the picture of the card to be ordered, which need not look like the main card. A private
 * customer gets layout 25 and design PC1 whatever the main card has. A company gets layout 33 and
 * keeps its design, except that BCB1 becomes BC1.
 */
const faceOf = ({ cardClass, cardDesign }: CreditCard, isCompany: boolean) =>
  isCompany
    ? { cardClass, cardLayoutType: '33', cardDesign: cardDesign === 'BCB1' ? 'BC1' : cardDesign }
    : { cardClass, cardLayoutType: '25', cardDesign: 'PC1' };

interface Props {
  /**
   * The main card; it supplies the class, the design and the name on the picture.
   */
  card: CreditCard;
  isCompany: boolean;
  choice: CardType;
  /**
   * The choice is kept by the caller, so it outlives this step and also decides the title of the
   * form and the content of the order.
   */
  setChoice: (choice: CardType) => void;
  onConfirm: () => void;
}

/**
 * Needs two confirmations to go on: the footer button only opens the dialog, and onConfirm runs
 * from the dialog's own button, so the user passes the points before reaching the form.
 */
export const AdditionalCardChoice = ({ card, isCompany, choice, setChoice, onConfirm }: Props) => {
  const { t } = useTranslation();
  const [isInfoOpen, setInfoOpen] = useState(false);
  const isVirtual = choice === CardType.VIRTUAL;
  // Shared by closing and declining; both leave the user on this step with the same choice.
  const closeInfo = () => setInfoOpen(false);

  return (
    <StepLayout
      footer={
        <PrimaryButton title={t('additionalCreditCard.requestCard')} handleClick={() => setInfoOpen(true)} />
      }
    >
      <CardFormSwitch selected={choice} onClick={setChoice} />
      <CardCarouselItem item={faceOf(card, isCompany)} isVirtual={isVirtual} ownerName={card.loanOwnerName} />
      <Benefits isVirtual={isVirtual} isCompany={isCompany} />
      <Dialog
        visible={isInfoOpen}
        onClose={closeInfo}
        title={t('additionalCreditCard.title')}
        icon={UserPlusIcon}
        showCloseButton={false}
        footer={
          <ModalFooter
            buttons="stacked"
            confirmTitle={t('additionalCreditCard.requestCard')}
            declineTitle={t('additionalCreditCard.cancel')}
            onConfirm={onConfirm}
            onDecline={closeInfo}
          />
        }
      >
        <InfoModalContent isCompany={isCompany} />
      </Dialog>
    </StepLayout>
  );
};

/**
 * The text fills the width beside the bullet, so its further lines stay clear of the bullet.
 */
const styles = StyleSheet.create({
  point: { flexDirection: 'row', gap: Sizing.spacer.small, marginBottom: Sizing.spacer.macro },
  fill: { flex: 1 },
});
