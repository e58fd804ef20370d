// @vitest-environment node
import { expect, test } from 'vitest';
import { balanceOf } from '../people/bookings.ts';
import type { Customer, Person } from '../people/types.ts';
import { LocalizedError } from './language.ts';
import { defineState } from './state.ts';
import { attempt, transact } from './transaction.ts';
import { createWorld } from './world.ts';

const notesOf = defineState((_: Customer) => ({ list: ['old'], byName: new Map([['a', { size: 1 }]]) }));
const seenOf = defineState((_: Person) => new Set<string>());
const refused = { et: 'Ei', en: 'No', ru: 'Нет' };

test('a refused change leaves everything as it was, also what it has been the first to look at', () => {
  const world = createWorld();
  const { ledger, people } = world;
  const { person, customer, accounts } = world.cast.kadri;
  const { name } = accounts.everyday;
  const before = balanceOf(accounts.everyday);
  const { list, byName } = notesOf(customer);
  const count = people.length;

  const change = () => {
    ledger.transfer({ from: accounts.everyday, to: accounts.rainyDay, cents: 1 });
    ledger.open(customer, { ...accounts.rainyDay, iban: 'EE00' });
    Object.assign(accounts.everyday, { name: 'Other', isNew: true });
    list.push('new');
    byName.set('b', { size: 2 }).set('a', { size: 3 });
    seenOf(person).add('new');
    people.pop();
    throw new LocalizedError(refused);
  };

  expect(attempt(() => transact(world, change))).toEqual({ refusal: refused });
  expect(balanceOf(accounts.everyday)).toEqual(before);
  expect(ledger.movements).toEqual([]);
  expect(ledger.findAccount('EE00')).toBeUndefined();
  expect(accounts.everyday).toMatchObject({ name });
  expect(accounts.everyday).not.toHaveProperty('isNew');
  expect(notesOf(customer)).toEqual({ list: ['old'], byName: new Map([['a', { size: 1 }]]) });
  expect(seenOf(person)).toEqual(new Set());
  expect(people).toHaveLength(count);
});
