// @vitest-environment node
import { expect, test } from 'vitest';
import { addPerson } from '../people/addPerson.ts';
import { balanceOf } from '../people/bookings.ts';
import { makeIban } from '../people/iban.ts';
import { LocalizedError } from './language.ts';
import type { Transfer } from './ledger.ts';
import { formatMoney, parseCents } from './money.ts';
import { createWorld } from './world.ts';

/**
 * Each test calls this for itself, so bookings, holds and guards of one case don't count in the
 * next. Both accounts start at 10,000 cents.
 */
const setUp = () => {
  const world = createWorld();
  const add = (firstName: string, personalCode: string, number: string) =>
    addPerson(world, { firstName, lastName: 'Test', personalCode, number, about: '', cents: 10_000 }).account;
  const [from, to] = [add('Payer', '39001010011', '900001'), add('Payee', '39001010022', '900002')];
  // A function rather than a list, since the balances must be read after the ledger has been used.
  const balances = () => [from, to].map((account) => balanceOf(account).balance);
  return { ...world, from, to, balances };
};

test('an internal transfer is booked in both statements', () => {
  const { ledger, from, to, balances } = setUp();
  // 9950 + 50 is exactly the 10,000 available, the largest sum that `check` lets through.
  ledger.transfer({ from, to: { name: 'Payee', iban: to.iban }, cents: 9950, fee: 50 });
  expect(balances()).toEqual([0, 19_950]);
  // The order is fixed by `transfer`: the payer's debit, the payee's credit, then the fee as a
  // booking of its own.
  expect(
    ledger.movements.map(({ booking, customer }) => [
      customer?.name,
      booking.counterparty.name,
      booking.cents,
    ]),
  ).toEqual([
    ['Payer Test', 'Payee', -9950],
    ['Payee Test', 'Payer Test', 9950],
    ['Payer Test', 'Ruvo Pank', -50],
  ]);
});

test('transfers to and from another bank are booked', () => {
  const { ledger, from, to, balances } = setUp();
  const stranger = { name: 'Stranger', iban: makeIban('91', 1) };
  ledger.transfer({ from, to: stranger, cents: 100 });
  ledger.receive({ to, from: stranger, cents: 5 });
  expect(balances()).toEqual([9900, 10_005]);
});

// Each row returns the fields that spoil a valid transfer of 100 cents, or changes the bank itself
// and returns none.
test.each<[string, (bank: ReturnType<typeof setUp>) => Partial<Transfer>]>([
  ['a cent too much', () => ({ cents: 10_001 })],
  ['no money left for the fee', () => ({ cents: 10_000, fee: 1 })],
  ['a negative amount', () => ({ cents: -1 })],
  ['a negative fee', () => ({ fee: -1 })],
  ['a fraction of a cent', () => ({ cents: 0.5 })],
  ['the same account', ({ from }) => ({ to: from })],
  ['another currency', ({ cast }) => ({ to: cast.kadri.accounts.dollars })],
  [
    'money that is on hold',
    ({ ledger, from }) => {
      // Leaves 50 usable cents, fewer than the 100 asked for, while the balance stays at 10,000.
      ledger.reserve({ from, cents: 9950 });
      return {};
    },
  ],
  [
    "a guard's refusal",
    ({ ledger }) => {
      // Guards run last in `check`, but still before the first booking.
      ledger.addGuard(() => {
        throw new LocalizedError({ et: '', en: 'Over the limit', ru: '' });
      });
      return {};
    },
  ],
])('nothing is booked for %s', (_, prepare) => {
  const bank = setUp();
  const transfer = { from: bank.from, to: bank.to, cents: 100, ...prepare(bank) };
  expect(() => bank.ledger.transfer(transfer)).toThrow(LocalizedError);
  expect(bank.balances()).toEqual([10_000, 10_000]);
});

// Zeros after the second decimal are dropped, so '8.350' gives 835, while the 5 in '1.005' is a
// fraction of a cent. ['5'] would read as "5" in a string, so its type is refused first.
test.each([
  ['12', 1200],
  ['0.5', 50],
  ['8.350', 835],
  [19.99, 1999],
  ['1.005', undefined],
  ['1e999', undefined],
  ['-5', undefined],
  ['', undefined],
  [['5'], undefined],
])('%j is %s cents', (value, cents) => {
  expect(parseCents(value)).toBe(cents);
});

test('amounts in texts are formatted as in the application', () => {
  expect(formatMoney(123_456_705)).toBe('1\u00a0234\u00a0567,05\u00a0EUR');
});
