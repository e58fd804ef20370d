import { appendBooking } from '../../people/bookings.ts';
import { account, MONTH } from '../../people/customers.ts';
import { errands, treats } from '../../people/town.ts';
import type { Account } from '../../people/types.ts';
import { startOf } from '../../server/days.ts';
import { defineState } from '../../server/state.ts';
import { DAY } from '../../server/values.ts';

/** A card's credit line: an account whose overdraft is the limit, with some months of purchases on it. */
export const creditLine = (id: string, cardNumber: string, limit: number, now: number) => {
  const line = account(id, { openedAt: now - 13 * MONTH, overdraft: limit });
  for (let week = 20; week > 0; week--) {
    const [terminal, low] = week % 3 ? (treats[week % treats.length] ?? treats[0]) : errands[0];
    const card = { number: cardNumber, subType: 'CARDPAYMENT_SUBTYPE_PMNT', terminal };
    const purchase = { operationClass: 'CARDPAYMENTCLASSID', description: terminal, card };
    appendBooking(line, { ...purchase, time: now - (week * 7 - 2) * DAY, cents: -(low + week * 35) });
    if (week % 4 === 0) {
      const used = -line.bookings.reduce((total, { cents }) => total + cents, 0);
      appendBooking(line, {
        time: now - (week * 7 - 3) * DAY,
        cents: used,
        operationClass: 'INHOUSEPAYMENTCLASSID',
        description: 'Krediidi tagasimakse',
      });
    }
  }
  return line;
};

export type CreditTerms = {
  loanType: number;
  repaymentMode: string;
  repaymentDay: number;
  interestFreeDays: number;
  /** Yearly, in per cent. */
  interestRate: string;
  interestCampaign?: { rate: string; from: number; to: number };
  feeCampaign?: { cents: number; from: number; to: number };
  // In cents.
  monthlyFee: number;
  monthPayment: number;
  monthPaymentMin: number;
  interestBearing: number;
  interestAccrued: number;
  /** Due and not paid. */
  debt: number;
  /** Counts the changes; `loanImmutableHash` is derived from it. */
  version: number;
};

/** The terms of a credit line, which a main card and its additional cards share. */
export const creditTermsOf = defineState(
  (_: Account): CreditTerms => ({
    loanType: 2,
    repaymentMode: 'USEDLIMIT',
    repaymentDay: 15,
    interestFreeDays: 45,
    interestRate: '19.90',
    monthlyFee: 150,
    monthPayment: 0,
    monthPaymentMin: 2000,
    interestBearing: 0,
    interestAccrued: 0,
    debt: 0,
    version: 0,
  }),
);

/**
 * What the repayment on a day asks for, beyond what is overdue, of the credit that was used until the end of the month
 * before. What has been repaid since is taken off.
 */
export const repaymentOn = (day: string, line: Account) => {
  const { repaymentMode, monthPayment, debt } = creditTermsOf(line);
  const monthStart = startOf(`${day.slice(0, -2)}01`);
  const counted = line.bookings.filter(
    ({ cents, time, isReservation }) => !isReservation && (cents > 0 || time < monthStart),
  );
  const used = -counted.reduce((total, { cents }) => total + cents, 0);
  const left = Math.max(used - debt, 0);
  if (repaymentMode === 'FREE') return 0;
  return repaymentMode === 'MONTHLYFIXED' ? Math.min(monthPayment, left) : left;
};

export const loanHashOf = (line: Account) => `${line.id}-${creditTermsOf(line).version}`;
