// What happens to a deposit as the days pass: it starts, earns interest, renews and is paid out.
import { bank } from '../../people/town.ts';
import type { Customer } from '../../people/types.ts';
import { addDays, addMonths, startOf } from '../../server/days.ts';
import { asPastRefusal } from '../../server/ledger.ts';
import { formatMoney } from '../../server/money.ts';
import { attempt } from '../../server/transaction.ts';
import { isoDate } from '../../server/values.ts';
import { customersOf, type World } from '../../server/world.ts';
import { alreadyCancelled } from '../payments/execution.ts';
import { closeOrder, ordersOf } from '../payments/orders.ts';
import { addMessage } from '../settings/messages.ts';
import { endStandingOrder, standingOrdersOf } from '../standing/standingOrders.ts';
import {
  type Deposit,
  depositBalance,
  depositKindsOf,
  depositsOf,
  isFixed,
  State,
  Type,
  updateDeposit,
} from './deposits.ts';
import { accruedInterest, quoteRate } from './interest.ts';

/** How a statement shows money that moves to or from a deposit. */
export const depositBooking = { operationClass: 'SIMPLEOPERATIONCLASSID', contextCode: 'DEPOSIT' };

/** How long a deposit that closed by itself stays in the list. */
const LISTED_DAYS = 30;

export const startDeposit = (world: World, deposit: Deposit) => {
  depositKindsOf(world).get(deposit.type)?.onStart?.(world, deposit);
  updateDeposit(deposit, { state: State.ACTIVE });
};

/** Where interest is paid out, a renewal may still add it to the deposit. */
const payInterest = (world: World, deposit: Deposit, day: string, compounds = !isFixed(deposit)) => {
  const cents = accruedInterest(deposit, day);
  if (cents <= 0) return;
  const booking = world.ledger.receive({
    to: compounds ? deposit.account : deposit.principalAccount,
    from: bank,
    cents,
    time: startOf(day),
    operationClass: 'INTERESTPAYMENTCLASSID',
    contextCode: 'DEPOSIT',
    description: `Hoiuse ${deposit.id} intress`,
  });
  deposit.interestBookings.push(booking.id);
};

/** The customer's own payments from and into the deposit's account, which its end takes the place of. */
export const endPayments = ({ ledger }: World, { account }: Deposit) => {
  const owner = ledger.ownerOf(account);
  if (!owner) return;
  for (const order of [...ordersOf(owner)]) {
    const isOfDeposit = order.account === account || order.beneficiaryIban === account.iban;
    if (isOfDeposit && order.stage !== 'done') closeOrder(owner, order, alreadyCancelled);
  }
  for (const standing of [...standingOrdersOf(owner)])
    if (standing.terms.beneficiaryIban === account.iban) endStandingOrder(owner, standing);
};

/** `kept` stays with the bank, such as a starting capital. */
type Closing = { fee?: number; kept?: number; time?: number; listedUntil?: string };

/** Pays out the balance less the fee and what the bank keeps. */
const closeDeposit = (
  world: World,
  deposit: Deposit,
  { fee = 0, kept = 0, time, listedUntil = '' }: Closing = {},
) => {
  const { id, account: from, principalAccount: to } = deposit;
  endPayments(world, deposit);
  const charge = (cents: number, description: string) =>
    cents > 0 && world.ledger.charge({ from, cents, time, description });
  charge(kept, 'Stardikapitali tagastamine');
  charge(Math.min(fee, depositBalance(deposit)), 'Hoiuse lõpetamise tasu');
  const cents = depositBalance(deposit);
  const description = `Hoiuse ${id} väljamakse`;
  if (cents > 0) world.ledger.transfer({ from, to, cents, time, description, ...depositBooking });
  const hasStarted = deposit.state !== State.UNSIGNED && deposit.state !== State.PENDING;
  updateDeposit(deposit, { state: hasStarted ? State.FINISHED : State.CANCELLED, listedUntil });
};

/** Ends it before its last day. The interest that it hasn't paid yet is lost, but for a saver's. */
export const endDeposit = (world: World, deposit: Deposit, day: string, closing?: Closing) => {
  if (deposit.type === Type.SAVER) payInterest(world, deposit, day);
  closeDeposit(world, deposit, closing);
};

const mature = (world: World, customer: Customer, deposit: Deposit, day: string) => {
  const renews = deposit.renewal !== 'F' && deposit.state === State.ACTIVE;
  payInterest(world, deposit, day, renews && deposit.renewal === 'I');
  if (!renews)
    return closeDeposit(world, deposit, { time: startOf(day), listedUntil: addDays(day, LISTED_DAYS) });
  if (deposit.type === Type.TERM) {
    const { rate, hasCampaign } = quoteRate(customer, { ...deposit, day });
    Object.assign(deposit, { cents: depositBalance(deposit), rate, isSpecialOffer: hasCampaign });
  }
  updateDeposit(deposit, {
    startDate: day,
    endDate: addMonths(day, deposit.months),
    paidMonths: 0,
  });
};

const startOrCancel = (world: World, customer: Customer, deposit: Deposit) => {
  const { refusal } = attempt(() => startDeposit(world, deposit));
  if (!refusal) return;
  closeDeposit(world, deposit, { listedUntil: addDays(deposit.startDate, LISTED_DAYS) });
  const sum = formatMoney(deposit.cents);
  const reason = asPastRefusal(refusal);
  addMessage(customer, {
    time: startOf(deposit.startDate),
    author: 'BANK',
    isUnread: true,
    subject: { et: 'Hoius ei alanud', en: 'Your deposit has not started', ru: 'Ваш вклад не открыт' },
    text: {
      et: `Hoiuse leping summas ${sum} on tühistatud. ${reason.et}`,
      en: `The agreement on a deposit of ${sum} has been cancelled. ${reason.en}`,
      ru: `Договор вклада на сумму ${sum} аннулирован. ${reason.ru}`,
    },
  });
};

/** The next thing that will happen to the deposit by itself. */
const nextStep = (world: World, customer: Customer, deposit: Deposit) => {
  const { state, startDate, endDate, cancellationDate, paidMonths } = deposit;
  if (state === State.PENDING) return { day: startDate, run: () => startOrCancel(world, customer, deposit) };
  if (state !== State.ACTIVE && state !== State.TERMINATING) return undefined;

  const interestDay = addMonths(startDate, paidMonths + 1);
  const payMonth = () => {
    payInterest(world, deposit, interestDay);
    deposit.paidMonths++;
  };
  const steps = [
    endDate && { day: endDate, run: () => mature(world, customer, deposit, endDate) },
    // Before a termination on the same day, which would lose it.
    deposit.paysMonthly && { day: interestDay, run: payMonth },
    cancellationDate && {
      day: cancellationDate,
      run: () => endDeposit(world, deposit, cancellationDate, { time: startOf(cancellationDate) }),
    },
  ];
  return steps.flatMap((step) => step || []).toSorted((a, b) => a.day.localeCompare(b.day))[0];
};

export const settleDeposits = (world: World) => {
  const today = isoDate(world.now());
  for (const customer of customersOf(world)) {
    for (const deposit of depositsOf(customer)) {
      let step = nextStep(world, customer, deposit);
      for (; step && step.day <= today; step = nextStep(world, customer, deposit)) step.run();
    }
  }
};
