import { type Feature, linkTo } from '@/banking/navigation/routes';
import { ServiceNotAvailableScreen } from '@/ui/feedback/ServiceNotAvailableScreen';

type Params = {
  CreditCardActivation: { cardNumber: string; immutableHash: string; isWalletFlow?: boolean };
  CreditCardCreditSettings: object | undefined;
  OvCardChangePin: object | undefined;
  OVCardCreditSettings: object | undefined;
  OVCardCreditRepaymentDateSelector: object | undefined;
  BonusPointsView: object | undefined;
  BonusPointsStatesView: object | undefined;
};

declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
}

export const creditCards: Feature<Params> = {
  screens: {
    CreditCardActivation: ServiceNotAvailableScreen,
    CreditCardCreditSettings: ServiceNotAvailableScreen,
    OvCardChangePin: ServiceNotAvailableScreen,
    OVCardCreditSettings: ServiceNotAvailableScreen,
    OVCardCreditRepaymentDateSelector: ServiceNotAvailableScreen,
    BonusPointsView: ServiceNotAvailableScreen,
    BonusPointsStatesView: ServiceNotAvailableScreen,
  },
  links: {
    BonusPointsView: linkTo('BonusPointsView'),
    BonusPointsStatesView: linkTo('BonusPointsStatesView'),
  },
};
