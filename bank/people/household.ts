// The life of a household as its bookings tell it: wages, bills, shops and savings, month by month until now.

import { DAY, HOUR, MINUTE } from '../server/values.ts';
import { appendBooking, type BookingDetails } from './bookings.ts';
import { type Event, monthly, yearly } from './calendar.ts';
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

const repeat = <Result>(count: number, make: () => Result) => Array.from({ length: count }, make);

const monthOf = (start: number, cardNumber: string, random: Random): BookingDetails[] => {
  const at = (day: number, hour: number) =>
    start + (day - 1) * DAY + hour * HOUR + random.between(0, 59) * MINUTE;
  const someday = (hour: number) => at(random.between(1, 28), hour);

  const planned = ({ day, hour, card, ...details }: Event): BookingDetails => ({
    ...details,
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
    reference: String(random.between(100_000, 999_999)),
    description: text,
  });
  const purchase = ([terminal, low, high]: Shop): BookingDetails => ({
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
  const fromFriend = (): BookingDetails => ({
    ...toFriend(),
    cents: random.between(500, 4200),
    operationClass: 'INCOMINGSEPAPAYMENTCLASSID',
    type: undefined,
  });

  return [
    ...[...monthly, ...(yearly[new Date(start).getMonth()] ?? [])].map(planned),
    ...bills.map(bill),
    ...repeat(13, () => purchase(random.oneOf(groceries))),
    ...repeat(7, () => purchase(random.oneOf(treats))),
    ...repeat(5, () => purchase(random.oneOf(errands))),
    ...repeat(2, toFriend),
    fromFriend(),
    cash(),
  ];
};

/** The last days, so that there is always something new, amounts still held included. */
const recentOf = (now: number, cardNumber: string): BookingDetails[] => {
  const purchase = (terminal: string): Omit<BookingDetails, 'time' | 'cents'> => ({
    operationClass: 'CARDPAYMENTCLASSID',
    description: terminal,
    card: { number: cardNumber, subType: 'CARDPAYMENT_SUBTYPE_PMNT', terminal, wallet: '216' },
  });
  const [electricity] = bills;
  return [
    { ...purchase(groceries[0][0]), time: now - DAY - 2 * HOUR, cents: -2365 },
    {
      time: now - DAY,
      cents: 4200,
      operationClass: 'INCOMINGSEPAPAYMENTCLASSID',
      counterparty: friends[0],
      description: 'Kontserdipiletid',
      isInstant: true,
    },
    {
      time: now - 50 * MINUTE,
      cents: 8900,
      operationClass: 'OUTGOINGSEPAPAYMENTCLASSID',
      counterparty: { name: electricity.name, iban: electricity.iban },
      description: electricity.text,
      isReservation: true,
    },
    { ...purchase(treats[0][0]), time: now - 25 * MINUTE, cents: 1250, isReservation: true },
  ];
};

/** Fills the account from the day it was opened until now. */
export const liveOn = (account: Account, cardNumber: string, now: number, random: Random) => {
  const events: BookingDetails[] = [
    {
      time: account.openedAt,
      cents: 185_000,
      operationClass: 'INCOMINGSEPAPAYMENTCLASSID',
      counterparty: friends[1],
      description: 'Säästud teisest pangast',
    },
  ];
  const opened = new Date(account.openedAt);
  let month = new Date(opened.getFullYear(), opened.getMonth() + 1, 1);
  while (month.getTime() < now) {
    events.push(...monthOf(month.getTime(), cardNumber, random));
    month = new Date(month.getFullYear(), month.getMonth() + 1, 1);
  }
  const past = events.filter(({ time }) => time < now - 2 * DAY);
  for (const event of [...past, ...recentOf(now, cardNumber)].toSorted((a, b) => a.time - b.time)) {
    appendBooking(account, event);
  }
};
