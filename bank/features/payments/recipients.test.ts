/*
 * Moves a fresh bank's clock six days ahead, settles its deposits, and gathers what the people's
 * roles would be offered as recent recipients. Recipients whose number starts with EE must then be
 * known to the bank and must still accept money.
 */
import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import { DAY } from '../../server/values.ts';
import { settleDeposits } from '../deposits/lifecycle.ts';
import { requireTakesMore } from '../deposits/payments.ts';
import { describeAccount } from './beneficiaryChecks.ts';
import { recentPayments } from './recipients.ts';

test('every Estonian recipient that is suggested can be paid', () => {
  // The bank reads the time through the closure, so adding to this variable moves its clock.
  let now = Date.now();
  const { world } = createBank({ now: () => now });
  // Helmi's next deposit takes its money, and then no more.
  now += 6 * DAY;
  settleDeposits(world);
  const accounts = world.people
    .flatMap(({ roles }) => roles.flatMap(recentPayments))
    .map(({ counterparty }) => counterparty.iban ?? '')
    .filter((iban) => iban.startsWith('EE'));

  // Without a minimum, an empty list would let both checks below pass without testing anything.
  expect(accounts.length).toBeGreaterThan(10);
  expect(accounts.filter((iban) => !describeAccount(world, iban).bankData)).toEqual([]);
  for (const iban of accounts) expect(() => requireTakesMore(world, iban), iban).not.toThrow();
});
