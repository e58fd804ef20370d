import { type Feature, type LinkReader, linkTo, type Tab } from '@/banking/navigation/routes';
import type { Status } from '@/banking/payments/paymentLists';
import { readValue } from '@/core/links/linkQuery';
import { iBankUriExtensionV2 } from '@/core/network/endpoints';
import type { Orvandi } from '@/core/store/cardRecords';
import { ServiceNotAvailableScreen } from '@/ui/feedback/ServiceNotAvailableScreen';
import { ServiceNotAvailableView } from '@/ui/feedback/ServiceNotAvailableView';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export type ConfirmationParams = {
  /** Opened for an existing payment from a list. */
  fromMainView?: boolean;
  failedPayment?: boolean;
  /** The request to pay that this payment pays, as the form received it. */
  requestedPayment?: string;
  /** A top-up from the loyalty card's credit settings, with the card to return to. */
  fromOv?: boolean;
  card?: Orvandi;
  canBeChanged?: boolean;
  isSavedPayment?: boolean;
};

type Params = {
  LastPayments: { newRecurringAgreement?: boolean } | undefined;
  NewPaymentForm: object | undefined;
  NamePaymentSettings: { fromSettingsPane?: boolean } | undefined;
  NamePaymentSignup: { prefilledPhoneNumber?: string; fromAccountDetailsView?: boolean; account?: object };
  NamePaymentPermissionsGranted: undefined;
  NamePaymentPermissionsNotGranted: undefined;
  NamePaymentReassign: {
    accountNumber: string;
    phoneNumber: string;
    fromAccountDetailsView?: boolean;
    account?: object;
  };
  /** Shows the store's order: dispatch `createOrder` first. */
  PaymentConfirmation: ConfirmationParams | undefined;
  PaymentsBulkConfirmation: { status: Status; selectDisabled?: boolean } | undefined;
  MasterCardPaymentView: undefined;
};

declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
  interface TabParams {
    paymentsTab: object | undefined;
  }
}

const paymentForm: LinkReader = (query) => ({
  name: 'NewPaymentForm',
  params: {
    id: readValue(query, 'id', /^[\w.~=+/-]{1,500}$/),
    requestedPayment: readValue(query, 'requestedPayment', /^(\{|%7B).{1,2000}$/i),
  },
});

export const paymentsTab: Tab<'paymentsTab'> = {
  screen: ServiceNotAvailableView,
  details: 'tabNavigation.payments',
};

export const payments: Feature<Params> = {
  screens: {
    LastPayments: ServiceNotAvailableScreen,
    NewPaymentForm: ServiceNotAvailableScreen,
    NamePaymentSettings: ServiceNotAvailableScreen,
    NamePaymentSignup: ServiceNotAvailableScreen,
    NamePaymentPermissionsGranted: ServiceNotAvailableScreen,
    NamePaymentPermissionsNotGranted: ServiceNotAvailableScreen,
    NamePaymentReassign: ServiceNotAvailableScreen,
    PaymentConfirmation: lazyScreen(
      async () => (await import('./confirmation/PaymentConfirmationView')).PaymentConfirmationView,
    ),
    PaymentsBulkConfirmation: lazyScreen(
      async () => (await import('./bulk/PaymentsBulkConfirmationView')).PaymentsBulkConfirmationView,
    ),
    MasterCardPaymentView: lazyScreen(
      async () => (await import('./cardPayment/MasterCardPaymentView')).MasterCardPaymentView,
    ),
  },
  links: {
    Payments: linkTo('paymentsTab'),
    PaymentConfirmation: linkTo('paymentsTab'),
    PaymentsBulkConfirmation: linkTo('paymentsTab'),
    LastPayments: linkTo('LastPayments'),
    MasterCardPaymentView: linkTo('MasterCardPaymentView'),
    NamePaymentSettings: linkTo('NamePaymentSettings'),
    NamePaymentReassign: linkTo('NamePaymentSettings'),
    NamePaymentPermissionsGranted: linkTo('NamePaymentSettings'),
    NewPaymentForm: paymentForm,
    // The bank's request-to-pay page, opened at the address of the browser's application.
    [`${iBankUriExtensionV2.slice(1)}/requestpmt`]: paymentForm,
  },
};
