// Maret has saved for over a year. The savers of Jaanus and Liina have not started, and both act for Maret.
import { withCheckDigit } from '../../identity/personalCode.ts';
import { addPerson } from '../../people/addPerson.ts';
import { account, MONTH } from '../../people/customers.ts';
import { seedHousehold } from '../../people/household.ts';
import { createRandom } from '../../people/random.ts';
import { accountant } from '../../people/roles.ts';
import type { Account, Customer } from '../../people/types.ts';
import { addDays, addMonths, startOf } from '../../server/days.ts';
import { HOUR, isoDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { seedCard } from '../cards/seed.ts';
import { addDeposit, type Deposit, State, Type } from '../deposits/deposits.ts';
import { depositBooking, settleDeposits } from '../deposits/lifecycle.ts';
import { addStandingOrder } from '../standing/standingOrders.ts';
import { feedSaver } from './feeding.ts';
import { defaultLinks, Rule, SAVER_MONTHS, SAVER_RATE, settingsOf } from './savers.ts';

/** An active saver that rounds up, unless the terms say otherwise. */
export const addSaver = (
  world: World,
  customer: Customer,
  terms: Partial<Deposit> & { principalAccount: Account },
) => {
  // The end date is counted from the given start, or from today if there is none. The terms are
  // spread last, so a caller can replace any default, such as the active state.
  const { startDate = isoDate(world.now()), principalAccount } = terms;
  const saver = addDeposit(world, customer, {
    type: Type.SAVER,
    state: State.ACTIVE,
    rate: SAVER_RATE,
    months: SAVER_MONTHS,
    paysMonthly: true,
    endDate: addMonths(startDate, SAVER_MONTHS),
    ...terms,
  });
  // The default links are picked from the cards that the customer has at this moment, so a card
  // has to be seeded before the saver it should feed.
  Object.assign(settingsOf(saver), { rule: Rule.ROUNDED }, defaultLinks(customer, principalAccount));
  return saver;
};

const MONTHS_SAVED = 13;
const MONTHLY_CENTS = 25_00;
/**
 * The household's purchases and the seeded card share this number. The rule finds a linked card by
 * its number, so with two different ones those purchases would feed nothing.
 */
const CARD = '9042001000001919';

const seedMaret = (world: World) => {
  const now = world.now();
  const { customer, account: current } = addPerson(world, {
    firstName: 'Maret',
    lastName: 'Ilves',
    personalCode: withCheckDigit('4890921019'),
    number: '419001',
    cents: 0,
    about: 'has saved in a Coinvale for over a year, by rounding up and by a standing order',
  });
  // The account opens 15 months back, which is before the saver starts.
  current.openedAt = now - 15 * MONTH;
  seedHousehold(current, { cardNumber: CARD, now, random: createRandom(1919), recent: [] });
  const household = account('12419001', { name: 'Majapidamine', openedAt: current.openedAt });
  customer.accounts.push(household);
  world.ledger.transfer({ from: current, to: household, cents: 200_00, description: 'Majapidamiseks' });
  // This card belongs to the current account and becomes the saver's default link. The virtual one
  // below belongs to the household account and is therefore passed over.
  seedCard(world, customer, { kind: 'DEBIT', number: CARD, account: current });
  seedCard(world, customer, {
    kind: 'DEBIT',
    number: '9042001000001920',
    account: household,
    isVirtual: true,
  });

  // Going back six days first puts the thirteenth monthly date about six days ago, so no seeded
  // payment lies in the future.
  const startDate = addMonths(addDays(isoDate(now), -6), -MONTHS_SAVED);
  const terms = { name: 'Reis Islandile', cents: 1500_00, startDate };
  const saver = addSaver(world, customer, { ...terms, principalAccount: current });
  const startTime = startOf(startDate);
  // The filter makes a new list before the loop starts. Feeding books debits on the same account,
  // and these don't join the list being walked.
  for (const booking of current.bookings.filter(({ time }) => time >= startTime))
    feedSaver(world, { booking, account: current, customer });

  const inMonth = (month: number) => ({
    ...depositBooking,
    time: startOf(addMonths(startDate, month)) + 9 * HOUR,
  });
  const moneyIn = { from: current, to: saver.account };
  const standing = { cents: MONTHLY_CENTS, description: 'Reisiks' };
  // Both ends are included, so months 0 to 13 make 14 payments of 2500 cents, or 35000 in all.
  for (let month = 0; month <= MONTHS_SAVED; month++)
    world.ledger.transfer({ ...moneyIn, ...inMonth(month), ...standing, paymentClass: 'STANDING_ORDER' });
  world.ledger.transfer({ ...moneyIn, ...inMonth(0), cents: 150_00, description: 'Alustuseks' });
  world.ledger.transfer({ ...moneyIn, ...inMonth(7), cents: 200_00, description: 'Sünnipäevaraha' });
  world.ledger.transfer({ ...moneyIn, ...inMonth(MONTHS_SAVED), cents: 40_00, description: 'Preemiast' });
  // With the 39000 paid in by hand and this 12000 taken out, the saver holds 62000 cents before
  // round-ups and interest.
  const moneyOut = { from: saver.account, to: current };
  world.ledger.transfer({
    ...moneyOut,
    ...inMonth(MONTHS_SAVED - 1),
    cents: 120_00,
    description: 'Matkasaapad',
  });
  // The standing order has the same amount and description as the monthly payments above, so those
  // read as its earlier runs.
  addStandingOrder(world, customer, {
    ...standing,
    account: current,
    startDate,
    beneficiaryName: customer.name,
    beneficiaryIban: saver.account.iban,
  });
  return customer;
};

export const seedSavers = (world: World) => {
  // Maret comes first because the roles of the other two refer to her customer.
  const maret = seedMaret(world);

  const jaanus = addPerson(world, {
    firstName: 'Jaanus',
    lastName: 'Ilves',
    personalCode: withCheckDigit('3870412019'),
    number: '419002',
    about: "has a Coinvale that waits for his signature, and manages Maret's but can't confirm her payments",
  });
  // The extra right lets Jaanus change Maret's deposit, for example its name. Liina gets the same
  // role without it.
  jaanus.person.roles.push(accountant(maret, { depositAgreement: 'WRITE' }));
  addSaver(world, jaanus.customer, { name: 'Paat', state: State.UNSIGNED, principalAccount: jaanus.account });

  const liina = addPerson(world, {
    firstName: 'Liina',
    lastName: 'Ilves',
    personalCode: withCheckDigit('6040130019'),
    number: '419003',
    about: "has a Coinvale that starts next week, and may only look at Maret's",
  });
  liina.person.roles.push(accountant(maret));
  // The start lies seven days ahead, and the end date is counted from there too.
  addSaver(world, liina.customer, {
    state: State.PENDING,
    cents: 600_00,
    startDate: addDays(isoDate(world.now()), 7),
    principalAccount: liina.account,
  });

  // The deposits are settled last, when all three savers and their bookings are in place.
  settleDeposits(world);
};
