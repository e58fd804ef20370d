// A saver's statement and its totals by source. Both are read from the same bookings.
import type { Booking } from '../../people/bookings.ts';
import type { Resolvers } from '../../schema.generated.ts';
import { amount } from '../../server/money.ts';
import { isoDate } from '../../server/values.ts';
import { asSeenBy } from '../accounts/statements.ts';
import { type Deposit, depositBalance, requireDeposit } from '../deposits/deposits.ts';
import { ruleSourcesOf } from './savers.ts';

/**
 * The totals are listed in this order.
 */
const sources = [
  'DEPOSIT_CARD_TRANSACTION',
  'DEPOSIT_ACCOUNT_TRANSACTION',
  'DEPOSIT_PERMANENT_AGREEMENT',
  'DEPOSIT_PAYMENT',
  'DEPOSIT_INTEREST',
] as const;

/**
 * The first match wins, so a booking has exactly one source and is never counted twice. Whatever
 * isn't interest, a standing order or made by the rule counts as an ordinary payment.
 */
const sourceOf = (saver: Deposit, { id, paymentClass }: Booking): (typeof sources)[number] => {
  if (saver.interestBookings.includes(id)) return 'DEPOSIT_INTEREST';
  if (paymentClass === 'STANDING_ORDER') return 'DEPOSIT_PERMANENT_AGREEMENT';
  return ruleSourcesOf(saver).get(id) ?? 'DEPOSIT_PAYMENT';
};

const sum = (bookings: Booking[]) => bookings.reduce((total, { cents }) => total + Math.abs(cents), 0);

const totalsOf = (saver: Deposit, direction: 'IN ' | 'OUT') => {
  const bookings = saver.account.bookings.filter(({ cents }) => cents < 0 === (direction === 'OUT'));
  return sources.flatMap((contextCode) => {
    const cents = sum(bookings.filter((booking) => sourceOf(saver, booking) === contextCode));
    // A source with 30000 of 35000 gets 86. The shares are rounded one by one, so three equal ones
    // show 33 each and add up to 99. Without bookings this divides zero by zero, but the line
    // below drops the entry because its sum is 0.
    const percentage = String(Math.round((cents * 100) / sum(bookings)));
    return cents > 0 ? { contextCode, direction, percentage, amount: amount(cents) } : [];
  });
};

const toTransaction = (saver: Deposit, booking: Booking) => {
  const { id, cents, time, counterparty, description = '' } = booking;
  const contextCode = sourceOf(saver, booking);
  // Only an ordinary payment shows its counterparty. Others show their description, such as the
  // shop that fed the saver, and fall back to the name if it is empty.
  const namesPerson = contextCode === 'DEPOSIT_PAYMENT' && booking.contextCode !== 'CHARGES';
  return {
    id,
    contextCode,
    amount: amount(Math.abs(cents)),
    operationType: cents > 0 ? 'C' : 'D',
    beneficiaryName: (!namesPerson && description) || counterparty.name,
    valueDate: isoDate(time),
    remitterAccount: { accountNumber: saver.account.iban, currency: saver.account.currency },
  };
};

export const statisticsResolvers: Resolvers = {
  Query: {
    getDigitalSaverStatement: (_, { id, startDate, endDate }, context) => {
      const saver = requireDeposit(context, id, 'READ');
      // Both dates are inclusive, and a missing one sets no bound. The list is reversed before the
      // stable sort, so among bookings of the same time the one added last comes first.
      return saver.account.bookings
        .filter(
          ({ time }) => isoDate(time) >= (startDate ?? '') && isoDate(time) <= (endDate ?? isoDate(time)),
        )
        .toReversed()
        .toSorted((a, b) => b.time - a.time)
        .map((booking) => toTransaction(saver, asSeenBy(context.role, booking)));
    },

    getDigitalSaverAggregatedTrnxAmounts: (_, { id }, context) => {
      const saver = requireDeposit(context, id, 'READ');
      // A saver without bookings gives no balance at all, not a balance of zero.
      return {
        depositBalance: saver.account.bookings.length > 0 ? amount(depositBalance(saver)) : undefined,
        operations: [...totalsOf(saver, 'IN '), ...totalsOf(saver, 'OUT')],
      };
    },
  },
};
