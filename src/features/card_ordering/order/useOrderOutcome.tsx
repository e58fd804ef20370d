// How an order ends. Each end closes the sheet.
import { AddToWalletRow } from '@/banking/cards/AddToWalletRow';
import { reloadCard } from '@/banking/cards/cardEvents';
import { Events, emit } from '@/core/events';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';

type OrderedCard = Pick<PaymentCard, 'cardNumber' | 'canAddToWallet'>;
export type OrderTexts = { title: string; details?: string };

export const useOrderOutcome = () => {
  const { t } = useTranslation();
  const { closeAllOpenModals } = useModalProvider();
  const { showResult } = useDialogs();
  const defaultTexts = {
    title: t('cardsView.ordering.success'),
    details: t('cardsView.ordering.successDetails'),
  };

  /** Leaves the user at the new card, for a result of the caller's own. */
  const endAtCard = ({ cardNumber }: OrderedCard) => {
    closeAllOpenModals();
    reloadCard(cardNumber);
  };

  /** Without a card, the bank has taken the order as a message. */
  const endWithSuccess = (card: OrderedCard | undefined, { title, details }: OrderTexts = defaultTexts) => {
    closeAllOpenModals();
    if (card) reloadCard(card.cardNumber);
    else emit(Events.SCROLL_TO_FIRST_CARD);
    void showResult({
      status: 'success',
      title,
      markup: details,
      renderActions: (onClose) =>
        card?.canAddToWallet && <AddToWalletRow cardNumber={card.cardNumber} onClose={onClose} />,
    });
  };

  return { end: closeAllOpenModals, endAtCard, endWithSuccess };
};
