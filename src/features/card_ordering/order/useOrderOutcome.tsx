// How an order ends. Each end closes the sheet.
import { AddToWalletRow } from '@/banking/cards/AddToWalletRow';
import { reloadCard } from '@/banking/cards/cardEvents';
import { Events, emit } from '@/core/events';
import { type Failure, failure } from '@/core/graphql/request';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { splitRefusal } from './debitOrderRules';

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

  const endWithRefusal = ({ title, details }: OrderTexts) => {
    closeAllOpenModals();
    void showResult({ status: 'failure', title: title || t('errors.technical'), markup: details });
  };

  /** A refusal without a reason ends nothing. It is returned, to be shown over the sheet. */
  const endIfRefused = (outcome: Failure) => {
    const { kind, message } = outcome.error;
    if (kind !== 'refused') return outcome;
    registerMatomoEvent('Order new card', 'Order unsuccessful', 'Failed');
    if (!message || message === 'null') return failure(kind);
    return endWithRefusal(splitRefusal(message));
  };

  return { end: closeAllOpenModals, endAtCard, endWithSuccess, endWithRefusal, endIfRefused };
};
