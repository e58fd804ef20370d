// What payments do in the background for the selected customer.

import { Events, useEventListener } from '@/core/events';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import { PaymentSuggestionsLoader } from './recipients/suggestions';

const SavedPaymentsSaveView = lazyScreen(
  async () => (await import('./saved/SavedPaymentsSaveView')).SavedPaymentsSaveView,
);

export const PaymentsLoader = () => {
  const { showSheet } = useModalProvider();

  // Here rather than in the tab, which may never have been opened.
  useEventListener(Events.SAVE_PAYMENT, (payment) => {
    if (!payment.id) return;
    void showSheet(({ onClose }) => (
      <LazyBoundary>
        <SavedPaymentsSaveView payment={payment} onClose={onClose} />
      </LazyBoundary>
    ));
  });

  return <PaymentSuggestionsLoader />;
};
