// @vitest-environment node

import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import { balanceOf } from '../../people/bookings.ts';
import { customersOf } from '../../server/world.ts';
import { ordersAt } from '../payments/orders.ts';
import { standing } from '../standing/feature.ts';
import { addStandingOrder } from '../standing/standingOrders.ts';
import { depositBalance, depositsOf, State, Type } from './deposits.ts';
import { closeDeposit, settleDeposits } from './lifecycle.ts';

/** One of Helmi's or Kadri's deposits, alone at the bank, after the clock has moved from 20 March 2026 to the day. */
const depositOn = (day: string, name: string) => {
  let now = new Date('2026-03-20T12:00').getTime();
  const { world } = createBank({ now: () => now });
  const deposit = customersOf(world)
    .flatMap(depositsOf)
    .find((candidate) => candidate.name === name);
  if (!deposit) throw new Error(`No deposit is named ${name}`);
  for (const customer of customersOf(world)) {
    const deposits = depositsOf(customer);
    deposits.splice(0, deposits.length, ...deposits.filter((other) => other === deposit));
  }
  const before = balanceOf(deposit.principalAccount).balance;
  now = new Date(`${day}T12:00`).getTime();
  settleDeposits(world);
  return {
    state: deposit.state,
    holds: depositBalance(deposit),
    paidOut: balanceOf(deposit.principalAccount).balance - before,
  };
};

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
  expect(depositOn(day, name)).toEqual({ state, holds, paidOut });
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
  const payee = { beneficiaryName: 'Hoius', beneficiaryIban: deposit.account.iban, description: 'Kogumine' };
  addStandingOrder(world, customer, {
    ...payee,
    account: accounts.everyday,
    cents: 10_00,
    startDate: '2026-03-21',
  });

  closeDeposit(world, deposit);
  deposit.state = laterState;
  now = new Date('2026-03-21T12:00').getTime();
  standing.catchUp?.(world);

  expect(depositBalance(deposit)).toBe(0);
  expect(ordersAt(customer, 'failed')).toMatchObject([payee]);
});
