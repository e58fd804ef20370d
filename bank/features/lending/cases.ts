// A customer's credit-card case, from the application to the signed agreement.

import { isAdult } from '../../identity/personalCode.ts';
import type { Account, Customer, Person } from '../../people/types.ts';
import { LocalizedError } from '../../server/language.ts';
import { centsOf, type GivenAmount } from '../../server/money.ts';
import { requireValid } from '../../server/refusals.ts';
import { defineState } from '../../server/state.ts';
import { DAY, isoDate, newId } from '../../server/values.ts';

export type CaseStatus =
  'INSERTED' | 'PROCESSING' | 'ACTIVE_OFFER' | 'MANUAL_PROCESSING' | 'SIGNED' | 'TERMINATED' | 'EXPIRED';

/**
 * The keys are the names accepted from an application; the values are what conclude writes to the
 * credit line. A new method also needs its texts in the agreement.
 */
export const repaymentModes = {
  FULL_REPAYMENT: 'USEDLIMIT',
  MANUAL_PAYMENT: 'FREE',
  FIXED_MONTHLY_PAYMENTS: 'MONTHLYFIXED',
} as const;

/** Amounts are in cents. */
export type Terms = {
  limit: number;
  repaymentMethod: keyof typeof repaymentModes;
  monthlyPayment: number;
  isVirtual: boolean;
};

/**
 * Times are in milliseconds since the epoch. The optional fields fill up as the case moves on: a
 * decision only waits on a private application, while files and an office come with a company's.
 */
export type CreditCase = {
  id: string;
  status: CaseStatus;
  openedAt: number;
  validTo: number;
  /** What the automatic decision will be. */
  decision?: CaseStatus;
  /**
   * The limits allowed for this case, in cents and inclusive. For a company the top is what it
   * asked for.
   */
  range: { min: number; max: number };
  terms: Terms;
  /** Set once the customer has saved the terms: only then is there an agreement. */
  account?: Account;
  /** A person has approved the case, so no limit sends it to manual processing again. */
  isApproved?: boolean;
  hasCampaign?: boolean;
  /** The first holds the main card. */
  users: { holderName: string; holderCode: string }[];
  office?: string;
  files?: { name: string; type: string; bytes: Buffer }[];
};

/**
 * State kept for each customer, empty at first. Callers change the returned object itself, as
 * openCase does with current. A pre-approved limit stands apart from the current case, so it
 * doesn't block an application.
 */
export const creditOf = defineState(
  (_: Customer): { current?: CreditCase; preApproved?: { id: string; limit: number } } => ({}),
);

export const CAMPAIGN_CODE = 'KEVAD';
/**
 * In cents: from 200.00 to 5000.00.
 */
export const PRIVATE_RANGE = { min: 20_000, max: 500_000 };
export const COMPANY_RANGE = { min: 50_000, max: 500_000 };
export const OFFER_VALIDITY = 30 * DAY;

const refusals = {
  inProgress: {
    et: 'Sul on juba krediitkaardi taotlus pooleli.',
    en: 'You already have a credit card application in progress.',
    ru: 'У Вас уже есть незавершенная заявка на кредитную карту.',
  },
  underage: {
    et: 'Krediitkaarti saab taotleda, kui oled vähemalt 18-aastane.',
    en: 'A credit card can be applied for from the age of 18.',
    ru: 'Кредитную карту можно запросить с 18 лет.',
  },
};

/**
 * After one of these a customer may open a new case. Any other status, manual processing included,
 * counts as in progress.
 */
const endedStatuses: CaseStatus[] = ['SIGNED', 'TERMINATED', 'EXPIRED'];

type NewCase = Pick<CreditCase, 'status' | 'range' | 'terms' | 'users'> & Partial<CreditCase>;

/**
 * A customer has one case at a time, and a new one replaces the ended one. The age is checked for
 * private customers only, as a company has no birthday.
 */
export const openCase = (customer: Customer, now: number, details: NewCase) => {
  if (customer.kind === 'PRIVATE_PERSON' && !isAdult(customer.personalCode, now))
    throw new LocalizedError(refusals.underage);
  const credit = creditOf(customer);
  if (credit.current && !endedStatuses.includes(credit.current.status))
    throw new LocalizedError(refusals.inProgress);
  // The details are spread last, so a caller can set its own id or validity in place of these
  // defaults.
  credit.current = { id: newId(), openedAt: now, validTo: now + OFFER_VALIDITY, ...details };
  return credit.current;
};

export const holderOf = ({ firstName, lastName, personalCode }: Person) => ({
  holderName: `${firstName} ${lastName}`,
  holderCode: personalCode,
});

/** A private application names no customer: it is the signed-in person's own. */
export const ownRole = ({ roles, personalCode }: Person) => {
  // A person's roles may include companies; the personal code picks out the role in which the
  // customer is the person. Without such a role the request is refused.
  const role = roles.find(({ customer }) => customer.personalCode === personalCode);
  requireValid(role);
  return role;
};

/**
 * An unreadable amount is refused just like one out of range. The result is in cents, and both
 * ends are allowed.
 */
export const requireLimit = (input: GivenAmount, { min, max }: CreditCase['range']) => {
  const limit = centsOf(input);
  requireValid(limit !== undefined && limit >= min && limit <= max);
  return limit;
};

type InputTerms = {
  repaymentMethod?: string | null;
  monthlyPaymentAmount?: GivenAmount;
  creditCardType?: string | null;
};

/**
 * Checks own keys only, so an inherited name such as 'toString' isn't taken for a method. A
 * missing method becomes an empty key, which isn't there either.
 */
const isRepaymentMethod = (method?: string | null): method is Terms['repaymentMethod'] =>
  Object.hasOwn(repaymentModes, method ?? '');

export const requireTerms = (
  limit: number,
  { repaymentMethod, monthlyPaymentAmount, creditCardType }: InputTerms,
): Terms => {
  requireValid(isRepaymentMethod(repaymentMethod));
  requireValid(creditCardType === 'VIRTUAL_CREDIT_CARD' || creditCardType === 'PLASTIC_CREDIT_CARD');
  const isFixed = repaymentMethod === 'FIXED_MONTHLY_PAYMENTS';
  // An amount sent along with another method is dropped and stored as 0. A fixed payment that
  // can't be read also becomes 0, which then fails the minimum of 1.00 below.
  const monthlyPayment = isFixed ? (centsOf(monthlyPaymentAmount) ?? 0) : 0;
  requireValid(!isFixed || monthlyPayment >= 100);
  return { limit, repaymentMethod, monthlyPayment, isVirtual: creditCardType === 'VIRTUAL_CREDIT_CARD' };
};

/**
 * Both delays are in milliseconds from the opening of the case, not from each other.
 */
const PROCESSING_STARTS = 2000;
const DECISION_FALLS = 4000;

/**
 * Brings a case up to date with the given time, however long ago that was last done. Calling it
 * again at the same time changes nothing, and a customer without a case is left alone.
 */
export const advanceCase = (customer: Customer, now: number) => {
  const { current } = creditOf(customer);
  // This goes before the step to PROCESSING. A case first looked at after ten seconds gets its
  // decision at once and is no longer INSERTED, so the next step can't set it back.
  if (current?.decision && now >= current.openedAt + DECISION_FALLS) {
    current.status = current.decision;
    // Cleared so that the decision takes effect once. Otherwise a later call would put it back
    // over an approval, a signature or an expiry.
    current.decision = undefined;
  }
  if (current?.status === 'INSERTED' && now >= current.openedAt + PROCESSING_STARTS)
    current.status = 'PROCESSING';
  // Its last day is a whole one.
  if (current?.status === 'ACTIVE_OFFER' && isoDate(now) > isoDate(current.validTo))
    current.status = 'EXPIRED';
};
