// The names of all screens, and what each of them takes: `navigation.navigate(name, parameters)` is checked
// against these tables wherever it is written.
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { Card } from '@/core/store/cardRecords';
import type { ClaimsType } from '@/features/accounts/claims/claims';

/** A screen whose feature isn't built yet takes whatever its callers have to give. */
type ToCome = object | undefined;

/** The screens inside the tabs, by tab. */
export type HomeParams = {
  OverviewView:
    | {
        shouldOpenProfileSheet?: boolean;
        shouldOpenMessages?: 'true';
        shouldShowIncomeOvertake?: 'true';
        campaign?: 'incomeOvertake';
        shouldStartDebitCardOrdering?: boolean;
      }
    | undefined;
};
export type PaymentsParams = { Payments: ToCome };
export type CardsParams = {
  Cards:
    | { shouldStartDebitCardOrdering?: boolean; cardNumber?: string; shouldOpenProfileSheet?: boolean }
    | undefined;
};
export type LoansParams = { Loans: ToCome };
export type SavingParams = {
  More: { refetch?: string; shouldOpenDigitalSaverFlow?: boolean; pillar?: string } | undefined;
};

export type TabParams = {
  overviewTab: NavigatorScreenParams<HomeParams> | undefined;
  paymentsTab: NavigatorScreenParams<PaymentsParams> | undefined;
  cardsTab: NavigatorScreenParams<CardsParams> | undefined;
  loans: NavigatorScreenParams<LoansParams> | undefined;
  moreTab: NavigatorScreenParams<SavingParams> | undefined;
};

/** Payments to a phone number. */
export type SettingsParams = {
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
};

export type LimitsAndRightsParams = {
  LimitsAndRightsOverview: { fromSettingsPane?: boolean } | undefined;
  LimitsAndRightsEdit: undefined;
  LimitsAndRightsCreate: undefined;
  LimitsAndRightsPersonDetails: ToCome;
  LimitsAndRightsLimits: undefined;
  LimitsAndRightsAccountPermissions: undefined;
};

export type DigitalSaverParams = {
  DigitalSaverOverview: { agreementId?: string; shouldActivate?: boolean; refetch?: string } | undefined;
  DigitalSaverSettingsView: ToCome;
  DigitalSaverCollectionSettingsView: ToCome;
  DigitalSaverPaymentConfirmation: ToCome;
  DigitalSaverPaymentForm: ToCome;
  DigitalSaverTransactionsDetails: { id: string };
  RegisterDigitalSaverViewScreen: undefined;
};

export type AccountDetailsParams = { AccountDetailsView: undefined };
export type OptionsSelectParams = { OptionsSelectViewScreen: undefined };
export type BonusPointsParams = { BonusPointsViewScreen: ToCome };
export type BonusPointsStatesParams = { BonusPointsStages: ToCome };
export type MasterCardPaymentParams = { MasterCardPaymentViewScreen: ToCome };
export type CreditCardTypeParams = { CCOfferCardTypeSelectViewScreen: ToCome };

/** What a signed-in user can open. */
export type LoggedInParams = {
  PendingBiometricServiceView: { pendingBioServiceData: string };
  BiometricLogin: undefined;
  ExtendedLogin: undefined;
  Overview: (NavigatorScreenParams<TabParams> & { showWalletAdvertisement?: boolean }) | undefined;
  LockPhoneScreen: undefined;
  LastPayments: { newRecurringAgreement?: boolean } | undefined;
  PaymentsBulkConfirmation: ToCome;
  SimplifiedBulkView: ToCome;
  EBillPaymentDetails: ToCome;
  EBillAgreementDetails: ToCome;
  RecurringPaymentAgreementDetails: ToCome;
  AccountStatementDetails: {
    transactionId: string;
    accountNumber: string;
    currency: string;
    cardNumber?: string;
    intRefKind?: number;
    disableStartNewPayment?: boolean;
    /** The rest describes a reservation, of which the bank tells nothing more than its row in the statement. */
    isReservation?: boolean;
    operationClass?: string;
    amount?: string;
    beneficiaryName?: string;
    description?: string;
    valueDate?: string;
    terminalLocation?: string;
    beneficiaryAccountNumber?: string;
  };
  AutomatedPaymentDetails: ToCome;
  NewPaymentForm: ToCome;
  PaymentConfirmation: ToCome;
  EBillContract: ToCome;
  EBillProviderSearch: undefined;
  ExtendedLoginNotAllowed: { hasMessageForSharing?: boolean } | undefined;
  Settings: NavigatorScreenParams<SettingsParams>;
  LimitsAndRights: NavigatorScreenParams<LimitsAndRightsParams>;
  AccountDetails: NavigatorScreenParams<AccountDetailsParams> | undefined;
  OptionsSelectView: NavigatorScreenParams<OptionsSelectParams> | undefined;
  BonusPointsView: NavigatorScreenParams<BonusPointsParams> | undefined;
  MasterCardPaymentView: NavigatorScreenParams<MasterCardPaymentParams> | undefined;
  CCOfferView: { loadCCOffer?: boolean } | undefined;
  CCOfferCardTypeSelect: NavigatorScreenParams<CreditCardTypeParams> | undefined;
  CCOfferPreview: ToCome;
  CCOfferConfirm: ToCome;
  BonusPointsStatesView: NavigatorScreenParams<BonusPointsStatesParams> | undefined;
  Statement:
    | {
        /** Of the account, or else of the card. */
        isAccountStatement: true;
        /** The current account when absent. */
        accountNumber?: string;
        currency?: string;
        shouldOpenProfileSheet?: boolean;
      }
    | { isAccountStatement: false; card: Card; shouldOpenProfileSheet?: boolean };
  Debts: { type?: ClaimsType } | undefined;
  DigitalSaver: NavigatorScreenParams<DigitalSaverParams>;
  LoanDetails: ToCome;
  DepositDetailsView: ToCome;
  ChildDepositDetailsView: ToCome;
  ChildDepositSettingsView: ToCome;
  Partners: { fromSettingsPane?: boolean } | undefined;
  Charity: { fromSettingsPane?: boolean; refreshAgreements?: boolean } | undefined;
  CharityDetails: ToCome;
  /** The term in whole months, as text. */
  CreateDeposit: { periodInMonths?: string } | undefined;
  CreateDepositForm: ToCome;
  CreateDepositInfo: ToCome;
  ChildCreateDeposit: ToCome;
  DepositTransactions: ToCome;
};

/** What can be opened before anybody has signed in. */
export type LoggedOutParams = {
  PendingBiometricServiceView: { pendingBioServiceData: string };
  AuthenticationKnownUserViewLoading: undefined;
  UserLoggedOutAuthentication: undefined;
  AuthenticateWithBiometricsView: undefined;
  AuthenticationKnownUserView: undefined;
  MainView: undefined;
  Authentication: undefined;
  Languages: undefined;
};

/** All there is while this version of the application has to be updated. */
export type UpdateParams = { Update: undefined };

/** What any screen may navigate to. A tab can be named directly, wherever the user is. */
export type RootParams = LoggedInParams & LoggedOutParams & UpdateParams & TabParams;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootParams {}
  }
}
