import type { AccountReference } from '@/banking/accounts/accountSelection';
import { type Feature, type LinkReader, linkTo, type Tab } from '@/banking/navigation/routes';
import type { Status } from '@/banking/payments/paymentLists';
import { readValue } from '@/core/links/linkQuery';
import { iBankUriExtensionV2 } from '@/core/network/endpoints';
import { lazyPart, lazyScreen } from '@/ui/navigation/lazyScreen';
import { PaymentConfirmationView } from './confirmation/lazyConfirmation';
import { NewPaymentFormView } from './form/lazyForm';

export type ConfirmationParams = {
  /** The id of an order in the store: dispatch `setPaymentOrder` first. */
  id: string;
  /** Opened for an existing payment from a list. */
  fromMainView?: boolean;
  failedPayment?: boolean;
  /** The request to pay that this payment pays, as the form received it. */
  requestedPayment?: string;
  /** The number of the loyalty card that is topped up. Its credit settings reopen afterwards. */
  toppedUpCard?: string;
  canBeChanged?: boolean;
  isSavedPayment?: boolean;
};

/**
 * What the payment form does: by default `pay`. `pay`, `payAgain` (a failed payment) and `change` (an
 * unconfirmed one) start from the template in the store: dispatch `setPaymentTemplate` first.
 */
export type PaymentFormMode =
  'pay' | 'payNewRecipient' | 'payAgain' | 'change' | 'changeSaved' | 'askForMoney';

export type PaymentFormParams = Pick<ConfirmationParams, 'toppedUpCard' | 'isSavedPayment'> & {
  mode?: PaymentFormMode;
  /** What the user has searched for: a name or an account number. */
  nameOrAccount?: string;
  /** The saved payment to change. */
  savedPaymentId?: string;
  /** The deposit into which the money is asked for. */
  childDeposit?: { id: string; accountNumber: string };
  /** A link's request to pay, as JSON. */
  requestedPayment?: string;
  /** A link's request to pay, to be fetched. */
  id?: string;
};

/** Leaving reopens the settings sheet at this account. */
type AccountSettingsOrigin = { settingsAccount?: AccountReference };

type Params = {
  LastPayments: { newRecurringAgreement?: boolean } | undefined;
  /** Always a new object, or a form that is open already would stay as it is. */
  NewPaymentForm: PaymentFormParams;
  NamePaymentSettings: { fromSettingsPane?: boolean } | undefined;
  NamePaymentSignup: AccountSettingsOrigin & { prefilledPhoneNumber?: string };
  NamePaymentPermissionsGranted: undefined;
  NamePaymentPermissionsNotGranted: undefined;
  NamePaymentReassign: AccountSettingsOrigin & { accountNumber: string; phoneNumber: string };
  PaymentConfirmation: ConfirmationParams | undefined;
  PaymentsBulkConfirmation: { status: Status; isJoint?: boolean } | undefined;
  /** The user has been told that a payment waits. If it is gone by then, the screen says so. */
  MasterCardPaymentView: { isAnnounced?: boolean } | undefined;
};

declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
  interface TabParams {
    /** `showOverView` opens the waiting payments, `refetchData` the saved ones. */
    paymentsTab:
      | { showOverView?: boolean; refetchData?: boolean; showAgreements?: 'E_BILLS' | 'RECURRING_PAYMENTS' }
      | undefined;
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
  screen: lazyScreen(async () => (await import('./tab/PaymentsView')).PaymentsView),
  details: 'tabNavigation.payments',
  showAccountSelect: true,
};

export const LastPaymentsView = lazyScreen(
  async () => (await import('./recipients/LastPaymentsView')).LastPaymentsView,
);

export const payments: Feature<Params> = {
  screens: {
    LastPayments: LastPaymentsView,
    NewPaymentForm: NewPaymentFormView,
    NamePaymentSettings: lazyScreen(
      async () => (await import('./aliases/NamePaymentSettingsView')).NamePaymentSettingsView,
    ),
    NamePaymentSignup: lazyScreen(
      async () => (await import('./aliases/NamePaymentSignUpView')).NamePaymentSignUpView,
    ),
    NamePaymentPermissionsGranted: lazyScreen(
      async () => (await import('./aliases/ContactsAccessViews')).NamePaymentPermissionsGrantedView,
    ),
    NamePaymentPermissionsNotGranted: lazyScreen(
      async () => (await import('./aliases/ContactsAccessViews')).NamePaymentPermissionsNotGrantedView,
    ),
    NamePaymentReassign: lazyScreen(
      async () => (await import('./aliases/NamePaymentReassignView')).NamePaymentReassignView,
    ),
    PaymentConfirmation: PaymentConfirmationView,
    PaymentsBulkConfirmation: lazyScreen(
      async () => (await import('./bulk/PaymentsBulkConfirmationView')).PaymentsBulkConfirmationView,
    ),
    MasterCardPaymentView: lazyScreen(
      async () => (await import('./cardPayment/MasterCardPaymentView')).MasterCardPaymentView,
    ),
  },
  loaders: [lazyPart(async () => (await import('./PaymentsLoader')).PaymentsLoader)],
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
