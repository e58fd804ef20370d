/*
 * Asks whether a card may be closed, sends the closing and shows the result. The caller first
 * awaits confirmClosing and calls closeCard only on a yes, since closeCard doesn't ask by itself.
 * A successful change leads to a toast, or to a dialog with a row for ordering a new card if the
 * caller offers one.
 */
import PlusIcon from 'lucide/dist/esm/icons/plus.mjs';
import { orderNewCard } from '@/banking/cards/cardEvents';
import { useCardQuestion } from '@/banking/cards/useCardQuestion';
import { useCardStateChange } from '@/banking/cards/useCardStateChange';
import { CardStatus } from '@/core/enumerations';
import { CUSTOMER_SUPPORT_NUMBER } from '@/core/network/endpoints';
import type { Card } from '@/core/store/cardRecords';
import { useCardsLoadingSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { ModalActionRow } from '@/ui/modal/ModalActionRow';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';

/**
 * A component of its own, so that it follows the loading state by itself while the dialog stays
 * open. It hands onClose to orderNewCard instead of closing the dialog at once.
 */
const OrderNewCardRow = ({ onClose }: { onClose: () => void }) => {
  const { t } = useTranslation();
  return (
    <ModalActionRow
      title={t('cardsView.blockCard.blockCardPermanentlySuccess.orderNew')}
      icon={PlusIcon}
      loading={useCardsLoadingSelector()}
      onPress={() => orderNewCard(onClose)}
    />
  );
};

/** Closes a card permanently: the confirmation, the request and the result. */
export const useCloseCard = () => {
  const { t } = useTranslation();
  const ask = useCardQuestion();
  const { showToast } = useModalProvider();
  const { showResult } = useDialogs();

  const confirmClosing = (card: Card) =>
    ask(card, {
      title: t('cardsView.blockCard.blockPermanentlyModal.title'),
      details: t('cardsView.blockCard.blockPermanentlyModal.details'),
      status: 'failure',
    });

  const showClosed = (offersNewCard: boolean) => {
    const title = t('cardsView.blockCard.blockCardPermanentlySuccess.title');
    // Without an offer there is nothing to choose, so a passing toast takes the place of the
    // dialog.
    if (!offersNewCard) return showToast(title, ToastStyle.SUCCESS);
    return showResult({
      status: 'success',
      title,
      renderActions: (onClose) => <OrderNewCardRow onClose={onClose} />,
    });
  };

  const stateChange = useCardStateChange();

  // The offer is only carried along to onChanged, so it has no influence on the request. The
  // failure text includes the support number, so the customer can still call.
  const closeCard = (card: Card, { offersNewCard }: { offersNewCard: boolean }) =>
    stateChange.run({
      card,
      cardState: CardStatus.CARD_CLOSED,
      failureText: t('cardsView.blockCard.closeFailed', { phone: CUSTOMER_SUPPORT_NUMBER }),
      onChanged: () => void showClosed(offersNewCard),
    });

  return { confirmClosing, closeCard, isClosing: stateChange.isRunning };
};
