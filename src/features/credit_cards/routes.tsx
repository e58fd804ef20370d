/*
 * Declares the screens of the credit card feature, the parameters they take and the links that
 * lead to them. A screen's code is imported through lazyScreen, apart from this module. Params
 * ties it together: it types the feature below and is merged into the app's own list of routes.
 */
import { type Feature, linkTo } from '@/banking/navigation/routes';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

type OfCard = { cardNumber: string };

type Params = {
  /** With `isWalletFlow`, the contract is signed and the card goes to the wallet instead of being activated. */
  CreditCardActivation: OfCard & { isWalletFlow?: boolean };
  CreditCardCreditSettings: OfCard;
  OvCardChangePin: OfCard;
  OVCardCreditSettings: OfCard;
  OVCardCreditRepaymentDateSelector: OfCard;
  /**
   * Needs no card number, which is why the two bonus screens can be opened from a plain link.
   */
  BonusPointsView: undefined;
  BonusPointsStatesView: undefined;
};

declare module '@/banking/navigation/routes' {
  // Declaration merging adds these routes to the shared interface, so navigation elsewhere is
  // checked against their parameters.
  interface StackParams extends Params {}
}

export const creditCards: Feature<Params> = {
  screens: {
    CreditCardActivation: lazyScreen(
      async () => (await import('./activation/CreditCardActivationView')).CreditCardActivationView,
    ),
    CreditCardCreditSettings: lazyScreen(
      async () => (await import('./credit/CreditCardCreditSettingsView')).CreditCardCreditSettingsView,
    ),
    OvCardChangePin: lazyScreen(
      async () => (await import('./loyalty/OVCardChangePinView')).OVCardChangePinView,
    ),
    OVCardCreditSettings: lazyScreen(
      async () => (await import('./loyalty/OVCardCreditSettingsView')).OVCardCreditSettingsView,
    ),
    OVCardCreditRepaymentDateSelector: lazyScreen(
      async () =>
        (await import('./loyalty/OVCardCreditRepaymentDateSelectorView'))
          .OVCardCreditRepaymentDateSelectorView,
    ),
    BonusPointsView: lazyScreen(async () => (await import('./bonus/BonusPointsView')).BonusPointsView),
    BonusPointsStatesView: lazyScreen(
      async () => (await import('./bonus/BonusPointsStatesView')).BonusPointsStatesView,
    ),
  },
  links: {
    BonusPointsView: linkTo('BonusPointsView'),
    BonusPointsStatesView: linkTo('BonusPointsStatesView'),
  },
};
