/*
 * Opens the order form for an additional loyalty card in a sheet, loading the form's code on
 * demand and taking the card number from the cards in the store.
 */
import { useCardsSelector } from '@/core/store/selectors';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import { mainLoyaltyCardOf } from './loyaltyContract';

const OrderNewOVCard = lazyScreen(async () => (await import('./OrderNewOVCard')).OrderNewOVCard);

/** Returns the function that orders one more card on the customer's agreement. */
export const useOrderLoyaltyCard = () => {
  const { showSheet } = useModalProvider();
  // Without a main card the form still opens, with an empty card number.
  const mainCard = mainLoyaltyCardOf(useCardsSelector());
  return (options?: { recieverSelected: boolean }) =>
    void showSheet(() => (
      <LazyBoundary>
        <OrderNewOVCard cardNumber={mainCard?.cardNumber ?? ''} {...options} />
      </LazyBoundary>
    ));
};
