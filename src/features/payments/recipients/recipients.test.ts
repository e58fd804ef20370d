/*
 * Checks the recipient list from its pure helpers up to whole payments in an opened app. The first
 * tests call the number, search, highlighting and saved-type functions directly. Most of the
 * others open a route against a simulated bank, act through visible labels, and then look at the
 * screen, the requests sent or the bookings. Answers of that bank can be held, refused or made
 * incomplete, which is how late and failed loads are tried out.
 */
import { fireEvent } from '@testing-library/react';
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
  wait,
} from '@tests/app';
import { expect, test, vi } from 'vitest';
import type { PaymentSuggestion } from '@/core/store/lastPayments';
import { changeSettings } from '@/platform/browserPhone/settings.web';
import * as clipboard from '@/platform/clipboard';
import * as contacts from '@/platform/contacts';
import { extractMobileNumbers, sortSuggestedPaymentsList, toInternationalNumber } from './contactNumbers';
import { isSavedPayment, searchRecipients, splitAtMatches, takesStandingOrders } from './recipientSearch';

// Spaces never matter. A number without a plus sign gets +372 unless it starts with 370, 371 or
// 372, so 37061234567 only gains the plus while 5550 1002 gains the whole prefix.
test.each([
  ['5550 1002', '+37255501002'],
  ['+372 5550 1002', '+37255501002'],
  ['37255501002', '+37255501002'],
  ['+371 2000 0000', '+37120000000'],
  ['37061234567', '+37061234567'],
  ['+358 50 1234567', '+358501234567'],
])('%s is looked up as %s', (alias, expected) => {
  expect(toInternationalNumber(alias)).toBe(expected);
});

// The name "5550 1001" and the number 55501001 are the same digits and count once. 680 1000 and
// 0555 1234 start wrongly, and 5555 is one digit short of the five that the pattern needs.
test('only what looks like a mobile number is sent, each number once', () => {
  const numbers = extractMobileNumbers([
    { name: '5550 1001', phoneNumbers: ['55501001', '+372 5550 1002'] },
    { name: 'Office', phoneNumbers: ['680 1000', '0555 1234', '5555'] },
  ]);
  expect(numbers).toEqual(['55501001', '37255501002']);
});

// Names and aliases match in part, an account number only as a whole: "ee12" finds the row and
// "ee1" doesn't. "5551 234" matches nothing but looks like a phone number, so it becomes a typed
// row with an empty name. The digits of "EE53 9100…" and "Posti 55-5512" look like one too, but
// their letters rule that out.
test.each([
  [' MARK ', ['Marko']],
  ['ee12', ['Marko']],
  ['ee1', []],
  ['\u202aEE 12\u202c', ['Marko']],
  ['5550', ['Marko']],
  ['5551 234', ['']],
  ['EE53 9100 0000 2041 0008', []],
  ['Posti 55-5512', []],
  ['tagav ', ['Marko']],
])('a search for %j finds %j', (text, names) => {
  const row = {
    id: '1',
    beneficiaryName: 'Marko',
    alias: '55501',
    beneficiaryAccount: { accountNumber: 'EE12', accountName: 'Tagavara', currency: 'EUR' },
  } as PaymentSuggestion;
  expect(searchRecipients([row], text).rows.map(({ beneficiaryName }) => beneficiaryName)).toEqual(names);
});

// Each receiver has a hash and a valid account number, so the type alone decides both answers.
// IB_BENEFSWIFT is the one that is saved and still can't get a standing order.
test.each([
  { type: 'INHOUSEPAYMENT', isSaved: false, takesOrders: true },
  { type: 'OUTGOINGFOREIGN', isSaved: false, takesOrders: false },
  { type: 'IB_BENEFLOCAL', isSaved: true, takesOrders: true },
  { type: 'IB_BENEFSEPA', isSaved: true, takesOrders: true },
  { type: 'IB_BENEFSWIFT', isSaved: true, takesOrders: false },
])(
  'a receiver of the type $type is deleted as a saved one: $isSaved, and can get a standing order: $takesOrders',
  ({ type, isSaved, takesOrders }) => {
    const beneficiaryAccount = { accountNumber: 'EE382200221020145685', currency: 'EUR' };
    const receiver = { type, beneficiaryAccount, immutableHash: 'h' } as PaymentSuggestion;
    expect(isSavedPayment(receiver)).toBe(isSaved);
    expect(takesStandingOrders(receiver)).toBe(takesOrders);
  },
);

test('highlighting takes the search text literally', () => {
  // The dots are escaped, so "ABS." isn't a match. The outer spaces of the search text are
  // dropped, and the pieces at positions 1 and 3 are the matches.
  expect(splitAtMatches('A.S. (a.s.) ABS.', ' a.s. ')).toEqual(['', 'A.S.', ' (', 'a.s.', ') ABS.']);
  // Whitespace is allowed between any two signs, and a no-break space counts as such.
  expect(splitAtMatches('EE63\u00a09100 Lahe', 'ee639')).toEqual(['', 'EE63\u00a09', '100 Lahe']);
});

test('a typed phone number is looked up after a pause, and paid without a reference', async () => {
  const { bank } = await openApp({ route: ['LastPayments'] });

  await type('Beneficiary', '555010');
  // Shorter than the pause before a look-up, so the unfinished number must not reach the bank. The
  // expectation of a single getAliasRecords request below depends on it.
  await wait(300);
  await type('Beneficiary', '5550 1002');
  await press(/Rein/);

  expect((await field('Description')).value).toBe('Payment from Ruvo Pank');
  await notSee('Reference number');
  expect(bank.sent('getAliasRecords')).toEqual([{ phoneNumbers: ['5550 1002'] }]);
  await type('Amount', '5');
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
  // Bookings are kept in cents: the 5 typed above arrives as 500.
  expect(bank.world.cast.rein.customer.accounts[0]?.bookings.at(-1)).toMatchObject({ cents: 500 });
});

// No suggestion has this number, so the search offers it as a row of its own. Pressing it must end
// in a message on the same screen, not in a form without an account.
test('a number without a linked account opens nothing', async () => {
  await openApp({ route: ['LastPayments'] });

  await type('Beneficiary', '5999999');
  await press('5999999');

  await see('Payment to this phone number is currently not available.');
  expect(currentRoute()?.name).toBe('LastPayments');
});

test('a search without a match says what it has looked for', async () => {
  await openApp({ route: ['LastPayments'] });
  await type('Beneficiary', 'Nobody');
  await see('Transactions not found.');
  await see(/“Nobody” gave no results/);
});

// The bank's row and the contact meet in the form +37255501002, which is why the contact's name
// replaces the bank's. Granting also ends the "undetermined" status, and the offer disappears with
// it.
test('granting access loads the contacts, with their address-book names', async () => {
  vi.spyOn(contacts, 'getContacts').mockResolvedValue([{ name: 'Onu Rein', phoneNumbers: ['5550 1002'] }]);
  await openApp({ route: ['LastPayments'] });

  await press('Grant access to contacts');
  await see('Access to contacts denied');
  await press('Grant access to contacts');
  await press('Allow');

  await see('Onu Rein');
  await notSee('Quick and easy payments to phone numbers.');
});

// Choosing a phone number needs an answer from the bank before the form can open. The test holds
// that answer, makes a newer choice and only then releases it.
test('the last choice counts: neither another row nor another search is replaced by a late look-up', async () => {
  const { bank } = await openApp({
    route: ['LastPayments'],
    prepare: () => changeSettings({ contacts: 'granted' }),
  });
  const release = bank.hold('getAliasIbanAndName');

  await press('Rein Kaasik');
  await press('Marko Kivisild');
  release();
  await see('Marko Kivisild');
  // Gives the late answer time to do its harm; checking at once would pass even if it still
  // replaced the form.
  await wait(5000);
  await notSee('Rein Kaasik');
  await pressBackKey();

  const releaseAgain = bank.hold('getAliasIbanAndName');
  await press('Rein Kaasik');
  await type('Beneficiary', 'Mar');
  releaseAgain();
  await wait(5000);
  expect(currentRoute()?.name).toBe('LastPayments');
});

// The account behind a picked number arrives late. An amount entered meanwhile leaves the choice
// standing, while a new name or account cancels it, so the late answer must not fill in the old
// recipient.
test.each([
  { meanwhile: 'enters the amount', label: 'Amount', text: '12', isPaid: true },
  { meanwhile: 'types another name', label: 'Beneficiary', text: 'Annika', isPaid: false },
  { meanwhile: 'types an account', label: 'Beneficiary’s account', text: 'EE12', isPaid: false },
])('whoever picks a phone number in the form and $meanwhile pays it: $isPaid', async (row) => {
  const { bank } = await openApp({ route: ['NewPaymentForm', { mode: 'payNewRecipient' }] });
  const answer = bank.hold('getAliasIbanAndName');
  await type('Beneficiary', '55501002');
  await press(/^Rein Kaasik/);
  fireEvent.blur(await field('Beneficiary'));
  await type(row.label, row.text);
  answer();
  await wait(1000);
  // The cancelled cases end here, since there is nobody to pay.
  if (!row.isPaid) return notSee(/Rein Kaasik/);
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
  expect(bank.world.cast.rein.customer.accounts[0]?.bookings.at(-1)).toMatchObject({ cents: 1200 });
});

// Both readers reject, and loadPaymentSuggestions goes on with no contacts and an empty clipboard
// text.
test('suggestions still show when contacts and the clipboard are unreadable', async () => {
  await openApp({
    route: ['LastPayments'],
    prepare: () => {
      changeSettings({ contacts: 'granted' });
      vi.spyOn(contacts, 'getContacts').mockRejectedValue(new Error('Unreadable'));
      vi.spyOn(clipboard, 'readText').mockRejectedValue(new Error('Unreadable'));
    },
  });

  await see('Marko Kivisild');
});

// Ants and Mari have an alias and are sorted by name; Tiit and Brooklyn keep their order. Copying
// account 4 lifts Brooklyn above them all, and an empty clipboard lifts nobody.
test('the copied account comes first, then contacts by name, then the rest in the order of the bank', () => {
  const row = (beneficiaryName: string, accountNumber: string, alias: string | null = null) =>
    ({ beneficiaryName, beneficiaryAccount: { accountNumber, currency: 'EUR' }, alias }) as PaymentSuggestion;
  const rows = [row('Tiit', '1'), row('Mari', '2', '5550'), row('Ants', '3', '5551'), row('Brooklyn', '4')];
  const namesWith = (copied: string) =>
    sortSuggestedPaymentsList(rows, copied).map(({ beneficiaryName }) => beneficiaryName);
  expect(namesWith('4')).toEqual(['Brooklyn', 'Ants', 'Mari', 'Tiit']);
  expect(namesWith('')).toEqual(['Ants', 'Mari', 'Tiit', 'Brooklyn']);
});

// The numbers run from 51000000 to 51003000, all different, which makes one too many. The name "A"
// has no digits and adds none.
test('only the first 3000 contacts are sent, and the user is notified', async () => {
  const many = Array.from({ length: 3001 }, (_, index) => ({
    name: 'A',
    phoneNumbers: [String(51_000_000 + index)],
  }));
  const { bank } = await openApp({
    route: ['LastPayments'],
    prepare: () => {
      changeSettings({ contacts: 'granted' });
      vi.spyOn(contacts, 'getContacts').mockResolvedValue(many);
    },
  });

  await see(/You can search for the first 3000 by name/);
  expect(bank.sent('getPaymentSuggestions').at(-1)).toHaveProperty('phoneNumbers.length', 3000);
});

// A missing agent name only shortens a description, so the list still shows. A missing reference
// would change how the recipient is paid, so the whole load counts as failed.
test.each([
  { lacks: 'beneficiaryAgentName', shown: 'Marko Kivisild' },
  { lacks: 'beneficiaryReference', shown: 'Try again' },
])(
  'recipients show while the bank can’t read all of them, but for how they are paid: $lacks',
  async (row) => {
    await openApp({
      route: ['LastPayments'],
      prepare: ({ bank }) => bank.lack('getPaymentSuggestions', row.lacks),
    });
    await see(row.shown);
  },
);

// Until the bank is restored there is no data but an error, which must not pass for an empty list.
// The retry then runs the same load again.
test('suggestions that fail to load are a failure with a retry, not an empty list', async () => {
  const { bank } = await openApp({
    route: ['LastPayments'],
    prepare: ({ bank }) => bank.refuse('getPaymentSuggestions'),
  });
  await control('Try again');
  await notSee('You have no transactions.');
  bank.restore();

  await press('Try again');

  await see('Marko Kivisild');
});

// A suggestion and a saved payment look alike in the list but are deleted by different operations.
// Answering "No" first shows that only the confirmed attempt sends a request, hence exactly one.
test.each([
  ['Marko Kivisild', 'deletePaymentSuggestion'],
  ['Joogatund', 'deletePredefinedPayment'],
])('%s is deleted by %s', async (name, operation) => {
  const { bank } = await openApp({ route: ['LastPayments'] });

  await press(`Delete: ${name}`);
  await press('No');
  await press(`Delete: ${name}`);
  await press('Yes');

  await see('Beneficiary deleted');
  await notSee(name);
  await until(() => expect(bank.sent(operation)).toHaveLength(1));
});
