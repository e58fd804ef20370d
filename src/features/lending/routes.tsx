import { type Feature, linkTo, type Tab } from '@/banking/navigation/routes';
import type { CreditCardType } from '@/banking/offers/offerRecords';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import type { InputOffer } from './offers/offerForm';
import type { Decision } from './status/awaitDecision';

type Params = {
  LoanDetails: {
    /** For a lease, its contract number. */
    loanId: string;
    loanSubType: number;
    /** Only a lease has a schedule number and version. */
    scheduleNo?: string;
    scheduleVersion?: string;
  };
  /** `decision`: what the bank has answered to the application. */
  CreditOfferStatus: { decision: Decision; consentsGiven: boolean };
  CCOfferView: { loadCCOffer?: boolean; cardType?: CreditCardType } | undefined;
  CCOfferCardTypeSelect: undefined;
  CCOfferPreview: { applicationId: string };
  /** `terms` are the user's own choices. */
  CCOfferConfirm: { applicationId: string; terms: InputOffer };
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
    CreditOfferStatus: lazyScreen(
      async () => (await import('./status/CreditOfferStatusView')).CreditOfferStatusView,
    ),
    CCOfferView: lazyScreen(async () => (await import('./offers/CCOfferView')).CCOfferView),
    CCOfferCardTypeSelect: lazyScreen(
      async () => (await import('./offers/CCOfferCardTypeSelectView')).CCOfferCardTypeSelectView,
    ),
    CCOfferPreview: lazyScreen(async () => (await import('./offers/CCOfferPreview')).CCOfferPreview),
    CCOfferConfirm: lazyScreen(async () => (await import('./offers/CCOfferConfirmView')).CCOfferConfirmView),
  },
  links: {
    Loans: linkTo('loans'),
    CCOfferView: linkTo('CCOfferView'),
  },
};
