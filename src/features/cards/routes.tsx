import type { Feature, Tab } from '@/banking/navigation/routes';
import { readFlag } from '@/core/links/linkQuery';
import { ServiceNotAvailableScreen } from '@/ui/feedback/ServiceNotAvailableScreen';
import { ServiceNotAvailableView } from '@/ui/feedback/ServiceNotAvailableView';

type Params = {
  CardSettings: object | undefined;
  CardLimits: object | undefined;
  CardLimitsReadonly: object | undefined;
  DigitalizedServices: object | undefined;
};

declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
  interface TabParams {
    cardsTab:
      | { shouldStartDebitCardOrdering?: boolean; cardNumber?: string; shouldOpenProfileSheet?: boolean }
      | undefined;
  }
}

export const cardsTab: Tab<'cardsTab'> = { screen: ServiceNotAvailableView, details: 'tabNavigation.cards' };

export const cards: Feature<Params> = {
  screens: {
    CardSettings: ServiceNotAvailableScreen,
    CardLimits: ServiceNotAvailableScreen,
    CardLimitsReadonly: ServiceNotAvailableScreen,
    DigitalizedServices: ServiceNotAvailableScreen,
  },
  links: {
    Cards: (query) => ({
      name: 'cardsTab',
      params: { shouldStartDebitCardOrdering: readFlag(query, 'shouldStartDebitCardOrdering') },
    }),
  },
};
