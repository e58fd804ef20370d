// The rows of a transaction's details.

import { isForeignPayment } from '@/banking/payments/paymentRecords';
import {
  CardPaymentSubType,
  ContextCode,
  OperationClass,
  OutlayPaidBy,
} from '@/banking/statements/transactionVocabulary';
import { dateWithTimeFormat, formatDate, formatDateCloseRangeNamely } from '@/core/dates';
import { formatMoney, isPositive } from '@/core/money/amount';
import {
  StatementRowType,
  type StatementTransaction,
  statementType,
} from '@/features/accounts/statement/statementRows';
import type { Translate } from '@/i18n/keys';
import { AutomationIds } from '@/ui/accessibility/automationIds';

/**
 * One line of the details: a translated label and a value already formatted as text.
 */
export type DetailRow = {
  label: string;
  value: string;
  /**
   * Set on the payment type row of an instant payment.
   */
  isInstant?: boolean;
  automationId?: string;
  valueAutomationId?: string;
};

/**
 * Lets the functions below list rows as "condition && row". Whatever falsy value a failed
 * condition leaves behind, such as null, false or an empty string, is dropped, and the remaining
 * rows keep their order.
 */
const present = (rows: (DetailRow | false | '' | null | undefined)[]) => rows.filter((row) => !!row);

/** A missing amount counts as outgoing. */
export const isIncome = ({ amount }: Pick<StatementTransaction, 'amount'>) => isPositive(amount);

/**
 * One of the two codes is enough. The separate returnTransaction flag is not looked at here, so a
 * transaction can carry that flag and still get no reason row.
 */
export const isReturned = ({ revocationCode, returnReasonCode }: StatementTransaction) =>
  Boolean(revocationCode || returnReasonCode);

/**
 * Typed to hold null as well, so that includes accepts a transaction's nullable subtype without a
 * check first.
 */
const cashOverTheCounter: readonly (string | null)[] = [
  CardPaymentSubType.CARDPAYMENT_SUBTYPE_CASHIN,
  CardPaymentSubType.CARDPAYMENT_SUBTYPE_CASHOUT,
];
/**
 * Kept apart from the counter subtypes because the details differ: cash at a shop gets a store
 * row, cash from a machine doesn't.
 */
const cashFromMachines: readonly (string | null)[] = [
  CardPaymentSubType.CARDPAYMENT_SUBTYPE_PMNTCASH,
  CardPaymentSubType.CARDPAYMENT_SUBTYPE_CASH,
];

/**
 * Both conditions must hold. A cash subtype on a transaction of another operation class doesn't
 * count as a use of the card.
 */
const isCardUse = (
  { operationClass, cardPaymentSubType }: StatementTransaction,
  subTypes: typeof cashFromMachines,
) => operationClass === OperationClass.CardPaymentClassID && subTypes.includes(cardPaymentSubType);

/** Cash paid in or taken out with a card at a shop. */
export const isStoreCash = (payment: StatementTransaction) => isCardUse(payment, cashOverTheCounter);
/**
 * Cash moved with a card at a machine. Like cash at a shop, it gets no row for the other party in
 * getCashRows.
 */
export const isCardCash = (payment: StatementTransaction) => isCardUse(payment, cashFromMachines);

/** The bank doesn't always know the time of day. */
export const formatMoment = (
  originalTime: string | null | undefined,
  valueDate: string | null | undefined,
) => {
  // An empty string counts as missing too, so it falls through to the value date and then to an
  // empty text.
  const moment = originalTime || valueDate || '';
  // The length tells whether there is a time: "2026-03-05" has 10 characters and becomes
  // 05.03.2026, while "2026-03-05T10:30:00" has 19 and becomes 05.03.2026 10:30.
  return moment.length > 'YYYY-MM-DD'.length
    ? formatDateCloseRangeNamely(moment, dateWithTimeFormat, undefined, true)
    : formatDate(moment);
};

/**
 * Gives false for a transaction that was not returned, which present drops. When both codes are
 * set, the revocation label wins. A missing failure message leaves the value empty but keeps the
 * row, so the user still sees that the money went back.
 */
const returnReason = (payment: StatementTransaction, t: Translate) =>
  isReturned(payment) && {
    label: t(payment.revocationCode ? 'paymentConfirmForm.revokeReason' : 'paymentConfirmForm.returnReason'),
    value: payment.failureMessage ?? '',
  };

/**
 * Yields a row when the original currency differs from the booked one: -295.15 SEK booked in EUR
 * gets a row, -1250.00 USD booked in USD doesn't. Without an original amount the result is falsy
 * and the row is dropped.
 */
const amountBeforeExchange = ({ amount, originalAmount }: StatementTransaction, label: string) =>
  originalAmount &&
  originalAmount.currency !== amount.currency && { label, value: formatMoney(originalAmount) };

/**
 * Placed last by all three row functions; a null or empty reference number leaves no row.
 */
const bankReference = ({ referenceNr }: StatementTransaction, t: Translate) =>
  referenceNr && {
    label: t('paymentConfirmForm.referenceNr'),
    value: referenceNr,
    valueAutomationId: AutomationIds.recurringPayment.bankReferenceText,
  };

/**
 * Translation keys by the bank's code. UNDEFINED has no entry, since getPaymentRows leaves out the
 * row for it.
 */
const bearersOfCharges = {
  [OutlayPaidBy.BENEFICIARY]: 'paymentConfirmForm.outlayPaidBy.beneficiary',
  [OutlayPaidBy.OUR]: 'paymentConfirmForm.outlayPaidBy.our',
  [OutlayPaidBy.SHARED]: 'paymentConfirmForm.outlayPaidBy.shared',
} as const;

/**
 * Searching the entries lets any string from the bank be compared with the known codes. SHARED
 * gives the text for shared charges; a code without an entry gives an empty text.
 */
const bearerOfCharges = ({ outlayPaidBy }: StatementTransaction, t: Translate) => {
  const bearer = Object.entries(bearersOfCharges).find(([code]) => code === outlayPaidBy);
  return bearer ? t(bearer[1]) : '';
};

/**
 * Builds the rows of a transfer in the order in which they are shown. The date and the customer
 * are always there, and the others depend on what the bank has sent. The customer's own name is
 * labelled as receiver for incoming money and as debtor for outgoing money.
 */
export const getPaymentRows = (
  payment: StatementTransaction,
  customerName: string,
  t: Translate,
): DetailRow[] => {
  const { amount, charges, total, withheldTax, description, beneficiaryReference, transactionRate } = payment;
  // True when the amount is in another currency than the account, in which case the bank's total
  // is shown: -1250.00 USD from a EUR account adds -1158.76 EUR. Without a remitter account the
  // comparison also gives true.
  const isExchanged = amount.currency !== payment.remitterAccount?.currency;
  // The value date comes before the original time here, the reverse of formatMoment, and the time
  // of day isn't shown. Charges and withheld tax need a positive amount to get a row. The tax row
  // is also left out of the income tax booking, where it would repeat what the booking itself is.
  return present([
    returnReason(payment, t),
    amountBeforeExchange(payment, t('paymentConfirmForm.amountInPaymentCurrency')),
    {
      label: t('paymentConfirmForm.dueDate'),
      value: formatDate(payment.valueDate || payment.originalTime),
      valueAutomationId: AutomationIds.recurringPayment.paymentDate,
    },
    {
      label: t(isIncome(payment) ? 'paymentConfirmForm.receiver' : 'paymentConfirmForm.debtorName'),
      value: customerName,
      valueAutomationId: AutomationIds.recurringPayment.payerOrDebtor,
    },
    isForeignPayment(payment) &&
      payment.outlayPaidBy !== OutlayPaidBy.UNDEFINED && {
        label: t('paymentConfirmForm.outlayLabel'),
        value: bearerOfCharges(payment, t),
      },
    description && {
      label: t('paymentConfirmForm.description'),
      value: description,
      valueAutomationId: AutomationIds.recurringPayment.descriptionText,
    },
    beneficiaryReference && {
      label: t('paymentConfirmForm.beneficiaryReference'),
      value: beneficiaryReference,
    },
    transactionRate && { label: t('paymentConfirmForm.transactionRate'), value: transactionRate },
    isPositive(charges) && {
      label: t('paymentConfirmForm.fee'),
      value: formatMoney(charges),
      automationId: 'charges',
      valueAutomationId: 'charges',
    },
    isExchanged && total && { label: t('paymentConfirmForm.totalFee'), value: formatMoney(total) },
    payment.contextCode !== ContextCode.INCOME_TAX &&
      isPositive(withheldTax) && {
        label: t('paymentConfirmForm.withHeldTax'),
        value: formatMoney(withheldTax),
      },
    payment.instantPayment && {
      label: t('paymentConfirmForm.paymentType'),
      value: t('paymentConfirmForm.instantPayment'),
      isInstant: true,
    },
    bankReference(payment, t),
  ]);
};

/**
 * Builds the rows of a card transaction. Unlike a payment, it prefers the original time, with the
 * time of day when known, and keeps the description row even when the text is empty.
 */
export const getCardRows = (payment: StatementTransaction, t: Translate): DetailRow[] => {
  const { charges, conversionCharge, description } = payment;
  // The bank's charges and the fee for converting the currency are separate rows, and a
  // transaction may have both. Each needs a positive amount.
  return present([
    returnReason(payment, t),
    amountBeforeExchange(payment, t('cardTransactionDetails.originalPaymentCurrencyAmount')),
    {
      label: t('cardTransactionDetails.paymentDate'),
      value: formatMoment(payment.originalTime, payment.valueDate),
    },
    {
      label: t('cardTransactionDetails.description'),
      value: description ?? '',
    },
    isPositive(charges) && {
      label: t('cardTransactionDetails.charges'),
      value: formatMoney(charges),
      automationId: 'charges',
    },
    isPositive(conversionCharge) && {
      label: t('cardTransactionDetails.foreignCurrencyCharges'),
      value: formatMoney(conversionCharge),
    },
    bankReference(payment, t),
  ]);
};

/**
 * Builds the rows for cash at a shop, a machine or a branch. The sign of the amount chooses the
 * wording of the date row, and of the row for the other party where there is one.
 */
export const getCashRows = (payment: StatementTransaction, t: Translate): DetailRow[] => {
  const { charges, conversionCharge, description, contextCode, terminalLocation } = payment;
  const income = isIncome(payment);
  // Adds the store row and removes the one for the other party. The description depends on the
  // statement type instead.
  const isInStore = isStoreCash(payment);
  const type = statementType(payment);
  // The store is the part of the terminal location before the first comma, or the whole text if
  // there is none. The other party is named when no card was used and the row isn't for charges,
  // because the pane already has that name as its title for charges.
  return present([
    returnReason(payment, t),
    amountBeforeExchange(payment, t('cashTransactionDetails.amountInPaymentCurrency')),
    {
      label: t(income ? 'cashTransactionDetails.depositDate' : 'cashTransactionDetails.withdrawalDate'),
      value: formatMoment(payment.originalTime, payment.valueDate),
    },
    type !== StatementRowType.CashDepositInStore &&
      type !== StatementRowType.CashWithdrawalFromRuvoStore &&
      description && {
        label: t('cashTransactionDetails.description'),
        value: description,
      },
    isInStore && {
      label: t('cashTransactionDetails.store'),
      value: terminalLocation?.split(',')[0] ?? '',
    },
    isPositive(charges) && {
      label: t('cashTransactionDetails.fee'),
      value: formatMoney(charges),
      automationId: 'charges',
    },
    isPositive(conversionCharge) && {
      label: t('cashTransactionDetails.foreignCurrencyCharges'),
      value: formatMoney(conversionCharge),
    },
    !isInStore &&
      !isCardCash(payment) &&
      contextCode !== ContextCode.CHARGES && {
        label: t(income ? 'cashTransactionDetails.debtor' : 'cashTransactionDetails.beneficiary'),
        value: payment.beneficiaryName ?? '',
      },
    bankReference(payment, t),
  ]);
};
