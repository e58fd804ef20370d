// Reacts to what the phone's wallet reports.
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { onCardModifySuccess, requestCardsRefresh } from '@/banking/cards/cardEvents';
import { getLastFourCardNumbers } from '@/banking/cards/cardRules';
import { walletPlatform } from '@/banking/cards/wallet';
import { Events, emit, useEventListener } from '@/core/events';
import type { Card } from '@/core/store/cardRecords';
import { useCardsSelector } from '@/core/store/selectors';
import { ModalCardFace } from '@/features/cards/CardFace';
import { useTranslation } from '@/i18n/useTranslation';
import { afterModalCloses } from '@/ui/modal/afterModalCloses';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { WalletMark } from './WalletMark';

const CardAddedSuccessfullyModalContent = ({ card }: { card: Card }) => {
  const { t } = useTranslation();
  return (
    <View style={styles.content}>
      <ModalCardFace card={card} />
      <Text variant="P14" tone="secondary" align="center">
        {t('cardsView.wallet.addedSuccessfully.details', {
          cardNumber: `****${getLastFourCardNumbers(card.cardNumber)}`,
        })}
      </Text>
      <WalletMark width={32} />
    </View>
  );
};

export const useWalletEvents = () => {
  const { t } = useTranslation();
  const { showRegularModal } = useModalProvider();
  const cards = useCardsSelector();
  const isOwnChange = useRef(false);

  useEventListener(Events.GOOGLE_WALLET_ACTION, ({ success, cardNumber }) => {
    if (!success) return;
    isOwnChange.current = true;
    onCardModifySuccess(cardNumber);
    const card = cards.find((other) => other.cardNumber === cardNumber);
    if (!card) return;
    const title = t('cardsView.wallet.addedSuccessfully.title', walletPlatform);
    afterModalCloses(
      () =>
        void showRegularModal(() => <CardAddedSuccessfullyModalContent card={card} />, {
          title,
          type: ModalHeaderType.SUCCESS,
        }),
    );
  });

  useEventListener(Events.GOOGLE_WALLET_DATA_CHANGE, () => {
    if (isOwnChange.current) {
      isOwnChange.current = false;
      return;
    }
    emit(Events.RESET_CARDS_INDEX);
    requestCardsRefresh();
  });
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: Sizing.spacer.medium, paddingTop: Sizing.spacer.small },
});
