/*
 * Declares the screens for payments awaiting the customer, e-bills and standing orders: what
 * parameters each takes, how it is loaded and where its link leads. Params ties these together,
 * since both the navigation types and the standing object are built on it. Screens are imported
 * only when they are needed, so registering them here doesn't load their code. A new screen needs
 * its entry in Params, in screens and in links.
 */
import type { AccountReference } from '@/banking/accounts/accountSelection';
import { type Feature, linkTo } from '@/banking/navigation/routes';
import type { Status } from '@/banking/payments/paymentLists';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import type { EBillReference } from './eBills/eBillAgreements';

/**
 * Starts an empty or prefilled form. Everything except the marker is optional, so { newAgreement:
 * true } alone is enough, and a caller passes just the fields it knows.
 */
export type NewStandingOrderParams = {
  /**
   * The literal true sets this type apart from an existing agreement. Once it has been checked,
   * TypeScript knows that there is no agreementId to read.
   */
  newAgreement: true;
  beneficiaryName?: string;
  beneficiaryAccount?: AccountReference;
  /**
   * Text, like the start date below, so a receiver has to parse it before calculating with it.
   */
  amount?: string;
  description?: string;
  externalReference?: string;
  startDate?: string;
};

/**
 * Either a new agreement or the id of an existing one. For an existing one the marker may be left
 * out, so { agreementId: 'A1' } is complete, while {} fits neither side. The part after the union
 * applies to both.
 */
export type StandingOrderParams = (NewStandingOrderParams | { newAgreement?: false; agreementId: string }) & {
  /** Success returns to the opening screen instead of the payments tab. */
  navigateBack?: boolean;
};

// A screen that is opened without its record leads to where its flow begins.
type Params = {
  /**
   * undefined is part of almost every entry because a screen can be opened without parameters.
   * Each screen has to handle that before it reads a field.
   */
  SimplifiedBulkView: { status: Status } | undefined;
  EBillPaymentDetails: { id: string } | undefined;
  AutomatedPaymentDetails: { id: string } | undefined;
  /**
   * Three cases reach this screen: a new agreement, an existing one and no parameters at all. Rule
   * out undefined first, then look at newAgreement.
   */
  RecurringPaymentAgreementDetails: StandingOrderParams | undefined;
  EBillAgreementDetails: EBillReference | undefined;
  /** An agreement, or the seller whose e-bills are to be ordered. */
  EBillContract: EBillReference | { scId: number } | undefined;
  /**
   * Never takes parameters, which is why EBillContract can link here without knowing a seller.
   */
  EBillProviderSearch: undefined;
};

/**
 * Merges these screens into the shared StackParams, so that navigating to them is type-checked
 * across the app. It exists for the compiler only and adds nothing at run time. It has to be an
 * interface, as a type alias can't be merged.
 */
declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
}

/**
 * Feature<Params> checks the names used here against Params. Each loader picks the named export
 * out of its module, so renaming a view means changing its entry too. In links, the screens that
 * show a record lead to the payments tab, whereas EBillContract leads to the provider search,
 * where ordering an e-bill starts.
 */
export const standing: Feature<Params> = {
  screens: {
    SimplifiedBulkView: lazyScreen(
      async () => (await import('./awaiting/SimplifiedPaymentsBulkView')).SimplifiedPaymentsBulkView,
    ),
    EBillPaymentDetails: lazyScreen(
      async () => (await import('./awaiting/EBillDetailsView')).EBillDetailsView,
    ),
    EBillAgreementDetails: lazyScreen(
      async () => (await import('./eBills/EBillAgreementDetailsView')).EBillAgreementDetailsView,
    ),
    RecurringPaymentAgreementDetails: lazyScreen(
      async () =>
        (await import('./orders/RecurringPaymentAgreementDetailsView')).RecurringPaymentAgreementDetailsView,
    ),
    AutomatedPaymentDetails: lazyScreen(
      async () => (await import('./awaiting/AutomatedPaymentDetailsView')).AutomatedPaymentDetailsView,
    ),
    EBillContract: lazyScreen(async () => (await import('./eBills/EBillContractView')).EBillContractView),
    EBillProviderSearch: lazyScreen(
      async () => (await import('./eBills/EBillProviderSearchView')).EBillProviderSearchView,
    ),
  },
  links: {
    SimplifiedBulkView: linkTo('paymentsTab'),
    EBillPaymentDetails: linkTo('paymentsTab'),
    EBillAgreementDetails: linkTo('paymentsTab'),
    RecurringPaymentAgreementDetails: linkTo('paymentsTab'),
    AutomatedPaymentDetails: linkTo('paymentsTab'),
    EBillContract: linkTo('EBillProviderSearch'),
    EBillProviderSearch: linkTo('EBillProviderSearch'),
  },
};
