import { useModalProvider } from '@/ui/modal/ModalProvider';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

const OrderNewOVCard = lazyScreen(async () => (await import('./OrderNewOVCard')).OrderNewOVCard);

export const useOrderLoyaltyCard = () => {
  const { showSheet } = useModalProvider();
  return (order: { cardNumber: string; recieverSelected?: boolean }) =>
    void showSheet(() => (
      <LazyBoundary>
        <OrderNewOVCard {...order} />
      </LazyBoundary>
    ));
};
