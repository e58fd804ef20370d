// Who is named is who is paid: what happens to the account and the reference number as something is typed over them.
import { ordersOf } from '@bank/features/payments/orders';
import { makeIban, withReferenceDigit } from '@bank/people/iban';
import { fireEvent } from '@testing-library/react';
import {
  control,
  currentRoute,
  field,
  navigate,
  notSee,
  openApp,
  press,
  pressBackKey,
  see,
  type,
  until,
  wait,
} from '@tests/app';
import { expect, test } from 'vitest';
import { changeSettings } from '@/platform/browserPhone/settings.web';

/**
 * Serves both as the account of the recent recipient and as "another account" to type over
 * somebody else's.
 */
const MARKO = makeIban('91', 20417733);
const ACCOUNT = 'Beneficiary’s account';
const REFERENCE = 'Reference number';
const PREVIOUS = /^Use the previous account/;

const textIn = async (label: string) => (await field(label)).value;

/**
 * Leaving the field matters: the account check runs on blur, and a bare `type` keeps the field in
 * focus.
 */
const enter = async (label: string, text: string) => {
  await type(label, text);
  fireEvent.blur(await field(label));
};

const openPayments = async (...presses: (string | RegExp)[]) => {
  const app = await openApp({
    as: 'Tiit',
    route: ['paymentsTab'],
    prepare: ({ person }) => {
      // The amount is in cents, so 12_17 is 12.17. The orders are gathered over all the roles of
      // the person, who may act for several customers.
      for (const order of person.roles.flatMap(({ customer }) => ordersOf(customer))) order.cents = 12_17;
    },
  });
  // In this loop `control` is a label to press and hides the imported helper of the same name.
  for (const control of presses) await press(control);
  return app;
};

const openRecipient = async (name: RegExp) => {
  const app = await openApp({
    route: ['LastPayments'],
    // The road through a contact needs this permission; the recent recipients share the helper.
    prepare: () => changeSettings({ contacts: 'granted' }),
  });
  await press(name);
  await wait(500);
  return app;
};

/**
 * Travels as JSON in the link, so the amount is text, as in an order. Its 7.50 comes back as 750
 * cents in the booking checked further down.
 */
const request = {
  beneficiaryName: 'Marko Kivisild',
  beneficiaryAccount: { accountNumber: MARKO, currency: 'EUR' },
  amount: { value: '7.50', currency: 'EUR' },
  description: 'Lõuna',
};

/**
 * Ways to reach a form that is already filled with a recipient. The keys become part of the test
 * titles, and every function resolves with the opened app, whose bank the test then inspects.
 */
const roads = {
  'a recent recipient': () => openRecipient(/^Marko Kivisild/),
  'a contact': () => openRecipient(/^Rein Kaasik/),
  'a saved payment': async () => {
    const app = await openApp({ route: ['paymentsTab'] });
    for (const control of ['Saved payments', /^Stuudio Hingus/]) await press(control);
    return app;
  },
  'a request to pay': () =>
    openApp({ link: `NewPaymentForm?requestedPayment=${encodeURIComponent(JSON.stringify(request))}` }),
  'a payment in the statement': async () => {
    const app = await openApp();
    const { iban: accountNumber, currency, bookings } = app.bank.world.cast.kadri.accounts.everyday;
    // Takes the last booking with this description, should there be several.
    const transactionId = bookings.findLast(({ description }) => description === 'Tellimus 2214')?.id ?? '';
    await navigate('AccountStatementDetails', { transactionId, accountNumber, currency });
    await press('New payment');
    return app;
  },
  'a failed payment': () => openPayments(/^Autosalong Lootsi OÜ/),
  'a draft': () => openPayments(/^Korteriühistu Posti 11/, 'Change'),
};

test.each(Object.entries(roads))(
  'whoever types another name or a phone number over the recipient of %s is asked for the account',
  async (_, reach) => {
    const { bank } = await reach();
    // Matches a whole Estonian IBAN, EE and 18 digits, wherever the form shows it. The fields are
    // read after this press.
    await press(/EE\d{18}/);
    const owner = await textIn('Beneficiary');
    const account = await textIn(ACCOUNT);
    expect(account).not.toBe('');
    // The second round types over a form whose account the first has already emptied, so it must
    // stay empty for a phone number as well.
    for (const name of ['Annika Rebane', '55501002']) {
      await enter('Beneficiary', name);
      await enter('Amount', '10');
      // The button's name depends on the road that led here.
      await press(/^(Pay|Save)$/);
      await see('This field is required.');
      await until(async () => expect(document.activeElement).toBe(await field(ACCOUNT)));
      expect(bank.sent('initiatePayment')).toEqual([]);
    }
    // The account comes back even after two other recipients were typed, because the form compares
    // with what it was first filled with, not with the previous text.
    await enter('Beneficiary', owner);
    expect(await textIn(ACCOUNT)).toBe(account);
  },
);

test('the form that changes a saved payment keeps the account and the reference number of whoever is renamed', async () => {
  const { bank } = await openApp({ route: ['paymentsTab'] });
  for (const control of ['Saved payments', 'Change: Lasteaed']) await press(control);
  const account = await textIn(ACCOUNT);
  // Here a new name means a correction of the saved record, not another person to pay, so the
  // account must stay.
  await enter('Beneficiary', 'Mõmmi Lasteaed OÜ');
  expect(await textIn(ACCOUNT)).toBe(account);
  await enter(ACCOUNT, MARKO);
  await press('Save');
  // Leaving the form shows that saving has finished; before that the request might not have been
  // sent.
  await until(() => expect(currentRoute()?.name).toBe('paymentsTab'));
  // Matching against an array also checks its length, so a second modification would fail the
  // test.
  expect(bank.sent('modifyPredefinedPayment')).toMatchObject([
    {
      predefinedPayment: {
        beneficiaryName: 'Mõmmi Lasteaed OÜ',
        beneficiaryAccount: { accountNumber: MARKO },
        beneficiaryReference: withReferenceDigit(20417),
      },
    },
  ]);
});

test('a reference number that came with a recipient goes with their account, and a typed one stays', async () => {
  await openRecipient(/^Lasteaed Päikesekiir/);
  await press(/EE\d{18}/);
  const account = await textIn(ACCOUNT);
  const theirs = withReferenceDigit(20417);
  expect(await textIn(REFERENCE)).toBe(theirs);
  // Nobody typed this reference: it came with the recipient, so it must not follow the payment to
  // another account.
  await enter(ACCOUNT, MARKO);
  expect(await textIn(REFERENCE)).toBe('');
  await enter(ACCOUNT, account);
  expect(await textIn(REFERENCE)).toBe(theirs);

  // This number passes isDomesticReference: from the right, 1 + 42 + 15 + 4 + 21 + 6 + 1 = 90,
  // which ends in 0. As it differs from the number the form was filled with, it counts as typed
  // and outlives a change of account and of name.
  await enter(REFERENCE, '1234561');
  await enter(ACCOUNT, MARKO);
  await enter('Beneficiary', 'Annika Rebane');
  expect([await textIn(ACCOUNT), await textIn(REFERENCE)]).toEqual([MARKO, '1234561']);
  await type('Beneficiary', 'triinu');
  // Picking a known recipient is stricter than typing a name: the reference was typed for another
  // account, so withPicked drops it.
  await press(/^Triinu Ojaveer/);
  await until(async () => expect(await textIn(REFERENCE)).toBe(''));
});

test('whoever only corrects a name has the account back by one press, and it stays', async () => {
  const { bank } = await roads['a recent recipient']();
  await press(/EE\d{18}/);
  // The offer must not show while the name is still the one that the account belongs to.
  await notSee(PREVIOUS);
  await type('Beneficiary', 'Marko Kivisilt');
  await press('Use the previous account (Marko Kivisild)');
  // Once the previous account is accepted, further edits of the name must neither drop it nor
  // bring the offer back.
  await type('Beneficiary', 'Marko Kivisilt-Tamm');
  expect(await textIn(ACCOUNT)).toBe(MARKO);
  await notSee(PREVIOUS);
  await type('Amount', '10');
  await press('Pay');
  await see('Marko Kivisilt-Tamm');
  expect(bank.sent('initiatePayment')).toMatchObject([
    { payment: { beneficiaryName: 'Marko Kivisilt-Tamm', beneficiaryAccount: { accountNumber: MARKO } } },
  ]);
});

/** A form that pays Rein by another account than his phone number's. */
const openOverRein = async () => {
  // The name is the contact's but the account is somebody else's, so a payment that goes out with
  // the wrong account can be told apart.
  const link = encodeURIComponent(JSON.stringify({ ...request, beneficiaryName: 'Rein Kaasik' }));
  const app = await openApp({
    link: `NewPaymentForm?requestedPayment=${link}`,
    prepare: () => changeSettings({ contacts: 'granted' }),
  });
  await press(/EE\d{18}/);
  // Phone keyboards add the space, which goes once the field is left.
  await type('Beneficiary', 'Rein ');
  // The form still holds the other account here, so a payment sent too early would go there.
  expect(await textIn(ACCOUNT)).toBe(MARKO);
  return app;
};

test('"Pay" waits for a pressed contact', async () => {
  const { bank } = await openOverRein();
  // Holds the look-up's answer back until `answer` is called, which keeps the form between the
  // press and its result.
  const answer = bank.hold('getAliasIbanAndName');
  await press(/^Rein Kaasik/);
  fireEvent.blur(await field('Beneficiary'));
  expect(await textIn('Beneficiary')).toBe('Rein');
  const isBusy = async () => (await control('Pay')).element.getAttribute('aria-busy');
  expect(await isBusy()).toBe('true');
  await press('Pay');
  // Submitting from the keyboard is a second way to pay, and has to wait just like the button.
  await type('Description', 'Supp', { submit: true });
  // That nothing is sent can't be polled for, so the test allows a second for a wrong request to
  // appear.
  await wait(1000);
  expect(bank.sent('initiatePayment')).toEqual([]);
  answer();
  await until(async () => expect(await isBusy()).toBe('false'));
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
  // The money has to arrive at the contact's own account: 750 cents is the 7.50 of the request.
  expect(bank.world.cast.rein.customer.accounts[0]?.bookings.at(-1)).toMatchObject({ cents: 750 });
});

test.each(['is refused', 'is interrupted by another screen'])(
  'whoever presses a contact whose look-up %s pays nobody in their place',
  async (end) => {
    const { bank } = await openOverRein();
    // A refusal ends the look-up with an error. A held one never answers, so it takes leaving the
    // screen and coming back to end it.
    if (end === 'is refused') bank.refuse('getAliasIbanAndName');
    else bank.hold('getAliasIbanAndName');
    await press(/^Rein Kaasik/);
    if (end !== 'is refused') {
      await navigate('LastPayments');
      await pressBackKey();
    }
    // The earlier account must go too: keeping it would pay its owner under the contact's name.
    await until(async () => expect(await textIn(ACCOUNT)).toBe(''));
    await press('Pay');
    await see('This field is required.');
    expect(bank.sent('initiatePayment')).toEqual([]);
  },
);

test('whoever presses a contact and then another recipient pays the second', async () => {
  const { bank } = await openOverRein();
  // One letter, so that both the contact and the recent recipient can be pressed in the list.
  await type('Beneficiary', 'a');
  const answer = bank.hold('getAliasIbanAndName');
  await press(/^Rein Kaasik/);
  await press(/^Marko Kivisild/);
  // The contact's answer arrives after the second choice and must not overwrite it.
  answer();
  await wait(1000);
  await press(/^Marko Kivisild/);
  expect(await textIn(ACCOUNT)).toBe(MARKO);
});
