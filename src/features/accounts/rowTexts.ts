// The texts of a statement row.

import { apiDateFormat, dateFormat, formatDateCloseRangeNamely, formatDay } from '@/core/dates';
import { formatDecimal } from '@/core/money/amount';
import { compareAmounts, isDecimal } from '@/core/money/decimal';
import type { Translate } from '@/i18n/keys';
import {
  isSavingsDeposit,
  type StatementRecord,
  StatementRowType,
  statementType,
} from './statement/statementRows';

/** A missing amount counts as an expense. */
const isIncome = ({ amount }: StatementRecord) =>
  isDecimal(amount.value) && compareAmounts(amount.value, 0) >= 0;

/**
 * Savings transfers are recognised before the type is looked at. Seen from the account, an amount
 * of 40 is a withdrawal from the deposit and -40 a payment into it.
 */
const nameOf = (payment: StatementRecord, t: Translate) => {
  if (isSavingsDeposit(payment))
    return t(isIncome(payment) ? 'statementView.savingsWithdrawal' : 'statementView.savingsDeposit');
  switch (statementType(payment)) {
    case StatementRowType.CardPayment:
      // `||` lets an empty location fall back to the fixed word as well, not just a missing one.
      return payment.terminalLocation || 'TERMINAL';
    case StatementRowType.CashWithdrawalFromAtm:
      return payment.terminalLocation || 'ATM';
    case StatementRowType.CashDepositAtBranch:
      return t('statementView.branchDeposit');
    case StatementRowType.CashWthdrawalAtBrach:
      return t('statementView.branchWithdrawal');
    case StatementRowType.CashDepositInStore:
      return t('statementView.storeDeposit');
    case StatementRowType.CashWithdrawalFromRuvoStore:
      return t('statementView.storeWithdrawal');
    default:
      // The first filled value wins: name, then account number, then description. An empty name
      // with account EE12 gives 'EE12'.
      return payment.beneficiaryName || payment.beneficiaryAccount?.accountNumber || payment.description;
  }
};

export const getRowTitle = (payment: StatementRecord, useDescription: boolean, t: Translate) => {
  const title = useDescription ? payment.description : nameOf(payment, t);
  // Line breaks and runs of spaces become one space, so ' Anna \n  Maria ' reads 'Anna Maria'. A
  // missing text gives an empty title.
  return (title ?? '').replace(/\s+/g, ' ').trim();
};

export const getDateLine = (payment: StatementRecord, t: Translate) => {
  const { returnTransaction, revocationCode, isReservation, valueDate } = payment;
  // A return is checked before a reservation, so a booking marked as both reads as returned. A
  // revocation code changes only the ending after the day.
  if (returnTransaction) {
    const ending = t(revocationCode ? 'statementView.revoked' : 'statementView.returned');
    return `${formatDay(valueDate)} ${ending}`;
  }
  if (isReservation) return t('statementView.reserved');
  return formatDateCloseRangeNamely(valueDate, dateFormat, apiDateFormat);
};

/** The bank may send a reserved amount with or without a minus sign. */
export const getAmountText = (payment: StatementRecord) => {
  const { value } = payment.amount;
  // An amount that is missing or not a decimal leaves the text empty instead of showing a false
  // number.
  if (!isDecimal(value)) return '';
  // Removing the sign first avoids a double minus: 12.5 and -12.5 both read -12,50.
  if (payment.isReservation) return `-${formatDecimal(value.replace('-', ''))}`;
  // Only the plus is added here, since a negative value brings its own minus. Zero counts as
  // income and reads +0,00.
  return (isIncome(payment) ? '+' : '') + formatDecimal(value);
};

export type Direction = 'returned' | 'in' | 'out';

/**
 * Returned wins over the sign. A reservation is 'out' even with a positive value, in line with the
 * minus in its text, and so is a booking without a usable amount.
 */
export const getDirection = (payment: StatementRecord): Direction => {
  if (payment.returnTransaction) return 'returned';
  return isIncome(payment) && !payment.isReservation ? 'in' : 'out';
};
