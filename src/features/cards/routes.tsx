/*
 * Registers the cards tab, its detail screens, a link and a loader with the navigation. The tab
 * and the loader are imported on demand, and the declarations below add their params to the shared
 * route types.
 */
import type { Feature, Tab } from '@/banking/navigation/routes';
import { readFlag } from '@/core/links/linkQuery';
import { lazyPart, lazyScreen } from '@/ui/navigation/lazyScreen';
import { DigitalizedServicesView, LimistReadonlyView, LimitsView } from './settings/lazyDetails';
import { CardSettingsView } from './settings/lazySettings';

/**
 * One list serves both the type of orderNew and the check of a link's value at run time, so a new
 * class needs adding here alone.
 */
const orderableClasses = ['DEBIT', 'CREDIT', 'OV'] as const;

type Params = {
  CardSettings: { cardNumber: string; isMyOwnCard?: boolean };
  CardLimits: { cardNumber: string };
  CardLimitsReadonly: { cardNumber: string };
  DigitalizedServices: { cardNumber: string };
};

/**
 * Merges into the interfaces of the routes module. This exists for the type checker and leaves
 * nothing at run time.
 */
declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
  interface TabParams {
    cardsTab:
      | {
          /** The card to bring into focus. */
          cardNumber?: string;
          orderNew?: (typeof orderableClasses)[number];
          /** Opens the order sheet at the choice of a card. */
          shouldStartCardOrdering?: boolean;
          shouldStartDebitCardOrdering?: boolean;
          /**
           * Handled by CardsOverviewView, which emits the event that opens the sheet.
           */
          shouldOpenProfileSheet?: boolean;
        }
      | undefined;
  }
}

export const cardsTab: Tab<'cardsTab'> = {
  screen: lazyScreen(async () => (await import('./overview/CardsOverviewView')).CardsOverviewView),
  details: 'tabNavigation.cards',
};

export const cards: Feature<Params> = {
  screens: {
    CardSettings: CardSettingsView,
    CardLimits: LimitsView,
    CardLimitsReadonly: LimistReadonlyView,
    DigitalizedServices: DigitalizedServicesView,
  },
  links: {
    // A query is free text, so orderNew passes only if it equals a listed class: "OV" is kept,
    // while "ov" or a missing value gives undefined.
    Cards: (query) => ({
      name: 'cardsTab',
      params: {
        shouldStartDebitCardOrdering: readFlag(query, 'shouldStartDebitCardOrdering'),
        orderNew: orderableClasses.find((cardClass) => cardClass === query.get('orderNew')),
      },
    }),
  },
  loaders: [lazyPart(async () => (await import('./loader/CardsLoader')).CardsLoader)],
};
