import { lazyScreen } from '@/ui/navigation/lazyScreen';

/** The payment form prefetches it. */
export const PaymentConfirmationView = lazyScreen(
  async () => (await import('./PaymentConfirmationView')).PaymentConfirmationView,
);
