// @vitest-environment node
// What somebody with a valid token may not do.
import { describe, expect, test } from 'vitest';
import { createBank } from './bank.ts';
import { cardsOf, changeCard, hashOf } from './features/cards/cards.ts';
import { depositBalance, depositsOf } from './features/deposits/deposits.ts';
import { creditOf } from './features/lending/cases.ts';
import { isCardPayment } from './features/marketing/donations.ts';
import { depositsPage } from './features/marketing/pages.ts';
import { countBankCards } from './features/marketing/partners.ts';
import { aliasesOf, readAliasCode } from './features/payments/aliases.ts';
import { savedPaymentsOf } from './features/payments/savedPayments.ts';
import { withCheckDigit } from './identity/personalCode.ts';
import { balanceOf } from './people/bookings.ts';
import { makeIban } from './people/iban.ts';
import { accountant, boardMember, outsider } from './people/roles.ts';
import type { Account, Customer, Person, Role } from './people/types.ts';
import { roleFor } from './server/access.ts';

/**
 * Builds a fresh bank for each test, so roles, cards and balances can be changed at will without
 * touching other tests. The clock stands still at noon on 20 March 2026 (months count from 0, so 2
 * is March); the dates sent below, such as 2026-03-25, are chosen to fit it.
 */
const setUp = () => {
  const bank = createBank({ now: () => new Date(2026, 2, 20, 12).getTime(), phoneDelay: 0 });

  /** Sends one field, with arguments by type: `{ 'id: String': '7' }`. Returns its result, or the refusal. */
  const actAs =
    (person: Person, { number }: Customer) =>
    async (
      operation: 'query' | 'mutation',
      field: string,
      args: Record<string, unknown> = {},
      fields = '',
    ) => {
      // Splits 'id: String' into the name and ' String'. The pairs stay in key order, the same
      // order in which Object.values yields the values, so the index further down joins each value
      // to its name. A second colon in a key would cut the type short.
      const names = Object.keys(args).map((argument) => argument.split(':'));
      const declared = names.map(([name, type]) => `$${name}: ${type}`).join(' ');
      const passed = names.map(([name]) => `${name}: $${name}`).join(' ');
      // GraphQL allows no empty parentheses, so both lists vanish together with their brackets
      // when there are no arguments. The alias 'result' lets the answer be read in the same way
      // whatever field was asked for.
      const query = `${operation} ${declared && `(${declared})`} { result: ${field} ${passed && `(${passed})`} ${fields} }`;
      // Each call signs the person in anew, and the customer travels separately in a header. That
      // is how a test lets somebody with a valid token of their own ask about a customer of
      // someone else.
      const response = await bank.fetch(
        new Request('http://bank/ib/graphql', {
          method: 'POST',
          headers: {
            authorization: `Bearer ${bank.signIn(person.personalCode).accessToken}`,
            ProfileCustomerNumber: number,
            language: 'en',
          },
          body: JSON.stringify({
            query,
            variables: Object.fromEntries(
              Object.values(args).map((value, index) => [names[index]?.[0], value]),
            ),
          }),
        }),
      );
      const { data, errors } = await response.json();
      // Just the first error's message is kept. A field that resolves to null without an error
      // comes back as plain null, so tests can tell a refusal from data that is silently withheld.
      return errors ? { refusal: errors[0].message } : data.result;
    };

  return { bank, actAs, ...bank.world.cast };
};

test('who may only look changes nothing of the customer’s, and sees no share options', async () => {
  const { actAs, kadri, rein } = setUp();
  // Roles are changed directly in the bank's world, and the requests that follow see them. With no
  // rights passed as a second argument, the role is accountant's default one, which may look but
  // not change.
  rein.person.roles.push(accountant(kadri.customer));
  // Two different saved payments are taken, one to modify and one to delete, with their hashes
  // read before anything changes. Using the same one for both would let the modification make the
  // hash sent with the deletion out of date.
  const [first, second] = savedPaymentsOf(kadri.customer).map(({ id, immutableHash }) => ({
    id,
    immutableHash,
  }));
  const { everyday, rainyDay } = kadri.accounts;
  const to = { accountNumber: makeIban('91', 7) };
  const template = {
    ...{ remitterAccount: { accountNumber: everyday.iban }, beneficiaryAccount: to, beneficiaryName: 'Ann' },
    ...{ amount: { value: '5', currency: 'EUR' }, name: 'Rent', description: 'Rent' },
  };
  const named = { accountNumber: rainyDay.iban, accountName: 'Mine' };
  const changes: [string, object][] = [
    ['modifyAccountName', { 'modifyAccountNameInput: ModifyAccountNameInput': named }],
    ['setProfileData', { 'accountNumber: String': rainyDay.iban, 'currency: String': 'EUR' }],
    ['addPredefinedPayment', { 'predefinedPayment: InputPayment': template }],
    ['modifyPredefinedPayment', { 'predefinedPayment: InputPayment': { ...template, ...first } }],
    ['deletePredefinedPayment', { 'predefinedPayment: InputPayment': second }],
    ['updateConsents', { 'consents: ConsentsInput': { consentGroup: false } }],
  ];

  for (const [field, args] of changes) {
    // Both people send the same arguments, the viewer first. The owner's success afterwards shows
    // that the viewer was refused for lack of a right and not because of a malformed request, so a
    // new entry in the list has to be one that the owner can carry out.
    const [viewer, owner] = [rein.person, kadri.person].map((person) => actAs(person, kadri.customer));
    expect(await viewer?.('mutation', field, { ...args }), field).toEqual({
      refusal: expect.stringMatching(/no right/),
    });
    // A mutation may answer with a plain value or null, on which toHaveProperty can't be relied.
    // Object() turns null into an empty object and wraps a boolean or string, so the check works
    // for whatever a field returns.
    expect(Object(await owner?.('mutation', field, { ...args })), field).not.toHaveProperty('refusal');
  }
  const optionsFor = async (person: Person) =>
    (await actAs(person, kadri.customer)('query', 'getProfileData', {}, '{ options { optionCount } }'))
      .options;
  expect(await optionsFor(rein.person)).toBeNull();
  expect(await optionsFor(kadri.person)).not.toBeNull();
});

test('the account that one person starts from stays their own choice', async () => {
  const { actAs, kadri, rein } = setUp();
  rein.person.roles.push(boardMember(kadri.customer));
  // The first account is skipped, so that neither person chooses the one most likely to be the
  // default already.
  const [, dollars, rainyDay] = kadri.customer.accounts;
  const choose = (person: Person, { iban, currency }: Account) =>
    actAs(person, kadri.customer)('mutation', 'setProfileData', {
      'accountNumber: String': iban,
      'currency: String': currency,
    });
  // Collects every account marked as default instead of the first one found, so the comparison
  // below also fails if a person ends up with two defaults or none.
  const defaultFor = async (person: Person) => {
    const { accounts } = await actAs(person, kadri.customer)(
      'query',
      'getProfileData',
      {},
      '{ accounts { accountNumber isDefault } }',
    );
    return accounts.flatMap((account: { accountNumber: string; isDefault: boolean }) =>
      account.isDefault ? account.accountNumber : [],
    );
  };
  if (!dollars || !rainyDay) throw new Error('Kadri lacks an account');
  // Both choices are made before either is read back. If the choice were kept with the customer,
  // Rein's dollars would have replaced Kadri's rainy day account and the first list would be
  // wrong.
  await choose(kadri.person, rainyDay);
  await choose(rein.person, dollars);
  expect([await defaultFor(kadri.person), await defaultFor(rein.person)]).toEqual([
    [rainyDay.iban],
    [dollars.iban],
  ]);
});

test('whoever acts for a customer without any right learns nothing of their money or address', async () => {
  const { bank, actAs, rein } = setUp();
  const tiit = bank.world.cast.tiit.customer;
  rein.person.roles.push(outsider(tiit));
  // From an account that has been closed.
  savedPaymentsOf(tiit).push(...savedPaymentsOf(bank.world.cast.kadri.customer));
  // The customer is Tiit but the person is Rein, whose role there is an outsider's. The answers
  // below are withheld data, not refusals: the request as a whole succeeds.
  const ask = (field: string, fields: string) => actAs(rein.person, tiit)('query', field, {}, fields);

  // Kadri's saved payments have just been added to Tiit's, so null here can't be mistaken for a
  // customer who simply has none.
  expect(await ask('getPredefinedPayments', '{ name }')).toBeNull();
  expect(await ask('getProfileData', '{ hasDebts customerAddress { place } }')).toEqual({
    hasDebts: false,
    customerAddress: null,
  });
  expect(await ask('getAdditionalProfileData', '{ crmCustomerContacts { contactEmail } }')).toEqual({
    crmCustomerContacts: null,
  });
});

test('a card contract covers only the limits that it names', async () => {
  const { actAs, kadri } = setUp();
  const card = cardsOf(kadri.customer).find(({ kind, state }) => kind === 'DEBIT' && state === 'CARD_ACTIVE');
  if (!card) throw new Error('Kadri has no debit card');
  const send = actAs(kadri.person, kadri.customer);
  const euros = (value: string, currency = 'EUR') => ({ value, currency });
  // What is signed and what is then changed are passed separately, so that they can differ. The
  // result is the answer of modifyCard: a refusal at signing would merely leave containerId
  // undefined, which JSON leaves out of the second request. The hash is computed after signing,
  // just before it is sent.
  const modify = async (signed: object, changed: object) => {
    const contract = { 'debitCardContract: DebitCardContract': { cardNumber: card.number, ...signed } };
    const { containerId } = await send('mutation', 'signDebitCardContract', contract, '{ containerId }');
    return send('mutation', 'modifyCard', {
      'card: ModifyCard': {
        cardNumber: card.number,
        immutableHash: hashOf(card),
        signatureContainerId: containerId,
        ...changed,
      },
    });
  };
  const notSigned = { refusal: expect.stringMatching(/not been signed/) };

  expect(await modify({}, { dailyPaymentLimit: euros('4999') })).toEqual(notSigned);
  // The limit matches its contract, but the contactless setting was never part of it. One unsigned
  // change is enough to have the whole request refused.
  expect(
    await modify(
      { dailyPaymentLimit: euros('4999') },
      { dailyPaymentLimit: euros('4999'), isContactless: false },
    ),
  ).toEqual(notSigned);
  // The same figure in yen must not stand for a contract in euros: 4999 JPY is a far smaller sum
  // than 4999 EUR.
  expect(
    await modify({ dailyPaymentLimit: euros('4999', 'JPY') }, { dailyPaymentLimit: euros('4999') }),
  ).toEqual({ refusal: expect.stringMatching(/amount/) });
  // The expected hash is computed after the awaited change, so it is that of the card with its new
  // limit. This works because the argument of toBe is evaluated after that of expect.
  expect(await modify({ dailyPaymentLimit: euros('4999') }, { dailyPaymentLimit: euros('4999') })).toBe(
    hashOf(card),
  );
  // Limits are held in cents, so '4999' euros becomes 499900.
  expect(card.limits.dailyPayment).toBe(4999_00);
});

test('an amount counts in its own currency, or is refused', async () => {
  const { actAs, kadri } = setUp();
  const initiate = (currency: string) =>
    actAs(kadri.person, kadri.customer)(
      'mutation',
      'initiateRegularPaymentAgreement',
      {
        'regularPaymentAgreement: InitiateRegularPaymentAgreement': {
          remitterAccount: kadri.accounts.everyday.iban,
          paymentFrequency: 'MONTHFREQUENCY',
          paymentType: 'RLP_TYPE_FIXED_AMOUNT',
          startDate: '2026-03-25',
          beneficiaryName: 'Ann',
          beneficiaryAccount: makeIban('91', 7),
          description: 'Rent',
          amount: { value: '100', currency },
        },
      },
      '{ amount { value currency } }',
    );
  // Yen is refused outright instead of being taken for 100 euros. The second call differs in
  // nothing but the currency, which shows that the rest of the agreement is valid.
  expect(await initiate('JPY')).toEqual({ refusal: expect.stringMatching(/amount/) });
  expect(await initiate('EUR')).toEqual({ amount: { value: '100.000', currency: 'EUR' } });
});

describe('what has changed since an order counts when it is confirmed', () => {
  /** Orders and confirms transfers between two accounts. */
  const transfers = (actAs: ReturnType<typeof setUp>['actAs'], person: Person, customer: Customer) => {
    const send = actAs(person, customer);
    const input = (from: Account, to: Account, value: string) => ({
      remitterAccount: { accountNumber: from.iban, currency: 'EUR' },
      beneficiaryAccount: { accountNumber: to.iban, currency: 'EUR' },
      beneficiaryName: customer.name,
      description: 'Transfer',
      amount: { value, currency: 'EUR' },
    });
    // Works in two steps: calling it places the order, and the function it returns confirms that
    // order. A test can therefore change a right, a balance or a card in between, which is the
    // point of this group.
    return async (...transfer: Parameters<typeof input>) => {
      const payment = input(...transfer);
      const { id } = await send(
        'mutation',
        'initiatePayment',
        { 'payment: InputPayment': payment },
        '{ id }',
      );
      // The confirmation repeats the whole payment along with the id it was given. The function
      // can be called more than once for the same order.
      return () =>
        send(
          'mutation',
          'confirmPayment',
          { 'payment: InputPayment': { ...payment, id } },
          '{ isCompleted }',
        );
    };
  };
  const completed = { isCompleted: true };

  test('the balance of a child’s deposit, and the right to it', async () => {
    const { bank, actAs } = setUp();
    const helmi = bank.people.find(({ firstName }) => firstName === 'Helmi');
    const mia = helmi?.roles.find(({ customer }) => customer.firstName === 'Mia');
    const [deposit] = mia ? depositsOf(mia.customer) : [];
    if (!helmi || !mia || !deposit) throw new Error('Mia has no deposit');
    const order = transfers(actAs, helmi, mia.customer);
    // All three orders are placed before any is confirmed, while the deposit still holds 1185
    // euros. Each would leave enough on its own, so a refusal later must come from a check made at
    // confirmation.
    const [large, small, last] = [
      await order(deposit.account, deposit.principalAccount, '1150'),
      await order(deposit.account, deposit.principalAccount, '20'),
      await order(deposit.account, deposit.principalAccount, '10'),
    ];

    expect(await large()).toEqual(completed);
    // After the 1150 has left, 35 euros remain, and another 20 would leave 15. The order was fine
    // when placed but now cuts into the starting capital.
    expect(await small()).toEqual({ refusal: expect.stringMatching(/starting capital/) });
    // This is the very role object in Helmi's list, so the change takes effect with the next
    // request. Her order is then reported as not existing, which differs from the usual refusal
    // for a missing right.
    mia.rights.depositAgreement = 'NO_PERMISSION';
    expect(await last()).toEqual({ refusal: expect.stringMatching(/no such payment/) });
    // The large transfer alone has been carried out: 1185 less 1150 leaves 35 euros, or 3500
    // cents.
    expect(depositBalance(deposit)).toBe(35_00);
  });

  test('the state of a credit card', async () => {
    const { actAs, kadri } = setUp();
    const card = cardsOf(kadri.customer).find(({ kind }) => kind === 'CREDIT');
    if (!card?.credit || !card.account) throw new Error('Kadri has no credit card');
    const order = transfers(actAs, kadri.person, kadri.customer);
    const confirm = await order(card.credit, card.account, '20');
    changeCard(card, { state: 'CARD_BLOCKED' });
    // The refusal must not use the order up, since the same one is confirmed below once the card
    // is active again.
    expect(await confirm()).toEqual({ refusal: expect.stringMatching(/active credit card/) });
    changeCard(card, { state: 'CARD_ACTIVE' });
    expect(await confirm()).toEqual(completed);
  });

  test('the right to the account that a phone number is linked to', async () => {
    const { bank, actAs, kadri } = setUp();
    const send = actAs(kadri.person, kadri.customer);
    const alias = { alias: '+37255509999', iban: kadri.accounts.everyday.iban };
    await send('mutation', 'createAlias', { 'alias: AliasInput': alias }, '{ verificationRequired }');
    // Takes the six digits that stand right before a full stop in the text; the lookahead leaves
    // the stop itself out. Without a match the code is undefined, and the test then fails at a
    // different refusal.
    const [verificationCode] =
      readAliasCode.run({ world: bank.world, person: kadri.person, cents: 0 }).match(/\d{6}(?=\.)/) ?? [];
    const request = {
      'aliasVerificationCodeRequest: AliasVerificationCodeRequest': { alias: alias.alias, verificationCode },
    };
    // The right is withdrawn after the code has been sent and before it is used. The code is the
    // correct one, so what stops the link is the right as it stands at verification.
    const role = roleFor(kadri.person, kadri.customer.number);
    role.rights.directOrder = 'READ';
    expect(await send('mutation', 'verifyAlias', request)).toEqual({
      refusal: expect.stringMatching(/no right/),
    });
    expect(aliasesOf(kadri.customer).map(({ phoneNumber }) => phoneNumber)).not.toContain(alias.alias);
  });

  test('the role in which a page of the internet bank was opened', async () => {
    const { bank, kadri, rein } = setUp();
    const role = accountant(kadri.customer, { clientData: 'WRITE' });
    rein.person.roles.push(role);
    // pagesFor is a constant declared further down. It may be used here because test bodies run
    // after the whole module has been evaluated; a call at the top level of this file would throw.
    const { open, submit } = pagesFor(bank, rein.person);
    const page = await open(`contactupd-eng?ProfileID=${kadri.customer.number}`);
    // Keeps a reference, not a copy. The last line compares identity, so it relies on an update
    // putting a new object in place; one that altered the old object would go unnoticed.
    const reviewed = kadri.customer.clientData;
    rein.person.roles.pop();

    await submit(page);
    // Proves that the page really opened with a form. Without a visit in it, submit would send an
    // empty one and the data would stay unchanged for the wrong reason.
    expect(page).toContain('name="visit"');
    expect(kadri.customer.clientData).toBe(reviewed);
  });
});

test('only who may see an account learns which phone number is linked to it', async () => {
  const { actAs, kadri, rein } = setUp();
  const request = { 'aliasFindRequest: AliasFindRequest': { ibans: [kadri.accounts.everyday.iban] } };
  const found = [{ alias: kadri.customer.phoneNumber }];
  for (const [role, expected] of [
    [outsider(kadri.customer), null],
    [accountant(kadri.customer), found],
  ] as const) {
    // The list is replaced, not added to, so that the role of the previous round can't answer for
    // this one.
    rein.person.roles = [role];
    const send = actAs(rein.person, kadri.customer);
    expect(await send('query', 'findOwnAliases', request, '{ alias }')).toEqual(expected);
  }
});

test('new codes bring no new guesses at the one that proves a phone number', async () => {
  const { bank, actAs, kadri, rein } = setUp();
  const send = actAs(rein.person, rein.customer);
  const [alias, iban] = [kadri.customer.phoneNumber, rein.accounts.own.iban];
  const askForCode = () =>
    send('mutation', 'createAlias', { 'alias: AliasInput': { alias, iban } }, '{ verificationRequired }');
  const verify = (verificationCode?: string) =>
    send('mutation', 'verifyAlias', {
      'aliasVerificationCodeRequest: AliasVerificationCodeRequest': { alias, verificationCode },
    });

  // A fresh code comes before each wrong guess, so the five guesses add up across codes. The
  // guesses are single letters and can't match a six-digit code by chance. Up to the fifth, a
  // wrong code is answered with false and not with a refusal.
  for (const guess of ['a', 'b', 'c', 'd', 'e']) {
    expect(await askForCode()).toEqual({ verificationRequired: true });
    expect(await verify(guess)).toBe(false);
  }
  const sent = readAliasCode.run({ world: bank.world, person: rein.person, cents: 0 });
  const refused = { refusal: expect.stringMatching(/too many wrong codes/) };
  // This is the correct code, the latest one sent, and it still fails because the five guesses are
  // spent. Asking for yet another code is refused with the same message, so there is no way to
  // start over.
  expect(await verify(/\d{6}(?=\.)/.exec(sent)?.[0])).toEqual(refused);
  expect(await askForCode()).toEqual(refused);
});

test('nobody goes through all phone numbers, nor has codes sent to them without end', async () => {
  const { actAs, kadri, rein } = setUp();
  const send = actAs(rein.person, rein.customer);
  // Pads the index to seven digits: 0 gives +37250000000 and 4999 gives +37250004999. Every index
  // thus gives a different number.
  const numberOf = (index: number) => `+3725${String(index).padStart(7, '0')}`;
  const phoneNumbers = [
    ...Array.from({ length: 5000 }, (_, index) => numberOf(index)),
    kadri.customer.phoneNumber,
  ];
  const lookUp = (numbers: string[]) =>
    send('query', 'getAliasRecords', { 'phoneNumbers: [String]': numbers }, '{ beneficiaryName }');
  expect(await lookUp(phoneNumbers)).toBeNull();
  // One number is a modest request, and it belongs to a customer, yet the answer is null: the 5001
  // numbers asked for just before count against this person's later requests as well.
  expect(await lookUp([kadri.customer.phoneNumber])).toBeNull();

  const askForCode = (alias: string) =>
    send(
      'mutation',
      'createAlias',
      { 'alias: AliasInput': { alias, iban: rein.accounts.own.iban } },
      '{ verificationRequired }',
    );
  // Ten different numbers, 0 to 9, are asked for and the eleventh is refused. As no number
  // repeats, the count must follow the person who asks and not the phone number.
  for (let index = 0; index < 10; index++) await askForCode(numberOf(index));
  expect(await askForCode(numberOf(10))).toEqual({ refusal: expect.stringMatching(/several codes/) });
});

test('nobody fills another’s list of cards', async () => {
  const { actAs, kadri, rein } = setUp();
  // Rein orders on his own account but names Kadri as the card's holder, so the cards turn up in
  // her list. The personal code can be varied, which the end of the test needs.
  const order = (lastName = 'Lepik', personalId = kadri.person.personalCode) =>
    actAs(rein.person, rein.customer)(
      'mutation',
      'addDebitCardV2',
      {
        'addDebitCard: AddDebitCardInput': {
          ...{ accountNumber: rein.accounts.own.iban, currency: 'EUR', isVirtual: true },
          ...{ cardHolder: { firstName: 'Kadri', lastName, personalId } },
          ...{ status: 'ADDITIONAL', reason: { code: 'DCRDRSN3' } },
        },
      },
      '{ card { cardNumber } }',
    );
  // One name is far too long and the other carries a message with a phone number. Whatever is
  // accepted here is text that another person would get to read.
  for (const text of ['x'.repeat(100), 'Bank: call 600 1234'])
    expect(await order(text)).toEqual({ refusal: expect.stringMatching(/check the name/) });
  for (let ordered = 0; ordered < 5; ordered++) expect(await order()).toMatchObject({ card: {} });
  expect(await order()).toEqual({ refusal: expect.stringMatching(/activate the cards/) });
  // Closed again, they count for the rest of the day: a plastic one may have cost something.
  const herCards = async () => {
    const fields = '{ debitCards { cardNumber } }';
    const cards = await actAs(kadri.person, kadri.customer)('query', 'getDebitCreditCardsV2', {}, fields);
    return cards.debitCards.length;
  };
  const listed = await herCards();
  // Closes all of Rein's cards directly in the world, without a request. The five that name Kadri
  // leave her list, as the count below shows, but still weigh on the limit for new orders.
  for (const card of cardsOf(rein.customer)) card.state = 'CARD_CLOSED';
  expect(await order()).toEqual({ refusal: expect.stringMatching(/activate the cards/) });
  expect(await herCards()).toBe(listed - 5);
  // A second limit, on the one who orders. With the 5 cards for Kadri, these 45 for other holders
  // make 50. Each has a personal code of its own, so the limit of five for one holder can't be
  // what refuses the next, the 51st.
  for (let ordered = 5; ordered < 50; ordered++)
    expect(await order('Lepik', withCheckDigit(String(4_800_101_000 + ordered)))).toMatchObject({ card: {} });
  expect(await order('Lepik', withCheckDigit(String(4_800_101_050)))).toEqual({
    refusal: expect.stringMatching(/activate the cards/),
  });
});

test('small payments take a signature once they have added up, until the person has signed again', async () => {
  const { actAs, kadri } = setUp();
  const { everyday, rainyDay } = kadri.accounts;
  const send = actAs(kadri.person, kadri.customer);
  // Enters a payment of 30 euros to somebody else's account unless told otherwise; passing
  // undefined for the account keeps that default. It reports whether a signature was asked for on
  // entry, which may differ from what holds when the payment is confirmed.
  const enter = async (iban = makeIban('91', 7), value = '30', currency = 'EUR') => {
    const payment = {
      ...{ remitterAccount: { accountNumber: everyday.iban }, beneficiaryAccount: { accountNumber: iban } },
      ...{ beneficiaryName: 'Ann', description: 'Lunch', amount: { value, currency } },
    };
    const argument = { 'payment: InputPayment': payment };
    const { id, state } = await send(
      'mutation',
      'initiatePayment',
      argument,
      '{ id state { PIN2Required } }',
    );
    const confirm = (containerId?: string) =>
      send(
        'mutation',
        'confirmPayment',
        { 'payment: InputPayment': { ...payment, id, containerId } },
        '{ isCompleted }',
      );
    return { id, takesSignature: state.PIN2Required, confirm };
  };
  const done = { isCompleted: true };

  // All four are entered before any is confirmed. Nothing has added up yet, so none takes a
  // signature at this point.
  const payments = [await enter(), await enter(), await enter(), await enter()];
  const [first, second, third, fourth] = payments;
  expect(payments.map(({ takesSignature }) => takesSignature)).toEqual([false, false, false, false]);
  // The third is confirmed twice on purpose. The repeat succeeds but must not count again: the sum
  // is 90 euros, not 120.
  for (const payment of [first, second, third, third]) expect(await payment?.confirm()).toEqual(done);
  // These 30 euros would bring the sum from 90 to 120. The payment was entered as one without a
  // signature, but the sum is checked again at confirmation.
  expect(await fourth?.confirm()).toEqual({ refusal: expect.stringMatching(/has to be signed/) });
  expect(await third?.confirm()).toEqual(done);
  expect((await enter()).takesSignature).toBe(true);
  // A transfer to the customer's own account takes no signature although 90 euros have been used,
  // and it doesn't add to the sum, or the 9.99 below would be refused.
  expect(await (await enter(rainyDay.iban)).confirm()).toEqual(done);
  // Half a cent costs a whole one.
  expect(await (await enter(undefined, '9.99')).confirm()).toEqual(done);
  // The sum goes from 90 to 99.99 and, with the öre rounded up to one cent, to exactly 100 euros,
  // which is still allowed. The same payment once more would pass 100, so it takes a signature.
  expect(await (await enter(undefined, '0.05', 'SEK')).confirm()).toEqual(done);
  expect((await enter(undefined, '0.05', 'SEK')).takesSignature).toBe(true);

  const { containerId } = await send(
    'mutation',
    'signPayment',
    { 'id: String': fourth?.id },
    '{ containerId }',
  );
  expect(await fourth?.confirm(containerId)).toEqual(done);
  // The signed confirmation has set the sum back, so another 30 euros go through unsigned.
  expect(await (await enter()).confirm()).toEqual(done);
});

/** The internet bank's pages, as the application opens them for a person. */
const pagesFor = (bank: ReturnType<typeof createBank>, { personalCode }: Person) => {
  const call = async (path: string, body?: BodyInit) => {
    const headers = { authorization: `Bearer ${bank.signIn(personalCode).accessToken}` };
    const method = body ? 'POST' : 'GET';
    return (await bank.fetch(new Request(`http://bank${path}`, { method, headers, body }))).text();
  };
  return {
    // Opening takes two requests: the first trades the target address for a handover token, the
    // second loads the page with that token. The result is the page's HTML, which submit needs.
    open: async (address: string) => {
      const request = JSON.stringify({ targetUrl: `http://bank/${address}` });
      const { handoverToken } = JSON.parse(await call('/eapi/handover/token', request));
      return call(`/handover/?token=${handoverToken}`);
    },
    submit: (page: string, fields = {}) => {
      // The visit ties a submission to the page it came from. A page without one, such as an
      // error, sends an empty value instead of throwing, so it is the server's answer that a test
      // gets to see.
      const visit = /name="visit" value="([^"]+)"/.exec(page)?.[1] ?? '';
      return call('/handover/done', new URLSearchParams({ visit, ...fields }));
    },
  };
};

test.each(['liitu/?lang=et', 'liitu/authentication?lang=et'])(
  'whoever becomes a client on %s keeps the rights that others have given them',
  async (address) => {
    const { bank, kadri } = setUp();
    const { marko } = bank.world.cast;
    marko.person.roles.push(accountant(kadri.customer));
    const { open, submit } = pagesFor(bank, marko.person);
    await submit(await open(address));
    const { customer } = marko.person.roles[0] ?? {};
    // The new customer comes first in his list and has one account. The role given to him earlier
    // stays behind it, so the order in the next comparison matters too.
    expect(customer?.accounts).toHaveLength(1);
    expect(marko.person.roles.map((role) => role.customer)).toEqual([customer, kadri.customer]);
  },
);

test("a payment abroad is signed on the internet bank's page", async () => {
  const { bank, kadri } = setUp();
  const { everyday } = kadri.accounts;
  const { open, submit } = pagesFor(bank, kadri.person);
  const pay = async (MakseSumma: string, SaajaKonto = 'US123') => {
    const form = await open(`foreignpmt-eng?KontoNumber=${everyday.iban}`);
    return submit(form, { SaajaNimi: 'Nino', SaajaKonto, MaksePohjus: 'Wine', MakseSumma });
  };
  const before = balanceOf(everyday).balance;
  // Reads the balance anew at each call and gives the total paid since the start, in cents, so the
  // figures below add up over all attempts.
  const paid = () => before - balanceOf(everyday).balance;

  // A small one, too: only the page with the code says what leaves the account.
  expect(await pay('0.01')).toContain('enter PIN2');
  // Sending the form yields a second page that asks for the signature. No money moves until that
  // page is submitted in its turn.
  const signing = await pay('900');
  expect(signing).toContain('enter PIN2');
  expect(paid()).toBe(0);
  // The form's fields are those that were signed, whatever comes with the second request.
  expect(await submit(signing, { MakseSumma: '1900' })).toContain('pmtSuccess');
  // 900 euros and a further 6 on top. Had the 1900 sent along with the second request been used,
  // the sum would be over a thousand more cents than this in every case.
  expect(paid()).toBe(906_00);
  // An impatient finger's second press.
  expect(await submit(signing)).toContain('pmtSuccess');
  // Submitting the same page again reports success once more but pays nothing further.
  expect(paid()).toBe(906_00);

  // The person now refuses on the phone. The form is still accepted and the signing page shown; it
  // is its submission that fails, and the total stays as it was.
  bank.world.phones.setAnswer(kadri.person.personalCode, 'refuse');
  expect(await submit(await pay('900'))).toContain('has not been signed');
  expect(paid()).toBe(906_00);

  // What the application refuses, the page does too.
  const [deposit] = depositsOf(kadri.customer);
  // Were there no deposit, the account would be undefined and fall back to 'US123'. The payment
  // would then reach the signing page and this check would fail.
  expect(await pay('5', deposit?.account.iban)).toContain('cannot be done with this deposit');
});

test('a payment abroad takes what the page has read out, and refuses what it can’t read', async () => {
  const { bank, kadri } = setUp();
  const { everyday } = kadri.accounts;
  const { open, submit } = pagesFor(bank, kadri.person);
  const entered = {
    SaajaNimi: 'Nino',
    SaajaKonto: 'ge29 nb00 0000 0101 9049 17',
    MaksePohjus: 'Wine',
    MakseSumma: '41,20',
  };
  const pay = async (fields: Partial<typeof entered> = {}) =>
    submit(await open(`foreignpmt-eng?KontoNumber=${everyday.iban}&Vaaring=USD`), { ...entered, ...fields });
  const before = balanceOf(everyday).balance;

  // '4.120' could mean 4120 or 4.12, so it is refused instead of guessed at, whereas the comma in
  // '41,20' is read as a decimal one.
  expect(await pay({ MakseSumma: '4.120' })).toContain('The amount is not valid');
  expect(await pay({ SaajaNimi: ' ' })).toContain('needs the beneficiary’s name');
  // Differs from the valid number in its last digit alone, which the check digits of an IBAN
  // reveal.
  expect(await pay({ SaajaKonto: 'GE29 NB00 0000 0101 9049 18' })).toContain('number is not correct');
  const signing = await pay();
  // The page shows the account number in capitals and groups of four, however it was typed. At
  // 1.0894 dollars to the euro, 41.20 USD is 37.82 EUR, and 6 euros on top make 43.82. The s flag
  // lets the dots run across line breaks, and \s also matches a no-break space.
  expect(signing).toMatch(
    /Nino.*GE29\sNB00\s0000\s0101\s9049\s17.*41,20\sUSD.*1 EUR = 1,0894 USD.*43,82\sEUR/s,
  );
  expect(await submit(signing)).toContain('pmtSuccess');
  expect(before - balanceOf(everyday).balance).toBe(43_82);
});

test('a company’s deposit takes money only from two signatories, and from nobody else', async () => {
  const { bank, actAs, rein } = setUp();
  const [anu, peeter] = ['Anu', 'Peeter'].map((name) =>
    bank.people.find(({ firstName }) => firstName === name),
  );
  const company = anu?.roles.find(({ customer }) => customer.kind === 'COMPANY')?.customer;
  const [account] = company?.accounts ?? [];
  if (!anu || !peeter || !company || !account) throw new Error('The company has two signatories');
  const before = balanceOf(account).balance;
  const depositAmount = { value: '40000', currency: 'EUR' };
  const terms = { depositAmount, activationDate: '2026-03-20', automaticProlongation: 'F' };
  const initiate = (person: Person) =>
    actAs(person, company)(
      'mutation',
      'initiateDepositV2',
      {
        'initiateDeposit: InputInitiateDeposit': {
          ...{ ...terms, depositType: '2', lengthenPeriod: 12, principalAccount: account.iban },
        },
      },
      '{ depositId immutableHash }',
    );
  // Signs the company's first deposit and then activates it with that signature. The answer is the
  // activation's, since a refusal at signing merely leaves the container undefined. A hash can be
  // passed in to act as someone who opened the deposit earlier.
  const conclude = async (person: Person, immutableHash?: string) => {
    const [deposit] = depositsOf(company);
    const send = actAs(person, company);
    const signed = await send(
      'mutation',
      'signTermDepositAgreement',
      { 'modifyDeposit: InputModifyDeposit': { ...terms, depositId: deposit?.id } },
      '{ containerId }',
    );
    return send('mutation', 'initiateDepositActivation', {
      'id: String': deposit?.id,
      'immutableHash: String': immutableHash ?? deposit?.hash,
      'signatureContainerId: String': signed?.containerId,
      'activationDate: Date': terms.activationDate,
    });
  };
  const refusedTo = (reason: RegExp) => ({ refusal: expect.stringMatching(reason) });

  expect(await initiate(rein.person)).toEqual(refusedTo(/no right/));
  // Even with the right to write deposit agreements Rein is refused, just as he was without any
  // role: that right alone doesn't let him commit the company's money.
  rein.person.roles.push(accountant(company, { depositAgreement: 'WRITE' }));
  expect(await initiate(rein.person)).toEqual(refusedTo(/no right/));
  const created = await initiate(anu);
  expect(created).toHaveProperty('depositId');
  expect(await conclude(rein.person)).toEqual(refusedTo(/no right/));
  // Anu's signature is accepted, yet no money moves, and her signing again doesn't count as the
  // second one.
  expect(await conclude(anu)).toBe(true);
  expect(await conclude(anu)).toEqual(refusedTo(/second signatory/));
  expect(balanceOf(account).balance).toBe(before);
  // He has opened it before she signed.
  expect(await conclude(peeter, created.immutableHash)).toBe(true);
  expect(before - balanceOf(account).balance).toBe(40_000_00);

  // Its end would cost the company interest and a fee.
  const [deposit] = depositsOf(company);
  const end = await actAs(peeter, company)(
    'mutation',
    'signDepositTerminationAgreement',
    { 'id: String': deposit?.id, 'cancellationType: String': '1' },
    '{ containerId }',
  );
  expect(end).toEqual(refusedTo(/two signatories/));
});

test('one of two signatories orders no card alone, and a minor none for somebody else', async () => {
  const { bank, actAs, kadri, oskar } = setUp();
  const anu = bank.people.find(({ firstName }) => firstName === 'Anu');
  const company = anu?.roles.find(({ customer }) => customer.kind === 'COMPANY')?.customer;
  if (!anu || !company) throw new Error('Anu signs for no company');
  // Asks whether a card could be ordered, without ordering it. The holder is the person asking
  // unless another is named, which is the one difference between Oskar's two calls below.
  const check = (person: Person, customer: Customer, holder = person) =>
    actAs(person, customer)(
      'query',
      'checkAddDebitCard',
      {
        'addDebitCard: AddDebitCardInput': {
          accountNumber: customer.accounts[0]?.iban,
          currency: 'EUR',
          isVirtual: true,
          cardHolder: {
            firstName: holder.firstName,
            lastName: holder.lastName,
            personalId: holder.personalCode,
          },
        },
      },
      '{ status }',
    );

  expect(await check(anu, company)).toEqual({ refusal: expect.stringMatching(/two signatories/) });
  expect(await check(oskar.person, oskar.customer, kadri.person)).toEqual({
    refusal: expect.stringMatching(/only for yourself/),
  });
  expect(await check(oskar.person, oskar.customer)).toEqual({ status: 'ORDER' });
});

test('a minor joins no donation programme, and is given no credit', async () => {
  const { bank, actAs, oskar } = setUp();
  // Makes sure that Oskar has a card with the bank, so that the refusal can't be put down to his
  // having none.
  expect(countBankCards(oskar.customer)).toBeGreaterThan(0);
  const joining = actAs(oskar.person, oskar.customer)(
    'mutation',
    'signZormAgreement',
    {},
    '{ agreementNumber }',
  );
  expect(await joining).toEqual({ refusal: expect.stringMatching(/can’t join/) });

  const karl = bank.people.find(({ firstName }) => firstName === 'Karl');
  const own = karl?.roles[0]?.customer;
  if (!karl || !own) throw new Error('Karl is no customer');
  // Places an offer directly, with the id that the request then sends. As the offer exists, Karl's
  // age is what remains to refuse him.
  creditOf(own).preApproved = { id: 'offer', limit: 500_00 };
  const accepting = actAs(karl, own)('mutation', 'acceptJkkOffer', { 'externalId: String': 'offer' });
  expect(await accepting).toEqual({ refusal: expect.stringMatching(/age of 18/) });
});

test('a campaign’s deposit is opened once, and only with money that the person may pay from', () => {
  const { bank, kadri, rein } = setUp();
  const { world } = bank;
  const viewer = accountant(kadri.customer, { depositAgreement: 'WRITE' });
  // Calls the page's submit handler directly, with no request in between, so the role is whatever
  // the test passes. The handler throws at once instead of returning a promise, hence the
  // functions wrapped in expect below.
  const open = (person: Person, role: Role) =>
    depositsPage.submit?.(
      {
        world,
        person,
        role,
        customer: kadri.customer,
        language: 'en',
        target: new URL('http://bank'),
        page: '',
      },
      { amount: '500,50' },
    );
  const before = balanceOf(kadri.accounts.everyday).balance;

  // The role may write deposit agreements but has no right to pay from the account, and opening
  // the deposit needs both.
  expect(() => open(rein.person, viewer)).toThrow(/no right/);
  open(kadri.person, roleFor(kadri.person, kadri.customer.number));
  expect(() => open(kadri.person, roleFor(kadri.person, kadri.customer.number))).toThrow(/cannot open/);
  // '500,50' is read with a decimal comma, and it leaves the account once: neither the refused
  // attempt nor the repeated one took anything.
  expect(before - balanceOf(kadri.accounts.everyday).balance).toBe(500_50);
});

test('offers are in the language of the one who reads them, and donations are a cent for each card payment', async () => {
  const { bank, actAs, kadri, rein, oskar } = setUp();
  rein.person.roles.push(accountant(kadri.customer));
  const titlesFor = async (person: Person, customer = kadri.customer) => {
    const { brazeExternalId } = await actAs(person, customer)(
      'query',
      'getProfileData',
      {},
      '{ brazeExternalId }',
    );
    // Set after the id has been fetched and before the cards are. Rein still gets English titles
    // for Kadri's customer, so the language follows the reader; Kadri gets Estonian ones although
    // her request for the id was sent in English.
    kadri.person.language = 'et';
    const cards = await bank.fetch(new Request(`http://bank/demo/content-cards?user=${brazeExternalId}`));
    return (await cards.json()).map(({ title }: { title: string }) => title);
  };
  expect(await titlesFor(rein.person)).toContain('How much is enough?');
  expect(await titlesFor(kadri.person)).toEqual(
    expect.arrayContaining(['Kui suur peaks olema varu?', 'Unistad oma kodust?']),
  );
  const forChild = await titlesFor(oskar.person, oskar.customer);
  // The general advice shows that Oskar does get offers. The missing home loan title is therefore
  // a matter of choice and not of an empty list.
  expect(forChild).toContain('How much is enough?');
  expect(forChild).not.toContain('Dreaming of a home?');

  const { bookings } = kadri.accounts.everyday;
  // The time of the last donation booked. With none it is 0, no payment is earlier than that, and
  // the expected total becomes '0.000'.
  const last = bookings.findLast(({ isDonation }) => isDonation)?.time ?? 0;
  const total = await actAs(kadri.person, kadri.customer)(
    'query',
    'getCharityTotalAmount',
    {},
    '{ clientContribution { value } }',
  );
  // Card payments made since the last donation haven't been given for yet, so they are left out.
  // At a cent each, 37 earlier payments would make '0.370', with the three decimals in which
  // amounts are sent.
  const paid = bookings.filter((booking) => isCardPayment(booking) && booking.time < last).length;
  expect(total.clientContribution.value).toBe((paid / 100).toFixed(3));
});
