import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import { connectBank } from '@tests/connectBank';
import { eventually, openSignedIn } from '@tests/signedIn';
import { Text } from 'react-native';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { LoggedInParams } from '@/app/navigation/routes';
import { logout } from '@/core/store/authentication';
import type { DebitCard } from '@/core/store/cardRecords';
import { changeLanguage } from '@/core/store/language';
import { selectCurrentAccount, showClientDetailsUpdate } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { AccountStatementDetailsView } from '@/features/accounts/transaction/AccountStatementDetailsView';
import { ProfileLoaderContainer } from '@/features/profiles/ProfileLoader';
import { AccountStatementView } from './AccountStatementView';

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

// Without a screen, no row is near it.
vi.mock('@/ui/theme/display', () => ({
  display: { width: 375, height: 812, windowHeight: 812, isTablet: false },
}));

const KADRI = '48704152716';
const Stack = createNativeStackNavigator<LoggedInParams>();
const Home = () => <Text>Home</Text>;

let bank: ReturnType<typeof connectBank>;
/** What the bank answers in place of the truth. */
let answers: Record<string, object>;
let questions: { operationName: string; variables: Record<string, string> }[];
const asked = (name: string) =>
  questions.filter(({ operationName }) => operationName === name).map(({ variables }) => variables);

const see = (text: string | RegExp) => eventually(() => screen.getAllByText(text));
const press = (name: string | RegExp) =>
  eventually(() => fireEvent.click(screen.getAllByRole('button', { name })[0] as HTMLElement));
const seconds = (count: number) => act(() => vi.advanceTimersByTimeAsync(count * 1000));
const type = (text: string) => fireEvent.change(screen.getByRole('searchbox'), { target: { value: text } });

const open = async (params: LoggedInParams['Statement'], prepare = () => {}) => {
  const navigation = createNavigationContainerRef<LoggedInParams>();
  await openSignedIn(
    bank,
    KADRI,
    <NavigationContainer ref={navigation}>
      <ProfileLoaderContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Overview" component={Home} />
          <Stack.Screen name="Statement" component={AccountStatementView} />
          <Stack.Screen name="AccountStatementDetails" component={AccountStatementDetailsView} />
        </Stack.Navigator>
      </ProfileLoaderContainer>
    </NavigationContainer>,
  );
  await eventually(() => expect(getState().profile.profileLoaded).toBe(true));
  act(() => {
    prepare();
    navigation.navigate('Statement', params);
  });
  return navigation;
};

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-20T12:00:00') });
  localStorage.clear();
  dispatch(changeLanguage('en'));
  answers = {};
  questions = [];
  bank = connectBank();
  bank.intercept(async (request, ask) => {
    if (!request.url.endsWith('/graphql')) return ask(request);
    const question = await request.clone().json();
    questions.push(question);
    const answer = answers[question.operationName];
    return answer ? Response.json(answer) : ask(request);
  });
});
afterEach(() => {
  act(() => dispatch(logout()));
  vi.restoreAllMocks();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const ofAccount = { isAccountStatement: true } as const;
const refusal = { errors: [{ message: 'Closed' }] };

describe('month by month', () => {
  test('each press brings the month before', async () => {
    await open(ofAccount);
    await see('March 2026');
    await press('Show earlier');
    await see('February 2026');
    const months = ['2026-03-01 to 2026-03-31', '2026-02-01 to 2026-02-28'];
    await eventually(() =>
      expect(asked('getStatement').map(({ startDate, endDate }) => `${startDate} to ${endDate}`)).toEqual(
        months,
      ),
    );
  });

  test.each([
    { opened: 'this month', accountAgeInMonths: 0, months: ['March 2026'] },
    { opened: 'last month', accountAgeInMonths: 1, months: ['March 2026', 'February 2026'] },
  ])('an account opened $opened shows all its months', async ({ accountAgeInMonths, months }) => {
    await open(ofAccount, () => {
      const { currentAccount } = getState().profile;
      dispatch(selectCurrentAccount(currentAccount && { ...currentAccount, accountAgeInMonths }));
    });
    await see('Marko Kivisild');
    for (const month of months.slice(1)) {
      await press('Show earlier');
      await see(month);
    }
    await eventually(() => expect(screen.queryByText('Show earlier')).toBeNull());
  });

  test('a refused month, an empty one and a dead line are told apart', async () => {
    answers.getStatement = refusal;
    await open(ofAccount);
    await see('A problem occurred!');
    expect(screen.queryByText('Show earlier')).toBeNull();

    answers.getStatement = { data: { getStatement: [] } };
    await press('Try again');
    await see('No transactions');

    answers.getStatement = refusal;
    await press('Show earlier');
    await see('A problem occurred!');
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
    act(() => void window.dispatchEvent(new Event('offline')));
    await see('No Internet connection');
  });

  test('the account that the screen is opened for is selected each time, until the user selects another', async () => {
    const request = { ...ofAccount, accountNumber: 'EE349000000010024419', currency: 'EUR' };
    const navigation = await open(request);
    await see('Tagavara');
    await press(/Tagavara/);
    await eventually(() => fireEvent.click(screen.getByRole('radio', { name: /Igapäevane/ })));
    await see('Marko Kivisild');

    act(() => navigation.navigate('Statement', request));
    await see('Tagavara');
  });
});

test("an account stays closed until the customer's data have been updated", async () => {
  await open(ofAccount, () => dispatch(showClientDetailsUpdate()));
  await see('Update the data');
  expect(screen.queryByRole('searchbox')).toBeNull();
  expect(asked('getStatement')).toEqual([]);
});

describe('the search', () => {
  test('waits for a pause, and asks nothing for a word that was taken back', async () => {
    await open(ofAccount);
    await see('March 2026');
    type('koh');
    await seconds(0.8);
    type('');
    await seconds(2);
    type('12,50 ');
    await seconds(0.8);
    expect(asked('search')).toEqual([]);
    await see('Kohvik Sinilind, Telliskivi 60a');
    expect(asked('search').map(({ keyword }) => keyword)).toEqual(['12.50']);
  });

  test('tells a failure from a word that matches nothing', async () => {
    await open(ofAccount);
    await see('March 2026');
    type('xyzzy');
    await see('No matches found.');
    answers.search = refusal;
    type('kohvik');
    await see('A problem occurred!');
    answers = {};
    await press('Try again');
    await see('Kohvik Sinilind, Telliskivi 60a');
  });

  test("looks through the card's own account, whichever is the current one", async () => {
    const card = {
      cardClass: 'DEBIT',
      cardNumber: '9042001000008126',
      cardAccount: 'EE349000000010024419',
    } as DebitCard;
    await open({ isAccountStatement: false, card });
    await see('Ruvo debit card (*8126)');
    type('kohvik');
    await see('No matches found.');
    const accounts = [...asked('getStatement'), ...asked('search')].map(({ accountNumber }) => accountNumber);
    expect(new Set(accounts)).toEqual(new Set([card.cardAccount]));
  });
});

describe('a press on a row', () => {
  test('opens the transaction', async () => {
    await open(ofAccount);
    await press(/Marko Kivisild/);
    await see('Bank reference');
    await see('+42,00');
  });

  test.each([
    {
      bank: 'no longer knows it',
      answer: { data: { getStatementTransaction: null } },
      text: 'No transaction found',
    },
    { bank: 'refuses', answer: refusal, text: 'A problem occurred!' },
  ])('says so when the bank $bank', async ({ answer, text }) => {
    answers.getStatementTransaction = answer;
    await open(ofAccount);
    await press(/Marko Kivisild/);
    await see(text);
  });

  test('shows an amount on hold as the statement has it, even if the bank refuses to say more', async () => {
    answers.getStatementTransaction = refusal;
    await open(ofAccount);
    await press(/Kohvik Sinilind/);
    await see('amount reserved');
    await see('-12,50');
  });
});
