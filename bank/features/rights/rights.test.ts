// @vitest-environment node
import { randomUUID } from 'node:crypto';
import { describe, expect, test, vi } from 'vitest';
import { createBank } from '../../bank.ts';
import { makeIban } from '../../people/iban.ts';
import type { Account, Customer, Person } from '../../people/types.ts';
import { roleFor } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { amount } from '../../server/money.ts';
import { DAY } from '../../server/values.ts';
import { findPerson, type World } from '../../server/world.ts';
import { cardsOf } from '../cards/cards.ts';
import { depositsOf } from '../deposits/deposits.ts';
import { confirmOrder, executeDueOrders } from '../payments/execution.ts';
import { initiatePayment } from '../payments/initiation.ts';
import { paymentTermsOf } from '../payments/orders.ts';
import { foreignPayment } from '../payments/pages.ts';
import { ANU, PEETER } from '../payments/signatories.ts';
import { pushSettingsOf } from '../settings/pushSettings.ts';
import { standing } from '../standing/feature.ts';
import { addStandingOrder, standingOrdersOf } from '../standing/standingOrders.ts';
import {
  type Authority,
  authoritiesOf,
  createAuthority,
  noLimits,
  noRights,
  register,
  revoke,
  startAndExpireAuthorities,
  type Terms,
} from './authorities.ts';
import { rights } from './feature.ts';
import { mapLimits } from './limits.ts';
import { ELIISE, HENDRIK, TRIINU } from './seed.ts';

/**
 * Each call builds a bank of its own, so a test can change limits, rights and settings without
 * touching another. The returned helpers either call the server's functions directly with a built
 * context or go through the GraphQL endpoint, and both ways work on the same world.
 */
const setUp = () => {
  // Months count from zero, so this is 2 March 2026, the day from which the due dates in the tests
  // are reckoned. Starting at noon keeps whole-day steps away from midnight, even across a clock
  // change. The bank reads the variable through the closure, so moving it moves the bank's clock.
  let time = new Date(2026, 2, 2, 12).getTime();
  const bank = createBank({ now: () => time, phoneDelay: 0 });
  const { world } = bank;

  // Binds a person to the customer they act for. The role is looked up once, here, and stays in
  // the context for initiate, confirm and payAbroad, whereas send signs in again on each call and
  // so works with the roles that the bank holds at that moment.
  const actAs = (personalCode: string, customer: Customer) => {
    const person = findPerson(world, personalCode);
    if (!person) throw new Error('Unknown person');
    const role = roleFor(person, customer.number);
    const context: Context = { world, person, customer, role, method: 'SMART_ID', origin: '', deviceId: '' };

    // Amounts are strings in euros here, while the limits and amount() count in cents. An
    // undefined account is let through as a missing IBAN, which spares the callers a check on
    // accounts that they pick by index.
    const initiate = (from: Account | undefined, value: string, dueDate?: string) =>
      initiatePayment(context, {
        remitterAccount: { accountNumber: from?.iban },
        beneficiaryAccount: { accountNumber: makeIban('91', 7) },
        beneficiaryName: 'Ann',
        description: 'Rent',
        amount: { value },
        dueDate,
      });
    // The result tells whether the signature was enough: true when the order is fully confirmed,
    // false when it still waits for another signatory. A broken limit throws instead.
    const confirm = (order: ReturnType<typeof initiate>) => confirmOrder(context, order, () => {});

    /** Sends one field, whose `$input` has the given type. Throws the bank's refusal. */
    const send = async (
      operation: 'query' | 'mutation',
      type: string,
      field: string,
      input: object | null,
    ) => {
      // Puts the customer number in as the first argument, so a field must be written with
      // parentheses even when it takes no arguments. For example, "getReservations() { subject }"
      // becomes "getReservations(profileCustomerNumber: "…", ) { subject }", where GraphQL ignores
      // the trailing comma. An empty type leaves out the variable declaration. The alias lets the
      // answer be read as data.result whatever the field is called.
      const query = `${operation}${type && `($input: ${type})`} { result: ${field.replace('(', `(profileCustomerNumber: "${customer.number}", `)} }`;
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
      // GraphQL reports a refusal in the body, not by a failed request. Throwing the errors as
      // JSON text lets a test match the English message with a pattern.
      if (errors) throw new Error(JSON.stringify(errors));
      return data.result;
    };

    // Goes through the three calls that an agreement needs, each passing on what the one before
    // returned: initiating gives the id and hash, signing gives the container id, and confirming
    // sends them all back with the draft. The terms must bring an amount, since the draft has
    // none, and may override any other field.
    const concludeStandingOrder = async (terms: object) => {
      const call = (field: string, input: object) =>
        send('mutation', 'InitiateRegularPaymentAgreement', field, input);
      // The defaults describe a fixed monthly payment whose first day is tomorrow by the test
      // clock. A test that needs another day or frequency overrides just that.
      const draft = {
        remitterAccount: customer.accounts[0]?.iban,
        paymentFrequency: 'MONTHFREQUENCY',
        paymentType: 'RLP_TYPE_FIXED_AMOUNT',
        startDate: '2026-03-03',
        beneficiaryName: 'Ann',
        beneficiaryAccount: makeIban('91', 7),
        description: 'Rent',
        ...terms,
      };
      const argument = '(regularPaymentAgreement: $input)';
      const identity = await call(
        `initiateRegularPaymentAgreement${argument} { agreementId immutableHash }`,
        draft,
      );
      // The alias renames containerId to signatureContainerId, the name under which the
      // confirmation expects it, so the answer can be spread into the next input as it is.
      const signature = await call(
        'signRlpAgreement(rlpAgreement: $input) { signatureContainerId: containerId }',
        { ...draft, ...identity },
      );
      return call(`confirmRegularPaymentAgreement${argument}`, { ...draft, ...identity, ...signature });
    };

    // Calls a step of the foreign payment page directly, without a request. The paying account
    // travels in the query string and is the customer's first one; the form fields carry the rest.
    // The step "signs" comes before signing and "submit" after it, so a test can check that both
    // refuse.
    const payAbroad = (MakseSumma: string, step: 'signs' | 'submit' = 'submit') => {
      const target = new URL(`http://bank/?KontoNumber=${customer.accounts[0]?.iban}`);
      const fields = { SaajaNimi: 'Ann', SaajaKonto: 'US123', MaksePohjus: 'Rent', MakseSumma };
      foreignPayment[step]?.({ ...context, language: 'en', target, page: '' }, fields);
    };

    return {
      concludeStandingOrder,
      payAbroad,
      read: (field: string) => send('query', '', field, null),
      initiate,
      confirm,
      send,
      pay: (...payment: Parameters<typeof initiate>) => confirm(initiate(...payment)),
    };
  };

  // Jumps in one go and then runs the daily work once, on the day of arrival, not once for each
  // day skipped. The order matters to the tests: authorities start and expire first, then due
  // payments are made, then standing orders, so payments take their share of a day's limit before
  // standing orders do.
  const passDays = (days: number) => {
    time += days * DAY;
    startAndExpireAuthorities(world);
    executeDueOrders(world);
    standing.catchUp?.(world);
  };

  return { world, actAs, passDays, ...world.cast };
};

test('a person pays within the daily and monthly limit, and only from the granted account', () => {
  const { actAs, passDays, kadri } = setUp();
  const { pay } = actAs(TRIINU, kadri.customer);
  const { everyday } = kadri.accounts;

  expect(() => pay(kadri.customer.accounts[2], '1')).toThrow(/no such account/);
  // The account's limits are 100 euros a day and 600 a month. Six days of 60 + 40 use up both
  // exactly.
  for (let day = 0; day < 6; day++) {
    pay(everyday, '60');
    // One cent too many: 60 + 40.01 is 100.01. On the first five days only the daily limit is
    // broken. On the sixth the month would reach 500 + 100.01 = 600.01 as well, and then the
    // monthly limit is the one reported.
    expect(() => pay(everyday, '40.01')).toThrow(day < 5 ? /daily/ : /monthly/);
    pay(everyday, '40');
    passDays(1);
  }
  expect(() => pay(everyday, '0.01')).toThrow(/monthly/);
  // The clock goes from 8 March to 7 April, where the payments of early March no longer count and
  // a full day's 100 euros fits again.
  passDays(30);
  expect(pay(everyday, '100')).toBe(true);
});

test.each([
  ['who signed them', false],
  ['who signed them, and has been removed since', true],
])('future-dated payments stay within the lowered limit of %s, on their own day', (_, isRemoved) => {
  const { world, actAs, passDays, kadri } = setUp();
  const { initiate, confirm } = actAs(TRIINU, kadri.customer);
  const { everyday } = kadri.accounts;
  // The two orders are signed on 2 and 3 March but share the due date 10 March. Together they take
  // 80 of the 100 euros allowed when they were signed, so both confirmations pass.
  const orders = [1, 2].map(() => {
    const order = initiate(everyday, '40', '2026-03-10');
    confirm(order);
    passDays(1);
    return order;
  });
  for (const authority of authoritiesOf(world, kadri.customer)) {
    if (authority.holder.personalCode !== TRIINU) continue;
    // The limit is lowered in place to 50 euros, after signing. In the second case the authority
    // is then revoked, and the lowered limit must still bind what its holder has signed.
    Object.assign(authority.terms.special[everyday.iban]?.limits ?? {}, { adaily: 50_00 });
    if (isRemoved) revoke(world, authority);
  }
  // From 4 March this reaches the due date. The first 40 euros fit into 50; the second would make
  // 80, so that order fails.
  passDays(6);
  expect(orders.map(({ stage }) => stage)).toEqual(['done', 'failed']);
});

test('a payment for a later day counts on that day too, from its confirmation on', () => {
  const { actAs, passDays, kadri, rein } = setUp();
  const { weavers } = rein.companies;
  const [account] = weavers.accounts;
  const hendrik = actAs(HENDRIK, weavers);
  const triinu = actAs(TRIINU, kadri.customer);
  const { everyday } = kadri.accounts;
  // Reserves 80 of Triinu's 100 euros and 400 of Hendrik's 500 on 5 March, three days ahead.
  triinu.pay(everyday, '80', '2026-03-05');
  expect(hendrik.pay(account, '400', '2026-03-05')).toBe(true);

  passDays(1);
  // 80 + 80 is 160 euros on 5 March, although nothing has been booked yet. She has no joint limit
  // to fall back on, so this throws, where Hendrik's order merely waits.
  expect(() => triinu.pay(everyday, '80', '2026-03-05')).toThrow(/daily/);
  // Above his own limit, a second signatory is asked for.
  expect(hendrik.pay(account, '400', '2026-03-05')).toBe(false);
  // The reservation belongs to 5 March, so the limit of today, 3 March, still has room for 400.
  expect(hendrik.pay(account, '400')).toBe(true);

  passDays(2);
  // The order of 2 March has now been carried out on its due day, and 400 + 400 would be above his
  // 500.
  expect(hendrik.pay(account, '400')).toBe(false);
  // Of his four attempts, the two that returned true are booked, one on 3 and one on 5 March.
  // Those waiting for a second signature have moved no money.
  expect(account?.bookings.filter(({ cents }) => cents === -400_00)).toHaveLength(2);
});

test('a payment for a later day leaves room for the standing orders of that day', async () => {
  const { actAs, passDays, rein } = setUp();
  const { weavers } = rein.companies;
  const [account] = weavers.accounts;
  const hendrik = actAs(HENDRIK, weavers);
  // 30,000 cents are 300 euros, which leaves 200 of his 500 on 5 March.
  await hendrik.concludeStandingOrder({ amount: amount(30_000), startDate: '2026-03-05' });

  expect(hendrik.pay(account, '200', '2026-03-05')).toBe(true);
  // Above his own limit, a second signatory is asked for.
  expect(hendrik.pay(account, '200.01', '2026-03-05')).toBe(false);
  // The standing order is monthly and does not fall due on 6 March, so the amount that was too
  // much for the day before fits here.
  expect(hendrik.pay(account, '200.01', '2026-03-06')).toBe(true);
  passDays(3);
  // On 5 March the payment is booked ahead of the standing order, in the order in which passDays
  // runs them. Together they fill the 500 euros exactly, so neither crowds out the other.
  const paid = account?.bookings.slice(-2).map(({ cents }) => cents);
  expect(paid).toEqual([-200_00, -300_00]);
});

test('a standing order leaves room for the payments that its signatory has signed for its days', async () => {
  const { actAs, rein } = setUp();
  const { weavers } = rein.companies;
  const hendrik = actAs(HENDRIK, weavers);
  expect(hendrik.pay(weavers.accounts[0], '400', '2026-03-05')).toBe(true);
  // 10,001 cents on top of the 400 euros signed for 5 March would be 500.01, one cent above his
  // daily limit. One day later the same order meets no other payment and is accepted.
  const terms = { amount: amount(10_001) };
  await expect(hendrik.concludeStandingOrder({ ...terms, startDate: '2026-03-05' })).rejects.toThrow(/limit/);
  await hendrik.concludeStandingOrder({ ...terms, startDate: '2026-03-06' });
});

test('who may pay more alone than together confirms what another has signed', () => {
  const { actAs, rein } = setUp();
  const { weavers } = rein.companies;
  const hendrik = actAs(HENDRIK, weavers);
  // Each of the first four is above Hendrik's own 500 euros but within the joint 5000. The last,
  // of 1 euro, is left unsigned by him, to be confirmed by the other signatory alone.
  const orders = ['2000', '2000', '2000', '4000', '1'].map((value) =>
    hendrik.initiate(weavers.accounts[0], value),
  );
  for (const order of orders.slice(0, 4)) expect(hendrik.confirm(order)).toBe(false);

  const { confirm } = actAs(rein.person.personalCode, weavers);
  // The five orders come to 10,001 euros, about twice the joint limit, so they can pass only
  // because the second person's own limit is higher. That limit still ends somewhere: a further
  // 9000 on the same day is refused.
  for (const order of orders) expect(confirm(order)).toBe(true);
  expect(() => actAs(rein.person.personalCode, weavers).pay(weavers.accounts[0], '9000')).toThrow(/daily/);
});

test('the limit of all accounts covers them together', () => {
  const { world, actAs, kadri } = setUp();
  const { pay } = actAs(kadri.person.personalCode, kadri.customer);
  // Assigns a new object instead of writing into the old one, since seeding hands out the shared
  // noLimits object as a default and a change inside it could reach other authorities.
  for (const { terms } of authoritiesOf(world, kadri.customer))
    terms.limits = { ...terms.limits, adaily: 10_000 };
  pay(kadri.accounts.everyday, '70');
  // 70 + 31 is 101 euros against a limit of 100. Neither account goes over it alone, so the
  // refusal shows that they are added up.
  expect(() => pay(kadri.customer.accounts[2], '31')).toThrow(/daily/);
});

test('above the personal limit a payment needs a second signatory, up to the joint limit', () => {
  const { actAs, rein } = setUp();
  const { weavers } = rein.companies;
  const [account] = weavers.accounts;
  const hendrik = actAs(HENDRIK, weavers);

  expect(hendrik.pay(account, '500')).toBe(true);
  // Too much for Hendrik's own 500 euros but within the joint 5000, so his signature leaves the
  // order waiting and the second one completes it.
  const large = hendrik.initiate(account, '3000');
  expect(hendrik.confirm(large)).toBe(false);
  expect(actAs(rein.person.personalCode, weavers).confirm(large)).toBe(true);
  // The 3000 signed together leaves 2000 of the joint limit. One cent more cannot be helped by
  // another signature, so it throws instead of returning false.
  expect(() => hendrik.pay(account, '2000.01')).toThrow(/daily/);
});

test.each([true, false])('the second signatory is notified as they have set it: %s', (isOn) => {
  const { world, actAs, rein } = setUp();
  const { weavers } = rein.companies;
  const hendrik = actAs(HENDRIK, weavers);
  // The spy records the calls and still lets them through to the real function.
  const notify = vi.spyOn(world.push, 'notify');
  pushSettingsOf(roleFor(rein.person, weavers.number)).notifiesUnconfirmed = isOn;

  hendrik.confirm(hendrik.initiate(weavers.accounts[0], '3000'));
  // Formatted amounts can contain no-break spaces, which an ordinary space would not match but \s
  // does.
  const body = expect.stringMatching(/^Kaasik ja Pojad OÜ: 3\s000,00\sEUR$/);
  const told = [rein.person, expect.objectContaining({ body })];
  // Comparing the whole list of calls also proves that nobody else was told, the first signatory
  // included.
  expect(notify.mock.calls).toEqual(isOn ? [told] : []);
});

test('an authority starts on its first day and ends after its last', () => {
  const { world, passDays, rein } = setUp();
  const actsForCompany = (code: string) =>
    findPerson(world, code)?.roles.some(({ customer }) => customer === rein.companies.weavers);

  // The steps add up to days 11, 12, 590 and 591. Triinu's authority for the company starts on day
  // 12, and Hendrik's ends with day 590, so each edge is tested on both sides.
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

type Send = ReturnType<ReturnType<typeof setUp>['actAs']>['send'];

/** A draft of rights for Eliise, whom the bank has checked. */
const draftAuthority = async (send: Send, rights: Partial<typeof noRights>) => {
  const eliise = { firstName: 'Eliise', lastName: 'Rand', code: ELIISE, country: 'EE' };
  const checked = 'checkAuthorisedCustomer(authorised: $input) { authorityId }';
  // The person has to be checked before an authority for them is drafted, so this call comes
  // first.
  await send('query', 'InputAuthorised', checked, eliise);
  const draft = {
    authorityId: 0,
    immutableHash: '',
    authorizer: { code: '' },
    authorized: { code: ELIISE },
    dateOfStart: '2026-03-02',
    rights: { ...noRights, ...rights },
    limits: mapLimits(() => amount(0)),
    accounts: [],
  };
  // The spreads are evaluated from top to bottom: validation returns the id and hash that replace
  // the draft's blanks, and only then is the signature made. The signing call carries no authority
  // of its own; it signs what was validated last, which is why the two must not change places.
  const checkAndSign = async (customerType = 'PRIVATE_PERSON') => ({
    ...draft,
    ...(await send(
      'query',
      'InputAuthority',
      'checkAddCustomerAuthority(authority: $input) { authorityId immutableHash }',
      draft,
    )),
    ...(await send(
      'mutation',
      'InputAuthority',
      `signIBankContract(customerType: ${customerType}, authority: $input) { signatureContainerId: containerId }`,
      null,
    )),
  });
  const add = (authority: object) =>
    send('mutation', 'InputAuthority', 'addCustomerAuthority(authority: $input) { state }', authority);
  return { draft, checkAndSign, add };
};

test('a signature is valid once, and only for the last validated record, unchanged', async () => {
  const { actAs, kadri } = setUp();
  const { send } = actAs(kadri.person.personalCode, kadri.customer);
  const { draft, checkAndSign, add } = await draftAuthority(send, { defaultAccountRights: 'READ' });
  const check = (changes: object) =>
    send('query', 'InputAuthority', 'checkAddCustomerAuthority(authority: $input) { state }', {
      ...draft,
      ...changes,
    });
  // The cash deposit right is not one that this private customer can give, so validation already
  // turns it down.
  await expect(check({ rights: { ...draft.rights, cashDepositRight: true } })).rejects.toThrow(
    /cannot change/,
  );
  const mistyped = { ...draft.limits, adaily: { value: '', currency: 'EUR' } };
  await expect(check({ limits: mistyped })).rejects.toThrow(/amount is not valid/);
  // Validating and signing twice leaves two complete sets, of which only the second is current.
  // Mixing parts of them below tests the record and the signature separately.
  const earlier = await checkAndSign();
  const last = await checkAndSign();

  await expect(add(earlier)).rejects.toThrow(/in the meantime/);
  await expect(add({ ...last, signatureContainerId: earlier.signatureContainerId })).rejects.toThrow(
    /not been signed/,
  );
  await expect(add({ ...last, rights: { ...noRights, defaultAccountRights: 'WRITE' } })).rejects.toThrow(
    /in the meantime/,
  );
  // The three refusals before this have not used up the signature. Only the success does, so
  // repeating the same call is refused.
  expect(await add(last)).toEqual({ state: 'AUTHORITY_ACTIVE' });
  await expect(add(last)).rejects.toThrow(/in the meantime/);
});

test('one of two signatories appoints nobody until the other has approved it', async () => {
  const { world, actAs } = setUp();
  const [anu, peeter, eliise] = [ANU, PEETER, ELIISE].map((code) => findPerson(world, code));
  const company = anu?.roles.find(({ customer }) => customer.kind === 'COMPANY')?.customer;
  if (!anu || !peeter || !company) throw new Error('Nobody signs for the company');
  const { checkAndSign, add } = await draftAuthority(actAs(ANU, company).send, {
    defaultAccountRights: 'WRITE',
  });
  // Runs the event by which a person approves waiting authorities at the bank, in the name of the
  // given signatory.
  const approve = (person: Person) =>
    rights.events?.['authorities-approved']?.run({ world, person, cents: 0 });
  // Looks through the roles afresh on each call, since the company joins them only when the
  // authority takes effect.
  const mayAct = () => eliise?.roles.some(({ customer }) => customer === company);

  expect(await add(await checkAndSign('COMPANY'))).toEqual({ state: 'AUTHORITY_NEEDCONFIRM' });
  // The first signatory's own approval adds nothing to the signature already given; the rights
  // wait for the other one.
  approve(anu);
  expect(mayAct()).toBe(false);
  approve(peeter);
  expect(mayAct()).toBe(true);
});

test.each([
  ['the owner, unsigned', 'Kadri', TRIINU, /not been signed/],
  ['the owner, of herself', 'Kadri', 'Kadri', /cannot change/],
  ['somebody who is no administrator', TRIINU, 'Kadri', /cannot change/],
])('a revocation by %s is refused', async (_, caller, holder, reason) => {
  const { world, actAs, kadri } = setUp();
  // The table is written before a bank exists, so the owner's code is filled in only here.
  const codeOf = (who: string) => (who === 'Kadri' ? kadri.person.personalCode : who);
  const authority = authoritiesOf(world, kadri.customer).find(
    (other) => other.holder.personalCode === codeOf(holder),
  );
  // The id and hash are the current ones, which rules out a refusal for outdated rights. The
  // payload is the same in each case, so the differing reasons show that the right to change is
  // checked ahead of the signature.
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

test('no standing order pays into a term deposit, which would keep the money until it ends', async () => {
  const { actAs, kadri } = setUp();
  const [deposit] = depositsOf(kadri.customer);
  const { concludeStandingOrder } = actAs(kadri.person.personalCode, kadri.customer);
  const terms = { amount: amount(5000), beneficiaryAccount: deposit?.account.iban };
  await expect(concludeStandingOrder(terms)).rejects.toThrow(/cannot be done with this deposit/);
});

test('a standing order cannot bypass the limits', async () => {
  const { actAs, passDays, rein } = setUp();
  const { weavers } = rein.companies;
  const { concludeStandingOrder, pay } = actAs(HENDRIK, weavers);

  // 500.01 euros against a daily limit of 500. The next attempt passes on whatever exceeds a
  // balance, so its amount has no upper bound and it is refused too.
  await expect(concludeStandingOrder({ amount: amount(50_001) })).rejects.toThrow(/daily limit/);
  await expect(
    concludeStandingOrder({ amount: amount(0), paymentType: 'RLP_TYPE_ABOVE_AMOUNT' }),
  ).rejects.toThrow(/daily limit/);

  // This takes 300 euros of 3 March. A daily order of 200.01 from the same day would make 500.01
  // and is refused, but a monthly one starting on 4 March never shares that day with it.
  await concludeStandingOrder({ amount: amount(30_000) });
  await expect(
    concludeStandingOrder({ amount: amount(20_001), paymentFrequency: 'DAYFREQUENCY' }),
  ).rejects.toThrow(/daily limit/);
  await concludeStandingOrder({ amount: amount(20_001), startDate: '2026-03-04' });
  passDays(1);
  // The first standing order has just paid 300 euros, so the payment would bring the day to 500.01
  // and has to wait for a second signature.
  expect(pay(weavers.accounts[0], '200.01')).toBe(false);

  // With two signatures required for the company, a standing order of even one cent is refused,
  // because concluding one takes a single signature.
  paymentTermsOf(weavers).signaturesNeeded = 2;
  await expect(
    actAs(rein.person.personalCode, weavers).concludeStandingOrder({
      amount: amount(1),
      startDate: '2026-03-04',
    }),
  ).rejects.toThrow(/two signatories/);
});

test("nor does a child's, by which their parents' limits would be worth nothing", async () => {
  const { actAs, world } = setUp();
  const oskar = world.people.find(({ firstName }) => firstName === 'Oskar');
  const [role] = oskar?.roles ?? [];
  if (!oskar || !role) throw new Error('Oskar is missing');
  const authority = authoritiesOf(world, role.customer).find((other) => other.role === role);
  // Limits of 20 euros a day and 40 a month. An order for 20.01 is refused, while 15 euros passes.
  Object.assign(authority?.terms.limits ?? {}, { adaily: 2000, amonthly: 4000 });
  const { concludeStandingOrder } = actAs(oskar.personalCode, role.customer);
  await expect(concludeStandingOrder({ amount: amount(2001) })).rejects.toThrow(/daily limit/);
  await concludeStandingOrder({ amount: amount(1500) });
});

describe('what a representative has signed outlasts their rights, within the limits that they had', () => {
  // Registers a successor that keeps the holder and role and differs only in the given terms. A
  // right is thus narrowed by replacing the authority, not by editing it.
  const narrow = (world: World, authority: Authority, change: Partial<Terms>) =>
    register(
      world,
      createAuthority(world, { ...authority, replaces: authority, terms: { ...authority.terms, ...change } }),
    );

  test.each<[string, (world: World, authority: Authority, account: Account) => void]>([
    ['ended', revoke],
    [
      'lowered for all accounts',
      (world, authority) =>
        narrow(world, authority, { rights: { ...authority.terms.rights, defaultAccountRights: 'READ' } }),
    ],
    [
      'lowered for the account',
      (world, authority, { iban }) =>
        narrow(world, authority, { special: { [iban]: { right: 'READ', limits: noLimits } } }),
    ],
  ])('%s', async (_, endRight) => {
    const { world, actAs, passDays, rein } = setUp();
    const { weavers } = rein.companies;
    const { concludeStandingOrder, pay } = actAs(HENDRIK, weavers);
    const [account] = weavers.accounts;
    const daily = { amount: amount(30_000), paymentFrequency: 'DAYFREQUENCY' };
    const [authority] = authoritiesOf(world, weavers).filter(({ holder }) => holder.personalCode === HENDRIK);
    if (!account || !authority) throw new Error('Hendrik pays for nobody');

    // Both fall on 3 March: 300 euros by the standing order and 200 by the payment fill the daily
    // 500 exactly.
    await concludeStandingOrder({ ...daily, description: 'Valid' });
    pay(account, '200', '2026-03-03');
    // Signed before the bank added them up.
    const [valid] = standingOrdersOf(weavers).slice(-1);
    // Added directly, past the check made on conclusion, which would have refused them. They carry
    // over limitedBy, so at payment time they count against the same signatory's limit.
    for (const description of ['Second', 'Third'])
      if (valid)
        addStandingOrder(world, weavers, { ...valid.terms, description }).limitedBy = valid.limitedBy;
    // The rights end on 2 March, before anything has been paid, so what follows is carried out
    // without them.
    endRight(world, authority, account);
    passDays(1);

    const paid = account.bookings.filter(({ time }) => time === world.now());
    // The payment and the first standing order use up 500 euros. The other two would bring the day
    // to 800 and 1100, so they are left out.
    expect(paid.map(({ description }) => description)).toEqual(['Rent', 'Valid']);
  });
});

test('an e-invoice agreement of an authorised person needs a limit within their own', async () => {
  const { actAs, rein } = setUp();
  const { weavers } = rein.companies;
  const initiate = (cents: number) =>
    actAs(HENDRIK, weavers).send(
      'mutation',
      'InitiateEBillAgreement',
      'initiateEBillAgreement(eBillAgreement: $input) { scId }',
      {
        scId: 101,
        serviceId: '123456',
        remitterAccount: weavers.accounts[0]?.iban,
        paymentDayType: 'EBA_PAYMENTDAY_DUEDATE',
        agreementLimit: amount(cents),
      },
    );

  // An agreement without a real limit could take any sum, so zero is refused. Exactly 500 euros,
  // the person's whole daily limit, is accepted.
  await expect(initiate(0)).rejects.toThrow(/daily limit/);
  expect(await initiate(50_000)).toEqual({ scId: 101 });
});

test('a foreign payment is checked and counted against the personal limit', () => {
  const { actAs, rein } = setUp();
  const { payAbroad } = actAs(HENDRIK, rein.companies.weavers);
  payAbroad('400');
  // Nobody signs what is refused afterwards.
  expect(() => payAbroad('100.01', 'signs')).toThrow(/two signatories/);
  expect(() => payAbroad('100.01')).toThrow(/two signatories/);
});

test.each([['getReservations() { subject }'], ['getPredefinedPayments() { name }']])(
  '%s returns nothing for an account that the person may not view',
  async (field) => {
    const { world, actAs, kadri } = setUp();
    const { read } = actAs(TRIINU, kadri.customer);
    expect(await read(field)).not.toBeNull();
    const role = findPerson(world, TRIINU)?.roles.find(({ customer }) => customer === kadri.customer);
    // Replaces the rights per account, so that the everyday account drops out and only another one
    // stays visible. The role is changed in the world itself, because read signs in anew. The
    // answer is then null and not an error, which would have made read throw.
    if (role) role.accountRights = { [kadri.accounts.rainyDay.iban]: 'READ' };
    expect(await read(field)).toBeNull();
  },
);

test('the deposit right does not allow drawing on a credit line', () => {
  const { world, actAs, kadri } = setUp();
  const { initiate } = actAs(TRIINU, kadri.customer);
  const role = findPerson(world, TRIINU)?.roles.find(({ customer }) => customer === kadri.customer);
  if (role) role.rights.depositAgreement = 'WRITE';
  const line = cardsOf(kadri.customer).find(({ kind }) => kind === 'CREDIT')?.credit;
  // The refusal comes at initiation, before there is anything to sign. A right to deposits must
  // not open the other accounts that a customer has, such as the credit of a card.
  expect(() => initiate(line, '10')).toThrow(/no right/);
});
