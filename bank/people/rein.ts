// Acts for companies and a child besides himself.

import { DAY } from '../server/values.ts';
import type { BookingDetails } from './bookings.ts';
import { appendBooking } from './bookings.ts';
import { seedBusiness } from './business.ts';
import { account, addresses, company, individual, MONTH, person } from './customers.ts';
import { purchase, seedHousehold } from './household.ts';
import { createRandom } from './random.ts';
import { accountant, boardMember, outsider, owner, parent } from './roles.ts';
import { errands, friends, groceries, treats } from './town.ts';
import type { Customer } from './types.ts';

/**
 * Builds one person together with the five customers he acts for: himself, three companies and a
 * child. His own account comes first, because its IBAN is the counterparty for the companies'
 * share capital and the child's pocket money. The inner business helper opens, funds and seeds a
 * company account, and the roles at the end decide what he may do for each customer.
 */
const CARD = '9042001000006612';

/**
 * Runs from oldest to newest; 1.8 days is 43 hours and 12 minutes ago. As with other reservations,
 * the last amount is positive although money is going out.
 */
const recentBookings = (now: number): BookingDetails[] => [
  { ...purchase(CARD, groceries[1][0]), time: now - 1.8 * DAY, cents: -8712 },
  {
    time: now - 1.2 * DAY,
    cents: -12000,
    operationClass: 'OUTGOINGSEPAPAYMENTCLASSID',
    type: 'OUTGOINGSEPAPAYMENT',
    counterparty: friends[3],
    description: 'Paadi talvehoid',
  },
  { ...purchase(CARD, errands[1][0]), time: now - 0.9 * DAY, cents: -1435 },
  { ...purchase(CARD, treats[1][0]), time: now - 0.1 * DAY, cents: 640, isReservation: true },
];

export const createRein = (now: number) => {
  const own = account('10031188', { name: 'Arveldus', openedAt: now - 26 * MONTH, isDefault: true });
  const rein = individual({
    number: '311880',
    firstName: 'Rein',
    lastName: 'Kaasik',
    personalCode: '37609220182',
    email: 'rein@kaasik.example',
    phoneNumber: '+37255501002',
    address: addresses.tartu,
    accounts: [own],
    clientData: { reviewedAt: now - 3 * MONTH, askFrom: now + 20 * MONTH, dueAt: now + 21 * MONTH },
  });
  seedHousehold(own, { cardNumber: CARD, now, random: createRandom(6612), recent: recentBookings(now) });

  // The seed does two jobs: it ends the account number, so 2178 gives 10042178, and it starts the
  // random history. Two companies with the same seed would share both, so keep seeds distinct and
  // four digits long.
  const business = (
    number: string,
    name: string,
    registryCode: string,
    seed: number,
    known: Partial<Customer> = {},
  ) => {
    const current = account(`1004${seed}`, {
      name: 'Põhikonto',
      openedAt: now - 20 * MONTH,
      isDefault: true,
    });
    // Dated at the opening and appended before the seeded history, so the 12,500.00 of capital is
    // the account's first booking.
    appendBooking(current, {
      time: current.openedAt,
      cents: 1_250_000,
      operationClass: 'INCOMINGSEPAPAYMENTCLASSID',
      counterparty: { name: 'Rein Kaasik', iban: own.iban },
      description: 'Osakapital',
    });
    seedBusiness(current, now, createRandom(seed));
    const email = 'info@kaasik.example';
    // The known values are spread last and so win over the defaults, including the accounts list.
    return company({ number, name, registryCode, email, accounts: [current], ...known });
  };

  // The asking began 12 days ago and the deadline is 18 days ahead, so now falls inside the period
  // for updating the data.
  const weavers = business('512004', 'Kaasik ja Pojad OÜ', '14022178', 2178, {
    clientData: { reviewedAt: now - 23 * MONTH, askFrom: now - 12 * DAY, dueAt: now + 18 * DAY },
  });
  const harbour = business('512390', 'Emajõe Sadam AS', '11740593', 4093);
  // The empty list replaces the account made in business, leaving the club without any.
  const club = business('512771', 'Tartu Purjeklubi MTÜ', '80221946', 2194, { accounts: [] });

  const savings = account('10055120', { name: 'Taskuraha', openedAt: now - 9 * MONTH, isDefault: true });
  appendBooking(savings, {
    time: now - 8 * DAY,
    cents: 2500,
    operationClass: 'INHOUSEPAYMENTCLASSID',
    counterparty: { name: 'Rein Kaasik', iban: own.iban },
    description: 'Taskuraha',
  });
  const child = individual({
    number: '355120',
    firstName: 'Maarja',
    lastName: 'Kaasik',
    personalCode: '61508210256',
    address: addresses.tartu,
    accounts: [savings],
  });

  // The order of the roles is the order in which getAppProfile lists the profiles. The club is the
  // exception among them: its role grants nothing except a view of the profile.
  return {
    person: person(rein, {
      roles: [
        owner(rein),
        boardMember(weavers),
        accountant(harbour),
        outsider(club, { canViewProfile: true }),
        parent(child),
      ],
      about: 'acts for three companies and a child besides himself; one company is due for a data update',
    }),
    customer: rein,
    accounts: { own },
    companies: { weavers, harbour, club },
    child,
  };
};
