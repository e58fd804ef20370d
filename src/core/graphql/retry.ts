// Sends an operation again when the connection failed or the bank refused its token.
import { ApolloLink, type ErrorLike, ServerError } from '@apollo/client';
import { retry } from 'rxjs';
import { onAction } from '@/core/store/onAction';
import { addBreadcrumb, captureMessage } from '@/platform/errorReports';
import { NETWORK_FAILED, NETWORK_TIMED_OUT } from '@/platform/http';
import { readAuthorization } from './authorization';
import { versionHeaders } from './headers';

/** The first attempt and all that follow it. Delays are in milliseconds. */
const GraphQLRetryPolicy = { attempts: 10, firstDelay: 1000, longestDelay: 10_000 };

/** The bank tells a repeated request by its id, so that payments may be among these. */
const retriedOperations = new Set([
  'initiatePayment',
  'getAccountBalance',
  'getAwaitingOperations',
  'getAwaitingOperationsV2',
  'getBonusPoints',
  'getBonusPointsForSelectedProfile',
  'getCreditCardDetails',
  'getDebitCreditCardsV2',
  'getCreditCardOffer',
  'getEBillAgreements',
  'getMessages',
  'getPushNotificationSettings',
  'getRegularPaymentAgreements',
  'getSignStatus',
  'getOVContract',
  'getStatementTransaction',
  'getLatestTransactions',
  'getPaymentSuggestions',
  'getUnconfirmedPayments',
  'getPredefinedPayments',
  'Profile',
  'setMessageRead',
  'Statements',
  'search',
  'getDocumentNumberForPayment',
  'validateReferenceNr',
  'getAvailableOVCreditPercentages',
  'deletePayments',
  'getJointPaymentItemsByReference',
  'downloadStampedPayment',
  'getAliasIbanAndName',
  'findOwnAliases',
  'getPendingMastercardPayments',
  'validateBankData',
  'getAppProfile',
  'getPaymentBlockFlags',
  'getOrvandi',
  'getOVContractPDF',
  'getReservations',
  'getEbillUrl',
  'setPushNotificationToken',
  'getPaymentConfirmStatus',
  'getConfirmPaymentsStatus',
  'signAndConfirmPayment',
  'getOVSignStatus',
  'downloadPaymentPDF',
  'getDepositList',
  'unblockCard',
  'getConsents',
  'checkModifyDebitCreditCard',
  'addPredefinedPayment',
  'hideEBill',
  'deletePredefinedPayment',
  'sendMessage',
  'getAliasRecords',
  'isCardActivationPINValid',
  'changeOVCreditLimit',
  'closeCard',
  'getActiveSmallLoanContracts',
  'authorizeMastercardPayment',
  'setPushNotificationSettings',
  'modifyPredefinedPayment',
  'findAddress',
  'getLoanDetails',
  'getLoanList',
  'getCustomerAuthorities',
  'deleteFailedOperation',
  'signOVCard',
  'addDebitCard',
  'checkAddDebitCard',
  'getOVPaymentObject',
  'activateOVCard',
  'sendFeedback',
  'cancelConfirmedPayments',
  'createRequestToPay',
  'getProfileData',
  'calculateDepositPayoutAmount',
  'setProfileData',
  'getStatement',
  'checkCustomerComplianceToOpenDeposit',
  'getPaymentStatus',
  'getAdditionalProfileData',
  'getLeasingContractList',
  'getDepositProfile',
  'clearUserProfileDataCache',
  'changeCardLimits',
  'getInitialJkkOffer',
  'getCompanyCreditCardOffer',
  'getActiveCharityAgreements',
  'getDepositListV2',
]);

/** Signing and confirming: their screens report a lost connection themselves. */
const unreportedRetryOperations = new Set([
  'orderPaymentCard',
  'confirmPayment',
  'confirmPaymentsWithSignChannel',
  'confirmBioPayment',
  'modifyCard',
  'signPayment',
  'signBioPayment',
  'signPayments',
  'signCreditCardContract',
  'signDebitCardContract',
  'signBioThumbprint',
  'getPendingBiometricServices',
]);

const delayBefore = (retryNumber: number) =>
  Math.min(GraphQLRetryPolicy.firstDelay * 2 ** (retryNumber - 1), GraphQLRetryPolicy.longestDelay);

const isNetworkFailure = ({ message }: ErrorLike) =>
  message === NETWORK_FAILED || message === NETWORK_TIMED_OUT;

const reportUnretried = (operationName: string | undefined) =>
  captureMessage(
    `Didn't retry failed network request @ ${operationName} - add to retry list @ providers/AuthenticatedApolloProvider if needed`,
    'error',
  );

/** Whoever signs in next must not send what the last person began. */
let signOuts = 0;
onAction(({ type }) => {
  if (type === 'LOGOUT') signOuts += 1;
});

export const createRetryLink = (deviceId: string) =>
  new ApolloLink((operation, forward) => {
    const { operationName = '' } = operation;
    const signOutsBefore = signOuts;

    const shouldRetry = async (error: ErrorLike) => {
      addBreadcrumb({ category: 'Apollo', message: `Apollo client @ retryLink - ${operationName}` });
      if (isNetworkFailure(error)) {
        if (retriedOperations.has(operationName)) return true;
        if (!unreportedRetryOperations.has(operationName)) reportUnretried(operationName);
      }
      if (!ServerError.is(error) || error.statusCode !== 401) return false;
      const authorization = await readAuthorization();
      if (authorization) {
        operation.setContext(({ headers }) => ({
          headers: { ...headers, ...versionHeaders(deviceId), ...authorization },
        }));
      }
      return true;
    };

    const waitForRetry = async (error: ErrorLike, retryNumber: number) => {
      if (!(await shouldRetry(error))) throw error;
      await new Promise((resolve) => setTimeout(resolve, delayBefore(retryNumber)));
      if (signOuts !== signOutsBefore) throw error;
    };

    return forward(operation).pipe(retry({ count: GraphQLRetryPolicy.attempts - 1, delay: waitForRetry }));
  });
