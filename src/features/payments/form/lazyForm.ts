import { lazyScreen } from '@/ui/navigation/lazyScreen';

/** The recipient search prefetches it. */
export const NewPaymentFormView = lazyScreen(
  async () => (await import('./NewPaymentFormView')).NewPaymentFormView,
);
