/*
 * Works out which payments a bulk screen lists, lets the user select and adds up, and puts the
 * bank's answers to a bulk change into words. The functions compute from their arguments and keep
 * no state, so they can run on each render. A status picks the lists, an account narrows them, and
 * the selected payments go into the sum for the button. After a change, summaryOf finds the
 * payment behind each result by its list key and names it with nameWithAmount, which the question
 * before a removal uses too.
 */
import type { AccountReference } from '@/banking/accounts/accountSelection';
import { isSameAccount } from '@/banking/accounts/accountSelection';
import {
  type ListedPayment,
  listKeyOf,
  mayCancel,
  offers,
  type PaymentLists,
  Status,
  shortenedDescription,
} from '@/banking/payments/paymentLists';
import { type BatchResult, isRefused, PaymentActions } from '@/banking/payments/paymentRecords';
import { authorLine } from '@/banking/payments/paymentRowTexts';
import { paymentDoneTitle } from '@/banking/payments/usePaymentEnding';
import { Status as OperationStatus, PaymentClass } from '@/banking/statements/transactionVocabulary';
import { formatDate } from '@/core/dates';
import { formatDecimal, formatMoney, isPositive } from '@/core/money/amount';
import { addAmounts, isDecimal } from '@/core/money/decimal';
import { toOneLine } from '@/core/oneLine';
import type { Translate } from '@/i18n/keys';
import type { ResultBody } from '@/ui/modal/ResultContent';

/**
 * Joint payments are kept apart from the ordinary ones, as the lists from the bank already are.
 */
export type Group = { ordinary: ListedPayment[]; joint: ListedPayment[] };

export const groupOf = (lists: PaymentLists, status: Status | undefined): Group => {
  switch (status) {
    case Status.AUTHORED:
      return { ordinary: lists.paymentsWaitingForOthers, joint: lists.jointPaymentsWaitingForOthers };
    case Status.CONFIRMED:
      return { ordinary: lists.paymentsUserHaveApproved, joint: lists.jointPaymentsUserHaveApproved };
    case Status.WAITING_FOR_CONFIRMATION:
      return {
        ordinary: lists.paymentsWaitingForUserApproval,
        joint: lists.jointPaymentsWaitingForUserApproval,
      };
    // Failed payments come from a single list, so the joint part stays empty.
    case Status.OPERATION_REVOKED:
      return { ordinary: lists.failedPayments, joint: [] };
    // With no status, or one without lists here, both parts are empty and callers need no null
    // check.
    default:
      return { ordinary: [], joint: [] };
  }
};

/**
 * Without an account the same array comes back, not a copy, so callers mustn't change it in place.
 */
export const paidFrom = (payments: ListedPayment[], account: AccountReference | undefined) =>
  account ? payments.filter(({ remitterAccount }) => isSameAccount(remitterAccount, account)) : payments;

/** What leaves the account: the amount and, if there is one, the charge. */
const costOf = ({ amount, charges, total }: ListedPayment) => (isPositive(charges) && total) || amount;

/** The formatted sum. Nothing for no payments, or payments in several currencies. */
export const totalOf = (payments: ListedPayment[]) => {
  // Takes the total in place of the amount when there is a positive charge. An amount of 10 EUR
  // without a charge and one of 5 EUR with a total of 6 EUR add up to 16 EUR.
  const costs = payments.map(costOf);
  // The set leaves one entry per currency. An empty list gives no first currency, and a mixed one
  // gives a first and others; neither has a meaningful sum.
  const [currency, ...others] = new Set(costs.map((cost) => cost.currency));
  if (currency === undefined || others.length > 0) return undefined;
  const values = costs.map(({ value }) => value).filter(isDecimal);
  return { amount: formatDecimal(addAmounts(...values)), currency };
};

/**
 * With a sum, the label names amount and currency; for no payments or mixed currencies it falls
 * back to the plain text.
 */
export const getConfirmButtonLabel = (selection: ListedPayment[], t: Translate) => {
  const total = totalOf(selection);
  return total
    ? t('paymentsView.bulkConfirmation.confirmPaymentsButtonWithSingleCurrency', total)
    : t('paymentsView.bulkConfirmation.confirmPaymentsButton');
};

export const mayApprove = (payment: ListedPayment) => offers(payment, PaymentActions.APPROVE);

/** Several failed payments can be deleted at once, but each is paid again in its own form. */
export const isSelectable = (payment: ListedPayment) =>
  mayCancel(payment) || (mayApprove(payment) && !payment.failureMessage);

/**
 * Compares the payment's own status, which comes from a different enum than the Status that
 * groupOf takes.
 */
export const hasFailed = ({ status }: ListedPayment) => status === OperationStatus.OPERATION_REVOKED;

/**
 * A joint payment is titled by its id, the others by the beneficiary's name on one line.
 */
export const rowTitle = ({ clazz, id, beneficiaryName }: ListedPayment) =>
  clazz === PaymentClass.JOINT ? id : toOneLine(beneficiaryName);

export const nameWithAmount = (payment: ListedPayment) =>
  `${rowTitle(payment)}, ${formatMoney(payment.amount)}`;

/**
 * Builds the lines under a row's title, leaving out the empty ones, so their number varies from
 * payment to payment.
 */
export const detailLines = (
  payment: ListedPayment,
  { isExpanded, userName }: { isExpanded: boolean; userName: string },
  t: Translate,
) => {
  const { clazz, valueDate, description, channelName, beneficiaryReference, state } = payment;
  const day = formatDate(valueDate);
  // A failed payment no longer waits for a second signature, even if one person has signed it.
  const signature =
    state?.signedByName && !hasFailed(payment)
      ? t('paymentsView.list.statusLabel.waitsForSecondApproval')
      : '';
  // A dated e-bill ends here: it shows its day and perhaps the missing signature, but no author or
  // channel, not even when expanded.
  if (clazz === PaymentClass.EBILL && valueDate)
    return [
      shortenedDescription(`${t('paymentsView.eBillsAndRecurring.notPaidPrefix')} ${day}`),
      signature,
    ].filter(Boolean);
  const lines = [
    shortenedDescription(description) || beneficiaryReference,
    signature,
    authorLine(payment, userName, t),
  ].filter(Boolean);
  // Without a description, the lines for the day and the channel are left out too.
  if (!description) return lines;
  if (hasFailed(payment))
    lines.push(`${t('paymentsView.eBillsAndRecurring.description').toLowerCase()} ${day}`);
  if (isExpanded && channelName)
    lines.push(`${t('paymentConfirmForm.PaymentInitiatedShort')} ${channelName.toLowerCase()}`);
  return lines;
};

/**
 * Last parts of the translation keys, for when all, none or some of the payments went through. The
 * literal types let the composed keys be checked, so a new kind needs all three texts.
 */
const summaryTexts = {
  confirm: { done: 'confirmationSuccess', none: 'confirmationFailure', some: 'confirmationSomeFailed' },
  cancel: { done: 'cancelSuccess', none: 'cancelFailure', some: 'cancellationSomeFailed' },
  delete: { done: 'deleteSuccess', none: 'deleteFailure', some: 'deletionSomeFailed' },
} as const;

interface BulkChange {
  kind: keyof typeof summaryTexts;
  payments: ListedPayment[];
}

/** How a change of several payments has ended. Unless all have ended alike, each is named, the failed first. */
export const summaryOf = (
  named: BatchResult[],
  { kind, payments }: BulkChange,
  t: Translate,
): ResultBody & { isSuccess: boolean; title: string } => {
  const texts = summaryTexts[kind];
  // After a cancellation, the bank may name only the payments that it couldn't cancel.
  const unnamed =
    kind === 'confirm' ? [] : payments.map(listKeyOf).filter((id) => !named.some((one) => one.id === id));
  // Payments the bank doesn't name count as done. If A, B and C are cancelled and just B comes
  // back as refused, there are three results with one failure. For confirmations nothing is added,
  // as silence there proves nothing.
  const results = [...named, ...unnamed.map((id) => ({ id, status: 'OK', errorText: null }))];
  const failed = results.filter(isRefused);
  // Compares by object identity, so both lists must come from the same results array.
  const others = results.filter((result) => !failed.includes(result));
  // Without an "OK", a confirmed payment waits for its second signatory.
  const done = kind === 'confirm' ? others.filter(({ status }) => status === 'OK') : others;

  const success = { isSuccess: true, title: t(`paymentsView.bulkConfirmation.${texts.done}`) };
  // Nothing was refused, but nothing is final either: the payments still wait for another
  // signatory, or the bank named none of them.
  if (failed.length === 0 && done.length === 0 && kind === 'confirm')
    return { ...success, details: t('paymentConfirmForm.paymentConfirmed.description') };
  if (failed.length === 0 && done.length === others.length) return success;

  const stateOf = (result: BatchResult, payment: ListedPayment | undefined) => {
    // An empty error text falls back to the general one as well, which a check for null alone
    // would miss.
    if (failed.includes(result)) return result.errorText || t(`paymentsView.bulkConfirmation.${texts.none}`);
    if (!done.includes(result)) return t('paymentsView.list.statusLabel.waitsForSecondApproval');
    if (kind === 'delete') return t('paymentsView.bulkConfirmation.paymentDeleted');
    if (kind === 'cancel') return t('paymentConfirmForm.paymentCanceled');
    return payment ? paymentDoneTitle(payment, t) : t('paymentConfirmForm.paymentDone');
  };
  const rows = [...failed, ...others].map((result) => {
    const payment = payments.find((one) => listKeyOf(one) === result.id);
    // A result that matches none of the payments is still listed, under its bare id.
    const name = payment ? nameWithAmount(payment) : result.id;
    return { text: `${name}: ${stateOf(result, payment)}`, hasFailed: failed.includes(result) };
  });
  // Reached just by confirmations in which some payments are done and others wait for a second
  // signature. That is a success, but the rows must tell them apart.
  if (failed.length === 0) return { ...success, rows };
  // Waiting payments count in the total but not as successful: one refused, one done and one
  // waiting give 1 of 3.
  const count = { successful: done.length, total: results.length };
  const title =
    done.length > 0
      ? t(`paymentsView.bulkConfirmation.${texts.some}`, count)
      : `${t(`paymentsView.bulkConfirmation.${texts.none}`)}${failed.length > 1 ? `(${failed.length})` : ''}`;
  return { isSuccess: false, title, rows };
};
