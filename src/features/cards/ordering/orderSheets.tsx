// The order sheets' contents, which load when a sheet is first opened. Render them inside `Suspense`.

import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export const CardOrderModalContent = lazyScreen(
  async () => (await import('@/features/card_ordering/order/CardOrderModalContent')).CardOrderModalContent,
);

const OrderNewOVCard = lazyScreen(
  async () => (await import('@/features/card_ordering/loyalty/OrderNewOVCard')).OrderNewOVCard,
);

export const useOrderLoyaltyCard = () => {
  const { showSheet } = useModalProvider();
  // The order's fields become props of `OrderNewOVCard`, while `onClose` comes from the sheet that
  // draws it. The function is handed to `showSheet` and its promise is dropped, so callers get
  // nothing back and can't wait for the sheet to close.
  return (order: { cardNumber: string; recieverSelected?: boolean }) =>
    void showSheet(({ onClose }) => (
      <LazyBoundary>
        <OrderNewOVCard {...order} onClose={onClose} refresh={requestCardsRefresh} />
      </LazyBoundary>
    ));
};
