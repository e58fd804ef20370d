import { type Feature, linkTo, type Tab } from '@/banking/navigation/routes';
import { ServiceNotAvailableScreen } from '@/ui/feedback/ServiceNotAvailableScreen';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

type Params = {
  LoanDetails: {
    /** Of a lease, its contract number. */
    loanId: string;
    loanSubType: number;
    /** Only a lease has a schedule number and version. */
    scheduleNo?: string;
    scheduleVersion?: string;
  };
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

export const loansTab: Tab<'loans'> = {
  screen: lazyScreen(async () => (await import('./loans/LoansOverviewView')).LoansOverviewView),
  details: 'loans.title',
};

export const lending: Feature<Params> = {
  screens: {
    LoanDetails: lazyScreen(async () => (await import('./details/LoanDetailsView')).LoanDetailsView),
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
