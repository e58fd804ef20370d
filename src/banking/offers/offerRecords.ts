/*
 * Holds the string vocabularies for case statuses, card types and repayment methods, and sorts
 * case statuses into groups. Each vocabulary is a constant object with a type of the same name
 * derived from its values, so one name serves for both. The predicates read nothing but
 * `caseStatus` and keep no state.
 */
import type { CreditCardOffer } from '@/core/store/ccOffer';

export const CaseStatus = {
  INSERTED: 'INSERTED',
  PROCESSING: 'PROCESSING',
  ACTIVE_OFFER: 'ACTIVE_OFFER',
  SIGNED: 'SIGNED',
  MANUAL_PROCESSING: 'MANUAL_PROCESSING',
  TERMINATED: 'TERMINATED',
  EXPIRED: 'EXPIRED',
  COMPLETED: 'COMPLETED',
  ADD_LOAN_FAILED: 'ADD_LOAN_FAILED',
} as const;
export type CaseStatus = (typeof CaseStatus)[keyof typeof CaseStatus];

export const CreditCardType = {
  VIRTUAL_CREDIT_CARD: 'VIRTUAL_CREDIT_CARD',
  PLASTIC_CREDIT_CARD: 'PLASTIC_CREDIT_CARD',
} as const;
export type CreditCardType = (typeof CreditCardType)[keyof typeof CreditCardType];

export const creditCardTypeOf = (isVirtual: boolean) =>
  isVirtual ? CreditCardType.VIRTUAL_CREDIT_CARD : CreditCardType.PLASTIC_CREDIT_CARD;

export const KestroRepaymentMethod = {
  NONE: 'NONE',
  MANUAL_PAYMENT: 'MANUAL_PAYMENT',
  FULL_REPAYMENT: 'FULL_REPAYMENT',
  FIXED_MONTHLY_PAYMENTS: 'FIXED_MONTHLY_PAYMENTS',
} as const;
export type KestroRepaymentMethod = (typeof KestroRepaymentMethod)[keyof typeof KestroRepaymentMethod];

/**
 * Typed as plain strings so that `includes` accepts a status that `CaseStatus` doesn't list.
 * Whatever is missing here counts as in progress: MANUAL_PROCESSING and ADD_LOAN_FAILED do, and so
 * would an unknown status.
 */
const endedStatuses: readonly string[] = [
  CaseStatus.TERMINATED,
  CaseStatus.EXPIRED,
  CaseStatus.COMPLETED,
  CaseStatus.SIGNED,
];

/** While a case is in progress, no other credit card can be applied for. */
export const isCaseInProgress = ({ caseStatus }: CreditCardOffer) =>
  caseStatus ? !endedStatuses.includes(caseStatus) : false;

/** The bank is still deciding on the application. */
export const isUndecided = ({ caseStatus }: { caseStatus?: string | null }) =>
  caseStatus === CaseStatus.INSERTED || caseStatus === CaseStatus.PROCESSING;

/**
 * False without a status. An active offer is in progress for `isCaseInProgress`, yet no longer
 * undecided.
 */
export const isActiveOffer = ({ caseStatus }: CreditCardOffer) => caseStatus === CaseStatus.ACTIVE_OFFER;
