/*
 * Runs the whole app against a test bank and checks the statement as a user meets it: month by
 * month, in its failures and in the search. Most tests start with `open`, which fills the shared
 * `app` and `bank`, prepares the bank or the store, and then goes to the statement. The bank can
 * hold, refuse, edit or replace the responses of an operation, and it records what was sent, so
 * that tests can check requests as well as visible text. Tests that call `openApp` themselves use
 * the bank it returns, because the shared `bank` is set in `open` alone.
 */
import { cardsOf } from '@bank/features/cards/cards';
import { act, screen } from '@testing-library/react';
import { control, navigate, notSee, openApp, press, see, texts, type, until, wait } from '@tests/app';
import type { TestBank } from '@tests/connectBank';
import { describe, expect, test } from 'vitest';
import { selectCurrentAccount, showClientDetailsUpdate } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';

type Params = ReactNavigation.RootParamList['Statement'];

let app: Awaited<ReturnType<typeof openApp>>;
let bank: TestBank;

/**
 * `prepare` runs when the app and its bank exist but before the statement is opened, so what it
 * sets up already holds for the statement's first request. `bank` is assigned before the call,
 * which lets the callbacks use it.
 */
const open = async (params: Params, prepare = () => {}) => {
  app = await openApp();
  bank = app.bank;
  act(prepare);
  await navigate('Statement', params);
};
/** Money arrives while the phone is put away. */
const receiveMoneyAway = async () => {
  // The order matters: the app must be in the background before the payment comes, and two minutes
  // pass before it returns. What is seen afterwards was therefore loaded on return.
  act(goHome);
  await app.event('incoming-payment', { amount: 33.3 });
  await wait(120_000);
  act(openApplication);
};
const search = (text: string) => type('Find', text);

const ofAccount = { isAccountStatement: true } as const;

describe('month by month', () => {
  test('each press loads the previous month', async () => {
    await open(ofAccount);
    await see('March 2026');
    await press('Show earlier');
    await see('February 2026');
    // The newest month is asked for first, and each period runs from the first to the last day of
    // its month, here to 28 February.
    const months = ['2026-03-01 to 2026-03-31', '2026-02-01 to 2026-02-28'];
    await until(() =>
      expect(bank.sent('getStatement').map(({ startDate, endDate }) => `${startDate} to ${endDate}`)).toEqual(
        months,
      ),
    );
  });

  test('a month that begins while the statement is open comes first, and repeats none', async () => {
    // Where the clock is three hours ahead of UTC, as in Estonia on this date, this is 23:59:30 on
    // 31 March. The minute waited below therefore leads into April.
    app = await openApp({ date: '2026-03-31T20:59:30Z' });
    await navigate('Statement', ofAccount);
    await see('March 2026');
    await wait(60_000);
    await receiveMoneyAway();
    await see('+33,30');
    await see('March 2026');
    await press('Show earlier');
    // A Set drops repeated start dates and keeps the order of their first request. Reloads of a
    // month don't matter here, but the order does: March, then April when it has begun, then
    // February on the press.
    const asked = () => new Set(app.bank.sent('getStatement').map(({ startDate }) => startDate));
    await until(() => expect([...asked()]).toEqual(['2026-03-01', '2026-04-01', '2026-02-01']));
  });

  test('what arrives while the phone is put away is there on return, over the earlier months', async () => {
    await open(ofAccount);
    await press('Show earlier');
    await see('February 2026');
    await receiveMoneyAway();
    await see('+33,30');
    // The last two requests are the reload after the return. They are sorted because the order in
    // which the two months are reloaded doesn't matter.
    const reloaded = bank.sent('getStatement').slice(-2);
    expect(reloaded.map(({ startDate }) => startDate).sort()).toEqual(['2026-02-01', '2026-03-01']);
  });

  test('what moves money over the open statement is there at once', async () => {
    await open(ofAccount);
    await see('March 2026');
    await app.event('incoming-payment', { amount: 33.3 });
    await see('+33,30');
    await app.event('card-payment', { amount: 24.9 });
    await press('Confirm');
    await see('-24,90');
  });

  test('what has been shown stays while it is reloaded, and when that fails', async () => {
    await open(ofAccount);
    await see('March 2026');
    await receiveMoneyAway();
    await see('+33,30');
    // While the response is held back, the first payment must stay in view. After the release the
    // second one, of the same amount, must be there as well, which is why index 1 is looked for.
    const release = bank.hold('getStatement');
    await receiveMoneyAway();
    await see('+33,30');
    release();
    await see('+33,30', { index: 1 });
    // This reload fails. The error must appear beside the two payments already shown, not in their
    // place.
    bank.refuse('getStatement');
    await receiveMoneyAway();
    await see('A problem occurred!');
    await see('+33,30', { index: 1 });
  });

  describe('until the bank responds', () => {
    test('it shows what home shows of this month', async () => {
      // On 2 April the bookings that home knows reach back into March. Until the bank responds,
      // the statement may show those of April alone, since March hasn't been loaded as a month
      // yet.
      const { bank: ownBank } = await openApp({ date: '2026-04-02T12:00:00' });
      const respond = ownBank.hold('getStatement');
      await press('Transactions');
      await see('April 2026');
      await see('Marko Kivisild');
      await notSee(/\.03\.2026/);
      // Earlier months can't be asked for before the current one has been answered.
      await notSee('Show earlier');
      respond();
      await press('Show earlier');
      await see(/\.03\.2026/);
    });

    test("a card's statement shows nothing of what its account has paid otherwise", async () => {
      const { bank: ownBank } = await openApp();
      await see('Marko Kivisild');
      const { customer, accounts } = ownBank.world.cast.kadri;
      // A card without credit that belongs to the everyday account, whose payments home has just
      // shown. The account's bookings that are already known must not stand in for the card's
      // while its own request is held.
      const card = cardsOf(customer).find(({ account, credit }) => account === accounts.everyday && !credit);
      ownBank.hold('getStatement');
      await navigate('Statement', { isAccountStatement: false, cardNumber: card?.number ?? '' });
      await see('March 2026');
      await notSee('Marko Kivisild');
    });

    test('it shows a payment that has arrived since the last visit, over what that visit loaded', async () => {
      const { bank: ownBank, event } = await openApp();
      await press('Transactions');
      await see('Show earlier');
      // The number of texts on the screen stands for how much the last visit had loaded.
      const bookingsOfLastVisit = texts().length;
      await press('Back');
      await event('incoming-payment', { amount: 33.3 });
      // Changing tabs and coming back lets home show the new payment before the statement is
      // opened again.
      await navigate('cardsTab');
      await navigate('overviewTab');
      await see('+33,30');
      ownBank.hold('getStatement');
      await press('Transactions');
      await see('+33,30');
      // More texts than last time means that the new payment was added to the earlier bookings.
      // With home's short list in their place, the new payment would be visible too, but the count
      // would not show growth.
      expect(texts().length).toBeGreaterThan(bookingsOfLastVisit);
    });

    test('a failure is shown where the missing bookings belong', async () => {
      const { bank: ownBank } = await openApp();
      ownBank.refuse('getStatement');
      await press('Transactions');
      await see('A problem occurred!');
      // The position in the text order is checked, too: the error comes after a booking that is
      // already known, where the rest of the list would follow.
      expect(texts().indexOf('A problem occurred!')).toBeGreaterThan(texts().indexOf('Marko Kivisild'));
      ownBank.restore();
      await press('Try again');
      await see('Show earlier');
    });
  });

  test('months without bookings are passed over', async () => {
    // Dates in the form YYYY-MM-DD compare as strings, so every start date in 2026 is answered
    // with an empty list. '2026-01-01' is greater than '2026' and '2025-12-01' is less, which
    // makes December 2025 the first month with bookings.
    await open(ofAccount, () =>
      bank.on('getStatement', async (request, forward) => {
        // The body of a request can be read once. Reading a clone leaves the original intact for
        // `forward`.
        const { variables } = await request.clone().json();
        return variables.startDate >= '2026'
          ? Response.json({ data: { getStatement: [] } })
          : forward(request);
      }),
    );
    await see('December 2025');
    await see(/\.12\.2025/);
    await notSee('No transactions');
    await notSee('March 2026');
  });

  test('a month that the bank can’t read isn’t one without bookings', async () => {
    // An empty list that comes with an error means unknown, not empty. March must therefore keep
    // its place and carry the notice, where a month that is truly empty would be passed over.
    await open(ofAccount, () =>
      bank.edit('getStatement', (data) => {
        data.getStatement = [];
        return [{ message: 'Down' }];
      }),
    );
    await see('Some information could not be loaded.');
    await see('March 2026');
    bank.restore();
    await press('Show earlier');
    await see('February 2026');
    // The notice stays after February has loaded, because March is still incomplete.
    await see('Some information could not be loaded.');
  });

  test('an account whose age the bank leaves out shows earlier months, too', async () => {
    await openApp({
      route: ['Statement', ofAccount],
      // The age is removed from the bank's profile before the app reads it. An unknown age must
      // not be taken for zero, which would end the statement at the current month.
      prepare: ({ bank: ownBank }) =>
        ownBank.edit('getAppProfile', ({ getAppProfile }) => {
          for (const account of getAppProfile.agreements[0].profiles[0].accounts)
            account.accountAgeInMonths = null;
          return undefined;
        }),
    });
    await press('Show earlier');
    await see('February 2026');
  });

  test.each([
    { opened: 'this month', accountAgeInMonths: 0, months: ['March 2026'] },
    { opened: 'last month', accountAgeInMonths: 1, months: ['March 2026', 'February 2026'] },
  ])('an account opened $opened shows all its months', async ({ accountAgeInMonths, months }) => {
    // The age in months tells how many earlier months there are: 0 leaves March alone, and 1 adds
    // February. After the last of them, the button must be gone.
    await open(ofAccount, () => {
      const { currentAccount } = getState().profile;
      dispatch(selectCurrentAccount(currentAccount && { ...currentAccount, accountAgeInMonths }));
    });
    await see('Marko Kivisild');
    // The first month is there without a press, so the presses start with the second.
    for (const month of months.slice(1)) {
      await press('Show earlier');
      await see(month);
    }
    await until(() => expect(screen.queryByText('Show earlier')).toBeNull());
  });

  test('a server error, an empty month and a network error each have their own state', async () => {
    await open(ofAccount, () => bank.refuse('getStatement'));
    await see('A problem occurred!');
    expect(screen.queryByText('Show earlier')).toBeNull();

    // The bank now answers, but with an empty list. Pressing "Try again" must replace the error
    // with the empty state, from which earlier months can still be asked for.
    bank.answer('getStatement', { getStatement: [] });
    await press('Try again');
    await see('No transactions');

    bank.refuse('getStatement');
    await press('Show earlier');
    await see('A problem occurred!');
    // Going offline changes the kind of error shown, without another press.
    app.setOnline(false);
    await see('No Internet connection');
  });

  test('the account that the screen is opened for is selected each time, until the user selects another', async () => {
    const request = { ...ofAccount, accountNumber: 'EE349000000010024419', currency: 'EUR' };
    await open(request);
    await see('Tagavara');
    await press(/Tagavara/);
    await press(/Igapäevane/);
    await see('Marko Kivisild');

    // The params are the very same object as the first time. Opening the screen must still select
    // the account again, although nothing in the params has changed.
    await navigate('Statement', request);
    await see('Tagavara');
  });
});

test('a booking that the bank can’t read isn’t left out without a word, nor from what is found', async () => {
  await open(ofAccount, () => {
    // Both operations get a null in place of their first booking, with an error whose path points
    // to that entry. The other bookings must still be shown, with a notice that something is
    // missing.
    for (const operation of ['getStatement', 'search'] as const)
      bank.edit(operation, (data) => {
        data[operation][0] = null;
        return [{ message: 'Down', path: [operation, 0] }];
      });
  });
  await see('Some information could not be loaded.');
  await search('kohvik');
  await see(/found/i);
  await see('Some information could not be loaded.');
});

test('nobody reads that nothing was found while the bank can’t search all bookings', async () => {
  // An empty result with an error doesn't prove that nothing matches, so it must offer another try
  // and not say that there are no matches.
  await open(ofAccount, () =>
    bank.edit('search', (data) => {
      data.search = [];
      return [{ message: 'Down' }];
    }),
  );
  await search('kohvik');
  await see('Some information could not be loaded.');
  await notSee('No matches found.');
  bank.restore();
  await press('Try again');
  await see(/found/i);
});

test("the statement is blocked until the customer's data have been updated", async () => {
  await open(ofAccount, () => dispatch(showClientDetailsUpdate()));
  await see('Update the data');
  expect(screen.queryByRole('searchbox')).toBeNull();
  // The block must come before the request, not merely cover the result: no statement has been
  // asked for.
  expect(bank.sent('getStatement')).toEqual([]);
});

describe('the search', () => {
  test('ends when a tapped message opens the statement of another account', async () => {
    await open(ofAccount);
    await see('March 2026');
    await search('kohvik');
    // The account's title gives way to the search. That it returns below, for the other account,
    // shows that the search has ended.
    await notSee(/^Igapäevane/);
    await navigate('Statement', { ...ofAccount, accountNumber: 'EE349000000010024419', currency: 'EUR' });
    await see(/^Tagavara/);
    await control('Back');
    await notSee('Close');
  });

  test('is debounced, and sends no request for a cleared keyword', async () => {
    await open(ofAccount);
    await see('March 2026');
    await search('koh');
    // 800 ms is less than the delay before a keyword is sent, so "koh" is cleared in time. The
    // longer wait after that shows that an empty keyword sends nothing either.
    await wait(800);
    await search('');
    await wait(2000);
    await search('12,50 ');
    await wait(800);
    expect(bank.sent('search')).toEqual([]);
    await see('Kohvik Sinilind, Telliskivi 60a');
    // One request was sent in all. Its keyword has lost the trailing space, and the decimal comma
    // has become a point: "12,50 " is sent as "12.50".
    expect(bank.sent('search').map(({ keyword }) => keyword)).toEqual(['12.50']);
  });

  test('distinguishes a failure from an empty result', async () => {
    await open(ofAccount);
    await see('March 2026');
    // Spaces alone count as a search without matches, not as a failure.
    await search('  ');
    await see('No matches found.');
    await search('xyzzy');
    await see('No matches found.');
    bank.refuse('search');
    await search('kohvik');
    await see('A problem occurred!');
    bank.restore();
    await press('Try again');
    await see('Kohvik Sinilind, Telliskivi 60a');
  });

  test.each(['9042001000008126', '9043002000001954'])(
    'of the card %s searches its own account, not the current one',
    async (cardNumber) => {
      await open({ isAccountStatement: false, cardNumber });
      await search('zeppelin');
      await see('No matches found.');
      const card = cardsOf(bank.world.cast.kadri.customer).find(({ number }) => number === cardNumber);
      // Loading the months and searching must agree on the account. The Set of the account numbers
      // asked for has to hold exactly one, so a single request for the current account would fail
      // the test.
      const asked = [...bank.sent('getStatement'), ...bank.sent('search')];
      expect(new Set(asked.map(({ accountNumber }) => accountNumber))).toEqual(
        new Set([(card?.credit ?? card?.account)?.iban]),
      );
    },
  );

  test.each([
    {
      bank: 'no longer finds the transaction',
      answer: { data: { getStatementTransaction: null } },
      text: 'No transaction found',
    },
    { bank: 'refuses', answer: { errors: [{ message: 'Closed' }] }, text: 'Closed' },
  ])('shows an error when the bank $bank', async ({ answer, text }) => {
    // A null transaction without errors means not found and has a text of its own, whereas a
    // refusal shows the bank's message.
    await open(ofAccount, () => bank.on('getStatementTransaction', async () => Response.json(answer)));
    await press(/Marko Kivisild/);
    await see(text);
  });

  test("shows a reservation from the statement's data, even if the details request fails", async () => {
    // The details request is refused before the row is pressed, so what appears must come from the
    // row's own data.
    await open(ofAccount, () => bank.refuse('getStatementTransaction'));
    await press(/Kohvik Sinilind/);
    await see('amount reserved');
    await see('-12,50');
  });
});
