/*
 * Opens the order of an additional credit card in a sheet. The view is loaded on demand, and
 * `CurrentCard` hands it the card to show, so the view takes its card from there and not from the
 * caller's argument.
 */
import { CurrentCard } from '@/banking/cards/CurrentCard';
import type { CreditCard } from '@/core/store/cardRecords';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

const AdditionalCreditCardOrderView = lazyScreen(
  async () => (await import('./AdditionalCreditCardOrderView')).AdditionalCreditCardOrderView,
);

export const useOrderAdditionalCreditCard = () => {
  const { showSheet } = useModalProvider();
  const orderAdditionalCreditCard = (card: CreditCard) =>
    void showSheet(({ onClose }) => (
      <LazyBoundary>
        <CurrentCard of={card} onClose={onClose}>
          {(current) => <AdditionalCreditCardOrderView card={current} />}
        </CurrentCard>
      </LazyBoundary>
    ));
  return { orderAdditionalCreditCard };
};
