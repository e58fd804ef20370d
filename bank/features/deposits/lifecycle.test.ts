// @vitest-environment node

import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import { balanceOf } from '../../people/bookings.ts';
import { customersOf, type World } from '../../server/world.ts';
import { cardsOf } from '../cards/cards.ts';
import { creditTermsOf } from '../cards/creditLine.ts';
import { ordersAt } from '../payments/orders.ts';
import { messagesOf } from '../settings/messages.ts';
import { settle } from '../settlement.ts';
import { standing } from '../standing/feature.ts';
import { addStandingOrder } from '../standing/standingOrders.ts';
import { addDeposit, type Deposit, depositBalance, depositsOf, State, Type } from './deposits.ts';
import { accruedInterest, totalInterest } from './interest.ts';
import { endDeposit, settleDeposits } from './lifecycle.ts';

/** One of the seeded deposits, alone at the bank, after the clock has moved from 20 March 2026 to the day. */
const depositOn = (day: string, name: string, changes: Partial<Deposit> = {}) => {
  // The bank reads the time through the closure, so assigning the variable later moves its clock.
  let now = new Date('2026-03-20T12:00').getTime();
  const { world } = createBank({ now: () => now });
  const deposit = customersOf(world)
    .flatMap(depositsOf)
    .find((candidate) => candidate.name === name);
  if (!deposit) throw new Error(`No deposit is named ${name}`);
  for (const customer of customersOf(world)) {
    const deposits = depositsOf(customer);
    // Empties and refills the same array, because depositsOf hands out the stored list. Other
    // deposits could otherwise move money on the same current account and distort the paid out
    // sum.
    deposits.splice(0, deposits.length, ...deposits.filter((other) => other === deposit));
  }
  Object.assign(deposit, changes);
  // Taken before the clock moves, so interest that was paid up to 20 March is not counted again.
  const before = balanceOf(deposit.principalAccount).balance;
  now = new Date(`${day}T12:00`).getTime();
  settleDeposits(world);
  return {
    state: deposit.state,
    holds: depositBalance(deposit),
    paidOut: balanceOf(deposit.principalAccount).balance - before,
    total: totalInterest(deposit),
  };
};

// Amounts are cents, and a negative payout is money taken from the current account. In the monthly
// case, 1325.00 on 10 000.00 fits 60 months at 265 basis points: 1 000 000 * 265 * 60 / 120 000 =
// 132 500. The first 40 months make 883.33, so the remaining twenty must pay 441.67.
test.each([
  [
    'a pending deposit takes its money on its first day',
    'Jõulud',
    '2026-03-25',
    State.ACTIVE,
    800_00,
    -800_00,
  ],
  ['a deposit is paid out with its interest at its end', 'Aiamaja', '2026-03-24', State.FINISHED, 0, 3072_00],
  [
    'an ordered termination is paid out for free on its day',
    'Auto',
    '2026-03-29',
    State.FINISHED,
    0,
    6000_00,
  ],
  ['a renewal with interest adds it to the principal', 'Uus köök', '2027-06-20', State.ACTIVE, 5250_00, 0],
  [
    'the last twenty monthly payments complete the quoted 1325 euros',
    'Pensionilisa',
    '2027-11-20',
    State.ACTIVE,
    10_000_00,
    1325_00 - 883_33,
  ],
])('%s', (_, name, day, state, holds, paidOut) => {
  expect(depositOn(day, name)).toMatchObject({ state, holds, paidOut });
});

test('a deposit that finds no money on its first day is cancelled, and its holder is told why', () => {
  let now = new Date('2026-03-20T12:00').getTime();
  const { world } = createBank({ now: () => now });
  const { customer, accounts } = world.cast.kadri;
  // The state overrides the unsigned one that addDeposit starts with, since the terms are spread
  // last.
  const terms = { cents: 100_000_00, rate: 240, state: State.PENDING, startDate: '2026-03-21' };
  const deposit = addDeposit(world, customer, {
    ...terms,
    type: Type.TERM,
    principalAccount: accounts.everyday,
  });
  now = new Date('2026-03-22T12:00').getTime();
  settleDeposits(world);
  // The second run must neither change the cancelled deposit nor send another message.
  settleDeposits(world);
  expect(deposit.state).toBe(State.CANCELLED);
  const unread = messagesOf(customer).filter(({ subject }) => subject.en === 'Your deposit has not started');
  // An array has to match in length too, so exactly one message is expected. The pattern's \s also
  // accepts a no-break space between the digits.
  expect(unread).toMatchObject([
    { isUnread: true, text: { en: expect.stringMatching(/100\s000,00\sEUR .* was not enough money/) } },
  ]);
});

test('an operating deposit pays its interest every month, and is extended as its holder has signed', () => {
  const [end, later] = ['2028-11-20', '2028-12-20'];
  // From April 2026 to November 2028 there are 32 monthly payments of 8.00, and the principal
  // comes back with the last. Renewed, the deposit keeps its principal and pays a 33rd in
  // December, while the total covers the 36 months of a whole term.
  expect(depositOn(end, 'Käibevaru')).toMatchObject({ state: State.FINISHED, paidOut: 8000_00 + 32 * 8_00 });
  expect(depositOn(later, 'Käibevaru', { renewal: 'T' })).toEqual({
    state: State.ACTIVE,
    holds: 8000_00,
    paidOut: 33 * 8_00,
    total: 36 * 8_00,
  });
});

test.each([
  ['at the end, and none after an early termination', 'Auto', {}, 0],
  ['every month until an early termination', 'Pensionilisa', { cancellationDate: '2026-04-20' }, 905_42],
  ['in full when the term ends before the notice', 'Auto', { endDate: '2026-03-28' }, 300_00],
])('the announced interest of a deposit that is being terminated, paid %s', (_, name, changes, total) => {
  // The clock stays on 20 March here, so the total is an announcement. Without monthly payments an
  // early end counts 0 months. With them, a month that falls due on the cancellation day still
  // counts: 41 months give 905.42. An end date on or before the cancellation day gives the full
  // term's interest.
  expect(depositOn('2026-03-20', name, { ...changes, state: State.TERMINATING }).total).toBe(total);
});

test('a deposit that is terminated on an interest day pays that interest too, as announced', () => {
  const ending = { state: State.TERMINATING, cancellationDate: '2026-04-20' };
  // Two separate banks: the first only announces the total, the second lives through the
  // termination day. The payout must then be the principal plus 905.42 - 883.33 = 22.09.
  const [before, after] = ['2026-03-20', '2026-04-20'].map((day) => depositOn(day, 'Pensionilisa', ending));
  const paidByNow = 883_33;
  expect(after).toMatchObject({
    state: State.FINISHED,
    paidOut: 10_000_00 + (before?.total ?? 0) - paidByNow,
  });
});

test.each([
  ['a closed saver', Type.SAVER, State.FINISHED],
  ["a closed children's deposit", Type.CHILD, State.FINISHED],
  ["a children's deposit that was never concluded", Type.CHILD, State.UNSIGNED],
])('a standing order into %s fails, and moves no money', (_, wanted, laterState) => {
  let now = new Date('2026-03-20T12:00').getTime();
  const { world } = createBank({ now: () => now });
  const deposit = customersOf(world)
    .flatMap(depositsOf)
    .find(({ type, state }) => type === wanted && state === State.ACTIVE);
  if (!deposit) throw new Error('No such deposit is active');
  const { customer, accounts } = world.cast.kadri;
  // Serves both as the order's details and as what the failed order must show.
  const payee = { beneficiaryName: 'Hoius', beneficiaryIban: deposit.account.iban, description: 'Kogumine' };
  addStandingOrder(world, customer, {
    ...payee,
    account: accounts.everyday,
    cents: 10_00,
    startDate: '2026-03-21',
  });

  // Pays the deposit out first, so that a balance of 0 at the end proves that nothing came in.
  endDeposit(world, deposit, '2026-03-20');
  // Replaces the state that the closing left, so one active deposit can stand in for each case in
  // the table.
  deposit.state = laterState;
  now = new Date('2026-03-21T12:00').getTime();
  standing.catchUp?.(world);

  expect(depositBalance(deposit)).toBe(0);
  expect(ordersAt(customer, 'failed')).toMatchObject([payee]);
});

test('a deposit is closed, and its fee paid, also where a debt takes at once what is paid out', () => {
  const { world } = createBank();
  const { customer, accounts } = world.cast.kadri;
  const [deposit] = depositsOf(customer);
  const credit = cardsOf(customer).find(({ kind }) => kind === 'CREDIT')?.credit;
  if (!deposit || !credit) throw new Error('Kadri has no deposit, or no credit card');
  const from = accounts.everyday;
  // Leaves nothing usable, so the payout is the only money that the debt can take.
  world.ledger.transfer({ from, to: { name: 'Autopood' }, cents: balanceOf(from).usable });
  // More than the payout, so the debt swallows all of it and the account ends at 0. The 25.00 fee
  // has to be taken out before that: the debt falls by 4975.00, to 1025.00.
  creditTermsOf(credit).debt = 6000_00;

  endDeposit(world, deposit, '2026-03-20', { fee: 25_00 });
  settle(world);
  expect(deposit.state).toBe(State.FINISHED);
  expect(depositBalance(deposit)).toBe(0);
  expect(balanceOf(from).usable).toBe(0);
  expect(creditTermsOf(credit).debt).toBe(6000_00 - 4975_00);
});

test.each([
  ['at the end of the month', (_: Deposit) => {}],
  ['when it is closed', (saver: Deposit, world: World) => endDeposit(world, saver, '2026-04-05')],
])('a saver that has been emptied pays what it has earned until then %s', (_, end) => {
  let now = new Date('2026-03-20T12:00').getTime();
  const { world } = createBank({ now: () => now });
  const saver = customersOf(world)
    .flatMap(depositsOf)
    .find(({ type, state }) => type === Type.SAVER && state === State.ACTIVE);
  if (!saver) throw new Error('No saver is active');
  const { account, principalAccount: to } = saver;
  world.ledger.receive({ to: account, from: { name: 'Pank' }, cents: 20_000_00 });
  now = new Date('2026-04-05T12:00').getTime();
  // Read before the withdrawal, but the withdrawal would not change it: a booking made on the
  // closing day of the calculation counts for 0 days.
  const earned = accruedInterest(saver, '2026-04-05');
  expect(earned).toBeGreaterThan(15_00);

  world.ledger.transfer({ from: account, to, cents: depositBalance(saver) });
  // Does nothing in the first case, which leaves the payment to the settling below. The empty days
  // after 5 April add no interest, so both cases must pay the same sum.
  end(saver, world);
  now = new Date('2026-04-20T12:00').getTime();
  settleDeposits(world);
  // The withdrawal is among these bookings as well, so the interest only has to be one of them.
  expect(
    account.bookings.filter(({ time }) => time > Date.parse('2026-04-04')).map(({ cents }) => cents),
  ).toContain(earned);
});
