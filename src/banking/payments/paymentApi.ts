// The operations on single payment orders. Each resolves with an outcome and shows nothing.

import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import type { BankChange } from '@/core/changes/change';
import { endDoubts } from '@/core/changes/doubts';
import type { Replaced } from '@/core/changes/sentChanges';
import { phoneTime } from '@/core/clock';
import type { Bank } from '@/core/graphql/bank';
import { type Outcome, selectCustomerNumber } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { systemCurrency } from '@/core/money/basics';
import { toOneLine } from '@/core/oneLine';
import type { InitiatedOrder, PaymentOrder } from '@/core/store/paymentOrder';
import { getState } from '@/core/store/store';
import type { EveryField } from '@/core/values';
import { explainPaymentRefusal } from './checkUnchanged';
import { findEntered, noteEntered } from './enteredPayments';
import {
  cancelConfirmedPayments as cancellation,
  confirmPayment as confirmation,
  deleteFailedOperation,
  deletePayments as deletion,
  doNotPayAutomatedPayment,
  enterPayment,
  hideEBill,
  setStandingOrderPaymentHidden,
} from './orders.changes';
import {
  type DeletePaymentsMutationVariables,
  GetDocumentNumberForPaymentDocument,
  type GetDocumentNumberForPaymentQuery,
  type InputPayment,
  ValidateBankDataDocument,
  ValidateReferenceNrDocument,
} from './orders.generated';
import { toPaymentState } from './paymentLists';
import {
  type BatchResult,
  effectOfConfirming,
  isAutomated,
  isRefused,
  nameOfPayment,
  recordsOf,
  toInputAccount,
  toInputAmount,
} from './paymentRecords';

/** `R2PMOBILE`: the payment pays a request to pay that was opened in the application. */
export const PaymentInstrument = { R2PMOBILE: 'R2PMOBILE' } as const;
export type PaymentInstrument = (typeof PaymentInstrument)[keyof typeof PaymentInstrument];

export const toInitiatePayment = (
  order: PaymentOrder,
  remitterName: string,
  instrument?: PaymentInstrument,
): EveryField<Omit<InputPayment, 'isReservation' | 'cardNumber'>> => ({
  id: order.id,
  type: order.type,
  clazz: order.clazz,
  documentNumber: order.documentNumber,
  remitterName,
  remitterAccount: toInputAccount(order.remitterAccount),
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
  charges: order.charges && toInputAmount(order.charges),
  depositPayoutImmediate: order.depositPayoutImmediate ?? false,
  paymentInstrument: instrument ?? null,
  isRTGS: order.isRTGS || undefined,
});

const remitterName = () => getState().profile.currentProfile.customerName;

export interface EnterOptions {
  instrument?: PaymentInstrument;
  replaced?: Replaced;
  onMade?: (created: InitiatedOrder) => unknown;
}

/** Creates the order at the bank. The result is the order with the bank's id, charges, total, state and actions. */
export const initiatePaymentOrder = async (
  bank: Bank,
  given: PaymentOrder,
  { instrument, replaced, onMade }: EnterOptions = {},
) => {
  // Line breaks go before it is sent, so that the user confirms the same text as the bank has.
  const order = {
    ...given,
    beneficiaryName: toOneLine(given.beneficiaryName),
    description: toOneLine(given.description),
  };
  const sentAt = phoneTime();
  // The status is that of the failed payment which this order pays. The new order has none.
  const entered = { ...order, status: undefined };
  return bank.change(enterPayment, {
    variables: { payment: toInitiatePayment(order, remitterName(), instrument) },
    select: ({ initiatePayment: created }): InitiatedOrder | null =>
      created && {
        ...entered,
        id: created.id,
        charges: created.charges ?? undefined,
        total: created.total ?? undefined,
        availableActions: created.availableActions ?? [],
        state: toPaymentState(created.state),
      },
    onMade: (created) => {
      noteEntered(created.id);
      return onMade?.(created);
    },
    replaced,
    pays: [nameOfPayment(order)],
    // Not for a failed payment: an equal order may pay another one, and the bank makes no second order for it.
    findMade:
      order.status && !isAutomated(order) ? undefined : (reader) => findEntered(reader, entered, sentAt),
  });
};

/** `isCompleted: false` is no failure: the payment waits for a second signatory. */
export const confirmPayment = async (bank: Bank, order: InitiatedOrder) =>
  explainPaymentRefusal(
    bank,
    [order],
    await bank.change(confirmation, {
      variables: { payment: toInitiatePayment(order, remitterName()) },
      select: ({ confirmPayment: confirmed }) => confirmed && { isCompleted: confirmed.isCompleted ?? false },
      effectOf: ({ isCompleted }) => effectOfConfirming(order, isCompleted),
      pays: [nameOfPayment(order)],
    }),
  );

const selectDocumentNumber = (data: GetDocumentNumberForPaymentQuery) => data.getDocumentNumberForPayment;

export const getDocumentNumber = (bank: Bank) =>
  bank.query(GetDocumentNumberForPaymentDocument, { select: selectDocumentNumber });

/** A fresh number for each screen that asks. */
export const useDocumentNumber = () =>
  useBankQuery(GetDocumentNumberForPaymentDocument, { once: true, select: selectDocumentNumber });

export const validateBankData = (bank: Bank, beneficiaryAccount: string) =>
  bank.query(ValidateBankDataDocument, {
    variables: { beneficiaryAccount },
    select: (data) => data.validateBankData,
  });

/** An invalid reference is a `refused` outcome with the bank's text. */
export const validateReferenceNumber = (bank: Bank, beneficiaryAccount: string, referenceNumber: string) =>
  bank.query(ValidateReferenceNrDocument, {
    variables: { beneficiaryAccount, referenceNumber },
    select: () => true,
  });

/** One payment's error fails the change. Of several, some may be done: the caller reads the results. */
const failureOfOne =
  ({ length }: string[]) =>
  ([first]: BatchResult[]) =>
    length === 1 && first && isRefused(first) && (first.errorText || true);

/** The results may name only the refused payments: those that they leave out are cancelled. */
const noteCancelled = (ids: string[]) => (results: BatchResult[]) => {
  const refused = results.filter(isRefused).map(({ id }) => id);
  return endDoubts(recordsOf(ids.filter((id) => !refused.includes(id))));
};

const cancelBy =
  <Data>(
    change: BankChange<Data, DeletePaymentsMutationVariables>,
    select: (data: Data) => BatchResult[] | null,
  ) =>
  (bank: Bank, id: string[]) =>
    bank.change(change, {
      variables: { id },
      select,
      failureOf: failureOfOne(id),
      onMade: noteCancelled(id),
    });

export const deletePayments = cancelBy(deletion, (data) => data.deletePayments);
export const deleteFailedOperations = cancelBy(deleteFailedOperation, (data) => data.deleteFailedOperation);
export const cancelConfirmedPayments = cancelBy(cancellation, (data) => data.cancelConfirmedPayments);

export const deleteEBill = (bank: Bank, eBillId: string) =>
  bank.change(hideEBill, { variables: { eBillId } });

export const deleteStandingOrder = (bank: Bank, agreementId: string, valueDate: string) =>
  bank.change(setStandingOrderPaymentHidden, { variables: { agreementId, valueDate } });

export type CancellablePayment = Pick<
  PaymentOrder,
  'id' | 'type' | 'clazz' | 'valueDate' | 'status' | 'failureMessage' | 'beneficiaryName' | 'availableActions'
>;

/** Sends the operation that cancels this kind of payment. */
export const cancelPayment = (bank: Bank, payment: CancellablePayment): Promise<Outcome<unknown>> => {
  const { id = '', clazz, valueDate, status, failureMessage } = payment;
  if (clazz === PaymentClass.EBILL) return deleteEBill(bank, id);
  if (clazz === PaymentClass.STANDING_ORDER && valueDate) return deleteStandingOrder(bank, id, valueDate);
  if (failureMessage) return deleteFailedOperations(bank, [id]);
  return status ? cancelConfirmedPayments(bank, [id]) : deletePayments(bank, [id]);
};

export const cancelAutomatedPayment = (bank: Bank, payment: CancellablePayment) => {
  const { id, type = '', clazz } = payment;
  if (clazz === PaymentClass.STANDING_ORDER) return cancelPayment(bank, payment);
  const variables = { customerNumber: selectCustomerNumber(getState()), paymentId: id, type };
  return bank.change(doNotPayAutomatedPayment, { variables });
};
