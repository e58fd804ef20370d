// What the day's journey can't reach in the built page: the store, and the caches of responses.
import { cardsOf } from '@bank/features/cards/cards';
import { depositsOf } from '@bank/features/deposits/deposits';
import { navigate, openApp, press, see, type, wait } from '@tests/app';
import { expect, test, vi } from 'vitest';
import * as resultCache from '@/core/graphql/resultCache';
import { getState } from '@/core/store/store';

/**
 * A round ends on overviewTab, and the steps that follow visitTabs go on from there.
 */
const tabs = ['paymentsTab', 'cardsTab', 'loans', 'moreTab', 'overviewTab'] as const;

test("signing out clears the user's data from the store and every cache", async () => {
  // The spy lets the writes through and records their arguments. The document and key of a write
  // are enough to read its entry back later.
  const writes = vi.spyOn(resultCache, 'writeResult');
  const { bank, person } = await openApp({ as: 'Kadri' });
  const { customer, accounts } = bank.world.cast.kadri;
  const cardNumbers = cardsOf(customer).map(({ number }) => number);
  // Collected while the first user is signed in, since the access token is read from the store
  // here. The phone number goes without its first four characters, so that it is found with or
  // without them.
  const traces = [
    ...[person.firstName, person.lastName, person.personalCode, person.username, person.phoneNumber.slice(4)],
    ...[customer.number, customer.email, customer.address.place, getState().tokens.accessToken ?? ''],
    ...customer.accounts.flatMap(({ iban, name }) => [iban, name]),
    ...depositsOf(customer).flatMap(({ name, account }) => [name || account.iban, account.iban]),
    ...cardNumbers,
    'Sünnipäevaks',
  ];

  const foundIn = (contents: unknown) => traces.filter((trace) => JSON.stringify(contents).includes(trace));
  // The default is evaluated at every call, so found() looks at the present state. The lookups
  // cover all writes since the spy was set, those of an earlier user too.
  const found = (store: object = getState()) => {
    const results = writes.mock.calls.map(([document, key]) => resultCache.readResult(document, key));
    return { store: foundIn(store), caches: foundIn(results) };
  };
  const visitTabs = async () => {
    for (const tab of tabs) {
      await navigate(tab);
      await wait(2000);
    }
  };

  await navigate('LastPayments');
  await press(/^Marko Kivisild/);
  await type('Amount', '5');
  await type('Description', 'Sünnipäevaks');
  await press('Pay');
  await see('Entered by');
  await visitTabs();
  await press('Transactions');
  await see('Show earlier');
  await press('Back');
  // Proves that the search finds these traces while they are there. Without it the empty lists
  // below would pass even if nothing had been stored.
  expect(found()).toEqual({
    store: expect.arrayContaining([person.personalCode, 'Sünnipäevaks', ...cardNumbers]),
    caches: expect.arrayContaining([accounts.everyday.iban]),
  });

  await press('Profile and settings');
  await press('Log out');
  await see('Dear Kadri');
  await wait(2000);
  // The configuration has what the returning user's screen needs, until somebody else signs in.
  expect(found({ ...getState(), configuration: undefined })).toEqual({ store: [], caches: [] });

  await press('Change login method or user');
  await press('Log in with Smart-ID');
  await type('Personal code or username', bank.world.cast.rein.person.personalCode);
  await press('Log in');
  await see('Rein Kaasik');
  await visitTabs();
  // By now the recorded writes include those of the second user's screens, so this also shows that
  // they were given nothing of the first user's.
  expect(found()).toEqual({ store: [], caches: [] });
});
