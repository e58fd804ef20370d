import { type Feature, linkTo } from '@/banking/navigation/routes';
import { ServiceNotAvailableScreen } from '@/ui/feedback/ServiceNotAvailableScreen';

type Params = {
  SimplifiedBulkView: object | undefined;
  EBillPaymentDetails: object | undefined;
  EBillAgreementDetails: object | undefined;
  RecurringPaymentAgreementDetails: object | undefined;
  AutomatedPaymentDetails: object | undefined;
  EBillContract: object | undefined;
  EBillProviderSearch: undefined;
};

declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
}

export const standing: Feature<Params> = {
  screens: {
    SimplifiedBulkView: ServiceNotAvailableScreen,
    EBillPaymentDetails: ServiceNotAvailableScreen,
    EBillAgreementDetails: ServiceNotAvailableScreen,
    RecurringPaymentAgreementDetails: ServiceNotAvailableScreen,
    AutomatedPaymentDetails: ServiceNotAvailableScreen,
    EBillContract: ServiceNotAvailableScreen,
    EBillProviderSearch: ServiceNotAvailableScreen,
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
