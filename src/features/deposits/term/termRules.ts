// The terms of a new term deposit: what may be typed, and what is sent.

import {
  type AutomaticRenewal,
  baseDepositProfile,
  type DepositAgreement,
  DepositStateCode,
  DepositTypeCode,
  type InterestPaymentFrequency,
} from '@/banking/deposits/depositRecords';
import { type CalendarDay, toCalendarDay } from '@/core/dates';
import type { CustomerType } from '@/core/enumerations';
import { systemCurrency } from '@/core/money/basics';
import { toWholeAmount } from '@/core/money/typedAmount';
import { isCompany } from '@/core/store/profileRecords';
import type { PlainTextKey } from '@/i18n/keys';
import type { CalculateDepositInterestDataQuery } from './termDeposit.generated';

export const AMOUNT_RANGE = { min: 100, max: 500_000 };
export const PERIOD_RANGE = { min: 1, max: 120 };

/** Undefined for a text that isn't a whole number. */
export const parseWhole = (text: string) => {
  const whole = toWholeAmount(text);
  return whole === '' ? undefined : Number(whole);
};

const parseWithin = (text: string, { min, max }: typeof AMOUNT_RANGE) => {
  const value = parseWhole(text);
  return value !== undefined && value >= min && value <= max ? value : undefined;
};

export const getAmountError = (text: string, customerType: CustomerType): PlainTextKey | undefined => {
  if (parseWithin(text, AMOUNT_RANGE)) return undefined;
  if ((parseWhole(text) ?? 0) <= AMOUNT_RANGE.max) return 'deposits.createDeposit.amountError';
  return isCompany({ customerType })
    ? 'deposits.createDeposit.tooBigAmountErrorBusiness'
    : 'deposits.createDeposit.tooBigAmountError';
};

export const getPeriodError = (text: string): PlainTextKey | undefined =>
  parseWithin(text, PERIOD_RANGE) ? undefined : 'deposits.createDeposit.durationError';

export type TermsForm = {
  amountText: string;
  periodText: string;
  frequency: InterestPaymentFrequency;
  appliedCode: string;
};

export type Terms = { amount: number; months: number; frequency: InterestPaymentFrequency; code: string };

/** Undefined while a field is invalid. */
export const toTerms = ({ amountText, periodText, frequency, appliedCode }: TermsForm): Terms | undefined => {
  const [amount, months] = [parseWithin(amountText, AMOUNT_RANGE), parseWithin(periodText, PERIOD_RANGE)];
  return amount && months ? { amount, months, frequency, code: appliedCode } : undefined;
};

/** What the bank pays for some terms. */
export type InterestData = NonNullable<CalculateDepositInterestDataQuery['calculateDepositInterestData']>;

export const hasCampaign = (data: InterestData) => data.interestAmountWithoutCampaign !== null;

const BRACKET_BOUNDS = [3, 6, 9, 12, 18, 24, 36, 48, 60];

/** Periods of one bracket share a rate, and a promotional code holds within one. */
export const getPeriodBracket = (months: number) => BRACKET_BOUNDS.filter((bound) => bound <= months).length;

/** What the second step asks for. */
type Choices = {
  activationDate: CalendarDay;
  accountNumber: string;
  automaticProlongation: AutomaticRenewal;
  shortName: string;
};

/** What the user has chosen there. The first step keeps it while they look back. */
export type ChoicesMade = Partial<Choices>;

export const hasChoices = (choices: ChoicesMade = {}) => Object.values(choices).some(Boolean);

export type NewTermDeposit = Terms & Choices;

export const toNewDepositProfile = (terms: NewTermDeposit, interest: InterestData) =>
  baseDepositProfile({
    depositType: DepositTypeCode.TERM,
    depositAmount: { value: String(terms.amount), currency: systemCurrency },
    depositName: terms.shortName,
    principalAccountNumber: terms.accountNumber,
    lengthenPeriod: terms.months,
    interestRate: interest.interestRate,
    interestPaymentFrequencyType: terms.frequency,
    campaignCode: hasCampaign(interest) ? terms.code : '',
    automaticProlongation: terms.automaticProlongation,
    activationDate: terms.activationDate,
  });

/** A start date that has passed becomes today. A deposit that is resumed keeps its dates, and is sent today's. */
export const getStartDates = (
  { activationDate, depositState }: Pick<DepositAgreement, 'activationDate' | 'depositState'>,
  today: CalendarDay,
) => {
  const day = toCalendarDay(activationDate) ?? today;
  if (depositState === DepositStateCode.TERMINATION_ORDERED) return { shown: day, sent: today };
  return day < today ? { shown: today, sent: today } : { shown: day, sent: day };
};
