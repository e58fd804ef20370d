/*
 * Turns the end of an order into what the user sees next. The modals are closed before a result is
 * shown, so that the result isn't closed with them, and a given card is reloaded whether or not
 * the order succeeded. A failure that comes with a card shows no result here.
 */
import { AddToWalletRow } from '@/banking/cards/AddToWalletRow';
import { reloadCard } from '@/banking/cards/cardEvents';
import { Events, emit } from '@/core/events';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useShowResult } from '@/ui/modal/useShowResult';

type OrderedCard = Pick<PaymentCard, 'cardNumber' | 'canAddToWallet'>;

/** Returns the order sheet's `onDone`, which closes the sheet and shows how the order ended. */
export const useOrderOutcome = () => {
  const { t } = useTranslation();
  const { closeAllOpenModals } = useModalProvider();
  const showResult = useShowResult();

  return (success: boolean, card?: OrderedCard, title?: string, details?: string) => {
    closeAllOpenModals();
    if (card) reloadCard(card.cardNumber);
    if (success) {
      // With no card to reload, the carousel is sent to its first card instead.
      if (!card) emit(Events.SCROLL_TO_FIRST_CARD);
      // `||` lets an empty title or text fall back to the default too, which `??` wouldn't.
      void showResult({
        status: 'success',
        title: title || t('cardsView.ordering.success'),
        markup: details || t('cardsView.ordering.successDetails'),
        renderActions: (onClose) =>
          card?.canAddToWallet && <AddToWalletRow cardNumber={card.cardNumber} onClose={onClose} />,
      });
    } else if (!card && (title || details)) {
      // Without either text the sheet reports a cancel.
      void showResult({ status: 'failure', title: title || t('errors.technical'), markup: details });
    }
  };
};
