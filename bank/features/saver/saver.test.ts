// @vitest-environment node

import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import type { InputModifyDeposit } from '../../schema.generated.ts';
import type { Context } from '../../server/context.ts';
import { modify, signAgreement, terminate } from '../deposits/agreements.ts';
import { Rule, saverOf, settingsOf } from './savers.ts';

/** A person who acts for Maret, with Maret's saver and an input that changes nothing in it. */
const actingForMaret = (name: string) => {
  const { world } = createBank({ phoneDelay: 0 });
  const person = world.people.find(({ firstName }) => firstName === name);
  const role = person?.roles.find(({ customer }) => customer.firstName === 'Maret');
  const saver = role && saverOf(role.customer);
  if (!person || !role || !saver) throw new Error(`${name} doesn't act for Maret`);
  const { customer } = role;
  const context: Context = { world, person, role, customer, method: 'SMART_ID', origin: '', deviceId: '' };
  const unchanged = {
    depositId: saver.id,
    depositType: '04',
    digitalSaverRuleType: Rule.ROUNDED,
    immutableHash: saver.hash,
  };
  const signed = (input: InputModifyDeposit) => ({
    ...input,
    signatureContainerId: signAgreement(context, input, false).containerId,
  });
  return { context, saver, unchanged, signed };
};

const fixed = (value: string) => ({
  digitalSaverRuleType: Rule.FIXED,
  digitalSaverFixedAmount: { value, currency: 'EUR' },
});

test('a rule or a link changes only with a signature of that change', () => {
  const { context, saver, unchanged, signed } = actingForMaret('Maret');
  const digitalSaverAccounts = [{ accountNumber: saver.principalAccount.iban, valid: false }];
  const digitalSaverCards = settingsOf(saver).cards.map(({ number }) => ({
    cardNumber: number,
    valid: false,
  }));
  const refused = [
    { ...unchanged, ...fixed('1') },
    { ...unchanged, digitalSaverAccounts },
    { ...signed({ ...unchanged, ...fixed('1') }), ...fixed('100') },
    signed({ ...unchanged, ...fixed('0') }),
    signed({ ...unchanged, digitalSaverAccounts, digitalSaverCards }),
  ];
  for (const input of refused) expect(() => modify(context, input)).toThrow();
  expect(() => terminate(context, { ...unchanged, cancellationType: '1' })).toThrow();

  modify(context, signed({ ...unchanged, ...fixed('1'), digitalSaverAccounts }));
  expect(settingsOf(saver)).toMatchObject({ fixedCents: 100, accounts: [], cards: { length: 1 } });
});

test.each([
  ['Jaanus', 'Norra'],
  ['Liina', 'Reis Islandile'],
])('renaming needs the full deposit right: %s', (name, result) => {
  const { context, saver, unchanged } = actingForMaret(name);
  const rename = () => modify(context, { ...unchanged, depositName: 'Norra' });
  if (result === 'Norra') rename();
  else expect(rename).toThrow();
  expect(saver.name).toBe(result);
});
