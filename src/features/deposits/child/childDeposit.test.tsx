/*
 * Drives the screens of children's deposits through the running app against a simulated bank. A
 * test opens the app on a route, presses and types as a user would, and checks what is on the
 * screen and, in some cases, what the bank holds or was sent. When a fault is set matters: through
 * prepare it meets the first load, while after the form has appeared it meets the requests made on
 * submitting. A fault marked once lets the next attempt through.
 */
import { depositsOf, State } from '@bank/features/deposits/deposits';
import { account } from '@bank/people/customers';
import {
  control,
  currentRoute,
  field,
  notSee,
  openApp,
  press,
  pressBackKey,
  see,
  type,
  until,
} from '@tests/app';
import { expect, test, vi } from 'vitest';
import * as analytics from '@/core/reporting/analytics';

// Covers both requests that open a deposit, creation (initiateDepositV2) and activation
// (initiateDepositActivation), each refused with a message or left without an answer.
test.each([
  ['initiateDepositActivation', 'refused'],
  ['initiateDepositActivation', 'lost'],
  ['initiateDepositV2', 'lost'],
  ['initiateDepositV2', 'refused'],
])('a children’s deposit is opened without signing, once, also when %s is %s', async (operation, fault) => {
  const { bank, person } = await openApp({ as: 'Rein', profile: 'Maarja Kaasik', route: ['moreTab'] });
  await press("Open: Children's deposit");
  await see('Starting capital 25,00 EUR');
  await see('Maarja Kaasik');
  await type('Deposit name (optional)', 'Ülikool');
  // A fault in the activation means that the agreement already exists. The name is then read-only
  // and the second attempt asks for no consent, whereas after a fault in the creation both start
  // afresh.
  const isCreated = operation !== 'initiateDepositV2';
  const report = vi.spyOn(analytics, 'registerMatomoEvent');
  if (fault === 'lost') {
    bank.lose(operation, { afterEffect: true, once: true });
    // Nor can the activation be looked up.
    if (isCreated) bank.refuse('getDepositProfile', { once: true });
  } else bank.refuse(operation, { localizedMessage: 'Try later.', once: true });
  await press('Conclude the agreement');
  await press('Agree');
  await see(fault === 'lost' ? /could not find out/ : 'Try later.');
  expect((await field('Deposit name (optional)')).readOnly).toBe(isCreated);
  // Has to equal the FAILED constant of useInitiateChildDeposit letter for letter.
  expect(report).toHaveBeenLastCalledWith('Deposits', 'New Children´s deposit agreement failedd');

  await press('Conclude the agreement');
  if (!isCreated) await press('Agree');
  await see('Amount today');
  await see('25,00 EUR');
  // The starting capital stays.
  await notSee('Withdraw money', { within: 0.1 });
  // Gathers the deposits of every customer the person acts for, so one opened under the wrong
  // customer would be counted too.
  const deposits = person.roles.flatMap(({ customer }) => depositsOf(customer));
  // Exactly one, whichever step failed: the second attempt must not leave another deposit beside
  // the first.
  expect(deposits.filter(({ name }) => name === 'Ülikool')).toHaveLength(1);
  await pressBackKey();
  await see('All deposits');
  await see('Ülikool');
});

// The created agreement is remembered in the state of the form, so leaving the form forgets it and
// the next visit creates another. The first one must then end up cancelled instead of waiting
// beside the new one.
test('an agreement abandoned after a failed activation is replaced by a new one', async () => {
  const { bank, person } = await openApp({ as: 'Rein', profile: 'Maarja Kaasik', route: ['moreTab'] });
  bank.refuse('initiateDepositActivation', { localizedMessage: 'Try later.', once: true });
  for (const name of ["Open: Children's deposit", 'Conclude the agreement', 'Agree']) await press(name);
  await see('Try later.');
  await press('Close');
  await press('Back');

  for (const name of ['Add new', /^Children.s deposit/, 'Conclude the agreement', 'Agree']) await press(name);

  await see('25,00 EUR');
  const deposits = person.roles.flatMap(({ customer }) =>
    customer.firstName === 'Maarja' ? depositsOf(customer) : [],
  );
  expect(deposits.map(({ state }) => state)).toEqual([State.CANCELLED, State.ACTIVE]);
});

test('a children’s deposit is opened while the bank can’t read all of its other offers', async () => {
  const { bank } = await openApp({ as: 'Rein', profile: 'Maarja Kaasik', route: ['moreTab'] });
  bank.edit('checkCustomerComplianceToOpenDeposit', () => [{ message: 'Down' }]);
  for (const name of ["Open: Children's deposit", 'Conclude the agreement', 'Agree']) await press(name);
  await see('Amount today');
});

test('an offer that the bank can’t read isn’t taken for none', async () => {
  const { bank } = await openApp({
    as: 'Rein',
    profile: 'Maarja Kaasik',
    // The app starts directly on the form, so the handler has to be in place before the first
    // load.
    prepare: ({ bank }) =>
      bank.on('checkCustomerComplianceToOpenDeposit', async () => {
        // A GraphQL answer can carry data and errors together. Here the list has one null entry,
        // and code that merely dropped nulls would see an empty list and conclude that there is no
        // offer.
        const data = { checkCustomerComplianceToOpenDeposit: [null] };
        return Response.json({ data, errors: [{ message: 'Down' }] });
      }),
    route: ['ChildCreateDeposit'],
  });
  await control('Try again');
  // Takes the handler away, so the retry gets the bank's real answer.
  bank.restore();
  await press('Try again');
  await see('Starting capital 25,00 EUR');
});

// The two fields are the ones benefitsOf reads for the interest rate and the starting capital.
test.each(['depositParameters', 'childDepositBonus'])(
  'a %s that can’t be read is not agreed to',
  async (field) => {
    const { bank } = await openApp({ as: 'Rein', profile: 'Maarja Kaasik', route: ['moreTab'] });
    await press("Open: Children's deposit");
    await see('Interest rate 3,00% per annum');
    // Set after the form has shown its terms, so it is the reading on submitting that lacks the
    // field. The old figures must stay on the screen, which shows that an incomplete offer never
    // replaced the option.
    bank.lack('checkCustomerComplianceToOpenDeposit', field);
    await press('Conclude the agreement');
    await see(/agreement failed/);
    await see('Interest rate 3,00% per annum');
    await see('Starting capital 25,00 EUR');
  },
);

test('a starting capital that the bank no longer gives is not agreed to', async () => {
  const { bank } = await openApp({ as: 'Rein', profile: 'Maarja Kaasik', route: ['moreTab'] });
  await press("Open: Children's deposit");
  await see('Starting capital 25,00 EUR');
  // Lets the request through and alters the answer on its way back. The form shows 25,00 while the
  // new reading gives 10,00, so the comparison fails and the new figure is put on the screen.
  bank.on('checkCustomerComplianceToOpenDeposit', async (request, forward) => {
    const offers = await (await forward(request)).text();
    return new Response(offers.replace('"25.000"', '"10.000"'), {
      headers: { 'Content-Type': 'application/json' },
    });
  });
  await press('Conclude the agreement');
  await see(/terms of the agreement have changed/);
  await see('Starting capital 10,00 EUR');
  // The comparison comes before consent and creation, so no agreement may have been requested yet.
  expect(bank.sent('initiateDepositV2')).toEqual([]);

  // The bank still answers 10,00, but now the form shows it too, so the terms match and the
  // consent is asked for.
  await press('Conclude the agreement');
  await press('Agree');
  await see('Amount today');
});

test('a refused name stays in its dialog, and the next change waits for the new record', async () => {
  const { bank } = await openApp({ as: 'Helmi', profile: 'Mia Saar', route: ['moreTab'] });
  const enter = async (name: string) => {
    await type('Name', name);
    await press('Confirm');
  };
  await press(/EUR/);
  await press('Settings');

  bank.refuse('modifyDeposit', { localizedMessage: 'Not this one.', once: true });
  await press(/: Deposit name/);
  await enter('Esimene');
  await see('Not this one.');
  expect((await field('Name')).value).toBe('Esimene');

  // Holding back the profile keeps the reload open after the renaming, long enough to see that the
  // row is disabled in between.
  const release = bank.hold('getDepositProfile');
  await enter('Teine');
  await see('The name of the deposit has been added.');
  expect(await control(/: Deposit name/)).toBeDisabled();
  release();
  await press(/: Deposit name/);
  await enter('Kolmas');
  // Changed instead of added: the second renaming started from a record that already had a name.
  await see('The name of the deposit has been changed.');
});

test('reached by a link, the form shows a failed offer check, and leaves when there is no offer', async () => {
  await openApp({
    route: ['ChildCreateDeposit'],
    // Only the first check is refused. The retry gets an answer without an offer for this person,
    // and the form gives way to moreTab.
    prepare: ({ bank }) => bank.refuse('checkCustomerComplianceToOpenDeposit', { once: true }),
  });
  await press('Try again');
  await until(() => expect(currentRoute()?.name).toBe('moreTab'));
});

test('the account that was chosen for a new deposit is not lost without a question', async () => {
  await openApp({
    as: 'Rein',
    profile: 'Maarja Kaasik',
    route: ['ChildCreateDeposit'],
    // A second account is added before the app starts, so that there is something to choose. The
    // choice alone, with no name typed, must count as an entry.
    prepare: ({ person }) => {
      for (const { customer } of person.roles)
        customer.accounts.push(account('99000001', { name: 'Teine', openedAt: 0 }));
    },
  });
  await press(/Taskuraha/);
  await press(/Teine/);
  await pressBackKey();
  await see('Do you want to leave?');
});
