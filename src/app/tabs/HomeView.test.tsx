import { fireEvent, screen } from '@testing-library/react';
import { currentRoute, openApp, press, see, type, until, wait } from '@tests/app';
import { describe, expect, test } from 'vitest';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { blankPushRecord } from '@/core/push/pushRecords';
import { getParsedItem, PUSH_NOTIFICATION_CONFIG, setItemData } from '@/core/storage';
import { selectCurrentAccount } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';

test.each([
  {
    who: 'with troubles',
    as: 'Tiit',
    texts: ['Seized payment', '48,00', 'Payment failed', /^EE\d+42755$/],
  },
  { who: 'with everything', as: 'Kadri', texts: ['Last transactions', 'Options'] },
  { who: 'under age', as: 'Oskar', texts: ['Taskuraha', 'Last transactions', 'Payment'] },
  {
    who: 'with a loyalty card alone',
    as: 'Liis',
    texts: ["You don't yet have a Ruvo Pank account."],
  },
])('a person $who sees what there is for them', async ({ as, texts: shown }) => {
  await openApp({ as });
  for (const text of shown) await see(text);
});

test('the account in the middle is the current one everywhere, once the user rests on it', async () => {
  const { bank } = await openApp();
  await see('Last transactions');
  fireEvent.click(await see('Tagavara'));
  fireEvent.click(await see('Reisiraha'));
  await see('Harbor Books, Boston');
  expect(getState().profile.currentAccount?.currency).toBe('USD');
  expect(bank.sent('getLatestTransactions').map(({ currency }) => currency)).toEqual(['EUR', 'USD']);
});

const openRefusing = (operation: string) =>
  openApp({ as: 'Rein', prepare: ({ bank }) => bank.refuse(operation) });

describe('in place of the latest transactions', () => {
  test('an empty list, a refusal and a dead line are told apart', async () => {
    const { bank } = await openRefusing('getLatestTransactions');
    await see('A problem occurred!');

    bank.answer('getLatestTransactions', { getLatestTransactions: [] });
    await press('Try again');
    await see('You have no transactions.');
  });

  test('a lost connection is told, and its return noticed', async () => {
    const { setOnline } = await openRefusing('getLatestTransactions');
    await see('A problem occurred!');
    setOnline(false);
    await see('No Internet connection');

    setOnline(true);
    await see('Last transactions');
  });
});

test('the bank being out of order leads to the accounts as soon as it is back', async () => {
  const { bank } = await openRefusing('getAppProfile');
  await see('A problem occurred!');
  bank.restore();
  await press('Try again');
  await see('Last transactions');
});

test('a tapped message that started the application is followed once', async () => {
  const message = { personId: '241170', remoteMessage: { data: { page: 'payments' } } };
  await openApp({
    prepare: () =>
      setItemData(PUSH_NOTIFICATION_CONFIG, { ...blankPushRecord, ...message, pushNotificationFlow: true }),
  });
  await until(() => expect(currentRoute()?.name).toMatch(/^payments/i));
  expect(await getParsedItem(PUSH_NOTIFICATION_CONFIG)).toEqual(blankPushRecord);
});

test('a card payment that waits for the user opens by itself', async () => {
  await openApp({
    prepare: ({ bank, person: { personalCode } }) => bank.demo('events/card-payment', { personalCode }),
  });
  await until(() => expect(currentRoute()?.name).toMatch(/^MasterCardPaymentView/));
});

test('hidden amounts show after a double tap', async () => {
  await openApp({ as: 'Oskar', prepare: () => changeConfiguration(() => ({ blurredBalance: true })) });
  await see('Last transactions');
  expect(screen.queryByText('432,20')).toBeNull();
  fireEvent.click(screen.getByTestId('account-balance'));
  await wait(400);
  fireEvent.click(screen.getByTestId('account-balance'));
  await see('432,20');
});

test('an account has its new name when the bank has taken it, whichever is the current one by then', async () => {
  const { bank } = await openApp();
  await press('Linked cards: 1x');
  const rename = async () => {
    await press(/Change account name/);
    await type('Account name', 'Savings');
    await press('Confirm');
  };
  const names = () => getState().profile.currentProfile.accounts.map(({ accountName }) => accountName);
  const namesBefore = names();
  bank.answer('modifyAccountName', { modifyAccountName: false }, { once: true });
  await rename();
  await see('Technical error');
  expect(names()).toEqual(namesBefore);

  bank.intercept((request, ask) => {
    dispatch(selectCurrentAccount(getState().profile.currentProfile.accounts[1] ?? null));
    return ask(request);
  });
  await rename();
  await until(() => expect(names()).toEqual(['Savings', ...namesBefore.slice(1)]));
  expect(getState().profile.currentAccount?.accountName).toBe(namesBefore[1]);
});
