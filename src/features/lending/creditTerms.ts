// Rules for the limit and the repayment, in an application and in an offer.

import { KestroRepaymentMethod } from '@/banking/offers/offerRecords';
import { toWholeAmount } from '@/core/money/amount';
import {
  compareAmounts,
  type Decimal,
  divideAmount,
  multiplyAmount,
  parseAmount,
  roundAmount,
} from '@/core/money/decimal';

export type Range = { min: Decimal; max: Decimal };

export const isInRange = (amount: string | undefined, { min, max }: Range) =>
  amount !== undefined && compareAmounts(amount, min) >= 0 && compareAmounts(amount, max) <= 0;

export const applicationLimits = (isCompany: boolean) => ({ min: isCompany ? 500 : 200, max: 5000 });

/** To the nearest hundred. An empty text becomes 0, and one that isn't a number stays as it is. */
export const roundLimit = (text: string) => {
  const limit = parseAmount(text.trim() || '0');
  return limit === undefined ? text : multiplyAmount(roundAmount(divideAmount(limit, 100), 0), 100);
};

/** Empty for a text that isn't a number. */
export const toWholeEuros = (text: string) => toWholeAmount(text, { maxDecimals: 2 });

export const MIN_MONTHLY_PAYMENT = 1;

export const isMonthlyPayment = (text: string) =>
  compareAmounts(parseAmount(text) ?? 0, MIN_MONTHLY_PAYMENT) >= 0;

export const isRepaymentComplete = (method: KestroRepaymentMethod, amount: string) =>
  method === KestroRepaymentMethod.FIXED_MONTHLY_PAYMENTS
    ? isMonthlyPayment(amount)
    : method !== KestroRepaymentMethod.NONE;

const cardModes = {
  MANUAL_PAYMENT: 'FREE',
  FULL_REPAYMENT: 'USEDLIMIT',
  FIXED_MONTHLY_PAYMENTS: 'MONTHLYFIXED',
} as const;

export const repaymentTitle = (method: KestroRepaymentMethod) =>
  method === KestroRepaymentMethod.NONE
    ? 'cardsView.ordering.repaymentChoiceTitle'
    : (`creditCard.creditSettings.repaymentSettingsChange.modeSelect.${cardModes[method]}` as const);
