// @vitest-environment node

import { graphql } from 'graphql';
import { expect, test } from 'vitest';
import { createBank, schema } from '../../bank.ts';
import { balanceOf } from '../../people/bookings.ts';
import type { InputModifyDeposit } from '../../schema.generated.ts';
import type { Context } from '../../server/context.ts';
import { findPerson } from '../../server/world.ts';
import { initiatePayment } from '../payments/initiation.ts';
import { needsSecondSignatory } from '../payments/orders.ts';
import { ANU, PEETER } from '../payments/signatories.ts';
import { activate, initiate, modify, signAgreement, signDates, terminate } from './agreements.ts';
import { childDeposit } from './childDeposit.ts';
import { depositBalance, depositsOf, State } from './deposits.ts';
import { depositBooking, startDeposit } from './lifecycle.ts';
import { refusals } from './refusals.ts';

/** Helmi, acting for a customer, with that customer's first deposit. Her phone confirms at once. */
const actingFor = (name: string) => {
  const { world } = createBank({ phoneDelay: 0 });
  const person = world.people.find(({ firstName }) => firstName === 'Helmi');
  // One person may act for several customers, so the role is picked by the customer's first name,
  // not by hers.
  const role = person?.roles.find(({ customer }) => customer.firstName === name);
  const [deposit] = role ? depositsOf(role.customer) : [];
  // Stops here with a clear message if the seeded people change, and lets the types below do
  // without undefined.
  if (!person || !role || !deposit) throw new Error(`${name} has no deposit`);
  const context: Context = {
    world,
    person,
    role,
    customer: role.customer,
    method: 'SMART_ID',
    origin: '',
    deviceId: '',
  };
  return { context, deposit };
};

test('a renewal change needs the current hash and a signature of exactly that change, once', () => {
  const { context, deposit } = actingFor('Helmi');
  // By default the change is unsigned and has no name. The type is written '02' because modify
  // compares it with the padded number.
  const change = (automaticProlongation: string, signatureContainerId = '', depositName = '') => ({
    depositId: deposit.id,
    depositType: '02',
    depositName,
    depositAmount: { value: '10000', currency: 'EUR' },
    immutableHash: deposit.hash,
    automaticProlongation,
    signatureContainerId,
  });
  // Signs the same document each time, renewal F without a name, so a change must match exactly
  // that to pass.
  const sign = () => signAgreement(context, change('F'), true).containerId;

  // The four refusals in turn: no signature, a name that the signed document lacks, an outdated
  // hash, and a container signed for an agreement but offered for a termination.
  expect(() => modify(context, change('F'))).toThrow();
  expect(() => modify(context, change('F', sign(), 'Another name'))).toThrow();
  expect(() => modify(context, { ...change('F', sign()), immutableHash: 'old' })).toThrow();
  expect(() => terminate(context, { ...change('F', sign()), cancellationType: '1' })).toThrow();
  // None of the refused attempts has left a trace in the deposit.
  expect(deposit).toMatchObject({ renewal: 'T', state: 2 });

  const containerId = sign();
  modify(context, change('F', containerId));
  // Refused on two counts: the container was used up by the change before, and its document says
  // F, not T.
  expect(() => modify(context, change('T', containerId))).toThrow();
  expect(deposit.renewal).toBe('F');
});

test('a term deposit cannot be opened from a view-only account', () => {
  const { context, deposit } = actingFor('Helmi');
  const { iban } = deposit.principalAccount;
  const open = (right: 'READ' | 'WRITE') => {
    // Replaces the rights on the shared role, so each call to open sees just the right it was
    // given.
    context.role.accountRights = { [iban]: right };
    return initiate(context, {
      depositType: '2',
      depositAmount: { value: '100', currency: 'EUR' },
      principalAccount: iban,
      lengthenPeriod: 12,
      automaticProlongation: 'F',
      activationDate: signDates(context.world)[0],
    });
  };
  // Finding the principal account asks for no particular right; requireMayFund is what demands
  // WRITE for a term deposit.
  expect(() => open('READ')).toThrow();
  expect(open('WRITE').cents).toBe(100_00);
});

test('a deposit begins on the day that was signed', () => {
  const { context, deposit: existing } = actingFor('Helmi');
  const [today, tomorrow] = signDates(context.world);
  const terms = { depositAmount: { value: '100', currency: 'EUR' }, automaticProlongation: 'F' };
  const { id, hash } = initiate(context, {
    ...{ ...terms, depositType: '2', lengthenPeriod: 12, activationDate: today },
    principalAccount: existing.principalAccount.iban,
  });
  // The document is signed for today in each case; only the day asked for at activation varies.
  const begin = (activationDate = '') => {
    const document = { ...terms, depositId: id, activationDate: today };
    const signatureContainerId = signAgreement(context, document, true).containerId;
    return activate(context, { id, immutableHash: hash, signatureContainerId, activationDate });
  };
  // Tomorrow is among the days offered, so readStartDate lets it through. The comparison with the
  // signed day is what refuses it.
  expect(() => begin(tomorrow)).toThrow(/cannot be done/);
  // The refusal left the deposit unsigned, so it can still be concluded with a new signature.
  expect(begin(today)).toBe(true);
});

test('a deposit whose money is missing keeps its terms, and opens by the same signature once it is there', async () => {
  const { context, deposit: existing } = actingFor('Helmi');
  const { world } = context;
  const { principalAccount: from } = existing;
  const [today] = signDates(world);
  const terms = { depositAmount: { value: '100', currency: 'EUR' }, automaticProlongation: 'F' };
  const deposit = initiate(context, {
    ...{ ...terms, depositType: '2', lengthenPeriod: 12, activationDate: today },
    principalAccount: from.iban,
  });
  const cents = balanceOf(from).usable;
  // Emptied only after initiate, which checks the money of a deposit that starts today and would
  // have refused it.
  world.ledger.transfer({ from, to: { name: 'Autopood' }, cents });
  // Signed with T while the deposit was made with F, so the renewal tells whether the signed terms
  // have been applied.
  const document = { ...terms, automaticProlongation: 'T', depositId: deposit.id };
  const variables = {
    id: deposit.id,
    hash: deposit.hash,
    containerId: signAgreement(context, document, true).containerId,
    today,
  };
  // Goes through the schema instead of calling activate, which writes the signed terms and the
  // container id before the money is taken. The checks below show that a failed mutation leaves
  // none of that behind.
  const conclude = async () => {
    const { data, errors } = await graphql({
      schema,
      source: `mutation ($id: String, $hash: String, $containerId: String, $today: Date) {
        initiateDepositActivation(id: $id, immutableHash: $hash, signatureContainerId: $containerId, activationDate: $today)
      }`,
      variableValues: variables,
      contextValue: { ...context, headerCustomer: context.customer.number },
    });
    // Gives either the refusal's text or the mutation's result, so one helper serves both
    // outcomes.
    return errors?.[0]?.message ?? data?.initiateDepositActivation;
  };

  expect(await conclude()).toMatch(/not enough money/);
  expect(deposit).toMatchObject({ state: State.UNSIGNED, renewal: 'F', containerId: '' });
  // Puts back exactly what was taken out, so only the money differs between the two attempts.
  world.ledger.receive({ to: from, from: { name: 'Autopood' }, cents });
  // The variables are unchanged, so the container has to be usable again after the failed attempt.
  expect(await conclude()).toBe(true);
  expect(deposit).toMatchObject({ state: State.ACTIVE, renewal: 'T' });
});

test('one of two signatories concludes no term deposit, nor changes one: it waits for the other', async () => {
  const { world } = createBank({ phoneDelay: 0 });
  // Both contexts share one world and act for the company, but each signs as a person of their
  // own.
  const [anu, peeter] = [ANU, PEETER].map((code) => {
    const person = findPerson(world, code);
    const role = person?.roles.find(({ customer }) => customer.kind === 'COMPANY');
    if (!person || !role) throw new Error('Nobody signs for the company');
    return {
      ...{ world, person, role, customer: role.customer, method: 'SMART_ID', origin: '', deviceId: '' },
    } as const satisfies Context;
  });
  if (!anu || !peeter) throw new Error('The company has two signatories');
  const [account] = anu.customer.accounts;
  const [today] = signDates(world);
  const deposit = initiate(anu, {
    depositType: '2',
    depositAmount: { value: '40000', currency: 'EUR' },
    principalAccount: account?.iban,
    lengthenPeriod: 12,
    automaticProlongation: 'T',
    activationDate: today,
  });
  // Signs and activates in one go. The document names no activation date, so activate goes by the
  // day it is given.
  const conclude = (context: Context, automaticProlongation = 'T') => {
    const document = {
      depositId: deposit.id,
      depositAmount: { value: '40000', currency: 'EUR' },
      automaticProlongation,
    };
    return activate(context, {
      id: deposit.id,
      immutableHash: deposit.hash,
      signatureContainerId: signAgreement(context, document, true).containerId,
      activationDate: today,
    });
  };

  // True although nothing has opened yet: it says that the first signature was accepted.
  expect(conclude(anu)).toBe(true);
  // Already signAgreement refuses here, as takesTwoSignatures finds the person among the signers.
  expect(() => conclude(anu)).toThrow(expect.objectContaining({ texts: refusals.awaitsOther }));
  // No money leaves the company's account before the second signature.
  expect([deposit.state, depositBalance(deposit)]).toEqual([State.UNSIGNED, 0]);
  // Other terms need the first signature again.
  conclude(peeter, 'F');
  expect(deposit.state).toBe(State.UNSIGNED);
  // The F signed just before replaced the T, so that signature counts as the first and this one
  // completes the pair.
  conclude(anu, 'F');
  expect([deposit.state, depositBalance(deposit)]).toEqual([State.ACTIVE, 40_000_00]);

  // The base repeats the renewal now in force, so by itself it changes nothing but the name.
  const change = (changes: InputModifyDeposit) => ({
    ...{ depositId: deposit.id, depositType: '02', immutableHash: deposit.hash, automaticProlongation: 'F' },
    ...{ depositAmount: { value: '40000', currency: 'EUR' }, depositName: 'Varu', ...changes },
  });
  // A name is not a term that needs a signature, so one signatory may change it alone and without
  // a container.
  modify(anu, change({}));
  const refusal = expect.objectContaining({ texts: needsSecondSignatory });
  // A change of terms is refused at signing and at modifying alike, since both go through
  // changesTerms.
  for (const act of [
    () => signAgreement(anu, change({ automaticProlongation: 'T' }), true),
    () => modify(anu, change({ automaticProlongation: 'T' })),
  ])
    expect(act).toThrow(refusal);
  expect(deposit).toMatchObject({ name: 'Varu', renewal: 'F' });
});

// The term deposit takes payments in neither direction. The child's pays out up to 1160.00, so one
// cent more is refused, and so is 1000 in GBP, although the figure is lower. Rows without a
// currency use EUR.
test.each([
  ['Helmi', 'in', '10', refusals.notPossible],
  ['Helmi', 'out', '10', refusals.notPossible],
  ['Mia', 'out', '1160.01', refusals.startingCapital],
  ['Mia', 'out', '1000', refusals.startingCapital, 'GBP'],
  ['Mia', 'out', '1160', undefined],
])("a payment of %s's deposit: %s, %s", (name, direction, value, refusal, currency = 'EUR') => {
  const { context, deposit } = actingFor(name);
  const ends = [deposit.principalAccount, deposit.account].map(({ iban }) => ({
    accountNumber: iban,
    currency: 'EUR',
  }));
  // The ends are listed from principal account to deposit, which is the direction 'in'; reversing
  // them gives a payout.
  const [remitterAccount, beneficiaryAccount] = direction === 'in' ? ends : ends.toReversed();
  const amount = { value, currency };
  const pay = () =>
    initiatePayment(context, {
      remitterAccount,
      beneficiaryAccount,
      amount,
      beneficiaryName: name,
      description: 'Hoius',
    });

  // Only the last row has no refusal, so the expected cents can be a fixed figure.
  if (refusal) expect(pay).toThrow(expect.objectContaining({ texts: refusal }));
  else expect(pay().cents).toBe(1160_00);
});

test('a child gets one starting capital, and the bank takes it back when the deposit ends early', () => {
  const { context, deposit } = actingFor('Mia');
  const { world, person, customer } = context;
  const before = balanceOf(deposit.principalAccount).balance;
  // Starts the signature directly, with the same subject that terminationSubject builds; another
  // cancellation type would not match.
  const { containerId } = world.signatures.start(person, { terminate: deposit.id, cancellationType: '1' });
  terminate(context, {
    depositId: deposit.id,
    immutableHash: deposit.hash,
    cancellationType: '1',
    signatureContainerId: containerId,
  });
  // What arrives is the balance less the starting capital that terminate keeps back.
  expect(balanceOf(deposit.principalAccount).balance - before).toBe(1160_00);
  expect(depositBalance(deposit)).toBe(0);

  // The capital has been given once, so a new deposit is offered without it, even though the first
  // one has ended.
  expect(childDeposit.option(context)?.childDepositBonus?.value).toBe('0.00');
  const next = initiate(context, {
    depositType: '98',
    principalAccount: customer.accounts[0]?.iban,
    activationDate: signDates(world)[0],
  });
  // Started without activate or a signature, as only the money that a start brings matters here:
  // none this time.
  startDeposit(world, next);
  expect(depositBalance(next)).toBe(0);
  const from = { name: 'Helmi Saar', iban: '' };
  // A gift that merely has 'Stardikapital' as its description. It is not taken for the bank's
  // capital, so all 40.00 may be paid out.
  world.ledger.receive({
    to: next.account,
    from,
    cents: 40_00,
    description: 'Stardikapital',
    ...depositBooking,
  });
  expect(childDeposit.largestPayout?.(next)).toBe(40_00);
});
