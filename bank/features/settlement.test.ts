// @vitest-environment node
import { expect, test } from 'vitest';
import { createBank } from '../bank.ts';
import { balanceOf } from '../people/bookings.ts';
import { cardsOf } from './cards/cards.ts';
import { creditTermsOf } from './cards/creditLine.ts';
import { depositBalance } from './deposits/deposits.ts';
import { leasesOf, loansOf } from './lending/loans.ts';
import { Rule, settingsOf } from './saver/savers.ts';
import { addSaver } from './saver/seed.ts';
import { settle } from './settlement.ts';

// Amounts are in cents, and `taken` lists the loan, the lease, the credit card and the saver. Of
// 70_00 the first two take 30_00 each and the card gets the last 10_00. Of 90_50 only 50 cents
// remain after the debts, less than the fixed 1_00, so nothing is saved. Of 95_00 the saver takes
// 1_00 and 4_00 stays.
test.each([
  { left: 20_00, taken: [20_00, 0, 0, 0] },
  { left: 70_00, taken: [30_00, 30_00, 10_00, 0] },
  { left: 90_50, taken: [30_00, 30_00, 30_00, 0] },
  { left: 95_00, taken: [30_00, 30_00, 30_00, 1_00] },
])('of $left cents that arrive, what is due is taken first, and savings last', ({ left, taken }) => {
  const { world } = createBank();
  const { customer, accounts } = world.cast.kadri;
  const { everyday } = accounts;
  const [loan] = loansOf(customer);
  const [lease] = leasesOf(customer);
  const credit = cardsOf(customer).find(
    ({ kind, state }) => kind === 'CREDIT' && state === 'CARD_ACTIVE',
  )?.credit;
  if (!loan || !lease || !credit) throw new Error('Kadri has a loan, a lease and a credit card');
  const saver = addSaver(world, customer, { principalAccount: everyday });
  Object.assign(settingsOf(saver), { rule: Rule.FIXED, fixedCents: 1_00 });
  for (const debtor of [loan, lease, creditTermsOf(credit)]) debtor.debt = 30_00;

  // Read before the money arrives, so that spending exactly this much leaves `left` in the
  // account. Otherwise the old balance could pay the debts as well. Both bookings wait in the
  // ledger until the one call of `settle`.
  const spent = balanceOf(everyday).usable;
  world.ledger.receive({ to: everyday, from: { name: 'Tööandja' }, cents: left });
  world.ledger.transfer({ from: everyday, to: { name: 'Autopood' }, cents: spent });
  settle(world);

  const debts = [loan.debt, lease.debt, creditTermsOf(credit).debt];
  // An undefined debt counts as zero, which means that all 30_00 was taken.
  expect([...debts.map((debt = 0) => 30_00 - debt), depositBalance(saver)]).toEqual(taken);
});
