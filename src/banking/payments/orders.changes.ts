import { MONEY } from '@/banking/requests/touched';
import { concludes, declareChange, drafts, ends } from '@/core/changes/change';
import { Events } from '@/core/events';
import type { InputPayment } from './orders.generated';
import {
  CancelConfirmedPaymentsDocument,
  ConfirmPaymentDocument,
  DeleteFailedOperationDocument,
  DeletePaymentsDocument,
  DoNotPayAutomatedPaymentDocument,
  HideEBillDocument,
  InitiatePaymentDocument,
  SetStandingOrderPaymentHiddenDocument,
} from './orders.generated';
import { isAutomated, recordsOf } from './paymentRecords';

/** Whether it pays a payment from the lists: an e-invoice, a standing order's payment or a failed one. */
const paysListed = (order: InputPayment) => Boolean(order.status || isAutomated(order));

/**
 * Orders that are equal in all of these are one payment, entered again: the rest is new with each try.
 * Only a listed payment's id counts: without it, an equal payment that the user types would pass for it.
 */
const chosenIn = (order: InputPayment) => [
  paysListed(order) && [order.id, order.valueDate],
  [order.remitterAccount, order.beneficiaryAccount, order.beneficiaryName, order.beneficiaryReference],
  [order.amount, order.description, order.dueDate, order.isRTGS, order.depositPayoutImmediate],
];

const PAYMENTS = [Events.RELOAD_PAYMENTS];

/** The bank may cancel only some of several payments: `noteCancelled` reads from its results which. */
const cancels = {
  means: ({ id }: { id?: Parameters<typeof recordsOf>[0] }) => ends(...recordsOf(id)),
  callerEndsDoubts: true,
  touches: PAYMENTS,
};

export const enterPayment = declareChange(InitiatePaymentDocument, {
  means: ({ payment }) => ({ ...drafts(chosenIn(payment ?? {})), isSingle: paysListed(payment ?? {}) }),
  touches: PAYMENTS,
});

export const confirmPayment = declareChange(ConfirmPaymentDocument, {
  means: ({ payment }) => concludes(`payment ${payment?.id}`),
  touches: MONEY,
});

export const deletePayments = declareChange(DeletePaymentsDocument, cancels);

export const deleteFailedOperation = declareChange(DeleteFailedOperationDocument, cancels);

export const cancelConfirmedPayments = declareChange(CancelConfirmedPaymentsDocument, {
  ...cancels,
  // The bank has held the money for them, so the balances change, too.
  touches: MONEY,
});

export const doNotPayAutomatedPayment = declareChange(DoNotPayAutomatedPaymentDocument, {
  means: ({ paymentId }) => ends(`payment ${paymentId}`),
  touches: MONEY,
});

export const hideEBill = declareChange(HideEBillDocument, {
  means: ({ eBillId }) => ends(`payment ${eBillId}`),
  touches: PAYMENTS,
});

export const setStandingOrderPaymentHidden = declareChange(SetStandingOrderPaymentHiddenDocument, {
  // All coming payments of an agreement have its id: only the day tells them apart.
  means: ({ agreementId, valueDate }) => ends(`payment of ${agreementId} ${valueDate}`),
  touches: PAYMENTS,
});
