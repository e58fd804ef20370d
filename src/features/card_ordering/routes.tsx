import type { Feature } from '@/banking/navigation/routes';
import { ServiceNotAvailableScreen } from '@/ui/feedback/ServiceNotAvailableScreen';

type Params = {
  DebitCardActivation: { cardNumber: string; immutableHash: string; isWalletFlow?: boolean };
};

declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
}

export const cardOrdering: Feature<Params> = {
  screens: {
    DebitCardActivation: ServiceNotAvailableScreen,
  },
};
