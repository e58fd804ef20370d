// Joining is a chain of three modals: what the programme is, the cards that donate, and the conditions.

import CircleCheckIcon from 'lucide/dist/esm/icons/circle-check.mjs';
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { StyleSheet, View } from 'react-native';
import { CardRow } from '@/banking/cards/CardRow';
import type { Card } from '@/core/store/cardRecords';
import { Benefits } from '@/features/marketing/Benefits';
import { NoCards, startCardOrder } from '@/features/marketing/NoCards';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { Sizing } from '@/ui/theme/sizing';
import { donationReceiver, FIXED_AMOUNT, ProgrammePicture, track, useDonatingCards } from './programme';
import { useZormAgreementSigning } from './useZormAgreementSigning';

/**
 * An empty list shows the offer to order a card in place of the rows. `useShowRelatedCardsModal`
 * tests the same list for its title and button, so the two conditions have to change together.
 */
const RelatedCardsContent = ({ cards }: { cards: Card[] }) => {
  const { t } = useTranslation();
  if (cards.length === 0) return <NoCards title={t('charity.noCards')} details={t('charity.noCardsInfo')} />;
  return (
    <View style={styles.list}>
      <Text variant="L14" tone="secondary">
        {t('charity.zormelin.relatedCards.details')}
      </Text>
      {cards.map((card) => (
        <CardRow key={card.cardNumber} card={card}>
          <Icon icon={CircleCheckIcon} tone="success" />
        </CardRow>
      ))}
    </View>
  );
};

/**
 * The returned function works with the cards of the render it came from. A card that arrives while
 * the modal is open changes neither its rows nor what its button does.
 */
export const useShowRelatedCardsModal = () => {
  const { confirm } = useDialogs();
  const cards = useDonatingCards();
  const { t } = useTranslation();
  // One flag picks the title, the button's label, the tracked action and the branch taken after
  // confirming, which keeps the label in step with what the button does.
  const hasCards = cards.length > 0;

  /** Without `onNext`, the modal only lists the cards. */
  return async (onNext?: () => void) => {
    const isContinuing = await confirm({
      title: t(hasCards ? 'charity.zormelin.relatedCards.title' : 'charity.title'),
      details: <RelatedCardsContent cards={cards} />,
      showCloseButton: true,
      buttons: onNext ? 'confirmOnly' : 'none',
      confirmTitle: t(hasCards ? 'charity.zormelin.relatedCards.confirm' : 'charity.noCardsButton'),
    });
    // Closing the modal ends the chain: neither `onNext` nor the card order is reached.
    if (!isContinuing) return track('Kilvaru related cards Close button clicked');
    track(`Kilvaru related cards ${hasCards ? 'Next button' : 'order card'} clicked`);
    // Joining needs a card that can donate. With two cards the chain goes on to `onNext`; with
    // none the customer is taken to a card order, and the conditions aren't shown. `onNext` isn't
    // awaited, so this function's promise can settle while the next modal is still open.
    if (hasCards) onNext?.();
    else startCardOrder();
  };
};

const ConditionsContent = () => {
  const { t } = useTranslation();
  // The amount is a ready-made text with a decimal comma, so it goes into the translation as it
  // is, without number formatting.
  const conditions = [
    t('charity.zormelin.conditions.donationAmount', { amount: FIXED_AMOUNT }),
    t('charity.zormelin.conditions.donationReceiver', donationReceiver),
    t('charity.zormelin.conditions.duration'),
  ];
  return (
    <View style={styles.list}>
      <Benefits texts={conditions} />
      <TextContent text={t('charity.zormelin.conditions.details')} />
    </View>
  );
};

/**
 * Links the modals by callback: the info modal hands `showConditionsModal` to the cards modal,
 * which calls it when there are cards, and accepting the conditions starts the signing.
 */
export const useShowInfoModal = () => {
  const showRelatedCardsModal = useShowRelatedCardsModal();
  const { confirm } = useDialogs();
  const signing = useZormAgreementSigning();
  const { t } = useTranslation();

  const showConditionsModal = async () => {
    const isAccepted = await confirm({
      title: t('charity.zormelin.conditions.title'),
      details: <ConditionsContent />,
      icon: FileTextIcon,
      showCloseButton: true,
      confirmTitle: t('prompt.confirm'),
      declineTitle: t('prompt.cancel'),
    });
    // Tracked before the signing starts, so the event records the customer's answer and not
    // whether the joining succeeded.
    track(`Kilvaru terms and conditions ${isAccepted ? 'accepted' : 'not accepted'}`);
    if (isAccepted) await signing.run();
  };

  const showInfoModal = async () => {
    // `as const` keeps the numbers as literals, so that each key has an exact type: 1 gives
    // `charity.zormelin.infoModal.details1`. A fifth benefit needs both a text and a 5 in this
    // list.
    const benefits = ([1, 2, 3, 4] as const).map((line) => t(`charity.zormelin.infoModal.details${line}`));
    const isInterested = await confirm({
      icon: <ProgrammePicture />,
      title: t('charity.zormelin.infoModal.title'),
      details: <Benefits texts={benefits} />,
      buttons: 'stacked',
      confirmTitle: t('charity.zormelin.infoModal.submit'),
      declineTitle: t('charity.zormelin.infoModal.decline'),
    });
    track(isInterested ? 'Join with Kilvaru ' : 'Don´t join with Kilvaru');
    if (isInterested) await showRelatedCardsModal(showConditionsModal);
  };

  // `isJoining` follows the signing action alone; it doesn't tell whether one of the modals is
  // open.
  return { showInfoModal, isJoining: signing.isRunning };
};

const styles = StyleSheet.create({ list: { gap: Sizing.spacer.medium } });
