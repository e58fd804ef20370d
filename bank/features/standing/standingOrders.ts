// Standing orders, and the payments that they make.
import { balanceOf } from '../../people/bookings.ts';
import type { Account, Customer, Role } from '../../people/types.ts';
import { addDays, addMonths, noonOf } from '../../server/days.ts';
import { defineState } from '../../server/state.ts';
import { isoDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { alreadyCancelled } from '../payments/execution.ts';
import { debitOf, isBetweenOwnAccounts } from '../payments/orderRules.ts';
import { closeOrder, nextOrderId, type Order, order, ordersAt, ordersOf } from '../payments/orders.ts';
import { type Identity, newIdentity, payUnder, remove } from './agreements.ts';

/** The day of the nth payment after the first. */
const schedules = {
  DAYFREQUENCY: (first, n) => addDays(first, n),
  WEEKFREQUENCY: (first, n) => addDays(first, 7 * n),
  DECADEFREQUENCY: (first, n) => addDays(first, 10 * n),
  MONTHFREQUENCY: (first, n) => addMonths(first, n),
  QUARTERFREQUENCY: (first, n) => addMonths(first, 3 * n),
  YEARFREQUENCY: (first, n) => addMonths(first, 12 * n),
} satisfies Record<string, (first: string, n: number) => string>;

type Frequency = keyof typeof schedules;

export const isFrequency = (text: string): text is Frequency => Object.hasOwn(schedules, text);

/** What a signature covers. */
export type StandingTerms = {
  account: Account;
  frequency: Frequency;
  /** Pays what the balance has over `cents`, instead of `cents`. */
  paysBalance: boolean;
  cents: number;
  startDate: string;
  /** Empty: termless. */
  endDate: string;
  beneficiaryName: string;
  beneficiaryIban: string;
  reference: string;
  description: string;
};

export type StandingOrder = Identity & {
  terms: StandingTerms;
  name: string;
  state: 'RLPAYMENT_ENTERED' | 'RLPAYMENT_ACTIVE' | 'RLPAYMENT_CANCELED';
  tppName?: string;
  /** How many payment days have passed. */
  period: number;
  /** The coming payment. It stays here when the customer takes it off their list, so that it isn't made again. */
  payment?: Order;
};

export const standingOrdersOf = defineState((_: Customer): StandingOrder[] => []);

const nextDayOf = ({ terms, period }: StandingOrder) => schedules[terms.frequency](terms.startDate, period);

type Schedule = Pick<StandingTerms, 'account' | 'frequency' | 'startDate' | 'endDate' | 'cents'>;

/** The days until the given one on which an order with these terms pays. */
const paymentDays = ({ frequency, startDate, endDate }: Schedule, until: string) => {
  const last = endDate && endDate < until ? endDate : until;
  const days: string[] = [];
  for (let day = startDate; day <= last; day = schedules[frequency](startDate, days.length)) days.push(day);
  return days;
};

const isPaidOn = (terms: Schedule, day: string) => paymentDays(terms, day).at(-1) === day;

/** The payments of a later day that count against the role's limits. */
export const plannedOn = (role: Role, day: string) =>
  standingOrdersOf(role.customer)
    .filter(({ state, limitedBy, terms }) => {
      const isInForce = state === 'RLPAYMENT_ACTIVE';
      return isInForce && limitedBy === role && isPaidOn(terms, day);
    })
    .map(({ terms: { account, cents } }) => ({ account, cents }));

/** The payments that the role has signed alone for a later day, each as if a standing order made it once. */
export const promisedBy = (world: World, role: Role) =>
  ordersAt(role.customer, 'awaiting')
    .filter((order) => order.confirmed?.by === role && !order.confirmed.isJoint)
    .filter((order) => !isBetweenOwnAccounts(world, order))
    .map((order): Schedule => {
      const day = isoDate(order.dueAt);
      const { account } = order;
      return { account, frequency: 'DAYFREQUENCY', startDate: day, endDate: day, cents: debitOf(order) };
    });

const ONE_YEAR = 366;

/** The most that the other orders pay, in the year from `today`, on a day on which one with these terms pays too. */
export const largestSumAlongside = (terms: Schedule, others: Schedule[], today: string) => {
  const until = addDays(terms.startDate > today ? terms.startDate : today, ONE_YEAR);
  const sums = new Map(paymentDays(terms, until).map((day) => [day, 0]));
  for (const other of others)
    for (const day of paymentDays(other, until)) {
      const sum = sums.get(day);
      if (sum !== undefined && day >= today) sums.set(day, sum + other.cents);
    }
  return Math.max(0, ...sums.values());
};

const toPayment = (standing: StandingOrder) => {
  const { account, paysBalance, cents, beneficiaryName, beneficiaryIban, reference, description } =
    standing.terms;
  const { balance, reserved } = balanceOf(account);
  return {
    account,
    cents: paysBalance ? balance - reserved - cents : cents,
    beneficiaryName,
    beneficiaryIban,
    reference,
    description,
    name: standing.name || undefined,
    dueAt: noonOf(nextDayOf(standing)),
    listing: { agreementNumber: standing.number },
  };
};

const addPayment = (world: World, customer: Customer, standing: StandingOrder) => {
  const details = toPayment(standing);
  if (details.cents <= 0) return;
  standing.payment = order(
    { id: nextOrderId(world), stage: 'awaiting', kind: 'STANDING_ORDER', ...details },
    world.now(),
  );
  ordersOf(customer).push(standing.payment);
};

const isPastTerm = (standing: StandingOrder) =>
  standing.terms.endDate !== '' && nextDayOf(standing) > standing.terms.endDate;

/** Makes the payments that are due, and lists the next one if its amount is known. */
export const runStandingOrder = (world: World, customer: Customer, standing: StandingOrder) => {
  while (standing.state === 'RLPAYMENT_ACTIVE' && !isPastTerm(standing)) {
    const isDue = nextDayOf(standing) <= isoDate(world.now());
    if (!standing.payment && (isDue || !standing.terms.paysBalance)) addPayment(world, customer, standing);
    if (!isDue) return;
    const { payment } = standing;
    if (payment && ordersOf(customer).includes(payment)) payUnder(world, standing, payment);
    standing.payment = undefined;
    standing.period += 1;
  }
  // Left in force, it could be extended, and would then make every payment that it has missed.
  const { endDate } = standing.terms;
  if (endDate !== '' && endDate < isoDate(world.now())) standing.state = 'RLPAYMENT_CANCELED';
};

/** After a change of terms: the coming payment follows them. */
export const updatePayment = (customer: Customer, standing: StandingOrder) => {
  if (!standing.payment) return;
  Object.assign(standing.payment, toPayment(standing));
  if (!isPastTerm(standing)) return;
  closeOrder(customer, standing.payment, alreadyCancelled);
  standing.payment = undefined;
};

export const endStandingOrder = (customer: Customer, standing: StandingOrder) => {
  remove(standingOrdersOf(customer), standing);
  if (standing.payment) closeOrder(customer, standing.payment, alreadyCancelled);
};

type Seed = Omit<StandingTerms, 'frequency' | 'paysBalance' | 'endDate' | 'reference'> &
  Partial<StandingTerms> &
  Pick<Partial<StandingOrder>, 'name' | 'tppName'>;

/** For seeds: an agreement in force, monthly by default. Payment days that have passed are not booked. */
export const addStandingOrder = (
  world: World,
  customer: Customer,
  { name = '', tppName, ...terms }: Seed,
) => {
  const standing: StandingOrder = {
    ...newIdentity(world, 'PM'),
    terms: { frequency: 'MONTHFREQUENCY', paysBalance: false, endDate: '', reference: '', ...terms },
    name,
    tppName,
    state: 'RLPAYMENT_ACTIVE',
    period: 0,
  };
  while (nextDayOf(standing) <= isoDate(world.now())) standing.period += 1;
  standingOrdersOf(customer).push(standing);
  runStandingOrder(world, customer, standing);
  return standing;
};
