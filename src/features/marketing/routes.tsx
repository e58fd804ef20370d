/*
 * Registers the marketing screens, their links and a data loader with the application's
 * navigation. Each part is imported dynamically, so its code is fetched when it is first needed
 * and not at start.
 */
import { type Feature, linkTo } from '@/banking/navigation/routes';
import { lazyPart, lazyScreen } from '@/ui/navigation/lazyScreen';

type Params = {
  Partners: { fromSettingsPane?: boolean } | undefined;
  Charity: { fromSettingsPane?: boolean } | undefined;
  CharityDetails: undefined;
};

/**
 * Merges these screens into the application's shared parameter types, so navigating to them is
 * checked everywhere. A new screen has to be added to Params as well as to the screens below.
 */
declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
}

export const HomeAdvertisements = lazyPart(
  async () => (await import('./campaigns/HomeAdvertisements')).HomeAdvertisements,
);
export const HomeOffers = lazyPart(async () => (await import('./campaigns/HomeOffers')).HomeOffers);

/**
 * The CharityDetails link leads to Charity, not to the details screen, which is opened from within
 * the application.
 */
export const marketing: Feature<Params> = {
  screens: {
    Partners: lazyScreen(async () => (await import('./partners/PartnersView')).PartnersView),
    Charity: lazyScreen(async () => (await import('./donation/CharityView')).CharityView),
    CharityDetails: lazyScreen(
      async () => (await import('./donation/CharityDetailsView')).CharityDetailsView,
    ),
  },
  links: {
    Partners: linkTo('Partners'),
    Charity: linkTo('Charity'),
    CharityDetails: linkTo('Charity'),
  },
  loaders: [
    lazyPart(async () => (await import('./ProfileAdditionalDataLoader')).ProfileAdditionalDataLoader),
  ],
};
