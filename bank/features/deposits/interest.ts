// Rates, campaigns and interest. Rates are basis points a year, and money is cents.
import type { Customer } from '../../people/types.ts';
import { addMonths, daysBetween } from '../../server/days.ts';
import { defineState } from '../../server/state.ts';
import { isoDate } from '../../server/values.ts';
import { type Deposit, depositBalance, isClosed, isFixed, State, Type } from './deposits.ts';

/** A term's rate holds up to the next term. */
const termRates = [
  { months: 1, rate: 160 },
  { months: 3, rate: 190 },
  { months: 6, rate: 210 },
  { months: 9, rate: 220 },
  { months: 12, rate: 240 },
  { months: 18, rate: 245 },
  { months: 24, rate: 250 },
  { months: 36, rate: 260 },
  { months: 48, rate: 265 },
  { months: 60, rate: 275 },
];

const MONTHLY_DISCOUNT = 10;

/** A code with a term holds for that term only. */
const promotionalCodes = new Map<string, { bonus: number; months?: number }>([
  ['KEVAD', { bonus: 40, months: 12 }],
  ['TERE', { bonus: 10 }],
]);

export type Campaign = {
  name: string;
  code: string;
  months: number;
  bonus: number;
  from: string;
  to: string;
};

/** Personal offers, which need no code. */
export const campaignsOf = defineState((_: Customer): Campaign[] => []);

export const formatRate = (rate: number) => (rate / 100).toFixed(2);

type Request = { months: number; paysMonthly: boolean; day: string; code?: string | null };

export const quoteRate = (customer: Customer, { months: asked, paysMonthly, day, code }: Request) => {
  const personal = campaignsOf(customer).find(
    ({ months, from, to }) => months === asked && from <= day && day <= to,
  );
  const campaign = personal ?? promotionalCodes.get(code?.trim().toUpperCase() ?? '');
  const months = campaign?.months ?? asked;
  const listed = termRates.findLast((term) => term.months <= months)?.rate ?? 0;
  const baseRate = listed - (paysMonthly ? MONTHLY_DISCOUNT : 0);
  return {
    months,
    baseRate,
    rate: baseRate + (campaign?.bonus ?? 0),
    hasCampaign: campaign !== undefined,
    ignoresCode: personal !== undefined,
  };
};

/** Every month counts the same, so a quote holds for any start date. */
export const termInterest = ({ cents, rate, months }: Pick<Deposit, 'cents' | 'rate' | 'months'>) =>
  Math.round((cents * rate * months) / 120_000);

/** How many months' interest a deposit pays in all: one that is terminated early, only what falls due until then. */
const interestMonths = ({ state, months, startDate, endDate, cancellationDate, paysMonthly }: Deposit) => {
  const end = endDate ?? cancellationDate;
  if (state !== State.TERMINATING || !cancellationDate || !end || end <= cancellationDate) return months;
  let paid = 0;
  while (paysMonthly && addMonths(startDate, paid + 1) <= cancellationDate) paid++;
  return paid;
};

/** What a fixed deposit pays from its first day to its last. */
export const totalInterest = (deposit: Deposit) =>
  termInterest({ ...deposit, months: interestMonths(deposit) });

/** Whether what the deposit has earned since its last interest payment will be paid. */
export const keepsAccrued = (deposit: Deposit) =>
  deposit.type === Type.SAVER ||
  deposit.state !== State.TERMINATING ||
  interestMonths(deposit) > deposit.paidMonths;

const interestOnBalance = ({ account, rate }: Deposit, from: string, to: string) => {
  const allDays = daysBetween(from, to);
  const centDays = account.bookings.reduce((sum, { time, cents }) => {
    const booked = isoDate(time);
    return sum + cents * Math.max(booked > from ? daysBetween(booked, to) : allDays, 0);
  }, 0);
  return Math.round((centDays * rate) / 3_650_000);
};

/** What the deposit has earned since its last interest payment. */
export const accruedInterest = (deposit: Deposit, day: string) => {
  const { startDate, endDate = day, paidMonths, months } = deposit;
  if (isClosed(deposit)) return 0;
  const paidUntil = addMonths(startDate, paidMonths);
  // What has been in it since then earns interest, also if it is empty now.
  if (!isFixed(deposit)) return interestOnBalance(deposit, paidUntil, day);
  if (depositBalance(deposit) === 0) return 0;

  const dueMonths = deposit.paysMonthly ? Math.min(paidMonths + 1, months) : months;
  const dueDay = deposit.paysMonthly ? addMonths(startDate, dueMonths) : endDate;
  // As a difference of totals, so that the monthly payments add up to the quoted interest.
  const due =
    termInterest({ ...deposit, months: dueMonths }) - termInterest({ ...deposit, months: paidMonths });
  const share = daysBetween(paidUntil, day) / daysBetween(paidUntil, dueDay);
  return Math.round(due * Math.min(Math.max(share || 0, 0), 1));
};
