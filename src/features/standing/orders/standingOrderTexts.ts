/*
 * Puts a standing order into words: its days, its term, its amount and a one-line summary.
 * `getAmountText` asks the form's `getAmountType` what is paid, so that the texts and the form
 * can't disagree, and `getOrderText` builds on it.
 */
import { getFrequencyText, type RegularPaymentAgreement } from '@/banking/standing/regularPayments';
import {
  apiDateFormat,
  type CalendarDay,
  dateFormat,
  formatDate,
  formatDateCloseRangeNamely,
} from '@/core/dates';
import { formatMoney, moneyValues } from '@/core/money/amount';
import { capitalizeFirstLetter } from '@/core/names';
import type { Translate } from '@/i18n/keys';
import { getAmountType } from './standingOrderForm';

export const getDayText = (day: CalendarDay) =>
  capitalizeFirstLetter(formatDateCloseRangeNamely(day, dateFormat, apiDateFormat));

/**
 * An order without a term has no day to format, so it gets a text of its own.
 */
export const getTermText = (t: Translate, endDate: CalendarDay) =>
  endDate ? getDayText(endDate) : t('eBillAgreementDetails.noEndDate');

export const getAmountText = (t: Translate, agreement: RegularPaymentAgreement) => {
  // At 0.00 the text names the whole balance, at 900.00 what exceeds that sum, though both have
  // the same payment type.
  const type = getAmountType(agreement);
  if (type === 'fixedAmount') return formatMoney(agreement.amount);
  return type === 'allBalance'
    ? t('recurringPaymentAgreementDetails.allBalance')
    : t('recurringPaymentAgreementDetails.sumOverExactBalance', moneyValues(agreement.amount));
};

/** What is agreed, in a line: "Marko Kivisild, 13,99 EUR, Every month, 31.12.2026". Its last day follows the first. */
export const getOrderText = (t: Translate, order: RegularPaymentAgreement) =>
  [
    order.beneficiaryName,
    getAmountText(t, order),
    getFrequencyText(t, order.paymentFrequency),
    [order.startDate, order.endDate].filter(Boolean).map(formatDate).join(' – '),
  ].join(', ');
