// The money that moves by a saver's terms: what its rule puts aside, and what a payout costs.
import { type Booking, balanceOf } from '../../people/bookings.ts';
import { purchase } from '../../people/household.ts';
import type { Account, Customer, Person } from '../../people/types.ts';
import type { DemoEvent } from '../../server/feature.ts';
import { HttpError } from '../../server/http.ts';
import { LocalizedError } from '../../server/language.ts';
import type { Movement } from '../../server/ledger.ts';
import { formatMoney } from '../../server/money.ts';
import { attempt } from '../../server/transaction.ts';
import { DAY } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { requireWithinLimits } from '../cards/cardLimits.ts';
import { type Deposit, State, Type } from '../deposits/deposits.ts';
import { depositBooking } from '../deposits/lifecycle.ts';
import { depositWithAccount } from '../deposits/payments.ts';
import { isDue } from '../payments/execution.ts';
import { debitOf } from '../payments/orderRules.ts';
import { type Order, ordersAt, paymentHooksOf } from '../payments/orders.ts';
import { PAYOUT_FEE, Rule, ruleSourcesOf, type Settings, saverOf, settingsOf } from './savers.ts';

/**
 * A booking made without a card can feed the saver only if its operation class is in this list. A
 * missing class is read as an empty string, which matches none of them.
 */
const paymentClasses = [
  'INHOUSEPAYMENTCLASSID',
  'OUTGOINGSEPAPAYMENTCLASSID',
  'OUTGOINGFOREIGNPAYMENTCLASSID',
];

/**
 * Rounding takes what is missing to the next whole euro: 340 paid gives 100 - 40 = 60. The outer
 * remainder matters for whole euros: 400 paid gives 100, which it turns into 0. A fixed rule puts
 * aside the same amount whatever was paid.
 */
const savedFrom = ({ rule, fixedCents }: Settings, paidCents: number) => {
  if (rule === Rule.FIXED) return fixedCents;
  return rule === Rule.ROUNDED ? (100 - (paidCents % 100)) % 100 : 0;
};

/** What the rule takes on a booking. Cash, fees, donations and transfers between own accounts feed nothing. */
const contributionOf = ({ ledger }: World, saver: Deposit, account: Account, booking: Booking) => {
  const settings = settingsOf(saver);
  const { card, counterparty, operationClass = '', contextCode, isReservation, isDonation } = booking;
  // A reservation carries its amount as a positive number, while a booked payment is negative, so
  // 340 reserved and -340 booked both count as 340 paid. Money coming in ends up negative and
  // feeds nothing.
  const paidCents = isReservation ? booking.cents : -booking.cents;
  const cents = paidCents > 0 ? savedFrom(settings, paidCents) : 0;
  if (cents === 0) return undefined;

  // A card booking is decided entirely in this branch. A purchase with a card that isn't linked
  // feeds nothing, even when the account behind that card is linked.
  if (card) {
    const from = settings.cards.find(({ number }) => number === card.number)?.account;
    if (!from || card.subType !== 'CARDPAYMENT_SUBTYPE_PMNT') return undefined;
    return { from, cents, payee: card.terminal, source: 'DEPOSIT_CARD_TRANSACTION' } as const;
  }
  const isPayment = paymentClasses.includes(operationClass) && contextCode !== 'CHARGES' && !isDonation;
  if (!isPayment || ledger.isOwn(account, counterparty.iban) || !settings.accounts.includes(account))
    return undefined;
  return { from: account, cents, payee: counterparty.name, source: 'DEPOSIT_ACCOUNT_TRANSACTION' } as const;
};

/** An account that lacks the money is skipped. */
export const feedSaver = (world: World, { booking, account, customer }: Movement) => {
  const saver = customer && saverOf(customer);
  const contribution = saver?.state === State.ACTIVE && contributionOf(world, saver, account, booking);
  if (!saver || !contribution) return;
  const { from, cents, payee, source } = contribution;
  // The transfer takes the time of the booking that caused it, so bookings from the past can be
  // replayed with their own dates.
  const details = { ...depositBooking, time: booking.time, description: payee };
  const to = saver.account;
  // A refusal ends here as a value, before a source is noted, and doesn't reach the payment that
  // triggered the rule.
  if (attempt(() => world.ledger.transfer({ from, to, cents, ...details })).refusal) return;
  // The new credit is found as the last booking on the saver's account, so nothing else may be
  // booked there between the transfer and this line.
  const credit = saver.account.bookings.at(-1);
  if (credit) ruleSourcesOf(saver).set(credit.id, source);
};

/** What free payouts will take out of the account on a later day. */
const heldOn = (world: World, account: Account) => {
  // An order counts from the time it is awaiting until it falls due. Were a due order still
  // counted, its money would weigh against its own payout.
  const owner = world.ledger.ownerOf(account);
  const promised = owner ? ordersAt(owner, 'awaiting') : [];
  return promised
    .filter((order) => order.holdsFunds && order.account === account && !isDue(world, order))
    .reduce((sum, order) => sum + debitOf(order), 0);
};

const alreadyPromised = (held: string) => ({
  et: `Kontol ei ole piisavalt vaba raha, sest ${held} makstakse välja homme.`,
  en: `There is not enough available money in the account, because ${held} will be paid out tomorrow.`,
  ru: `На счете недостаточно свободных средств, так как ${held} будет выплачено завтра.`,
});

export const guardSaverAccounts = (world: World) => {
  // With 100000 usable and 60000 held, a payment of 50000 with a fee of 100 needs 110100 and is
  // refused. An exact fit passes.
  world.ledger.addGuard(({ from, cents, fee = 0 }) => {
    const held = heldOn(world, from);
    if (cents + fee + held > balanceOf(from).usable)
      throw new LocalizedError(alreadyPromised(formatMoney(held)));
  });
  // An immediate payout gets the fee, and any other from a saver waits a day and holds its money.
  // The ledger is asked after the fee is set, so that the check covers it.
  paymentHooksOf(world).rules.push((order, { payoutImmediate }) => {
    if (depositWithAccount(world, order.account)?.type !== Type.SAVER) return;
    if (payoutImmediate) order.fee = PAYOUT_FEE;
    else Object.assign(order, { dueAt: world.now() + DAY, holdsFunds: true } satisfies Partial<Order>);
    const { account: from, beneficiaryName: name, fee } = order;
    world.ledger.check({ from, to: { name }, cents: debitOf(order), fee });
  });
};

const linkedCardOf = (customer: Customer) => {
  const saver = saverOf(customer);
  if (saver?.state !== State.ACTIVE) return undefined;
  return settingsOf(saver).cards.find(({ state }) => state === 'CARD_ACTIVE');
};

/**
 * A person may also act for others, so only the role for their own customer number counts. Roles
 * without a linked card drop out, which leaves undefined if none has one.
 */
const ownLinkedCard = ({ roles, customerNumber }: Person) =>
  roles.flatMap(({ customer }) => (customer.number === customerNumber && linkedCardOf(customer)) || [])[0];

const SHOP = 'Kohvik Kringel, Tartu';

export const saverPurchaseEvent: DemoEvent = {
  label: 'pays in a café with a card that feeds the Coinvale',
  isFor: (person) => ownLinkedCard(person) !== undefined,
  run: ({ world, person, cents }) => {
    const card = ownLinkedCard(person);
    const from = card?.credit ?? card?.account;
    if (!card || !from)
      throw new HttpError(409, `${person.firstName} has no card that is linked to a Coinvale.`);
    // The limits come before the reservation, so a refused purchase leaves nothing reserved.
    requireWithinLimits(card, cents, world.now());
    world.ledger.reserve({ from, cents, ...purchase(card.number, SHOP) });
    return `${person.firstName} paid ${formatMoney(cents)} with a card that feeds the Coinvale.`;
  },
};
