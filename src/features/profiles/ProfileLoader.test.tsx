/*
 * Signs a person in to a simulated bank, then checks what the profile loader leaves on the screen
 * and in the store. `open` installs `recordAndStub`, which notes each GraphQL request and may
 * delay or replace its answer. It looks into `delays` and `stubs` when a request arrives, so a
 * test can change them between two steps without touching requests already on their way. The tests
 * emit events or press rows, let time pass with `seconds`, and compare the state.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { navigate, openApp, press, see, wait } from '@tests/app';
import type { TestBank } from '@tests/connectBank';
import { useState } from 'react';
import { Text } from 'react-native';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { addEventListener, Events, emit } from '@/core/events';
import { CLIENT_PUSH_NOTIFICATION_SETTINGS, getParsedItem, setItemData } from '@/core/storage';
import { logout } from '@/core/store/authentication';
import { setWebViewAvailability } from '@/core/store/misc';
import { profileInitialState, selectCurrentAccount } from '@/core/store/profile';
import { useAgreementSelector, useProfileSelector } from '@/core/store/selectors';
import { dispatch, getState, useSelector } from '@/core/store/store';
import * as analytics from '@/platform/analytics';
import { changeSettings } from '@/platform/browserPhone/settings.web';
import { ClientDetailsUpdatePanel } from './clientData/ClientDetailsUpdatePanel';
import { ProfileLoaderContainer } from './ProfileLoader';
import { ProfileRow, useSelectProfile } from './profileSwitching';

let bank: TestBank;

type SentRequest = {
  operationName: string;
  variables: { profileCustomerNumber?: string };
  /**
   * The request's `ProfileCustomerNumber` header, or null if it has none.
   */
  header: string | null;
};

/** The requests sent so far. */
let sentRequests: SentRequest[];
const requestsFor = (name: string) => sentRequests.filter(({ operationName }) => operationName === name);
/** Response delays in seconds, by operation or by operation and customer number. */
let delays: Record<string, number>;
/** Stubbed responses, by operation. */
let stubs: Record<string, object>;

/**
 * Shows just what the tests look for: who is the current customer, whether the list has closed,
 * and a row to press for each profile. `isOpen` goes to false in the callback of
 * `useSelectProfile` and never back, so "The list is open" after a press means that the callback
 * has not run. The rows stay on the screen either way, which lets a test switch again.
 */
const Home = () => {
  const current = useProfileSelector();
  const profiles = useAgreementSelector()?.profiles ?? [];
  const [isOpen, setOpen] = useState(true);
  const { selectedRow, loading, onSelectProfile } = useSelectProfile(() => setOpen(false));
  const isUpdateAsked = useSelector((state) => state.profile.showClientDetailsUpdate);
  return (
    <>
      <Text>Acting for {current.customerName}</Text>
      <Text>{isOpen ? 'The list is open' : 'The list is closed'}</Text>
      {profiles.map((profile, index) => (
        <ProfileRow
          key={profile.customerNumber}
          profile={profile}
          isSelected={profile.customerNumber === current.customerNumber}
          loading={loading && index === selectedRow}
          onPress={() => onSelectProfile(profile, index)}
        />
      ))}
      {isUpdateAsked ? <ClientDetailsUpdatePanel /> : null}
    </>
  );
};

const recordAndStub = () =>
  bank.intercept(async (request, ask) => {
    // Anything but a GraphQL call goes straight to the bank and isn't recorded.
    if (request.method !== 'POST' || !request.url.endsWith('/graphql')) return ask(request);
    // A body can be read once, so a clone is read here and the request itself can still be passed
    // on.
    const { operationName, variables } = await request.clone().json();
    sentRequests.push({ operationName, variables, header: request.headers.get('ProfileCustomerNumber') });
    // The more exact key wins. With `{ 'getProfileData 512004': 5 }`, that customer's request
    // waits 5 seconds and another customer's waits 0; a plain `getProfileData` key would cover
    // them both.
    const delay = delays[`${operationName} ${variables.profileCustomerNumber}`] ?? delays[operationName] ?? 0;
    // The answer and the delay start together, so a delayed answer holds what the bank knew when
    // asked, not when the wait ended. The tests of late answers depend on this. A stub is also
    // chosen at the start, and clearing `stubs` later doesn't change it.
    const [answer] = await Promise.all([
      stubs[operationName] ? Response.json(stubs[operationName]) : ask(request),
      new Promise((resolve) => setTimeout(resolve, delay * 1000)),
    ]);
    return answer;
  });

const open = (as: string, prepare?: () => unknown) =>
  openApp({
    as,
    content: (
      <ProfileLoaderContainer>
        <Home />
      </ProfileLoaderContainer>
    ),
    // `prepare` comes last, when `bank` is set and the recording is in place, so tests can use
    // `bank` in it. What it returns goes back to `openApp`, so a promise isn't lost.
    prepare: (context) => {
      bank = context.bank;
      recordAndStub();
      return prepare?.();
    },
  });

const seconds = (count: number) => wait(count * 1000);
/**
 * Part of a name is enough: "Kaasik ja Pojad" finds the row of "Kaasik ja Pojad OÜ". The query
 * throws if no row matches, or more than one.
 */
const pick = (name: string) => fireEvent.click(screen.getByRole('radio', { name: new RegExp(name) }));
/**
 * Throws when the text is missing, so a bare call is a check in itself.
 */
const actingFor = (name: string) => screen.getByText(`Acting for ${name}`);
const profile = () => getState().profile;
/**
 * Undefined means that no reservations have been loaded, and an empty list that there are none.
 * The tests of switching tell the two apart.
 */
const subjects = () => getState().reservations.all?.map(({ subject }) => subject);

beforeEach(() => {
  sentRequests = [];
  delays = {};
  stubs = {};
});

describe('after signing in', () => {
  test('the preferred profile is loaded without duplicate requests', async () => {
    let release = () => {};
    await open('Kadri', () => {
      release = bank.hold('getAppProfile');
    });
    // The stored name is emptied while the profile list is held back, so a name found later must
    // have been written after this point. `bioSignedMethod` is set here to see that the same write
    // leaves it alone.
    changeConfiguration(({ lastPerson }) => ({
      lastPerson: lastPerson && { ...lastPerson, name: '', bioSignedMethod: 'mid' },
    }));
    release();
    await seconds(2);
    actingFor('Kadri Lepik');
    expect(subjects()).toContain('Valgusvood Energia AS');
    expect(profile()).toMatchObject({ agreementsLoading: false, authenticatedName: 'Kadri Lepik' });
    expect(getConfiguration().lastPerson).toMatchObject({ name: 'Kadri Lepik', bioSignedMethod: 'mid' });
    expect(requestsFor('getAppProfile')).toHaveLength(1);
    // One header in the list proves two things: the reservations were requested once, and for the
    // preferred customer.
    expect(requestsFor('getReservations').map(({ header }) => header)).toEqual(['241170']);
  });

  test.each([
    { as: 'Liis', name: 'Liis Sepp', isLoyaltyOnly: true },
    { as: 'Marko', name: 'Marko Tamm', isLoyaltyOnly: false },
  ])('the profile loads for $name, who has no account', async ({ as, name, isLoyaltyOnly }) => {
    await open(as);
    await seconds(2);
    actingFor(name);
    expect(profile()).toMatchObject({ agreementsLoading: false, agreementRequestFailed: false });
    expect(profile().currentAccount).toBeNull();
    // Both people end up without a current account and without an error. They differ in that no
    // reservations are requested for the one who has loyalty only.
    expect(requestsFor('getReservations')).toHaveLength(isLoyaltyOnly ? 0 : 1);
    expect(screen.queryByRole('alert')).toBeNull();
  });

  test('a loyalty customer without a number is known to analytics, and their cards load', async () => {
    const setUserId = vi.spyOn(analytics, 'setUserId');
    // `alterProfiles` is declared further down in this block. That works because test bodies run
    // after the whole `describe` callback has finished.
    await open('Liis', () => alterProfiles('getAppProfile', { customerNumber: null }));
    await seconds(2);
    actingFor('Liis Sepp');
    // With no customer number, the identifier is built from the loyalty contract instead.
    expect(setUserId).toHaveBeenLastCalledWith(`vlo-${profile().ovContract.customerId}`);
    expect(getState().cards).toMatchObject({ loading: false });
  });

  test('a loyalty card outage does not block the application', async () => {
    await open('Kadri', () =>
      bank.intercept(async (request, ask) => {
        const answer = await (await ask(request)).json();
        // The error is added just to the answer that holds the agreements. Its path leads into the
        // loyalty contract and the agreements are complete, so the profile has to load as usual.
        const isList = answer.data?.getAppProfile?.agreements;
        const errors = [{ message: 'Timeout', path: ['getAppProfile', 'ovContract', 'VARNEL'] }];
        return Response.json(isList ? { ...answer, errors } : answer);
      }),
    );
    await seconds(2);
    actingFor('Kadri Lepik');
    expect(profile()).toMatchObject({ agreementsLoading: false, agreementRequestFailed: false });
    expect(screen.queryByText(/technical/i)).toBeNull();
  });

  test('a malformed profile is a failure, not a customer without rights', async () => {
    // The one profile has nothing but `isDefault`, and no error stands beside it. The loader has
    // to notice the missing fields by itself.
    stubs.getAppProfile = {
      data: { getAppProfile: { agreements: [{ profiles: [{ isDefault: true }] }] } },
    };
    await open('Kadri');
    await seconds(2);
    expect(profile()).toMatchObject({ profileLoaded: false, agreementRequestFailed: true });
  });

  /** Changes each profile in the bank's own answers to an operation. */
  const alterProfiles = (operation: string, change: object, errors?: object[]) =>
    bank.on(operation, async (request, ask) => {
      const { data } = await (await ask(request)).json();
      // A list answer has its profiles under the first agreement. An answer about one profile has
      // none, so `getProfileData` is wrapped in a list of one and goes through the same loop. If
      // `errors` is undefined, it drops out of the JSON and the answer looks like a success.
      const [agreement] = data.getAppProfile?.agreements ?? [];
      for (const listed of agreement?.profiles ?? [data.getProfileData]) Object.assign(listed, change);
      return Response.json({ data, errors });
    });

  test.each(['accounts', 'rights'] as const)(
    '%s that the bank could not read are a failure, and stay as they are on a reload',
    async (field) => {
      // Sets the field to null and adds an error that points at it. For `rights` in the list, the
      // path becomes getAppProfile, agreements, 0, profiles, 0, rights.
      const fail = (...path: [operation: string, ...(string | number)[]]) =>
        alterProfiles(path[0], { [field]: null }, [{ message: 'Timeout', path: [...path, field] }]);
      await open('Kadri', () => fail('getAppProfile', 'agreements', 0, 'profiles', 0));
      await seconds(2);
      expect(profile()).toMatchObject({ agreementsLoading: false, agreementRequestFailed: true });

      bank.restore();
      emit(Events.REFETCH_AGREEMENTS);
      await seconds(2);
      const known = profile().currentProfile[field];
      // Guards the last check: if the refetch had left the initial value, finding it unchanged
      // after the failed reload would prove nothing.
      expect(known).not.toEqual(profileInitialState.currentProfile[field]);
      fail('getProfileData');
      emit(Events.RELOAD_PROFILE);
      await seconds(2);
      expect(profile().currentProfile[field]).toEqual(known);
    },
  );

  test.each(['directOrder', 'rights', 'usable', 'customerPostalAddress'])(
    'what the bank can’t read of a profile that reloads stays as it was: %s',
    async (field) => {
      await open('Kadri');
      await seconds(2);
      const { accounts, customerPostalAddress, rights } = profile().currentProfile;
      bank.lack('getProfileData', field);
      emit(Events.RELOAD_PROFILE);
      await seconds(2);
      // The same three parts are compared whichever field is lacking, so a gap in one must not
      // disturb the others either.
      expect(profile().currentProfile).toMatchObject({ accounts, customerPostalAddress, rights });
    },
  );

  test.each([
    { place: 'before', profiles: (known: object[]) => [null, ...known], isShown: true },
    { place: 'in place of', profiles: () => null, isShown: false },
  ])(
    'a failure $place the profiles: they and a message are shown if they have come ($isShown)',
    async (row) => {
      await open('Kadri', () =>
        bank.on('getAppProfile', async (request, ask) => {
          const { data } = await (await ask(request)).json();
          const [agreement] = data.getAppProfile.agreements;
          // The error is the same in both rows, so what came in `profiles` makes the difference. A
          // null before the known profiles still lets them load, with a message; null in place of
          // the list fails the whole request, and no message appears.
          agreement.profiles = row.profiles(agreement.profiles);
          const errors = [{ message: 'Closed', path: ['getAppProfile', 'agreements', 0, 'profiles'] }];
          return Response.json({ data, errors });
        }),
      );
      await seconds(2);
      expect(profile()).toMatchObject({ profileLoaded: row.isShown, agreementRequestFailed: !row.isShown });
      expect(screen.queryByText('Technical error') !== null).toBe(row.isShown);
    },
  );

  test('rights that are missing beside an error without a place may have failed', async () => {
    await open('Kadri', () => alterProfiles('getAppProfile', { rights: null }, [{ message: 'Timeout' }]));
    await seconds(2);
    expect(profile()).toMatchObject({ profileLoaded: false, agreementRequestFailed: true });
  });

  test('an account that can’t be read for a while stays the current one', async () => {
    await open('Kadri');
    await seconds(2);
    // The second account is made the current one, so that falling back to the first would be
    // noticed.
    const [, account] = profile().currentProfile.accounts;
    dispatch(selectCurrentAccount(account ?? null));
    bank.on('getProfileData', async (request, ask) => {
      const { data } = await (await ask(request)).json();
      // Puts null in each place from index 1 on, the current account's included. The first account
      // stays readable, and the error says that the others could not be read.
      data.getProfileData.accounts.fill(null, 1);
      const errors = [{ message: 'Closed', path: ['getProfileData', 'accounts', 1, 'id'] }];
      return Response.json({ data, errors });
    });
    emit(Events.RELOAD_PROFILE);
    await seconds(2);
    expect(profile().currentAccount).toEqual(account);
  });

  test('an account that has been closed goes, although the bank can’t read something else', async () => {
    await open('Kadri');
    await seconds(2);
    const { accounts } = profile().currentProfile;
    // The first account is left out of the list here, not replaced by null, and the error points
    // at `customerManager`. Nothing suggests a failed read of the accounts, so the shorter list
    // has to be believed.
    const change = { accounts: accounts.slice(1), customerManager: null };
    alterProfiles('getProfileData', change, [
      { message: 'Closed', path: ['getProfileData', 'customerManager'] },
    ]);
    emit(Events.RELOAD_PROFILE);
    await seconds(2);
    expect(profile().currentProfile.accounts).toHaveLength(accounts.length - 1);
  });

  test('the default profile opens, though it isn’t the first', async () => {
    const name = 'Emajõe Sadam AS';
    await open('Rein', () => {
      // The default is changed in the bank's own world before the sign-in, so the answers follow
      // from it and need no altering.
      const { person } = bank.world.cast.rein;
      const role = person.roles.find(({ customer }) => customer.name === name);
      if (role) person.defaultCustomer = role.customer.number;
    });
    await seconds(2);
    actingFor(name);
  });

  test('the first profile opens when none is marked as the default', async () => {
    await open('Rein', () => alterProfiles('getAppProfile', { isDefault: false }));
    await seconds(2);
    actingFor('Rein Kaasik');
    expect(profile().currentProfile.rights).toMatchObject({ canViewAccounts: true });
  });

  test('a failed profile list is left to the notice on the home screen, and loads on retry', async () => {
    stubs.getAppProfile = { data: { getAppProfile: null }, errors: [{ message: 'Closed' }] };
    await open('Kadri');
    await seconds(2);
    expect(profile()).toMatchObject({ agreementsLoading: false, agreementRequestFailed: true });
    // The failure is in the state for the home screen to show, so a message here would tell the
    // user twice.
    expect(screen.queryByText('Technical error')).toBeNull();

    stubs = {};
    emit(Events.REFETCH_AGREEMENTS);
    await seconds(2);
    actingFor('Kadri Lepik');
    expect(profile()).toMatchObject({ agreementRequestFailed: false });
  });
});

test('the reminder of an update counts as shown once, however many tabs have been opened', async () => {
  const trackEvent = vi.spyOn(analytics, 'trackEvent');
  // Opens the application without `content`, so its own tabs can be visited. `recordAndStub` isn't
  // installed here, and the spy does the counting. It is set before the start, so calls made
  // during the sign-in count too.
  await openApp({ as: 'Rein' });
  for (const tab of ['paymentsTab', 'cardsTab', 'overviewTab'] as const) {
    await navigate(tab);
    await seconds(1);
  }
  await press('Rein Kaasik');
  await press('Kaasik ja Pojad OÜ');
  await see("Please update company's data");
  const actions = trackEvent.mock.calls.map(([{ action }]) => action);
  expect(actions.filter((action) => action === 'Client Update details page loaded')).toHaveLength(1);
});

test('whoever may update overdue data reads why nothing else opens', async () => {
  await open('Rein', () => {
    // The update falls due at the bank's present moment, for those customers who have data to
    // update. The others are left as they are.
    for (const { customer } of bank.world.cast.rein.person.roles)
      if (customer.clientData) customer.clientData.dueAt = bank.world.now();
  });
  await seconds(2);
  pick('Kaasik ja Pojad');
  await seconds(1);
  expect(document.body.textContent).toContain(
    'Correct data helps us to serve you well. After 20.03.2026, you will not be able to use the internet and mobile bank',
  );
});

describe('switching', () => {
  // The outer `beforeEach` runs first, so each of these tests signs in without delays or stubs.
  // What a test sets afterwards applies to the requests that follow.
  beforeEach(async () => {
    await open('Rein');
    await seconds(2);
    actingFor('Rein Kaasik');
  });

  test('only the last selection applies, in whatever order the responses arrive', async () => {
    // The first choice is answered after about 5 seconds and the second after about 1.1. By the
    // check at 2.1 seconds the second has applied. The 10 seconds after it let the first answer
    // arrive, and it must change nothing.
    delays = { 'getProfileData 512004': 5, 'getProfileData 512390': 1 };
    pick('Kaasik ja Pojad');
    await seconds(0.1);
    pick('Emajõe Sadam');
    await seconds(2);
    actingFor('Emajõe Sadam AS');
    expect(profile().currentAccount).toEqual(profile().currentProfile.accounts[0]);
    await seconds(10);
    actingFor('Emajõe Sadam AS');
    screen.getByText('The list is closed');
  });

  test('a selection stands when the list of profiles arrives after it', async () => {
    // The list is requested first and arrives about 5 seconds later, long after the switch. It
    // must not lead back to the default profile.
    delays.getAppProfile = 5;
    emit(Events.REFETCH_AGREEMENTS);
    await seconds(0.1);
    pick('Emajõe Sadam');
    await seconds(10);
    actingFor('Emajõe Sadam AS');
  });

  test('late responses for the previous customer are dropped', async () => {
    stubs.getReservations = { data: { getReservations: [{ subject: 'Of Rein' }] } };
    // Sets up answers for customer 311880 that arrive about 5 seconds late: the reservations
    // first, then the profile data and the balance under the next delays. The switch is over
    // within a second, so they come back when another customer is the current one.
    delays = { 'getReservations 311880': 5 };
    emit(Events.RELOAD_PROFILE);
    await seconds(0.1);
    delays = { 'getProfileData 311880': 5, 'getAccountBalance 311880': 5 };
    emit(Events.RELOAD_PROFILE);
    emit(Events.UPDATE_ACCOUNT_BALANCE);
    await seconds(0.1);
    stubs = { getReservations: { data: { getReservations: [] } } };
    pick('Emajõe Sadam');
    await seconds(1);
    const state = getState();
    actingFor('Emajõe Sadam AS');
    await seconds(10);
    // Compares by identity: even writing equal data would make a new object and fail here.
    expect(profile().currentProfile).toBe(state.profile.currentProfile);
    expect(subjects()).toEqual([]);
    // A dropped answer must still end its loading state, or the profile and the balance would seem
    // to load for good.
    expect(profile()).toMatchObject({ profileLoading: false });
    expect(getState().misc).toMatchObject({ balanceUpdating: false });
  });

  test("one customer's data never shows under another, even if nothing has loaded for the new one", async () => {
    stubs.getReservations = { data: { getReservations: [{ subject: 'Of Rein' }] } };
    emit(Events.RELOAD_PROFILE);
    await seconds(1);
    expect(subjects()).toEqual(['Of Rein']);
    // Longer than the test lasts, so the new customer's reservations never come. The old ones have
    // to go at the switch itself, not when others replace them.
    delays.getReservations = 60;
    pick('Emajõe Sadam');
    await seconds(1);
    actingFor('Emajõe Sadam AS');
    expect(subjects()).toBeUndefined();
  });

  test('a refused switch shows an error and changes nothing', async () => {
    stubs.getProfileData = {
      data: { getProfileData: null },
      errors: [{ message: 'x', localizedMessage: 'Your right to act for this customer has ended.' }],
    };
    pick('Emajõe Sadam');
    await seconds(1);
    screen.getByText('Your right to act for this customer has ended.');
    // This time there is no data and no error to explain it, so the general message has to do. The
    // first refusal came with a text of its own, which is shown as it is.
    stubs.getProfileData = { data: { getProfileData: null } };
    pick('Emajõe Sadam');
    await seconds(1);
    screen.getByText(/technical/i);
    screen.getByText('The list is open');
    actingFor('Rein Kaasik');
  });

  test('a right that ends while its holder is at work leads them back to their own profile', async () => {
    pick('Emajõe Sadam');
    await seconds(1);
    const rein = bank.world.cast.rein.person;
    // The role is taken away in the bank's world, so the reload meets a right that has really
    // ended and not an altered answer.
    rein.roles = rein.roles.filter(({ customer }) => customer.name !== 'Emajõe Sadam AS');
    emit(Events.RELOAD_PROFILE);
    await seconds(2);
    screen.getByText('You can no longer act for Emajõe Sadam AS.');
    actingFor('Rein Kaasik');
  });

  test('a customer whom the bank can’t read for a while stays the current one, and in the list', async () => {
    pick('Emajõe Sadam');
    await seconds(1);
    bank.on('getAppProfile', async (request, ask) => {
      const { data } = await (await ask(request)).json();
      // Makes each profile after the first unreadable, the current customer's among them. Null
      // beside an error means "could not be read", unlike a profile that is left out, so the
      // customer must not lose their place.
      data.getAppProfile.agreements[0].profiles.fill(null, 1);
      const errors = [{ message: 'Closed', path: ['getAppProfile', 'agreements', 0, 'profiles', 1] }];
      return Response.json({ data, errors });
    });
    emit(Events.REFUSED);
    emit(Events.RETURNED);
    await seconds(2);
    actingFor('Emajõe Sadam AS');
    screen.getByRole('radio', { name: /Emajõe Sadam/ });
  });

  test('a switch without a response ends in the profile it began in, and the next one works', async () => {
    // The wait is given up before the answer comes: the message is there at 16 seconds. The answer
    // arrives at 20, within the next 10 seconds of waiting, and must no longer switch the profile.
    delays.getProfileData = 20;
    pick('Emajõe Sadam');
    await seconds(16);
    screen.getByText('The bank is not responding. Please try again in a moment.');
    await seconds(10);
    actingFor('Rein Kaasik');
    delays = {};
    pick('Emajõe Sadam');
    await seconds(1);
    actingFor('Emajõe Sadam AS');
  });

  test('signing out cancels a switch in progress', async () => {
    delays.getProfileData = 5;
    pick('Emajõe Sadam');
    await seconds(0.1);
    act(() => dispatch(logout()));
    // The answer to the switch comes about 5 seconds after the press, when nobody is signed in.
    // Applying it would put a customer back into the emptied state.
    await seconds(10);
    expect(profile().currentProfile.customerName).toBe('');
    expect(getConfiguration().currentProfileCustomerNumber).toBe('Unidentified');
  });

  test('a due data update is prompted until postponed, and only for its own customer', async () => {
    pick('Kaasik ja Pojad');
    await seconds(1);
    screen.getByText("Please update company's data");
    pick('Emajõe Sadam');
    await seconds(1);
    expect(screen.queryByText("Please update company's data")).toBeNull();
    pick('Kaasik ja Pojad');
    await seconds(1);
    fireEvent.click(screen.getByRole('button', { name: 'Remind me next time' }));
    // The data is still due at the bank, so the reload could bring the reminder back. That it was
    // postponed has to outlast the reload.
    emit(Events.RELOAD_PROFILE);
    await seconds(1);
    expect(screen.queryByText("Please update company's data")).toBeNull();
  });

  test.each([
    { answer: 'comes', prepare: () => {} },
    { answer: 'gets lost', prepare: () => bank.lose('clearUserProfileDataCache', { once: true }) },
    {
      answer: 'says no',
      // This row refuses and the one above loses the answer, both with `once`. A second attempt
      // gets through, so the reminder can end only if the request is repeated.
      prepare: () =>
        bank.answer('clearUserProfileDataCache', { clearUserProfileDataCache: false }, { once: true }),
    },
  ])(
    'an update made in the internet bank ends the reminder, though the first answer $answer',
    async (row) => {
      row.prepare();
      dispatch(setWebViewAvailability(true));
      pick('Kaasik ja Pojad');
      await seconds(1);
      fireEvent.click(screen.getByRole('button', { name: 'Update the data' }));
      await seconds(1);
      const frame = document.querySelector('iframe');
      // The test does the work of the page in the frame. It fetches the page, takes the visit's
      // identifier out of the form and posts it as done. This has to come before the message
      // below, so that the bank has the update when the application hears of it.
      const page = await (await bank.fetch(new Request(frame?.src ?? ''))).text();
      expect(page).toContain('info@kaasik.example');
      const visit = new URLSearchParams({ visit: /name="visit" value="([^"]+)"/.exec(page)?.[1] ?? '' });
      await bank.fetch(new Request(`${location.origin}/handover/done`, { method: 'POST', body: visit }));
      // A `MessageEvent` made by hand has a null source and an empty origin unless they are given.
      // These make it look as if it came from the frame.
      const report = {
        data: JSON.stringify({ status: 'OK' }),
        source: frame?.contentWindow,
        origin: location.origin,
      };
      window.dispatchEvent(new MessageEvent('message', report));
      await seconds(2);
      expect(screen.queryByText("Please update company's data")).toBeNull();
      expect(document.querySelector('iframe')).toBeNull();
      expect(profile()).toMatchObject({ profileLoading: false });
    },
  );
});

/** One account number in two currencies. */
const shareNumber = () => {
  const { accounts, customer } = bank.world.cast.kadri;
  // Afterwards the number alone no longer tells the accounts apart, and code that looks one up has
  // to compare the currency too.
  for (const account of customer.accounts)
    if (account.currency === 'USD') account.iban = accounts.everyday.iban;
};

test('a new balance updates its account alone, and an unchanged one does not', async () => {
  await open('Kadri', shareNumber);
  await seconds(2);
  const { currentProfile } = profile();
  const [euros, ...others] = currentProfile.accounts;
  const [dollars = null] = others;
  emit(Events.UPDATE_ACCOUNT_BALANCE);
  await seconds(1);
  // The same object means that an unchanged balance caused no write.
  expect(profile().currentProfile).toBe(currentProfile);

  const usable = { value: '1.00', currency: 'EUR' };
  stubs.getAccountBalance = { data: { getAccountBalance: { ...euros, usable } } };
  // The dollar account is the current one while the event names the euro account. The new balance
  // must go to the account named, and the current one must stay as it was.
  act(() => dispatch(selectCurrentAccount(dollars)));
  emit(Events.UPDATE_ACCOUNT_BALANCE, euros);
  await seconds(1);
  expect(profile().currentProfile.accounts).toEqual([{ ...euros, usable }, ...others]);
  expect(profile().currentAccount).toEqual(dollars);
});

test.each([
  { operation: 'getProfileData', event: Events.RELOAD_PROFILE },
  { operation: 'getAccountBalance', event: Events.UPDATE_ACCOUNT_BALANCE },
] as const)('a late answer to $operation leaves a newer balance as it is', async ({ operation, event }) => {
  await open('Kadri');
  await seconds(2);
  const usable = () => Number(profile().currentAccount?.usable.value);
  const before = usable();
  // The late answer is prepared before the charge and so holds the old balance. It arrives after
  // about 10 seconds, the newer one after about 1. The balance has to drop by 50 and stay there
  // when the old answer comes in.
  delays[operation] = 10;
  emit(event);
  await seconds(1);
  delays = {};
  const { ledger, cast } = bank.world;
  ledger.charge({ from: cast.kadri.accounts.everyday, cents: 50_00, description: 'Kontohooldus' });
  emit(Events.UPDATE_ACCOUNT_BALANCE);
  await seconds(1);
  // The charge is 50_00 cents, which is 50 in the account's currency. `toBeCloseTo` allows for
  // rounding in the subtraction.
  expect(usable()).toBeCloseTo(before - 50);
  await seconds(10);
  expect(usable()).toBeCloseTo(before - 50);
});

test('a newer balance in one currency leaves room for a newer one in another of the same account', async () => {
  await open('Kadri', shareNumber);
  await seconds(2);
  const dollars = () =>
    profile().currentProfile.accounts.find(({ currency }) => currency === 'USD')?.usable.value;
  const before = Number(dollars());
  const { ledger, cast } = bank.world;
  const [from] = cast.kadri.customer.accounts.filter(({ currency }) => currency === 'USD');
  // The charge comes before the reload, so the slow profile answer already has the new dollar
  // balance. Meanwhile a single balance is updated. Refusing the whole late answer, or all
  // balances under the shared number, would lose the dollar change.
  if (from) ledger.charge({ from, cents: 50_00, description: 'Kontohooldus' });
  delays.getProfileData = 10;
  emit(Events.RELOAD_PROFILE);
  await seconds(1);
  emit(Events.UPDATE_ACCOUNT_BALANCE);
  await seconds(10);
  expect(Number(dollars())).toBeCloseTo(before - 50);
});

describe('a tapped push message', () => {
  const tap = async (personId: string, data: object) => {
    await setItemData('push', {
      pushNotificationFlow: true,
      personId,
      remoteMessage: { data },
    });
    // Emitted twice with no pause between, to show that one stored message is handled once.
    emit(Events.START_LOCAL_PUSH_NOTIFICATION_FLOW);
    emit(Events.START_LOCAL_PUSH_NOTIFICATION_FLOW);
    await seconds(3);
  };

  test('opens its account and customer, once, also after one that leads nowhere', async () => {
    await open('Rein');
    await seconds(2);
    // A message without an account has nothing to open. It must still be used up, or it would
    // stand in the way of the next one.
    await tap('512390', {});
    const company = bank.people
      .flatMap(({ roles }) => roles)
      .find(({ customer }) => customer.number === '512390');
    const accountNumber = company?.customer.accounts[0]?.iban;
    const opened: unknown[] = [];
    // `addEventListener` returns a function that removes the listener, kept here as `end`. Each
    // opening adds an entry, so a list of exactly one number proves that the statement opened
    // once.
    const end = addEventListener(Events.NAVIGATE_TO_STATEMENT_VIEW, (account) =>
      opened.push(account?.accountNumber),
    );
    await tap('512390', { iban: accountNumber, currency: 'EUR' });
    end();
    actingFor('Emajõe Sadam AS');
    expect(opened).toEqual([accountNumber]);
    // The stored message is cleared too, so a later start of the flow finds nothing to open.
    expect(await getParsedItem('push')).toMatchObject({ pushNotificationFlow: false, personId: '' });
  });

  test("for another person's customer shows an error and is discarded", async () => {
    await open('Kadri');
    await seconds(2);
    await tap('512390', { iban: 'EE00', currency: 'EUR' });
    screen.getByText('You have no right to act for this customer.');
    actingFor('Kadri Lepik');
    expect(await getParsedItem('push')).toMatchObject({ pushNotificationFlow: false, personId: '' });
  });
});

test('notifications denied on the device are switched off once the bank confirms it', async () => {
  const rule = { isActive: true, minAmount: { value: '5.00', currency: 'EUR' } };
  const settings = { isActive: true, incoming: rule, outgoing: rule, unconfirmedPayments: rule };
  const savedSettings = () => getParsedItem(CLIENT_PUSH_NOTIFICATION_SETTINGS);
  // The bank answers, but with `false`, which doesn't confirm the change. The saved settings have
  // to stay as they are until it does.
  stubs.setPushNotificationSettings = { data: { setPushNotificationSettings: false } };
  const comeBack = async () => {
    document.dispatchEvent(new Event('visibilitychange'));
    await seconds(2);
  };
  changeSettings({ notifications: 'denied' });
  await open('Kadri', () => setItemData(CLIENT_PUSH_NOTIFICATION_SETTINGS, settings));
  await seconds(2);
  // The person's other phones may show them, though this one never could.
  expect(requestsFor('setPushNotificationSettings')).toHaveLength(0);

  changeSettings({ notifications: 'granted' });
  await comeBack();
  // Permission has to be seen as granted first: being denied from the start sends nothing, while
  // going from granted to denied sends one request.
  changeSettings({ notifications: 'denied' });
  await comeBack();
  expect(requestsFor('setPushNotificationSettings')).toHaveLength(1);
  expect(await savedSettings()).toEqual(settings);

  stubs = {};
  // The permission hasn't changed since the last return. A second request goes out because the
  // first was not confirmed.
  await comeBack();
  // The minimum is this customer's own at the bank, not the saved copy's.
  const off = { isActive: false, minAmount: { value: '0.00', currency: 'EUR' } };
  // `unconfirmedPayments` isn't listed, and `toMatchObject` doesn't check what is left out.
  const withdrawn = { isActive: false, incoming: off, outgoing: off };
  expect(requestsFor('setPushNotificationSettings').at(-1)?.variables).toMatchObject({
    pushNotificationSettings: withdrawn,
  });
  expect(await savedSettings()).toMatchObject(withdrawn);
  await comeBack();
  // The bank has confirmed, so one more return adds nothing to the two requests.
  expect(requestsFor('setPushNotificationSettings')).toHaveLength(2);
});

test('while offline a press only shows the no-connection message', async () => {
  await open('Rein');
  await seconds(2);
  // Both the value and the event are needed: code may read `navigator.onLine` or wait for the
  // event, and changing one doesn't cause the other.
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  // `void` drops the boolean from `dispatchEvent`, so the callback returns nothing to `act`.
  act(() => void window.dispatchEvent(new Event('offline')));
  pick('Emajõe Sadam');
  screen.getByText('There is no Internet connection on your device.');
  fireEvent.click(screen.getByRole('button', { name: 'Start again' }));
  screen.getByText('There is no Internet connection on your device.');
  online.mockRestore();
  act(() => void window.dispatchEvent(new Event('online')));
  expect(screen.queryByText('There is no Internet connection on your device.')).toBeNull();
  await seconds(2);
  // Checked 2 seconds after the connection is back, so the press was not kept and sent later
  // either.
  expect(requestsFor('getProfileData')).toEqual([]);
});
