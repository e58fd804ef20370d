import type { RegularPaymentAgreement } from '@/banking/standing/regularPayments';
import { apiDateFormat, type CalendarDay, dateFormat, formatDateCloseRangeNamely } from '@/core/dates';
import { formatMoney, moneyValues } from '@/core/money/amount';
import { capitalizeFirstLetter } from '@/core/names';
import type { Translate } from '@/i18n/keys';
import { getAmountType } from './standingOrderForm';

export const getDayText = (day: CalendarDay) =>
  capitalizeFirstLetter(formatDateCloseRangeNamely(day, dateFormat, apiDateFormat));

export const getTermText = (t: Translate, endDate: CalendarDay) =>
  endDate ? getDayText(endDate) : t('eBillAgreementDetails.noEndDate');

export const getAmountText = (t: Translate, agreement: RegularPaymentAgreement) => {
  const type = getAmountType(agreement);
  if (type === 'fixedAmount') return formatMoney(agreement.amount);
  return type === 'allBalance'
    ? t('recurringPaymentAgreementDetails.allBalance')
    : t('recurringPaymentAgreementDetails.sumOverExactBalance', moneyValues(agreement.amount));
};
