import type { Feature } from '@/banking/navigation/routes';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

type Params = {
  DebitCardActivation: {
    cardNumber: string;
    /** Not read: the screen sends the hash of the card's record. */
    immutableHash?: string;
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
