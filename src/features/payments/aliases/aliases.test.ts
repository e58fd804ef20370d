/*
 * Checks the reading of phone numbers directly, and the linking screens by running the application
 * against a test bank. The screen tests open a route, press and type by visible text, and then
 * look at the screen, the route or the bank's records. Delays, refusals and odd answers are set up
 * on the bank before the step that meets them.
 */
import { aliasesOf, readAliasCode } from '@bank/features/payments/aliases';
import { control, currentRoute, field, notSee, openApp, press, see, type, until, wait } from '@tests/app';
import { expect, test } from 'vitest';
import { splitPhoneNumber, toAlias } from './phoneNumbers';

const CODE_FIELD = 'Enter the verification code sent to your phone.';

// Spaces, a leading zero, a repeated prefix and invisible direction marks are dropped. A prefix
// that contradicts the chosen one, a hyphen, a comma or too few digits make the number invalid.
// The rules depend on the country: 55501006 is valid with +372 but not with +371, although
// 21234567 is just as long.
test.each([
  ['+372', '5550 1006', '+37255501006'],
  ['+372', '055501006', '+37255501006'],
  ['+372', '+372 5550 1006', '+37255501006'],
  ['+372', '\u202a+372 5550 1006\u202c', '+37255501006'],
  ['+371', '+372 5550 1006', undefined],
  ['+372', '5550-1006', undefined],
  ['+372', '5550,5', undefined],
  ['+372', '555', undefined],
  ['+371', '55501006', undefined],
  ['+371', '21234567', '+37121234567'],
  ['+370', '61234567', '+37061234567'],
])('%s %j is linked as %s', (prefix, number, expected) => {
  expect(toAlias({ prefix, number })).toBe(expected);
  // Once linked, it is shown and sent as the same number again.
  if (expected) expect(toAlias(splitPhoneNumber(expected))).toBe(expected);
});

// The number belongs to Rein at first. Tiit isn't asked for an account, as the flow goes from the
// introduction straight to the number.
test('a number in use is taken over with its code, and only with it', async () => {
  const { bank, person } = await openApp({ as: 'Tiit', route: ['NamePaymentSettings'] });
  const { world } = bank;
  await press('Link your phone number to your Ruvo Pank account.');
  await press('Link phone and account');
  await press('Next');
  await see('Enter a valid phone number.');
  await type('Number', '5550 1002');
  await press('Next');
  await see(/An account is already linked/);
  // Declining the takeover keeps the number in the field, so the next press asks the same question
  // again.
  await press('No');
  await press('Next');
  await press('Yes');
  // Holding the request keeps it running long enough to see that resending is disabled meanwhile.
  const release = bank.hold('createAlias');
  await press('Agree');
  expect(await control('Resend the code.')).toBeDisabled();
  release();
  await wait(500);
  // Cuts out the six characters before the last one: from a text ending in 123456. it takes
  // 123456.
  const code = readAliasCode.run({ world, person, cents: 0 }).slice(-7, -1);

  // Gives a code that is wrong for certain: 000000, or 111111 in case the real one is 000000.
  await type(CODE_FIELD, code === '000000' ? '111111' : '000000');
  await see(/The control code you entered was incorrect/);
  // A wrong code must leave the number with Rein.
  expect(aliasesOf(world.cast.rein.customer)).toHaveLength(1);
  await press('Close');
  // The field is emptied by being mounted anew after the failure, which takes a moment, so the
  // check is repeated until it holds.
  await until(async () => expect((await field(CODE_FIELD)).value).toBe(''));
  await type(CODE_FIELD, code);
  await press('Not right now');
  await see('Payments to phone number are activated');
  await press('Close');

  await see(world.cast.tiit.accounts.own.iban);
  expect(aliasesOf(world.cast.rein.customer)).toEqual([]);
  await press('Back');
  // Going back from the settings reaches the overview at once, which shows that the sign-up left
  // no screen of its own behind.
  await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
});

test('a number that the bank does not link shows why', async () => {
  await openApp({
    route: ['NamePaymentSignup', { prefilledPhoneNumber: '' }],
    prepare: ({ bank }) => bank.refuse('createAlias', { localizedMessage: 'This number is too new.' }),
  });
  await press('Link phone and account');
  // There is more than one payable account here, so the account step comes before the number.
  await press('Igapäevane');
  await type('Number', '5550 1099');
  await press('Next');
  await press('Agree');
  await see('This number is too new.');
  // The general text must not take the place of the bank's own reason.
  await notSee(/Please try again/);
});

test('whoever links a number in the profile of a child reads whose account it leads to', async () => {
  await openApp({
    as: 'Rein',
    profile: 'Maarja Kaasik',
    route: ['NamePaymentSignup', { prefilledPhoneNumber: '' }],
  });
  // No account is picked: the number step follows directly and names the child's account and the
  // child as its owner, not Rein.
  await press('Link phone and account');
  await see('Taskuraha');
  await see('Maarja Kaasik');
});

test('a linked number moves to another account without a code', async () => {
  const { bank } = await openApp({ route: ['NamePaymentSettings'] });

  await press('Linked account');
  await press('Change');
  await press('Tagavara');
  await see('Enter your phone number');
  await see('Tagavara');
  await press('Next');
  await press('Agree');
  await press('Not right now');
  await press('Close');

  const spare = bank.world.cast.kadri.customer.accounts.find(({ name }) => name === 'Tagavara');
  await see(spare?.iban ?? 'the account');
  // Creating an alias is what has a code sent, so its absence shows that the number was moved by
  // an update.
  expect(bank.sent('createAlias')).toEqual([]);
});

test('a number is unlinked only when the bank confirms it', async () => {
  const { bank } = await openApp({ route: ['NamePaymentSettings'] });
  // The bank answers false a single time, without an error. The first try therefore has to fail,
  // and the second one gets the usual answer.
  bank.answer('deleteAlias', { deleteAlias: false }, { once: true });
  await press('Linked account');

  await press('Unlink');
  await press('Yes');
  await see('Technical error');
  // The failed try must leave the number's screen open, where unlinking can be pressed again.
  expect(currentRoute()?.name).toBe('NamePaymentReassign');
  await press('Unlink');
  await press('Yes');

  await see('Link your phone number to your Ruvo Pank account.');
});

// A failed load must not look like an empty list, which is the only case that offers the sign-up.
test('linked numbers that fail to load offer no sign-up', async () => {
  await openApp({ route: ['NamePaymentSettings'], prepare: ({ bank }) => bank.refuse('findOwnAliases') });

  await control('Try again');
  await notSee('Link your phone number to your Ruvo Pank account.');
});

test('the settings update when contacts permission is granted', async () => {
  await openApp({ route: ['NamePaymentSettings'] });

  await press('Access to contacts denied');
  await press('Grant access to contacts');
  await press('Allow');

  // The permission screen closes by itself after the grant, and the row in the settings has to
  // show the new state without being reopened.
  await see('Granted');
});
