import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { until } from '@tests/clock';
import { connectBank } from '@tests/connectBank';
import { Text } from 'react-native';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { ConfigurationProvider } from '@/core/configuration/ConfigurationProvider';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { AuthenticatedApolloProvider } from '@/core/graphql/AuthenticatedApolloProvider';
import { blankPushRecord } from '@/core/push/pushRecords';
import { getParsedItem, PUSH_NOTIFICATION_CONFIG, setItemData } from '@/core/storage';
import { logout } from '@/core/store/authentication';
import { changeLanguage } from '@/core/store/language';
import { selectCurrentAccount } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { AccountDetailsView } from '@/features/accounts/details/AccountDetailsView';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { ProfileLoaderContainer } from '@/features/profiles/ProfileLoader';
import { GlobalErrorViewProvider } from '@/ui/errors/GlobalErrorViewProvider';
import { ModalProvider } from '@/ui/modal/ModalProvider';
import { HomeView } from './HomeView';

// Encryption takes real time, which a controlled clock doesn't know.
vi.mock('@/platform/secureStore', async (importOriginal) => {
  const entries = new Map<string, string>();
  return {
    ...(await importOriginal<object>()),
    getItemAsync: async (name: string) => entries.get(name) ?? null,
    setItemAsync: async (name: string, value: string) => void entries.set(name, value),
    deleteItemAsync: async (name: string) => void entries.delete(name),
  };
});

const KADRI = '48704152716';
const REIN = '37609220182';
const LIIS = '49507180318';
const OSKAR = '51203062641';

let bank: ReturnType<typeof connectBank>;
/** What the bank answers in place of the truth. */
let answers: Record<string, object>;
/** The accounts whose latest transactions were asked for. */
let askedAccounts: string[];

const page = (name: string) => () => <Text>{`The page ${name}`}</Text>;

const open = async (personalCode: string) => {
  const tokens = bank.signIn(personalCode);
  await keepTokens(tokens, () => false);
  dispatch({ type: 'REFRESH_TOKENS', payload: tokens });
  dispatch({ type: 'AUTH_SUCCESS' });
  const Screens = createStaticNavigation(
    createNativeStackNavigator({
      screenOptions: { headerShown: false },
      layout: ({ children }) => <ProfileLoaderContainer>{children}</ProfileLoaderContainer>,
      screens: {
        OverviewView: HomeView,
        AccountDetails: AccountDetailsView,
        paymentsTab: page('paymentsTab'),
        MasterCardPaymentView: page('MasterCardPaymentView'),
      },
    }),
  );
  render(
    <ConfigurationProvider restoreLanguage={async () => {}}>
      <GlobalErrorViewProvider>
        <AuthenticatedApolloProvider id="phone">
          <ModalProvider>
            <Screens />
          </ModalProvider>
        </AuthenticatedApolloProvider>
      </GlobalErrorViewProvider>
    </ConfigurationProvider>,
  );
};

const seconds = (count: number) => act(() => vi.advanceTimersByTimeAsync(count * 1000));
const see = (text: string | RegExp) => until(() => screen.getAllByText(text));
const press = (name: string | RegExp) =>
  until(() => fireEvent.click(screen.getAllByRole('button', { name })[0] as HTMLElement));

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  dispatch(changeLanguage('en'));
  answers = {};
  askedAccounts = [];
  bank = connectBank();
  bank.intercept(async (request, ask) => {
    if (!request.url.endsWith('/graphql')) return ask(request);
    const { operationName, variables } = await request.clone().json();
    if (operationName === 'getLatestTransactions') askedAccounts.push(variables.currency);
    const answer = answers[operationName];
    return answer ? Response.json(answer) : ask(request);
  });
});
afterEach(() => {
  act(() => dispatch(logout()));
  vi.restoreAllMocks();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test.each([
  {
    who: 'with troubles',
    personalCode: '38002240210',
    texts: ['Seized payment', '48,00', 'Payment failed', /^EE\d+42755$/],
  },
  { who: 'with everything', personalCode: KADRI, texts: ['Last transactions', 'Options'] },
  { who: 'under age', personalCode: OSKAR, texts: ['Taskuraha', 'Last transactions', 'Payment'] },
  {
    who: 'with a loyalty card alone',
    personalCode: LIIS,
    texts: ["You don't yet have a Ruvo Pank account."],
  },
])('a person $who sees what there is for them', async ({ personalCode, texts }) => {
  await open(personalCode);
  for (const text of texts) await see(text);
});

test('the account in the middle is the current one everywhere, once the user rests on it', async () => {
  await open(KADRI);
  await see('Last transactions');
  await press('Tagavara');
  await press('Reisiraha');
  await see('Harbor Books, Boston');
  expect(getState().profile.currentAccount?.currency).toBe('USD');
  expect(askedAccounts).toEqual(['EUR', 'USD']);
});

describe('in place of the latest transactions', () => {
  test('an empty list, a refusal and a dead line are told apart', async () => {
    const refusal = { data: { getLatestTransactions: null }, errors: [{ message: 'Closed' }] };
    answers.getLatestTransactions = refusal;
    await open(REIN);
    await see('A problem occurred!');

    answers.getLatestTransactions = { data: { getLatestTransactions: [] } };
    await press('Try again');
    await see('You have no transactions.');
  });

  test('a lost connection is told, and its return noticed', async () => {
    const line = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(true);
    answers.getLatestTransactions = {
      data: { getLatestTransactions: null },
      errors: [{ message: 'Closed' }],
    };
    await open(REIN);
    await see('A problem occurred!');
    line.mockReturnValue(false);
    act(() => void window.dispatchEvent(new Event('offline')));
    await see('No Internet connection');

    answers = {};
    line.mockReturnValue(true);
    act(() => void window.dispatchEvent(new Event('online')));
    await see('Last transactions');
  });
});

test('the bank being out of order leads to the accounts as soon as it is back', async () => {
  answers.getAppProfile = { data: { getAppProfile: null }, errors: [{ message: 'Closed' }] };
  await open(REIN);
  await see('A problem occurred!');
  answers = {};
  await press('Try again');
  await see('Last transactions');
});

test('a tapped message that started the application is followed once', async () => {
  changeConfiguration(() => ({ initializing: false }));
  const message = { personId: '241170', remoteMessage: { data: { page: 'payments' } } };
  await setItemData(PUSH_NOTIFICATION_CONFIG, { ...blankPushRecord, ...message, pushNotificationFlow: true });
  await open(KADRI);
  await see('The page paymentsTab');
  expect(await getParsedItem(PUSH_NOTIFICATION_CONFIG)).toEqual(blankPushRecord);
});

test('a card payment that waits for the user opens by itself', async () => {
  await bank.fetch(
    new Request('http://bank/demo/events/card-payment', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ personalCode: KADRI }),
    }),
  );
  await open(KADRI);
  await see('The page MasterCardPaymentView');
});

test('hidden amounts show after a double tap', async () => {
  changeConfiguration(() => ({ blurredBalance: true }));
  await open(OSKAR);
  await see('Last transactions');
  expect(screen.queryByText('432,20')).toBeNull();
  fireEvent.click(screen.getByTestId('account-balance'));
  await seconds(0.4);
  fireEvent.click(screen.getByTestId('account-balance'));
  await see('432,20');
  changeConfiguration(() => ({ blurredBalance: false }));
});

test('an account has its new name when the bank has taken it, whichever is the current one by then', async () => {
  await open(KADRI);
  await press('Linked cards');
  const rename = async () => {
    await press(/Change account name/);
    const type = () =>
      fireEvent.change(screen.getByLabelText('Account name'), { target: { value: 'Savings' } });
    await until(type);
    await press('Confirm');
  };
  const names = () => getState().profile.currentProfile.accounts.map(({ accountName }) => accountName);
  const namesBefore = names();
  answers.modifyAccountName = { data: { modifyAccountName: false } };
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
