/*
 * Declares the saver's routes, the screens behind them and the links that lead there. `Params`
 * gives the parameters of each route and is merged into the navigation's own `StackParams`, so
 * that the rest of the app can navigate here with checked types. `saver` ties each route name to a
 * screen that is imported on demand, and each link name to a reader that turns a query into a
 * route.
 */
import type { Direction, PAYMENT_TYPE } from '@/banking/deposits/depositRecords';
import { type Feature, type LinkReader, linkTo } from '@/banking/navigation/routes';
import { IDENTIFIER, readFlag, readValue } from '@/core/links/linkQuery';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

/** Into or out of the saver, or the children's deposit, with that id. */
export type TransferParams = { id: string; type: Direction };

/**
 * A route that admits undefined can be opened without parameters, so its screen has to cope with
 * that, as the rule's settings do by redirecting.
 */
type Params = {
  /** `shouldActivate`: the saver has just been created, and is signed as soon as it has loaded. */
  DigitalSaverOverview: { agreementId?: string; shouldActivate?: boolean } | undefined;
  DigitalSaverSettingsView: { id: string } | undefined;
  DigitalSaverCollectionSettingsView: { id: string } | undefined;
  DigitalSaverPaymentForm: TransferParams | undefined;
  DigitalSaverPaymentConfirmation:
    | (TransferParams & { orderId: string; method: PAYMENT_TYPE; showFeesInfo: boolean })
    | undefined;
  DigitalSaverTransactionsDetails: { id: string } | undefined;
  RegisterDigitalSaverViewScreen: undefined;
};

/**
 * Only an interface can be merged into another module's declaration, which is why the type alias
 * is brought in through an empty one.
 */
declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
}

/**
 * Does not read `shouldActivate`, so a link opens a saver without asking for it to be signed.
 * Without a usable id it falls back to the tab and passes the flag on.
 */
const overview: LinkReader = (query) => {
  const agreementId = readValue(query, 'agreementId', IDENTIFIER);
  if (agreementId) return { name: 'DigitalSaverOverview', params: { agreementId } };
  return {
    name: 'moreTab',
    params: { shouldOpenDigitalSaverFlow: readFlag(query, 'shouldOpenDigitalSaverFlow') },
  };
};

/**
 * The registration's route name ends in `Screen` but its link name does not, so the keys of
 * `screens` and `links` cannot be swapped.
 */
export const saver: Feature<Params> = {
  screens: {
    DigitalSaverOverview: lazyScreen(
      async () => (await import('./overview/DigitalSaverOverview')).DigitalSaverOverview,
    ),
    DigitalSaverSettingsView: lazyScreen(
      async () => (await import('./settings/DigitalSaverSettingsView')).DigitalSaverSettingsView,
    ),
    DigitalSaverCollectionSettingsView: lazyScreen(
      async () =>
        (await import('./rule/DigitalSaverCollectionSettingsView')).DigitalSaverCollectionSettingsView,
    ),
    DigitalSaverPaymentForm: lazyScreen(
      async () => (await import('./transfer/DigitalSaverPaymentForm')).DigitalSaverPaymentForm,
    ),
    DigitalSaverPaymentConfirmation: lazyScreen(
      async () =>
        (await import('./transfer/DigitalSaverPaymentConfirmation')).DigitalSaverPaymentConfirmation,
    ),
    DigitalSaverTransactionsDetails: lazyScreen(
      async () => (await import('./statistics/TransactionsDetailsView')).TransactionsDetailsView,
    ),
    RegisterDigitalSaverViewScreen: lazyScreen(
      async () => (await import('./register/RegisterDigitalSaverView')).RegisterDigitalSaverView,
    ),
  },
  links: {
    DigitalSaverOverview: overview,
    RegisterDigitalSaverView: linkTo('RegisterDigitalSaverViewScreen'),
  },
};
