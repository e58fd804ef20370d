import { StyleSheet, View } from 'react-native';
import { AddToWalletRow } from '@/banking/cards/ActivationSuccessModalContent';
import { onCardModifySuccess } from '@/banking/cards/cardEvents';
import { Events, emit } from '@/core/events';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { afterModalCloses } from '@/ui/modal/afterModalCloses';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { TextContent } from '@/ui/text/TextContent';
import { Sizing } from '@/ui/theme/sizing';

type OrderedCard = Pick<PaymentCard, 'cardNumber' | 'canAddToWallet'>;

/** Returns the order sheet's `onDone`, which closes the sheet and shows how the order ended. */
export const useOrderOutcome = () => {
  const { t } = useTranslation();
  const { showRegularModal, closeAllOpenModals } = useModalProvider();

  const showSuccess = (card: OrderedCard | undefined, title: string, details: string) =>
    void showRegularModal(
      ({ onClose }) => (
        <View style={styles.content}>
          <TextContent text={details} />
          {card?.canAddToWallet ? <AddToWalletRow cardNumber={card.cardNumber} onClose={onClose} /> : null}
        </View>
      ),
      { title, type: ModalHeaderType.SUCCESS },
    );

  const showFailure = (title: string, details: string | undefined) =>
    void showRegularModal(() => (details ? <TextContent text={details} /> : null), {
      title,
      type: ModalHeaderType.FAILURE,
    });

  return (success: boolean, card?: OrderedCard, title?: string, details?: string) => {
    closeAllOpenModals();
    if (card) onCardModifySuccess(card.cardNumber);
    if (success) {
      if (!card) emit(Events.SCROLL_TO_FIRST_CARD);
      afterModalCloses(() =>
        showSuccess(
          card,
          title || t('cardsView.ordering.success'),
          details || t('cardsView.ordering.successDetails'),
        ),
      );
    } else if (!card && (title || details)) {
      // Without either text the sheet reports a cancel.
      afterModalCloses(() => showFailure(title || t('errors.technical'), details));
    }
  };
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.medium } });
