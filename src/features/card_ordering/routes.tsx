/*
 * Makes the debit card activation screen known to navigation and merges its params into the
 * app-wide `StackParams`, so `DebitCardActivation` is type-checked; the view's module is imported
 * only when `lazyScreen` calls the loader.
 */
import type { Feature } from '@/banking/navigation/routes';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

type Params = {
  DebitCardActivation: {
    cardNumber: string;
    /** Signs the contract for the wallet, without activating the card. */
    isWalletFlow?: boolean;
  };
};

declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
}

export const cardOrdering: Feature<Params> = {
  screens: {
    DebitCardActivation: lazyScreen(
      async () => (await import('./activation/DebitCardActivationView')).DebitCardActivationView,
    ),
  },
};
