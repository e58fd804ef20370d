import type { AccountReference } from '@/banking/accounts/accountSelection';
import { isSameAccount } from '@/banking/accounts/accountSelection';
import {
  type ListedPayment,
  type PaymentLists,
  Status,
  shortenedDescription,
} from '@/banking/payments/paymentLists';
import { Status as OperationStatus, PaymentClass } from '@/banking/statements/transactionVocabulary';
import { formatDate } from '@/core/dates';
import { formatDecimal } from '@/core/money/amount';
import { addAmounts, isDecimal } from '@/core/money/decimal';
import type { Translate } from '@/i18n/keys';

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
    case Status.OPERATION_REVOKED:
      return { ordinary: lists.failedPayments, joint: [] };
    default:
      return { ordinary: [], joint: [] };
  }
};

export const isEmptyGroup = ({ ordinary, joint }: Group) => ordinary.length + joint.length === 0;

/** The chosen tab, unless only the other one has payments. */
export const showsJoint = ({ ordinary, joint }: Group, prefersJoint: boolean) =>
  joint.length > 0 && (prefersJoint || ordinary.length === 0);

export const paidFrom = (payments: ListedPayment[], account: AccountReference | undefined) =>
  account ? payments.filter(({ remitterAccount }) => isSameAccount(remitterAccount, account)) : payments;

/** The formatted sum. Nothing for no payments, or payments in several currencies. */
export const totalOf = (payments: ListedPayment[]) => {
  const [currency, ...others] = new Set(payments.map(({ amount }) => amount.currency));
  if (currency === undefined || others.length > 0) return undefined;
  const values = payments.map(({ amount }) => amount.value).filter(isDecimal);
  return { amount: formatDecimal(addAmounts(...values)), currency };
};

export const getConfirmButtonLabel = (selection: ListedPayment[], t: Translate) => {
  const total = totalOf(selection);
  return total
    ? t('paymentsView.bulkConfirmation.confirmPaymentsButtonWithSingleCurrency', total)
    : t('paymentsView.bulkConfirmation.confirmPaymentsButton');
};

export const hasFailed = ({ status }: ListedPayment) => status === OperationStatus.OPERATION_REVOKED;

export const rowTitle = ({ clazz, id, beneficiaryName }: ListedPayment) =>
  clazz === PaymentClass.JOINT ? id : beneficiaryName;

export const detailLines = (payment: ListedPayment, isExpanded: boolean, t: Translate) => {
  const { clazz, valueDate, description, channelName, beneficiaryReference } = payment;
  const day = formatDate(valueDate);
  if (clazz === PaymentClass.EBILL && valueDate)
    return [shortenedDescription(`${t('paymentsView.eBillsAndRecurring.notPaidPrefix')} ${day}`)];
  if (!description) return beneficiaryReference ? [beneficiaryReference] : [];
  const lines = [shortenedDescription(description)];
  if (hasFailed(payment))
    lines.push(`${t('paymentsView.eBillsAndRecurring.description').toLowerCase()} ${day}`);
  if (isExpanded && channelName)
    lines.push(`${t('paymentConfirmForm.PaymentInitiatedShort')} ${channelName.toLowerCase()}`);
  return lines;
};

export type PaymentResult = { id: string; status: string | null; errorText: string | null };

export const summaryOf = (results: PaymentResult[], t: Translate) => {
  const count = (status: string) => results.filter((result) => result.status === status).length;
  const [made, failed] = [count('OK'), count('ERROR')];
  const errors = results.flatMap(({ id, errorText }) => (errorText ? [`${id}:  ${errorText}`] : []));

  if (failed === 0) {
    const details = made === 0 ? [t('paymentConfirmForm.paymentConfirmed.description')] : [];
    const title = t('paymentsView.bulkConfirmation.confirmationSuccess');
    return { isSuccess: true, title, lines: [...details, ...errors] };
  }
  const title =
    made > 0
      ? t('paymentsView.bulkConfirmation.confirmationSomeFailed', { successful: made, total: made + failed })
      : `${t('paymentsView.bulkConfirmation.confirmationFailure')}${failed > 1 ? `(${failed})` : ''}`;
  return { isSuccess: false, title, lines: errors };
};
