// Joining is a chain of three modals: what the programme is, the cards that donate, and the conditions.

import CircleCheckIcon from 'lucide-react-native/icons/circle-check';
import FileTextIcon from 'lucide-react-native/icons/file-text';
import { StyleSheet, View } from 'react-native';
import { CardRow } from '@/banking/cards/CardRow';
import type { Card } from '@/core/store/cardRecords';
import { Benefits, ModalBody, useShowOffer } from '@/features/marketing/InfoModal';
import { NoCards, startCardOrder } from '@/features/marketing/NoCards';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { ModalFooter } from '@/ui/modal/ModalFooter';
import { ModalType, useModalProvider } from '@/ui/modal/ModalProvider';
import { useConfirmation } from '@/ui/modal/useConfirmation';
import { TextContent } from '@/ui/text/TextContent';
import { Sizing } from '@/ui/theme/sizing';
import { donationReceiver, FIXED_AMOUNT, ProgrammePicture, track, useDonatingCards } from './programme';
import { useZormAgreementSigning } from './useZormAgreementSigning';

const RelatedCardsContent = ({ cards }: { cards: Card[] }) => {
  const { t } = useTranslation();
  return (
    <ModalBody>
      {cards.length === 0 ? (
        <NoCards title={t('charity.noCards')} details={t('charity.noCardsInfo')} />
      ) : null}
      {cards.map((card) => (
        <CardRow key={card.cardNumber} card={card}>
          <Icon icon={CircleCheckIcon} tone="success" />
        </CardRow>
      ))}
    </ModalBody>
  );
};

/** Without `onNext`, the modal only lists the cards. */
export const useShowRelatedCardsModal = () => {
  const { showScrollableModal, closeAllOpenModals } = useModalProvider();
  const cards = useDonatingCards();
  const { t } = useTranslation();
  const hasCards = cards.length > 0;

  return (onNext?: () => void) => {
    let isAnswered = false;
    const proceed = () => {
      if (isAnswered || !onNext) return;
      isAnswered = true;
      closeAllOpenModals();
      track(`Kilvaru related cards ${hasCards ? 'Next button' : 'order card'} clicked`);
      if (hasCards) onNext();
      else startCardOrder();
    };
    const buttonTitle = t(hasCards ? 'charity.zormelin.relatedCards.confirm' : 'charity.noCardsButton');

    showScrollableModal(() => <RelatedCardsContent cards={cards} />, {
      title: t(hasCards ? 'charity.zormelin.relatedCards.title' : 'charity.title'),
      headerComment: hasCards ? t('charity.zormelin.relatedCards.details') : undefined,
      bottomButton: onNext && (
        <ModalBody>
          <ModalFooter layoutType={ModalType.CONFIRM} title={buttonTitle} onConfirm={proceed} />
        </ModalBody>
      ),
    }).then(() => isAnswered || track('Kilvaru related cards Close button clicked'));
  };
};

const ConditionsContent = () => {
  const { t } = useTranslation();
  const conditions = [
    t('charity.zormelin.conditions.donationAmount', { amount: FIXED_AMOUNT }),
    t('charity.zormelin.conditions.donationReceiver', donationReceiver),
    t('charity.zormelin.conditions.duration'),
  ];
  return (
    <View style={styles.conditions}>
      <Benefits texts={conditions} />
      <TextContent text={t('charity.zormelin.conditions.details')} />
    </View>
  );
};

export const useShowInfoModal = () => {
  const showOffer = useShowOffer();
  const showRelatedCardsModal = useShowRelatedCardsModal();
  const confirm = useConfirmation();
  const signing = useZormAgreementSigning();
  const { t } = useTranslation();

  const showConditionsModal = async () => {
    const isAccepted = await confirm({
      title: t('charity.zormelin.conditions.title'),
      details: <ConditionsContent />,
      icon: FileTextIcon,
      showCloseButton: true,
      confirmButtonTitle: t('prompt.confirm'),
      declineButtonTitle: t('prompt.cancel'),
    });
    track(`Kilvaru terms and conditions ${isAccepted ? 'accepted' : 'not accepted'}`);
    if (isAccepted) await signing.run();
  };

  const showInfoModal = () =>
    showOffer({
      picture: <ProgrammePicture />,
      title: t('charity.zormelin.infoModal.title'),
      benefits: ([1, 2, 3, 4] as const).map((line) => t(`charity.zormelin.infoModal.details${line}`)),
      continueTitle: t('charity.zormelin.infoModal.submit'),
      cancelTitle: t('charity.zormelin.infoModal.decline'),
      onAnswer: (isAccepted) => track(isAccepted ? 'Join with Kilvaru ' : 'Don´t join with Kilvaru'),
      onContinue: () => showRelatedCardsModal(showConditionsModal),
    });

  return { showInfoModal, isJoining: signing.isRunning };
};

const styles = StyleSheet.create({ conditions: { gap: Sizing.spacer.medium } });
