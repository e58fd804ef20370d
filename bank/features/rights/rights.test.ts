// @vitest-environment node
import { randomUUID } from 'node:crypto';
import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import { makeIban } from '../../people/iban.ts';
import type { Account, Customer } from '../../people/types.ts';
import { roleFor } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { amount } from '../../server/money.ts';
import { DAY } from '../../server/values.ts';
import { findPerson } from '../../server/world.ts';
import { confirmOrder, executeDueOrders } from '../payments/execution.ts';
import { initiatePayment } from '../payments/initiation.ts';
import { authoritiesOf, noRights, startAndExpireAuthorities } from './authorities.ts';
import { mapLimits } from './limits.ts';
import { ELIISE, HENDRIK, TRIINU } from './seed.ts';

const setUp = () => {
  let time = new Date(2026, 2, 2, 12).getTime();
  const bank = createBank({ now: () => time, phoneDelay: 0 });
  const { world } = bank;

  const actAs = (personalCode: string, customer: Customer) => {
    const person = findPerson(world, personalCode);
    if (!person) throw new Error('Unknown person');
    const role = roleFor(person, customer.number);
    const context: Context = { world, person, customer, role, method: 'SMART_ID', origin: '', deviceId: '' };

    const initiate = (from: Account | undefined, value: string, dueDate?: string) =>
      initiatePayment(context, {
        remitterAccount: { accountNumber: from?.iban },
        beneficiaryAccount: { accountNumber: makeIban('91', 7) },
        beneficiaryName: 'Ann',
        description: 'Rent',
        amount: { value },
        dueDate,
      });
    const confirm = (order: ReturnType<typeof initiate>) => confirmOrder(context, order, () => {});

    /** Sends one field, whose `$input` has the given type. Throws the bank's refusal. */
    const send = async (
      operation: 'query' | 'mutation',
      type: string,
      field: string,
      input: object | null,
    ) => {
      const query = `${operation}($input: ${type}) { result: ${field.replace('(', `(profileCustomerNumber: "${customer.number}", `)} }`;
      const response = await bank.fetch(
        new Request('http://bank/ib/graphql', {
          method: 'POST',
          headers: {
            authorization: `Bearer ${bank.signIn(personalCode).accessToken}`,
            XRequestID: randomUUID(),
            language: 'en',
          },
          body: JSON.stringify({ query, variables: { input } }),
        }),
      );
      const { data, errors } = await response.json();
      if (errors) throw new Error(JSON.stringify(errors));
      return data.result;
    };

    return {
      initiate,
      confirm,
      send,
      pay: (...payment: Parameters<typeof initiate>) => confirm(initiate(...payment)),
    };
  };

  const passDays = (days: number) => {
    time += days * DAY;
    startAndExpireAuthorities(world);
    executeDueOrders(world);
  };

  return { world, actAs, passDays, ...world.cast };
};

test('a person pays within the daily and monthly limit, and only from the granted account', () => {
  const { actAs, passDays, kadri } = setUp();
  const { pay } = actAs(TRIINU, kadri.customer);
  const { everyday } = kadri.accounts;

  expect(() => pay(kadri.customer.accounts[2], '1')).toThrow(/no such account/);
  for (let day = 0; day < 6; day++) {
    pay(everyday, '60');
    expect(() => pay(everyday, '40.01')).toThrow(day < 5 ? /daily/ : /monthly/);
    pay(everyday, '40');
    passDays(1);
  }
  expect(() => pay(everyday, '0.01')).toThrow(/monthly/);
  passDays(30);
  expect(pay(everyday, '100')).toBe(true);
});

test('payments dated ahead do not add up to more than the limit of their day', () => {
  const { actAs, passDays, kadri } = setUp();
  const { initiate, confirm } = actAs(TRIINU, kadri.customer);
  const orders = [1, 2].map(() => {
    const order = initiate(kadri.accounts.everyday, '80', '2026-03-10');
    confirm(order);
    passDays(1);
    return order;
  });
  passDays(6);
  expect(orders.map(({ stage }) => stage)).toEqual(['done', 'failed']);
});

test('the limit of all accounts covers them together', () => {
  const { world, actAs, kadri } = setUp();
  const { pay } = actAs(kadri.person.personalCode, kadri.customer);
  for (const { terms } of authoritiesOf(world, kadri.customer))
    terms.limits = { ...terms.limits, adaily: 10_000 };
  pay(kadri.accounts.everyday, '70');
  expect(() => pay(kadri.customer.accounts[2], '31')).toThrow(/daily/);
});

test('above the own limit a payment takes a second signatory, up to the joint limit', () => {
  const { actAs, rein } = setUp();
  const { weavers } = rein.companies;
  const [account] = weavers.accounts;
  const hendrik = actAs(HENDRIK, weavers);

  expect(hendrik.pay(account, '500')).toBe(true);
  const large = hendrik.initiate(account, '3000');
  expect(hendrik.confirm(large)).toBe(false);
  expect(actAs(rein.person.personalCode, weavers).confirm(large)).toBe(true);
  expect(() => hendrik.pay(account, '2000.01')).toThrow(/daily/);
});

test('an authority starts on its first day and ends after its last', () => {
  const { world, passDays, rein } = setUp();
  const actsForCompany = (code: string) =>
    findPerson(world, code)?.roles.some(({ customer }) => customer === rein.companies.weavers);

  const seen = [11, 1, 578, 1].map((days) => {
    passDays(days);
    return [actsForCompany(TRIINU), actsForCompany(HENDRIK)];
  });
  expect(seen).toEqual([
    [false, true],
    [true, true],
    [true, true],
    [true, false],
  ]);
});

test('a signature counts once, for the record last checked, as it was checked', async () => {
  const { actAs, kadri } = setUp();
  const { send } = actAs(kadri.person.personalCode, kadri.customer);
  const viewer = {
    authorityId: 0,
    immutableHash: '',
    authorizer: { code: kadri.person.personalCode },
    authorized: { code: ELIISE },
    dateOfStart: '2026-03-02',
    rights: { ...noRights, defaultAccountRights: 'READ' },
    limits: mapLimits(() => amount(0)),
    accounts: [],
  };
  const checkAndSign = async () => ({
    ...viewer,
    ...(await send(
      'query',
      'InputAuthority',
      'checkAddCustomerAuthority(authority: $input) { authorityId immutableHash }',
      viewer,
    )),
    ...(await send(
      'mutation',
      'InputAuthority',
      'signIBankContract(customerType: PRIVATE_PERSON, authority: $input) { signatureContainerId: containerId }',
      null,
    )),
  });
  const add = (authority: object) =>
    send('mutation', 'InputAuthority', 'addCustomerAuthority(authority: $input) { state }', authority);

  const eliise = { firstName: 'Eliise', lastName: 'Rand', code: ELIISE, country: 'EE' };
  await send(
    'query',
    'InputAuthorised',
    'checkAuthorisedCustomer(authorised: $input) { authorityId }',
    eliise,
  );
  const earlier = await checkAndSign();
  const last = await checkAndSign();

  await expect(add(earlier)).rejects.toThrow(/in the meantime/);
  await expect(add({ ...last, signatureContainerId: earlier.signatureContainerId })).rejects.toThrow(
    /not been signed/,
  );
  await expect(add({ ...last, rights: { ...noRights, defaultAccountRights: 'WRITE' } })).rejects.toThrow(
    /in the meantime/,
  );
  expect(await add(last)).toEqual({ state: 'AUTHORITY_ACTIVE' });
  await expect(add(last)).rejects.toThrow(/in the meantime/);
});

test.each([
  ['the owner, unsigned', 'Kadri', TRIINU, /not been signed/],
  ['the owner, of herself', 'Kadri', 'Kadri', /cannot change/],
  ['somebody who is no administrator', TRIINU, 'Kadri', /cannot change/],
])('a revocation by %s is refused', async (_, caller, holder, reason) => {
  const { world, actAs, kadri } = setUp();
  const codeOf = (who: string) => (who === 'Kadri' ? kadri.person.personalCode : who);
  const authority = authoritiesOf(world, kadri.customer).find(
    (other) => other.holder.personalCode === codeOf(holder),
  );
  const payload = { authorityId: authority?.id, immutableHash: authority?.hash, signatureContainerId: '' };

  await expect(
    actAs(codeOf(caller), kadri.customer).send(
      'mutation',
      'RevokeAuthorityPayload',
      'revokeCustomerAuthority(revokeAuthorityPayload: $input)',
      payload,
    ),
  ).rejects.toThrow(reason);
  expect(authority?.state).toBe('AUTHORITY_ACTIVE');
});
