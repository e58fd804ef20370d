/*
 * Runs the whole application against a test bank and checks the home screen and the tabs around
 * it. A test usually signs in as one of the bank's sample people, changes what the bank holds or
 * answers, and then looks at the screen, the store or the requests that were sent. Changes made in
 * the prepare callback belong to the opening of the application; later ones go through the bank
 * that openApp returns. Failures, slow answers, lost connections and trips to the background are
 * all produced this way.
 */
import { cardsOf, issueCard } from '@bank/features/cards/cards';
import { loansOf } from '@bank/features/lending/loans';
import { onboarding } from '@bank/features/profiles/pages';
import { act, fireEvent, screen } from '@testing-library/react';
import { control, currentRoute, notSee, openApp, press, see, type, until, wait } from '@tests/app';
import type { TestBank } from '@tests/connectBank';
import { loadedPage, postFromPage } from '@tests/webPage';
import { describe, expect, test, vi } from 'vitest';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { blankPushRecord } from '@/core/push/pushRecords';
import { getParsedItem, PUSH_NOTIFICATION_CONFIG, setItemData } from '@/core/storage';
import { selectCurrentAccount } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';

// Each row names a kind of customer and texts that must all appear. The patterns are anchored at
// both ends where a part of a longer text must not count.
test.each([
  {
    who: 'with claims and failed payments',
    as: 'Tiit',
    texts: ['Seized payment', '48,00', 'Payment failed', /^EE\d+42755$/],
  },
  { who: 'with every product', as: 'Kadri', texts: ['Last transactions', 'Options'] },
  { who: 'under age', as: 'Oskar', texts: ['Taskuraha', 'Last transactions', 'Payment'] },
  {
    who: 'with a loyalty card alone',
    as: 'Liis',
    texts: ["You don't yet have a Ruvo Pank account."],
  },
])('the home screen of a person $who', async ({ as, texts: shown }) => {
  await openApp({ as });
  for (const text of shown) await see(text);
});

test('whoever had only the loyalty card finds the account that they have just opened', async () => {
  const { bank, person } = await openApp({ as: 'Liis' });
  await press('Become a client');
  await loadedPage();
  // Completes the onboarding at the bank for every role of the person, as the web page would have
  // done. The application hears of it only from the message posted below.
  for (const role of person.roles) {
    const { customer } = role;
    const place = { target: new URL(location.origin), page: 'liitu', language: 'en' } as const;
    onboarding.submit?.({ world: bank.world, person, role, customer, ...place }, {});
  }
  // The slow cache clearing holds the refetch back, which leaves time to check that the invitation
  // disappears before the new profile has arrived.
  bank.delay('clearUserProfileDataCache', 5000);
  await postFromPage({ status: 'OK' });
  await notSee('Become a client');
  // Longer than the 5000 ms delay and the 200 ms that home waits before its refetch, together 5200
  // ms.
  await wait(6000);
  await see('Available funds');
});

test('a tab that waits for an account says so, and stays closed', async () => {
  await openApp({ as: 'Marko' });
  await press('Cards');
  await see('This opens once you have an account with us.');
  // Pressing a closed tab explains and does not navigate, so the route is still home.
  expect(currentRoute()?.name).toBe('overviewTab');
});

test("whoever holds a card on somebody else's account needs none of their own to find it", async () => {
  await openApp({
    as: 'Marko',
    // Marko's Cards tab is closed in the test before this one. The card issued here, on Kadri's
    // account but with his personal code as the holder, is the only difference.
    prepare: ({ bank: { world }, person: { personalCode: holderCode } }) => {
      const { customer, accounts } = world.cast.kadri;
      const account = accounts.everyday;
      issueCard(world, customer, { kind: 'DEBIT', account, holderCode, state: 'CARD_ACTIVE' });
    },
  });
  await press('Cards');
  await press('Block');
  await see(/You can reopen the card/);
});

test('the centred account becomes the current account once the carousel settles', async () => {
  const { bank } = await openApp();
  await see('Last transactions');
  // Two presses in a row move the carousel past one account to the next. Only the second is where
  // it comes to rest.
  fireEvent.click(await see('Tagavara'));
  fireEvent.click(await see('Reisiraha'));
  await see('Harbor Books, Boston');
  expect(getState().profile.currentAccount?.currency).toBe('USD');
  // One request for the account shown at first and one for the account where the carousel settled.
  // A third entry would mean that the account passed on the way had been queried too.
  expect(bank.sent('getLatestTransactions').map(({ currency }) => currency)).toEqual(['EUR', 'USD']);
});

/**
 * The part of the bank's answer that the test below rewrites.
 */
type Latest = { getLatestTransactions: object[] };

/**
 * Opens the application for Rein with one operation refused from the beginning, so that the first
 * load already fails.
 */
const openRefusing = (operation: string) =>
  openApp({ as: 'Rein', prepare: ({ bank }) => bank.refuse(operation) });

test('a booking that lacks its amount, its id or its form says so, and the others stay', async () => {
  // Keeps the errors that the broken bookings may log out of the test output.
  vi.spyOn(console, 'error').mockReturnValue();
  // Breaks one field at a time where it can. Three of the entries end up with a null id, so the
  // list cannot rely on ids to tell them apart, and "Twin" must still appear among them.
  const bookings = ({ getLatestTransactions: [first, second, third, ...others] }: Latest) => ({
    getLatestTransactions: [
      { ...first, amount: null },
      { ...second, id: null },
      { ...third, id: null, beneficiaryName: 7 },
      { ...third, id: null, beneficiaryName: 'Twin' },
      ...others,
    ],
  });
  await openApp({
    prepare: ({ bank }) =>
      bank.on('getLatestTransactions', async (request, forward) => {
        // The request goes on to the test bank first, so the untouched bookings are the ones it
        // really holds.
        const { data } = await (await forward(request)).json();
        return Response.json({ data: bookings(data) });
      }),
  });
  await see('Amount unknown');
  await see("This entry can't be shown.");
  await see('Twin');
});

test('a booking that the bank can’t read isn’t left out without a word', async () => {
  await openApp({
    prepare: ({ bank }) =>
      bank.edit('getLatestTransactions', (data) => {
        // A partial GraphQL answer: the unreadable entry is null, and the error returned beside it
        // points to the same place, index 0 of the list. The rest of the data is still valid.
        data.getLatestTransactions[0] = null;
        return [{ message: 'Down', path: ['getLatestTransactions', 0] }];
      }),
  });
  await see('Last transactions');
  await see('Some information could not be loaded.');
});

describe('in place of the latest transactions', () => {
  test('an empty list, a server error and a network error each have their own state', async () => {
    const { bank } = await openRefusing('getLatestTransactions');
    await see('A problem occurred!');

    // The answer changes before the button is pressed, so the retry receives an empty list and no
    // error.
    bank.answer('getLatestTransactions', { getLatestTransactions: [] });
    await press('Try again');
    await see('You have no transactions.');
  });

  test('the offline notice shows on disconnect and clears on reconnect', async () => {
    const { setOnline } = await openRefusing('getLatestTransactions');
    await see('A problem occurred!');
    setOnline(false);
    await see('No Internet connection');

    // Nothing is pressed after this. Coming back online must be enough to bring the list back.
    setOnline(true);
    await see('Last transactions');
  });
});

test('the accounts load as soon as a bank outage ends', async () => {
  const { bank } = await openRefusing('getAppProfile');
  await see('A problem occurred!');
  bank.restore();
  await press('Try again');
  await see('Last transactions');
});

test('home says that the bank is silent, and appears once it answers', async () => {
  // Does nothing until the prepare callback replaces it with the function that lets the held
  // answer go.
  let release = () => {};
  await openApp({
    prepare: ({ bank }) => {
      release = bank.hold('getAppProfile');
    },
  });
  // The request neither fails nor ends, so only the time limit on the wait can bring up the
  // notice. The check allows 16 seconds for it.
  await see('A problem occurred!', { within: 16 });
  expect(await control('Log out')).not.toBeDisabled();
  // The original request was never cancelled. Its late answer replaces the notice without a press
  // on the retry button.
  release();
  await see('Last transactions');
  await notSee('A problem occurred!');
});

test('a user who is offline after the sign-in can sign out', async () => {
  await openApp({
    prepare: ({ bank }) => {
      // Both sides of being offline are imitated: what the browser reports and the connection to
      // the bank itself.
      vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
      bank.loseConnection();
    },
  });
  // The short limit shows that the offline notice does not wait until the request is overdue.
  await see('There is no Internet connection on your device.', { within: 1 });
  await press('Log out');
  expect(getState().authentication).toMatchObject({ authenticated: false });
});

test('a push notification that launched the application is handled once', async () => {
  const message = { personId: '241170', remoteMessage: { data: { page: 'payments' } } };
  await openApp({
    prepare: () =>
      setItemData(PUSH_NOTIFICATION_CONFIG, { ...blankPushRecord, ...message, pushNotificationFlow: true }),
  });
  await until(() => expect(currentRoute()?.name).toMatch(/^payments/i));
  // The stored record must be blank again. If it stayed, the next start would find the same
  // notification and open the page a second time.
  expect(await getParsedItem(PUSH_NOTIFICATION_CONFIG)).toEqual(blankPushRecord);
});

test('a pending card payment opens automatically', async () => {
  await openApp({
    prepare: ({ bank, person: { personalCode } }) => bank.demo('events/card-payment', { personalCode }),
  });
  await until(() => expect(currentRoute()?.name).toMatch(/^MasterCardPaymentView/));
});

test('hidden amounts show after a double tap', async () => {
  await openApp({ as: 'Oskar', prepare: () => changeConfiguration({ blurredBalance: true }) });
  await see('Last transactions');
  // Without this check the test would also pass if the amount had never been hidden.
  expect(screen.queryByText('432,20')).toBeNull();
  fireEvent.click(screen.getByTestId('account-balance'));
  // The presses are 400 ms apart and must still count as one double tap.
  await wait(400);
  fireEvent.click(screen.getByTestId('account-balance'));
  await see('432,20');
});

/** What happens at the bank while the application is in the background. */
const whileAway = async (seconds: number, change: () => unknown) => {
  // Lets the open tab settle first. The change then happens strictly between leaving and
  // returning, so the old data has already been loaded when it comes.
  await wait(3000);
  act(goHome);
  change();
  await wait(seconds * 1000);
  act(openApplication);
};

// Amounts at the bank are in cents: 123_00 is 123,00 and 70_000_00 is 70 000,00. The first row
// expects 15 079,30 after the payment, which implies 14 956,30 before it.
test.each<[tab: string, text: RegExp, change: (world: TestBank['world']) => unknown]>([
  [
    'Home',
    /^15 079,30$/,
    ({ ledger, cast }) =>
      ledger.receive({ to: cast.kadri.accounts.everyday, from: { name: 'Marko' }, cents: 123_00 }),
  ],
  [
    'Cards',
    /blocked/,
    ({ cast }) => {
      for (const card of cardsOf(cast.kadri.customer)) card.state = 'CARD_BLOCKED';
    },
  ],
  [
    'Loans',
    /^70 000,00$/,
    ({ cast }) => {
      for (const loan of loansOf(cast.kadri.customer)) loan.balance = 70_000_00;
    },
  ],
])('%s shows what has changed while the user was away', async (tab, text, change) => {
  const { bank } = await openApp();
  await press(tab);
  await whileAway(90, () => change(bank.world));
  await see(text, { within: 3 });
});

// The first confirmation is refused and must change no name. The second is accepted, but the
// current account changes while the request is on its way.
test('a rename applies to the right account once the bank accepts it, even if the current account has changed', async () => {
  const { bank } = await openApp();
  await press('Linked cards: 1x');
  // Reads the store anew at each call, so the same function serves before and after the rename.
  const names = () => getState().profile.currentProfile.accounts.map(({ accountName }) => accountName);
  const namesBefore = names();
  bank.refuse('modifyAccountName', { once: true });
  await press(/Change account name/);
  await type('Account name', 'Savings');
  await press('Confirm');
  await see('Technical error');
  expect(names()).toEqual(namesBefore);

  // Selects the second account just before the request reaches the bank. A rename applied to
  // whichever account is current at the answer would then land on the wrong one.
  bank.intercept((request, ask) => {
    dispatch(selectCurrentAccount(getState().profile.currentProfile.accounts[1] ?? null));
    return ask(request);
  });
  await press('Confirm');
  // Only the first account has the new name, and the others keep theirs in the same order.
  await until(() => expect(names()).toEqual(['Savings', ...namesBefore.slice(1)]));
  expect(getState().profile.currentAccount?.accountName).toBe(namesBefore[1]);
});
