// The main demo customer, with one of everything.

import { amount } from '../server/money.ts';
import { DAY, HOUR, isoDate, MINUTE } from '../server/values.ts';
import { appendBooking, type BookingDetails } from './bookings.ts';
import { account, addresses, individual, MONTH, person } from './customers.ts';
import { purchase, seedHousehold } from './household.ts';
import { createRandom } from './random.ts';
import { bills, friends, groceries, treats } from './town.ts';

/**
 * Builds a private customer with three accounts, one card and two stock option grants, all dated
 * by offsets from the now passed in. The accounts are opened first, because the bookings, the
 * counterparties and the customer refer to them; they are then filled and handed back by name
 * beside the person and the customer. The option totals are derived rather than stored: 185 times
 * 1200 gives 222000 for the first grant.
 */
const stockOptions = (now: number) =>
  [
    { count: 1200, unit: 185, strike: 100, deadline: 14 },
    { count: 400, unit: 185, strike: 135, deadline: 26 },
  ].map(({ count, unit, strike, deadline }) => ({
    publishDate: isoDate(now - 20 * DAY),
    issuanceDate: isoDate(now - 22 * MONTH),
    deadlineDate: isoDate(now + deadline * MONTH),
    unitValue: amount(unit),
    unitCurrentValue: amount(strike),
    unitValueTotal: amount(unit * count),
    optionCount: count,
  }));

/**
 * Shared by the seeded household, the recent purchases and the dollar purchase, so that they all
 * show up as the same card.
 */
const CARD = '9042001000004417';

/**
 * Listed from oldest to newest. Booked spending is negative, but a reservation carries the held
 * sum as a positive number, which toReservations passes on unchanged: 8900 here means 89.00 held.
 * The time and cents must follow the purchase spread, since later properties win.
 */
const recentBookings = (now: number): BookingDetails[] => {
  const [electricity] = bills;
  return [
    { ...purchase(CARD, groceries[0][0]), time: now - DAY - 2 * HOUR, cents: -2365 },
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
    { ...purchase(CARD, treats[0][0]), time: now - 25 * MINUTE, cents: 1250, isReservation: true },
  ];
};

export const createKadri = (now: number) => {
  const everyday = account('10024417', { name: 'Igapäevane', openedAt: now - 61 * MONTH, isDefault: true });
  const dollars = account('10024418', { name: 'Reisiraha', currency: 'USD', openedAt: now - 30 * MONTH });
  const rainyDay = account('10024419', { name: 'Tagavara', openedAt: now - 18 * MONTH, overdraft: 50000 });

  // The fixed seed makes the generated part of the history the same at each start; only its dates
  // move with now.
  seedHousehold(everyday, { cardNumber: CARD, now, random: createRandom(4417), recent: recentBookings(now) });

  const exchange = { operationClass: 'CURRENCYEXCHANGECLASSID', contextCode: 'FOREIGN_EXCHANGE' };
  // The euro side of the exchange below: 459.00 EUR at 1.0894 comes to about 500 USD, the 50000
  // cents credited.
  const exchanged = { cents: 45900, currency: 'EUR', rate: '1.0894' };
  appendBooking(dollars, {
    ...exchange,
    time: now - 70 * DAY,
    cents: 50000,
    description: 'Valuutavahetus',
    original: exchanged,
  });
  // Dated after the exchange, so the money is there to spend: 50000 - 7320 leaves 42680 cents.
  appendBooking(dollars, {
    time: now - 41 * DAY,
    cents: -7320,
    operationClass: 'CARDPAYMENTCLASSID',
    description: 'Harbor Books, Boston',
    card: {
      number: CARD,
      subType: 'CARDPAYMENT_SUBTYPE_PMNT',
      terminal: 'Harbor Books, Boston',
    },
  });
  // Comes from the customer's own everyday account, so that account must exist by now for its
  // IBAN.
  appendBooking(rainyDay, {
    time: now - 200 * DAY,
    cents: 120_000,
    operationClass: 'INHOUSEPAYMENTCLASSID',
    counterparty: { name: 'Kadri Lepik', iban: everyday.iban },
    description: 'Mustadeks päevadeks',
  });

  const kadri = individual({
    number: '241170',
    firstName: 'Kadri',
    lastName: 'Lepik',
    personalCode: '48704152716',
    email: 'kadri.lepik@post.example',
    phoneNumber: '+37255501001',
    address: addresses.tallinn,
    accounts: [everyday, dollars, rainyDay],
    options: stockOptions(now),
    clientData: { reviewedAt: now - 8 * MONTH, askFrom: now + 15 * MONTH, dueAt: now + 16 * MONTH },
  });

  return {
    person: person(kadri, {
      loyaltyId: '7703118',
      about: 'has one of everything, and all of it in order: accounts, cards, savings, stock options',
    }),
    customer: kadri,
    accounts: { everyday, dollars, rainyDay },
  };
};
