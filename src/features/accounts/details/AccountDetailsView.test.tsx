/*
 * Drives the app against a simulated bank to check the account details page: renaming, the default
 * account, and what is shown to a customer who has no account or too few rights. The tests set up
 * the bank's world first, then act through the screen. They compare what the user sees with what
 * the bank was sent and, where it matters, with the store.
 */
import { act } from '@testing-library/react';
import { field, navigate, notSee, openApp, press, pressBackKey, see, turnTo, type, wait } from '@tests/app';
import { expect, test } from 'vitest';
import { Events, emit } from '@/core/events';
import { getState } from '@/core/store/store';

/**
 * Expects the details page to be open. It returns after the press on Confirm, so callers still
 * have to wait for the result.
 */
const rename = async (name: string) => {
  await press(/Change account name/);
  await type('Account name', name);
  await press('Confirm');
};

test('a renamed account has its new name here and on the home screen', async () => {
  const { bank } = await openApp({ as: 'Kadri', route: ['AccountDetails'] });

  await rename('Household');

  await see('Household');
  // The request must name the account as well as the new name, since the bank changes what the
  // number points to.
  expect(bank.sent('modifyAccountName')).toMatchObject([
    { modifyAccountNameInput: { accountNumber: 'EE889000000010024417', accountName: 'Household' } },
  ]);
  await press('Back');
  await see('Last transactions');
  await see('Household');
  await notSee('Igapäevane');
});

test('one number in two currencies is two accounts: each has its own name, balance and transactions', async () => {
  const { bank } = await openApp({
    prepare: ({ bank: { world } }) => {
      const { everyday, dollars } = world.cast.kadri.accounts;
      // Gives both accounts one number before the app opens. From here on only the currency tells
      // them apart, and a lookup by number alone would find the wrong one.
      dollars.iban = everyday.iban;
    },
  });
  const { everyday, dollars } = bank.world.cast.kadri.accounts;
  await turnTo('USD');
  await navigate('AccountDetails');
  await rename('Travel');
  await press('Back');
  await see('Travel');
  // Has the agreements fetched again, so the checks below also cover the accounts as they are
  // after a refresh.
  act(() => emit(Events.REFETCH_AGREEMENTS));
  await wait(2000);
  await press('Transactions');
  await see(/^Travel/);
  expect(bank.sent('getStatement').at(-1)).toMatchObject({ accountNumber: dollars.iban, currency: 'USD' });
  expect(getState().profile.currentAccount).toMatchObject({ accountName: 'Travel', currency: 'USD' });
  // Looks at the bank's side: the rename reached the dollar account and left the euro account with
  // the same number alone.
  expect([everyday.name, dollars.name]).toEqual(['Igapäevane', 'Travel']);
  const [own] = getState().profile.currentProfile.accounts;
  expect(own).toMatchObject({ accountName: 'Igapäevane', currency: 'EUR' });
  await see('Harbor Books, Boston');
  // Holds further statements back. The euro bookings seen after the switch therefore cannot come
  // from a new answer, and the dollar bookings must not linger meanwhile.
  bank.hold('getStatement');
  await press(/^Travel/);
  await press(/^Igapäevane/);
  await see('Marko Kivisild');
  await notSee('Harbor Books, Boston');
});

// Marko has no account at all, while Rein lacks the right to see those of the profile. Both reach
// the same pages by a link and must read the reason that applies to them.
test.each([
  { as: 'Marko', why: "You don't yet have a Ruvo Pank account." },
  { as: 'Rein', profile: 'Tartu Purjeklubi MTÜ', why: 'You do not have rights to view accounts.' },
])('without an account, a link to its pages tells $as $profile why', async ({ why, ...options }) => {
  await openApp(options);
  await navigate('AccountDetails');
  await see('Account settings');
  await see(why);
  await navigate('Statement', { isAccountStatement: true });
  await notSee('Account settings');
  await see(why);
});

test('home and payments start from the default account, and from another as soon as that is the default', async () => {
  const { bank } = await openApp({
    prepare: ({ bank }) => {
      // Moves the default to another account before the app starts, so the first payment form must
      // open with Tagavara instead of the usual Igapäevane.
      const { everyday, rainyDay } = bank.world.cast.kadri.accounts;
      Object.assign(everyday, { isDefault: false });
      Object.assign(rainyDay, { isDefault: true });
    },
  });
  await navigate('NewPaymentForm', { mode: 'payNewRecipient' });
  await see('Tagavara');
  await press('Back');

  await press('Profile and settings');
  await press('Settings');
  await press('Current accounts');
  await press(/Igapäevane/);
  await see('Linked phone number');
  // The aliases are held so that a reload of them stays unanswered. The phone number row must
  // remain visible even then, without waiting.
  bank.hold('findOwnAliases');
  await press(/^Default account/);
  await wait(1000);
  await see('Linked phone number', { within: 0 });
  await pressBackKey();
  await pressBackKey();
  await pressBackKey();
  await navigate('NewPaymentForm', { mode: 'payNewRecipient' });
  await see('Igapäevane');
});

test('a refused rename keeps the old name, and the new one in its dialog', async () => {
  const { bank } = await openApp({ as: 'Kadri', route: ['AccountDetails'] });
  // Refuses only the first attempt. The second press on Confirm can then succeed without the name
  // being typed again.
  bank.refuse('modifyAccountName', { once: true });

  await rename('Household');

  await see('Technical error');
  await see('Igapäevane');
  // The dialog keeps what was typed, although the page behind it still shows the old name.
  expect((await field('Account name')).value).toBe('Household');
  await press('Confirm');
  await notSee('Igapäevane');
  await see('Household');
});

test('who may only look at an account can neither rename it nor make it the default', async () => {
  // This profile allows Rein to look at the account, so its name is visible while the controls
  // that would change it are absent.
  await openApp({ as: 'Rein', profile: 'Emajõe Sadam AS', route: ['AccountDetails'] });
  await see('Account name');
  await notSee(/Change account name/);
  await notSee('Default account');
});
