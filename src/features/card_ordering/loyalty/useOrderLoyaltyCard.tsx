import { CardClass } from '@/core/enumerations';
import { useCardsSelector } from '@/core/store/selectors';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

const OrderNewOVCard = lazyScreen(async () => (await import('./OrderNewOVCard')).OrderNewOVCard);

/** Returns the function that orders one more card on the customer's agreement, which its main card names. */
export const useOrderLoyaltyCard = () => {
  const { showSheet } = useModalProvider();
  // One that has just been ordered comes before the one in use.
  const mainCard = useCardsSelector().findLast(
    ({ cardClass, isAdditionalCard }) => cardClass === CardClass.OV && !isAdditionalCard,
  );
  return (options?: { recieverSelected: boolean }) =>
    void showSheet(() => (
      <LazyBoundary>
        <OrderNewOVCard cardNumber={mainCard?.cardNumber ?? ''} {...options} />
      </LazyBoundary>
    ));
};
