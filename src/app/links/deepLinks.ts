// Which links open a screen, and what they may tell it. Anybody can write a link: a parameter that isn't read here
// reaches no screen, and a screen that shows a record or continues a journey isn't opened, but where it begins.

import type {
  CardsParams,
  HomeParams,
  LoggedInParams,
  SavingParams,
  TabParams,
} from '@/app/navigation/routes';
import { prefix } from '@/core/links/links';
import { iBankUriExtensionV2, REQUEST_PAYMENT_IBANK_LINK } from '@/core/network/endpoints';

/** A screen together with what it takes, ready for `navigate`. */
export type Destination = {
  [Name in keyof LoggedInParams]: { name: Name; params?: LoggedInParams[Name] };
}[keyof LoggedInParams];

type Read = (parameters: URLSearchParams) => Destination;

const parameter = (parameters: URLSearchParams, name: string, form: RegExp) => {
  const value = parameters.get(name);
  return value !== null && form.test(value) ? value : undefined;
};

const flag = (parameters: URLSearchParams, name: string) => parameters.get(name) === 'true' || undefined;

const identifier = /^[\w-]{1,40}$/;
const accountNumber = /^[A-Z]{2}\d{2}[A-Z\d]{1,30}$/;
const currency = /^[A-Z]{3}$/;

const to =
  (destination: Destination): Read =>
  () =>
    destination;

const tab = (screen: keyof TabParams) => to({ name: 'Overview', params: { screen } });

const home: Read = (parameters) => {
  const params: HomeParams['OverviewView'] = {
    shouldOpenMessages: flag(parameters, 'shouldOpenMessages') && 'true',
    shouldShowIncomeOvertake: flag(parameters, 'shouldShowIncomeOvertake') && 'true',
    campaign: parameters.get('campaign') === 'incomeOvertake' ? 'incomeOvertake' : undefined,
  };
  return {
    name: 'Overview',
    params: { screen: 'overviewTab', params: { screen: 'OverviewView', params } },
  };
};

const payments = tab('paymentsTab');

const cards: Read = (parameters) => {
  const params: CardsParams['Cards'] = {
    shouldStartDebitCardOrdering: flag(parameters, 'shouldStartDebitCardOrdering'),
  };
  return { name: 'Overview', params: { screen: 'cardsTab', params: { screen: 'Cards', params } } };
};

const saving: Read = (parameters) => {
  const params: SavingParams['More'] = {
    pillar: parameter(parameters, 'pillar', /^[23]$/),
    shouldOpenDigitalSaverFlow: flag(parameters, 'shouldOpenDigitalSaverFlow'),
  };
  return { name: 'Overview', params: { screen: 'moreTab', params: { screen: 'More', params } } };
};

const statement: Read = (parameters) => ({
  name: 'Statement',
  params: {
    isAccountStatement: true,
    accountNumber: parameter(parameters, 'accountNumber', accountNumber),
    currency: parameter(parameters, 'currency', currency),
  },
});

/** The bank tells everything about the transaction: the link only says which one it is. */
const transaction: Read = (parameters) => {
  const transactionId = parameter(parameters, 'transactionId', identifier);
  const account = parameter(parameters, 'accountNumber', accountNumber);
  const accountCurrency = parameter(parameters, 'currency', currency);
  if (!transactionId || !account || !accountCurrency) return statement(parameters);
  return {
    name: 'AccountStatementDetails',
    params: { transactionId, accountNumber: account, currency: accountCurrency },
  };
};

const claims = { '0': 0, '1': 1 } as const;

const debts: Read = (parameters) => {
  const type = parameters.get('typeString');
  return { name: 'Debts', params: { type: type === '0' || type === '1' ? claims[type] : undefined } };
};

const createDeposit: Read = (parameters) => ({
  name: 'CreateDeposit',
  params: { periodInMonths: parameter(parameters, 'periodInMonths', /^[1-9]\d{0,2}$/) },
});

const digitalSaver: Read = (parameters) => {
  const agreementId = parameter(parameters, 'agreementId', identifier);
  if (!agreementId) return saving(parameters);
  return { name: 'DigitalSaver', params: { screen: 'DigitalSaverOverview', params: { agreementId } } };
};

const paymentForm: Read = (parameters) => ({
  name: 'NewPaymentForm',
  params: {
    id: parameter(parameters, 'id', /^[\w.~=+/-]{1,500}$/),
    requestedPayment: parameter(parameters, 'requestedPayment', /^(\{|%7B).{1,2000}$/i),
  },
});

const namePayments = to({ name: 'Settings', params: { screen: 'NamePaymentSettings' } });
const limitsAndRights = to({ name: 'LimitsAndRights', params: { screen: 'LimitsAndRightsOverview' } });
const eBillProviders = to({ name: 'EBillProviderSearch' });

/** The path of every link that opens something. */
export const DeepLinkingConfig: { readonly [path: string]: Read } = {
  // An offer comes by itself as soon as it can be accepted.
  BiometricLogin: home,
  ExtendedLogin: home,
  LockPhoneScreen: to({ name: 'LockPhoneScreen' }),
  LastPayments: to({ name: 'LastPayments' }),
  PaymentsBulkConfirmation: payments,
  SimplifiedBulkView: payments,
  EBillPaymentDetails: payments,
  EBillAgreementDetails: payments,
  RecurringPaymentAgreementDetails: payments,
  AccountStatementDetails: transaction,
  AutomatedPaymentDetails: payments,
  PaymentConfirmation: payments,
  EBillContract: eBillProviders,
  EBillProviderSearch: eBillProviders,
  ExtendedLoginNotAllowed: to({ name: 'ExtendedLoginNotAllowed' }),
  NamePaymentSettings: namePayments,
  NamePaymentReassign: namePayments,
  NamePaymentPermissionsGranted: namePayments,
  LimitsAndRightsOverview: limitsAndRights,
  LimitsAndRightsEdit: limitsAndRights,
  LimitsAndRightsCreate: to({ name: 'LimitsAndRights', params: { screen: 'LimitsAndRightsCreate' } }),
  AccountDetails: to({ name: 'AccountDetails' }),
  OptionsSelectView: to({ name: 'OptionsSelectView' }),
  BonusPointsView: to({ name: 'BonusPointsView' }),
  MasterCardPaymentView: to({ name: 'MasterCardPaymentView' }),
  CCOfferView: to({ name: 'CCOfferView' }),
  BonusPointsStatesView: to({ name: 'BonusPointsStatesView' }),
  Statement: statement,
  Debts: debts,
  Partners: to({ name: 'Partners' }),
  Charity: to({ name: 'Charity' }),
  CreateDeposit: createDeposit,
  CreateDepositForm: createDeposit,
  CreateDepositInfo: createDeposit,
  ChildCreateDeposit: to({ name: 'ChildCreateDeposit' }),
  DepositTransactions: saving,
  DigitalSaverOverview: digitalSaver,
  RegisterDigitalSaverView: to({
    name: 'DigitalSaver',
    params: { screen: 'RegisterDigitalSaverViewScreen' },
  }),
  NewPaymentForm: paymentForm,
  Overview: home,
  Payments: payments,
  Cards: cards,
  Loans: tab('loans'),
  More: saving,
  Deposits: saving,
  Pensaro: saving,
  // The bank's request-to-pay page, opened at the address of the browser's application.
  [`${iBankUriExtensionV2.slice(1)}/requestpmt`]: paymentForm,
};

const requestPage = URL.parse(REQUEST_PAYMENT_IBANK_LINK);

/** What stands behind the application's scheme. A request-to-pay page of the bank counts as the payment form's path. */
const placeOf = (link: string) => {
  if (link.startsWith(prefix)) return link.slice(prefix.length);
  const page = URL.parse(link);
  const isRequest = page?.origin === requestPage?.origin && page?.pathname === requestPage?.pathname;
  return isRequest ? `NewPaymentForm${page?.search}` : '';
};

/** Where a link leads; nowhere unless the application knows it. */
export const readLink = (link: string): Destination | undefined => {
  const [address = ''] = placeOf(link).split('#');
  const queryStart = address.indexOf('?');
  const path = (queryStart < 0 ? address : address.slice(0, queryStart)).replace(/\/$/, '');
  const read = Object.hasOwn(DeepLinkingConfig, path) ? DeepLinkingConfig[path] : undefined;
  return read?.(new URLSearchParams(queryStart < 0 ? '' : address.slice(queryStart)));
};
