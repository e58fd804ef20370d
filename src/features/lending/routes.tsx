import { type Feature, linkTo, type Tab } from '@/banking/navigation/routes';
import { ServiceNotAvailableScreen } from '@/ui/feedback/ServiceNotAvailableScreen';
import { ServiceNotAvailableView } from '@/ui/feedback/ServiceNotAvailableView';

type Params = {
  LoanDetails: object | undefined;
  CreditOfferStatus: object | undefined;
  CCOfferView: { loadCCOffer?: boolean } | undefined;
  CCOfferCardTypeSelect: object | undefined;
  CCOfferPreview: object | undefined;
  CCOfferConfirm: object | undefined;
};

declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
  interface TabParams {
    loans: undefined;
  }
}

export const loansTab: Tab<'loans'> = { screen: ServiceNotAvailableView, details: 'tabNavigation.loans' };

export const lending: Feature<Params> = {
  screens: {
    LoanDetails: ServiceNotAvailableScreen,
    CreditOfferStatus: ServiceNotAvailableScreen,
    CCOfferView: ServiceNotAvailableScreen,
    CCOfferCardTypeSelect: ServiceNotAvailableScreen,
    CCOfferPreview: ServiceNotAvailableScreen,
    CCOfferConfirm: ServiceNotAvailableScreen,
  },
  links: {
    Loans: linkTo('loans'),
    CCOfferView: linkTo('CCOfferView'),
  },
};
