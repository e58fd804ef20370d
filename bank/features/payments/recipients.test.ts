import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import { describeAccount } from './beneficiaryChecks.ts';
import { recentPayments } from './recipients.ts';

test('every Estonian recipient that is suggested can be paid', () => {
  const { world } = createBank();
  const accounts = world.people
    .flatMap(({ roles }) => roles.flatMap(recentPayments))
    .map(({ counterparty }) => counterparty.iban ?? '')
    .filter((iban) => iban.startsWith('EE'));

  expect(accounts.length).toBeGreaterThan(10);
  expect(accounts.filter((iban) => !describeAccount(world, iban).bankData)).toEqual([]);
});
