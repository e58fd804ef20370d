// Rules for the limit and the repayment, in an application and in an offer.

import { KestroRepaymentMethod } from '@/banking/offers/offerRecords';
import { type Amount, formatMoney } from '@/core/money/amount';
import { compareAmounts, type Decimal } from '@/core/money/decimal';
import { toWholeAmount } from '@/core/money/typedAmount';
import type { Translate } from '@/i18n/keys';

export type Range = { min: Decimal; max: Decimal };

/**
 * Both ends belong to the range: with 200 to 5000, '200' and '5000' pass. Undefined, the sign of
 * text that was no number, fails.
 */
export const isInRange = (amount: string | undefined, { min, max }: Range) =>
  amount !== undefined && compareAmounts(amount, min) >= 0 && compareAmounts(amount, max) <= 0;

/**
 * A company starts at 500 and a private customer at 200; the upper end is the same.
 */
export const applicationLimits = (isCompany: boolean) => ({ min: isCompany ? 500 : 200, max: 5000 });

/** An application's limit is in whole hundreds. */
export const LIMIT_STEP = 100;

/** The error of an application's typed limit, if any. */
export const limitError = (text: string, range: Range) => {
  // The range is tested before the step, so each text gets one error. For a private customer
  // '5150' is 'invalidValue', '250' is 'invalidStep' as 250 % 100 leaves 50, and '300' has no
  // error.
  const limit = toWholeAmount(text);
  if (!limit || !isInRange(limit, range)) return 'invalidValue';
  return Number(limit) % LIMIT_STEP === 0 ? undefined : 'invalidStep';
};

export const MIN_MONTHLY_PAYMENT = 1;

/**
 * Text without a usable number becomes 0 or NaN here, and both fail the comparison.
 */
export const isMonthlyPayment = (text: string) => Number(toWholeAmount(text)) >= MIN_MONTHLY_PAYMENT;

/**
 * The amount counts only for fixed monthly payments; for another method it is ignored, even if
 * something invalid is left in it.
 */
export const isRepaymentComplete = (method: KestroRepaymentMethod, amount: string) =>
  method === KestroRepaymentMethod.FIXED_MONTHLY_PAYMENTS
    ? isMonthlyPayment(amount)
    : method !== KestroRepaymentMethod.NONE;

/**
 * Gives the last part of the translation key for each method. NONE has no entry, which is why
 * `repaymentTitle` must deal with it before the lookup.
 */
const cardModes = {
  MANUAL_PAYMENT: 'FREE',
  FULL_REPAYMENT: 'USEDLIMIT',
  FIXED_MONTHLY_PAYMENTS: 'MONTHLYFIXED',
} as const;

export const repaymentTitle = (method: KestroRepaymentMethod) =>
  method === KestroRepaymentMethod.NONE
    ? 'cardsView.ordering.repaymentChoiceTitle'
    : (`creditCard.creditSettings.repaymentSettingsChange.modeSelect.${cardModes[method]}` as const);

/**
 * Joins the title and, for fixed payments, the sum. Empty parts are filtered out first, so a
 * missing amount leaves no trailing comma.
 */
export const repaymentText = (t: Translate, method: KestroRepaymentMethod, monthlyAmount?: Amount) => {
  const isFixed = method === KestroRepaymentMethod.FIXED_MONTHLY_PAYMENTS;
  return [t(repaymentTitle(method)), isFixed && formatMoney(monthlyAmount)].filter(Boolean).join(', ');
};
