// The operations on single payment orders. Each resolves with an outcome and shows nothing.

import { withFallback } from '@/banking/requests/unlessUnknown';
import { PaymentClass, Status } from '@/banking/statements/transactionVocabulary';
import { mutateBank, type Outcome, queryBank, selectCustomerNumber } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { systemCurrency } from '@/core/money/basics';
import { toOneLine } from '@/core/oneLine';
import type { InitiatedOrder, PaymentOrder } from '@/core/store/paymentOrder';
import { getState } from '@/core/store/store';
import { explainRefusal } from './checkUnchanged';
import type { InputAmount, InputPayment } from './orders.generated';
import {
  CancelConfirmedPaymentsDocument,
  ConfirmPaymentDocument,
  DeleteFailedOperationDocument,
  DeletePaymentsDocument,
  DoNotPayAutomatedPaymentDocument,
  GetDocumentNumberForPaymentDocument,
  type GetDocumentNumberForPaymentQuery,
  HideEBillDocument,
  InitiatePaymentDocument,
  SetStandingOrderPaymentHiddenDocument,
  ValidateBankDataDocument,
  ValidateReferenceNrDocument,
} from './orders.generated';
import { countAsUnpaid } from './paidRequests';
import { toPaymentState } from './paymentLists';
import { isForLater } from './paymentRecords';

/** `R2PMOBILE`: the payment pays a request to pay that was opened in the application. */
export const PaymentInstrument = { R2PMOBILE: 'R2PMOBILE' } as const;
export type PaymentInstrument = (typeof PaymentInstrument)[keyof typeof PaymentInstrument];

const toInputAmount = (amount?: InputAmount) => amount && { value: amount.value, currency: amount.currency };

export const toInitiatePayment = (
  order: PaymentOrder,
  remitterName: string,
  instrument?: PaymentInstrument,
): InputPayment => ({
  id: order.id,
  type: order.type,
  clazz: order.clazz,
  documentNumber: order.documentNumber,
  remitterName,
  remitterAccount: {
    accountNumber: order.remitterAccount.accountNumber,
    currency: order.remitterAccount.currency,
  },
  beneficiaryAccount: {
    accountNumber: order.beneficiaryAccount.accountNumber,
    currency: order.beneficiaryAccount.currency || systemCurrency,
  },
  beneficiaryName: order.beneficiaryName,
  dueDate: order.dueDate,
  valueDate: order.valueDate,
  status: order.status,
  amount: toInputAmount(order.amount),
  name: order.name,
  description: order.description || '',
  beneficiaryReference: order.beneficiaryReference,
  containerId: order.containerId || null,
  immutableHash: order.immutableHash,
  signType: order.signType,
  charges: toInputAmount(order.charges),
  depositPayoutImmediate: order.depositPayoutImmediate ?? false,
  paymentInstrument: instrument ?? null,
  isRTGS: order.isRTGS || undefined,
});

const remitterName = () => getState().profile.currentProfile.customerName;

/** Creates the order at the bank. The result is the order with the bank's id, charges, total, state and actions. */
export const initiatePaymentOrder = (
  given: PaymentOrder,
  {
    instrument,
    onMade,
  }: { instrument?: PaymentInstrument; onMade?: (created: InitiatedOrder) => unknown } = {},
): Promise<Outcome<InitiatedOrder>> => {
  // What is shown afterwards is what the bank has.
  const order = {
    ...given,
    beneficiaryName: toOneLine(given.beneficiaryName),
    description: toOneLine(given.description),
  };
  return mutateBank(InitiatePaymentDocument, {
    variables: { payment: toInitiatePayment(order, remitterName(), instrument) },
    select: ({ initiatePayment: created }) =>
      // A template's status belongs to the payment that it was made from.
      created && { ...order, ...created, status: undefined, state: toPaymentState(created.state) },
    onMade,
    effectOf: () => 'prepared',
  });
};

/** `isCompleted` false is no failure: the payment waits for a second signatory. */
export const confirmPayment = async (order: InitiatedOrder) => {
  const outcome = await explainRefusal(
    [order],
    await mutateBank(ConfirmPaymentDocument, {
      variables: { payment: toInitiatePayment(order, remitterName()) },
      select: (data) => data.confirmPayment,
      effectOf: ({ isCompleted }) => (isCompleted && !isForLater(order) ? 'made' : 'accepted'),
    }),
  );
  const isRefused = !outcome.ok && outcome.error.kind === 'refused';
  return isRefused ? withFallback(outcome, 'paymentConfirmForm.sign.failed') : outcome;
};

const selectDocumentNumber = (data: GetDocumentNumberForPaymentQuery) => data.getDocumentNumberForPayment;

export const getDocumentNumber = () =>
  queryBank(GetDocumentNumberForPaymentDocument, { select: selectDocumentNumber });

/** A fresh number for each screen that asks. */
export const useDocumentNumber = (skip = false) =>
  useBankQuery(GetDocumentNumberForPaymentDocument, {
    once: true,
    select: selectDocumentNumber,
    skip,
  });

export const validateBankData = (beneficiaryAccount: string, signal?: AbortSignal) =>
  queryBank(ValidateBankDataDocument, {
    variables: { beneficiaryAccount },
    select: (data) => data.validateBankData,
    signal,
  });

/** An invalid reference is a `refused` outcome with the bank's text. */
export const validateReferenceNumber = (
  beneficiaryAccount: string,
  referenceNumber: string,
  signal?: AbortSignal,
) =>
  queryBank(ValidateReferenceNrDocument, {
    variables: { beneficiaryAccount, referenceNumber },
    select: () => true,
    signal,
  });

/** The failure of one payment. Of several, some may have been changed: the results say which. */
const failureOfOne = (results: { errorText: string | null }[]) =>
  results.length === 1 && results[0]?.errorText;

export const deletePayments = (id: string[]) =>
  mutateBank(DeletePaymentsDocument, {
    variables: { id },
    select: (data) => data.deletePayments,
    failureOf: failureOfOne,
    onMade: countAsUnpaid,
  });

export const deleteFailedOperations = (id: string[]) =>
  mutateBank(DeleteFailedOperationDocument, {
    variables: { id },
    select: (data) => data.deleteFailedOperation,
    failureOf: failureOfOne,
    onMade: countAsUnpaid,
  });

export const cancelConfirmedPayments = (id: string[]) =>
  mutateBank(CancelConfirmedPaymentsDocument, {
    variables: { id },
    select: (data) => data.cancelConfirmedPayments,
    failureOf: failureOfOne,
    onMade: countAsUnpaid,
  });

export const cancelAutomatedPayment = (paymentId: string, type: string) =>
  mutateBank(DoNotPayAutomatedPaymentDocument, {
    variables: { customerNumber: selectCustomerNumber(getState()), paymentId, type },
    select: (data) => data.doNotPayAutomatedPayment,
  });

export const deleteEBill = (eBillId: string) =>
  mutateBank(HideEBillDocument, { variables: { eBillId }, select: (data) => data.hideEBill });

export const deleteStandingOrder = (agreementId: string, valueDate: string) =>
  mutateBank(SetStandingOrderPaymentHiddenDocument, {
    variables: { agreementId, valueDate },
    select: (data) => data.setStandingOrderPaymentHidden,
  });

export type CancellablePayment = Pick<
  PaymentOrder,
  'id' | 'clazz' | 'valueDate' | 'status' | 'failureMessage' | 'beneficiaryName' | 'availableActions'
>;

/** Sends the operation that cancels this kind of payment. */
export const cancelPayment = (payment: CancellablePayment): Promise<Outcome<unknown>> => {
  const { id = '', clazz, valueDate, status, failureMessage } = payment;
  if (clazz === PaymentClass.EBILL) return deleteEBill(id);
  if (clazz === PaymentClass.STANDING_ORDER && valueDate) return deleteStandingOrder(id, valueDate);
  if (status === Status.OPERATION_WAITING) return cancelConfirmedPayments([id]);
  return failureMessage ? deleteFailedOperations([id]) : deletePayments([id]);
};
