// Kadri saves, Rein's companies keep their reserves, and Helmi has a deposit in every state.
import { withCheckDigit } from '../../identity/personalCode.ts';
import { addPerson } from '../../people/addPerson.ts';
import { appendBooking } from '../../people/bookings.ts';
import { account, addresses, individual } from '../../people/customers.ts';
import { parent } from '../../people/roles.ts';
import { bank } from '../../people/town.ts';
import type { Customer, Person } from '../../people/types.ts';
import { addDays, addMonths, startOf } from '../../server/days.ts';
import { isoDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { CHILD_RATE, comingOfAge, STARTING_CAPITAL } from './childDeposit.ts';
import { addDeposit, type Deposit, State, Type } from './deposits.ts';
import { campaignsOf, quoteRate } from './interest.ts';
import { depositBooking } from './lifecycle.ts';

/**
 * The start date is required because the end date, the quoted rate and the first booking depend on
 * it. `paidIn` is no field of the deposit: it replaces `cents` as the size of the first booking.
 */
type Seeded = Partial<Deposit> & { startDate: string; paidIn?: number };

/**
 * Writes the booking straight onto the deposit's account with a past date. It books this side
 * only, so a matching entry on the payer's account has to come from elsewhere.
 */
const payIn = ({ account }: Deposit, day: string, cents: number, name: string, description = 'Sissemakse') =>
  appendBooking(account, {
    time: startOf(day),
    cents,
    counterparty: { name },
    description,
    ...depositBooking,
  });

/** An active term deposit with its principal paid in, unless the terms say otherwise. */
const seed = (world: World, customer: Customer, { paidIn, ...terms }: Seeded) => {
  // These defaults serve only to work out the end date and the rate. They aren't passed on to
  // `addDeposit`, which gets the terms as they were given.
  const { startDate, months = 0, paysMonthly = false } = terms;
  // The customer's first account receives the payouts unless the terms name another, so the order
  // of accounts matters.
  const [principalAccount] = customer.accounts;
  if (!principalAccount) throw new Error(`${customer.name} has no account`);
  // The terms are spread last, so a given type, state, rate or end date replaces the one worked
  // out here. Without months there is no end date unless the terms bring one.
  const deposit = addDeposit(world, customer, {
    type: Type.TERM,
    state: State.ACTIVE,
    principalAccount,
    endDate: months ? addMonths(startDate, months) : undefined,
    rate: quoteRate(customer, { months, paysMonthly, day: startDate }).baseRate,
    ...terms,
  });
  // `??` keeps a `paidIn` of 0, which `||` would replace with the principal. That is how an
  // unsigned deposit has its amount but no booking.
  const cents = paidIn ?? deposit.cents;
  if (cents > 0) payIn(deposit, startDate, cents, customer.name);
  return deposit;
};

const seedKadri = (world: World, today: string) => {
  const { customer, accounts } = world.cast.kadri;
  // The campaign began 20 days ago and runs for 40 more, so it is open whenever the world is
  // seeded.
  const [from, to] = [addDays(today, -20), addDays(today, 40)];
  campaignsOf(customer).push({ name: 'Talvehoius', code: 'TALV', months: 6, bonus: 50, from, to });
  seed(world, customer, {
    name: 'Uus köök',
    cents: 5000_00,
    months: 24,
    renewal: 'I',
    startDate: addMonths(today, -9),
  });
  // Counts back from the end: six months before the day that is 25 days away. `seed` adds the six
  // months again, so the deposit ends in about 25 days.
  seed(world, customer, { cents: 1500_00, months: 6, startDate: addMonths(addDays(today, 25), -6) });

  // The other side of the monthly transfers in her statement.
  const startDate = addMonths(today, -38);
  // The number must give the IBAN that her everyday account's bookings already name. Otherwise the
  // loop below finds nothing and the savings hold only the first payment.
  const own = account('30024417', { openedAt: startOf(startDate) });
  const terms = { type: Type.SAVINGS, account: own, rate: 175, months: 60, paysMonthly: true };
  const savings = seed(world, customer, { ...terms, startDate, paidIn: 300_00 });
  // Mirrors each transfer from the everyday account. Money that left there is negative, so the
  // sign is turned: -50_00 becomes 50_00 here. The start day itself is skipped, because `seed` has
  // already booked the first payment on it.
  for (const { counterparty, time, cents, description } of accounts.everyday.bookings) {
    const day = isoDate(time);
    if (counterparty.iban === own.iban && day > startDate)
      payIn(savings, day, -cents, customer.name, description);
  }
};

const seedCompanies = (world: World, today: string) => {
  const { weavers, harbour } = world.cast.rein.companies;
  // All three deposits began four months ago, so terms of 12, 36 and 18 months have 8, 32 and 14
  // months left.
  const startDate = addMonths(today, -4);
  seed(world, weavers, { name: 'Reserv', cents: 20_000_00, months: 12, renewal: 'T', startDate });
  seed(world, weavers, {
    type: Type.OPERATING,
    name: 'Käibevaru',
    rate: 120,
    months: 36,
    paysMonthly: true,
    startDate,
    cents: 8000_00,
  });
  seed(world, harbour, { name: 'Kai remont', cents: 75_000_00, months: 18, startDate });
};

type Child = { firstName: string; number: string; age: number; state: Deposit['state'] };

const seedChild = (world: World, mother: Person, { firstName, number, age, state }: Child) => {
  const today = isoDate(world.now());
  // Puts the last birthday five months back, so the age holds on any day of seeding. For age 6
  // that is 77 months ago.
  const birthday = addMonths(today, -12 * age - 5);
  const child = individual({
    number,
    firstName,
    lastName: mother.lastName,
    personalCode: withCheckDigit(`6${birthday.replaceAll('-', '').slice(2)}018`),
    address: addresses.tallinn,
    accounts: [account(`11${number}`, { name: 'Taskuraha', openedAt: startOf(birthday), isDefault: true })],
  });
  // Gives the mother her role for the child, who is a customer of her own.
  mother.roles.push(parent(child));
  const startDate = addMonths(today, -30);
  // The end date is the child's coming of age, since a child's deposit is given no months to count
  // from.
  const deposit = seed(world, child, {
    type: Type.CHILD,
    state,
    rate: CHILD_RATE,
    startDate,
    endDate: comingOfAge(child),
  });
  appendBooking(deposit.principalAccount, {
    time: startOf(addDays(today, -10)),
    cents: 120_00,
    operationClass: 'INHOUSEPAYMENTCLASSID',
    counterparty: { name: `${mother.firstName} ${mother.lastName}` },
    description: 'Taskuraha',
  });
  // The starting capital comes in the bank's name on the first day, apart from the family's
  // payments, because the bank keeps it back if the deposit ends early.
  payIn(deposit, startDate, STARTING_CAPITAL, bank.name, 'Stardikapital');
  // Months 1 to 29 give 29 payments of 40_00, or 1160_00 on top of the starting capital.
  for (let month = 1; month < 30; month++)
    payIn(deposit, addMonths(startDate, month), 40_00, `${mother.firstName} ${mother.lastName}`);
};

const seedHelmi = (world: World, today: string) => {
  const { person, customer } = addPerson(world, {
    firstName: 'Helmi',
    lastName: 'Saar',
    personalCode: withCheckDigit('4820614018'),
    number: '418001',
    cents: 12_000_00,
    about: "has a term deposit in every state, and two daughters with children's deposits",
  });
  // Dates are counted from today, so each deposit is at the same point of its life whenever the
  // world is seeded.
  const ago = (months: number) => addMonths(today, -months);
  const later = (days: number) => addDays(today, days);
  // For deposits that hold no money: the amount stays in the agreement, but no first booking is
  // made.
  const unpaid = { months: 12, paidIn: 0 };
  // The dates have to suit the states, because `settleDeposits` acts on any step that is due. The
  // pending deposit starts in five days and the terminating one ends in nine, so both keep their
  // state for now. The 60-month deposit began 40 months ago and has 20 left.
  const deposits: Seeded[] = [
    {
      name: 'Pensionilisa',
      cents: 10_000_00,
      months: 60,
      paysMonthly: true,
      renewal: 'T',
      startDate: ago(40),
    },
    { name: 'Suvereis', cents: 2000_00, ...unpaid, state: State.UNSIGNED, startDate: later(3) },
    { name: 'Jõulud', cents: 800_00, ...unpaid, state: State.PENDING, startDate: later(5) },
    {
      name: 'Auto',
      cents: 6000_00,
      months: 24,
      state: State.TERMINATING,
      startDate: ago(7),
      cancellationDate: later(9),
    },
    { name: 'Aiamaja', cents: 3000_00, months: 12, startDate: addMonths(later(4), -12) },
    {
      name: 'Laenu tagatis',
      cents: 4000_00,
      months: 36,
      renewal: 'T',
      isLoanSecurity: true,
      startDate: ago(14),
    },
    { name: 'Pärandus', cents: 15_000_00, months: 36, state: State.IN_APPROVAL, startDate: ago(20) },
    { name: 'Jalgratas', cents: 500_00, ...unpaid, state: State.CANCELLED, startDate: later(-6) },
    {
      name: 'Remont',
      cents: 2500_00,
      ...unpaid,
      state: State.FINISHED,
      startDate: addMonths(later(-8), -12),
    },
  ];
  // The mother's own deposits come first, and then one daughter's active deposit and the other's
  // that is in approval.
  for (const terms of deposits) seed(world, customer, terms);
  seedChild(world, person, { firstName: 'Mia', number: '418002', age: 6, state: State.ACTIVE });
  seedChild(world, person, { firstName: 'Loore', number: '418003', age: 13, state: State.CHILD_IN_APPROVAL });
};

export const seedDeposits = (world: World) => {
  // One date is worked out here and passed on, so the three groups are seeded relative to the same
  // day.
  const today = isoDate(world.now());
  seedKadri(world, today);
  seedCompanies(world, today);
  seedHelmi(world, today);
};
