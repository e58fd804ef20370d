// Generates a household's bookings: wages, bills, shops and savings, month by month until now.

import { addMonths, startOf } from '../server/days.ts';
import { DAY, HOUR, isoDate, MINUTE } from '../server/values.ts';
import { appendBooking, type BookingDetails } from './bookings.ts';
import { type Event, monthly, yearly } from './calendar.ts';
import { makeIban, withReferenceDigit } from './iban.ts';
import type { Random } from './random.ts';
import {
  bills,
  cashMachine,
  errands,
  friends,
  groceries,
  reasons,
  type Shop,
  treats,
  wallets,
} from './town.ts';
import type { Account } from './types.ts';

/**
 * Builds an account's history from the calendar's fixed entries and from purchases, bills and
 * transfers drawn with the given `random`. `seedHousehold` starts with an opening sum, collects
 * the bookings of `monthOf` for one month after another, drops those too close to `now` and adds
 * the household's own recent ones. Everything is sorted before it is booked, because
 * `appendBooking` makes ids from the position in the account.
 */
const repeat = <Result>(count: number, make: () => Result) => Array.from({ length: count }, make);

/** `firstDay` is the month's. */
const monthOf = (firstDay: string, cardNumber: string, random: Random): BookingDetails[] => {
  const start = startOf(firstDay);
  const at = (day: number, hour: number) =>
    start + (day - 1) * DAY + hour * HOUR + random.between(0, 59) * MINUTE;
  // Day 28 exists in every month, so a random day never falls into the next one.
  const someday = (hour: number) => at(random.between(1, 28), hour);

  // The calendar's entries are used again for each month and household; cloning keeps bookings
  // from sharing nested objects such as `original`.
  const planned = ({ day, hour, card, ...details }: Event): BookingDetails => ({
    ...structuredClone(details),
    time: at(day, hour),
    card: card && { ...card, number: cardNumber },
  });
  const bill = ({ day, low, high, text, ...counterparty }: (typeof bills)[number]): BookingDetails => ({
    time: at(day, 7),
    cents: -random.between(low, high),
    operationClass: 'OUTGOINGSEPAPAYMENTCLASSID',
    type: 'OUTGOINGSEPAPAYMENT',
    paymentClass: 'EBILL',
    counterparty,
    reference: withReferenceDigit(random.between(100_000, 999_999)),
    description: text,
  });
  const shopping = ([terminal, low, high]: Shop): BookingDetails => ({
    time: someday(random.between(8, 20)),
    cents: -random.between(low, high),
    operationClass: 'CARDPAYMENTCLASSID',
    description: terminal,
    card: {
      number: cardNumber,
      subType: 'CARDPAYMENT_SUBTYPE_PMNT',
      terminal,
      wallet: random.oneOf(wallets),
    },
  });
  const cash = (): BookingDetails => ({
    time: someday(17),
    cents: -random.between(2, 10) * 1000,
    operationClass: 'CARDPAYMENTCLASSID',
    contextCode: 'CASH',
    description: 'Sularaha väljamakse',
    card: { number: cardNumber, subType: 'CARDPAYMENT_SUBTYPE_CASH', terminal: cashMachine },
  });
  const toFriend = (): BookingDetails => ({
    time: someday(19),
    cents: -random.between(800, 6500),
    operationClass: 'OUTGOINGSEPAPAYMENTCLASSID',
    type: 'OUTGOINGSEPAPAYMENT',
    counterparty: random.oneOf(friends),
    description: random.oneOf(reasons),
    isInstant: random.chance(0.5),
  });
  // Clearing the type matters: the one copied from `toFriend` would make this incoming money look
  // like a payment to a recent recipient.
  const fromFriend = (): BookingDetails => ({
    ...toFriend(),
    cents: random.between(500, 4200),
    operationClass: 'INCOMINGSEPAPAYMENTCLASSID',
    type: undefined,
  });

  // Characters 5 and 6 of the date are the month: "03" gives index 2, which is March.
  const bookings = [
    ...[...monthly, ...(yearly[Number(firstDay.slice(5, 7)) - 1] ?? [])].map(planned),
    ...bills.map(bill),
    ...repeat(13, () => shopping(random.oneOf(groceries))),
    ...repeat(7, () => shopping(random.oneOf(treats))),
    ...repeat(5, () => shopping(random.oneOf(errands))),
    ...repeat(2, toFriend),
    fromFriend(),
    cash(),
  ];
  // A cent for each card payment.
  const donated = bookings.filter(({ card }) => card?.subType === 'CARDPAYMENT_SUBTYPE_PMNT').length;
  // Usually 13 + 7 + 5 = 25 purchases, so -25 cents; July's two purchases abroad make it -27.
  return bookings.map((booking) => (booking.isDonation ? { ...booking, cents: -donated } : booking));
};

/**
 * Leaves out the time and the amount, which a complete booking still needs.
 */
export const purchase = (cardNumber: string, terminal: string) => ({
  operationClass: 'CARDPAYMENTCLASSID',
  description: terminal,
  card: { number: cardNumber, subType: 'CARDPAYMENT_SUBTYPE_PMNT', terminal, wallet: '216' },
});

type Household = {
  cardNumber: string;
  now: number;
  random: Random;
  /** The last two days, which tell this household from the others at a glance. */
  recent: BookingDetails[];
};

/** Fills the account from the day it was opened until now. */
export const seedHousehold = (account: Account, { cardNumber, now, random, recent }: Household) => {
  const events: BookingDetails[] = [
    {
      time: account.openedAt,
      cents: 185_000,
      operationClass: 'INCOMINGSEPAPAYMENTCLASSID',
      counterparty: friends[1],
      description: 'Säästud teisest pangast',
    },
  ];
  const nextMonth = (day: string) => addMonths(day, 1, 1);
  // Starts with the month after the opening, so nothing is dated before the account existed. The
  // current month is generated whole and cut below.
  for (let month = nextMonth(isoDate(account.openedAt)); startOf(month) < now; month = nextMonth(month))
    events.push(...monthOf(month, cardNumber, random));
  // Each household saves into a deposit of its own.
  const deposit = { name: 'Kogumishoius', iban: makeIban('90', Number(account.iban.slice(-8)) + 20_000_000) };
  // Leaves the last two days to `recent` and removes what the current month still has ahead.
  const past = events.filter(({ time }) => time < now - 2 * DAY);
  // `monthOf` returns bookings grouped by kind, not by time.
  for (const event of [...past, ...recent].toSorted((a, b) => a.time - b.time)) {
    appendBooking(account, event.contextCode === 'DEPOSIT' ? { ...event, counterparty: deposit } : event);
  }
};
