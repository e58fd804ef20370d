/*
 * Drives the real store through its action creators and checks the resulting state, with no mocked
 * reducers. The cases cover what sign-out and a switch of customer clear or keep, how the selected
 * account follows reloads, how addresses are joined, and when components re-render. All tests
 * share one store, so each starts with a logout; device settings survive that and can carry over
 * from an earlier test. Some cases write straight into the state object, and the slices are put
 * back when the file is done.
 */
import { act, render } from '@testing-library/react';
import { contentCard } from '@tests/contentCards';
import { afterAll, beforeEach, describe, expect, test } from 'vitest';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { emptyNotification } from '@/core/configuration/configuration';
import { BiometricsType } from '@/core/enumerations';
import { getParsedItem, setItemData } from '@/core/storage';
import { logout } from './authentication';
import { setBioType } from './bio';
import { setOffers } from './ccOffer';
import { setCharityAgreements } from './donation';
import { emptyAuthority, updateAuthoritry } from './limitsAndRights';
import {
  setAppNotificationState,
  setBrazeContentCards,
  setDisabledAuthMethodsState,
  setGoogleWalletId,
} from './misc';
import { addNamePaymentMatch } from './namePayment';
import { setPaymentOrder } from './paymentOrder';
import {
  generateAddressForProfile,
  loadProfiles,
  profileInitialState,
  selectCurrentAccount,
  selectProfile,
  setAuthenticatedName,
  updateAccount,
  updateProfiles,
} from './profile';
import type { BankAccount, Profile } from './profileRecords';
import { useAccountsEurSelector, useAuthenticatedNameSelector, useCustomerNumberSelector } from './selectors';
import { updateBiometricHardwareSettings } from './settings';
import { dispatch, getState, type RootState } from './store';

/**
 * The id joins number and currency, giving EE1EUR and EE1USD, so accounts that share a number
 * still differ. Changes are spread last and override any default.
 */
const account = (
  accountNumber: string,
  currency = 'EUR',
  changes: Partial<BankAccount> = {},
): BankAccount => ({
  id: accountNumber + currency,
  accountName: null,
  accountNumber,
  accountAgeInMonths: 1,
  currency,
  isDefault: false,
  balance: { value: '1.00', currency },
  usable: { value: '1.00', currency },
  reserved: { value: '0.00', currency },
  overdraft: { value: '0.00', currency },
  rights: 'WRITE',
  ...changes,
});

/**
 * Starts from the store's initial profile, so a test states only the customer number and accounts
 * that it depends on.
 */
const profile = (customerNumber: string, accounts: BankAccount[]): Profile => ({
  ...profileInitialState.currentProfile,
  customerNumber,
  accounts,
});

/**
 * Reads the state anew on each call, because a dispatch replaces the profile object and a saved
 * reference would go stale.
 */
const current = () => getState().profile;

/**
 * A shallow copy is enough: reducers replace slices and do not edit them, so the saved references
 * keep their first contents.
 */
const initialState = { ...getState() };
afterAll(() => void Object.assign(getState(), initialState));

beforeEach(() => {
  dispatch(logout());
});

describe('signing out', () => {
  test("clears the user's data from the store and from storage", async () => {
    // The same text goes into every field, so one search of the serialized state finds whatever
    // was left behind, in whichever slice.
    const person = 'Mari Maasikas';
    await setItemData('accessToken', { accessToken: person, refreshToken: person });
    const agreement = {
      username: person,
      authenticatedUserCode: person,
      firstName: person,
      lastName: person,
      agreementId: '1',
      customerNumber: '1',
      profiles: [{ ...profile('1', []), customerName: person }],
    };
    dispatch(loadProfiles([agreement]));
    dispatch(setAuthenticatedName(person));
    dispatch(selectProfile({ ...profile('1', [account('EE1')]), customerName: person }));
    dispatch({ type: 'AUTH_SUCCESS' });
    dispatch({ type: 'REFRESH_TOKENS', payload: { accessToken: person, refreshToken: person } });
    dispatch(setPaymentOrder({ ...createEmptyOrder(null, person), id: '1' }));
    dispatch(
      addNamePaymentMatch({ alias: person, beneficiaryName: person, beneficiaryAccount: account('EE2') }),
    );
    dispatch(setOffers({ applicationId: person }));
    dispatch(updateAuthoritry({ ...emptyAuthority, channel: person }));
    dispatch(setBrazeContentCards([contentCard({ title: person })]));
    dispatch(
      setCharityAgreements([
        {
          partnerCode: 'APM01',
          agreementNumber: person,
          agreementDate: '',
          endDate: null,
          containerId: null,
        },
      ]),
    );
    // Proves that the store was really filled. Without it, the opposite check after logout would
    // also pass if the actions above had stored nothing.
    expect(JSON.stringify(getState())).toContain(person);

    dispatch(logout());
    expect(JSON.stringify(getState())).not.toContain(person);
    // Storage needs its own check, since the serialized state says nothing about what was written
    // to the device.
    expect(await getParsedItem('accessToken')).toBeNull();
  });

  test('keeps device settings and bank-wide state', () => {
    const notice = { ...emptyNotification, et: { title: 'Hooldus', details: 'Kell 2' } };
    const notices = {
      appDownTime: true,
      appWarning: true,
      appDownTimeNotification: notice,
      appWarningNotification: notice,
    };
    dispatch(setBioType(BiometricsType.android));
    dispatch(updateBiometricHardwareSettings(true));
    dispatch(setAppNotificationState(notices));
    dispatch(setDisabledAuthMethodsState({ SMART_ID: true, MOBILE_ID: false }));

    dispatch(logout());
    // Matches only the listed fields, so other fields of these slices may change without failing
    // the test.
    expect(getState()).toMatchObject({
      bio: { bioType: 'android' },
      settings: { biometricHardware: true },
      misc: { ...notices, disabledAuthMethods: { SMART_ID: true, MOBILE_ID: false } },
      authentication: { userLoggedOut: true, allowBioAuth: true, authenticated: false },
    });
  });
});

test('a failed biometric sign-in clears the in-progress flag, and ends no session', () => {
  // Plays one failed attempt from start to finish and returns the authentication state that it
  // leaves.
  const fail = () => {
    dispatch({ type: 'BIO_AUTH_STARTED' });
    dispatch({ type: 'AUTH_FAILED' });
    return getState().authentication;
  };
  dispatch({ type: 'AUTH_SUCCESS' });
  // Puts the signed-in session into the state where the person must identify again, so that a
  // failure happens with a session to lose.
  dispatch({ type: 'SET_REAUTHENTICATE' });
  expect(fail()).toMatchObject({ bioInProgress: false, authenticated: true, biometricCancelled: true });
  // A repeated failure must also clear the flag and leave the session alone.
  expect(fail()).toMatchObject({ bioInProgress: false, authenticated: true });
});

describe('the selected account', () => {
  const [first, second] = [account('EE1'), account('EE2')];

  // The second case shares its number with the first account and differs only in currency.
  // Matching by number alone would select EE1 in EUR and fail.
  test.each([second, account('EE1', 'USD')])(
    'stays selected when the same customer is loaded again: $id',
    (selected) => {
      dispatch(selectProfile(profile('1', [first, selected])));
      dispatch(selectCurrentAccount(selected));
      // A new object with another name: the final check passes only if the selection is found
      // again by number and currency and then points to the fresh entry.
      const reloaded = { ...selected, accountName: 'Puhkus' };
      dispatch(selectProfile(profile('1', [first, reloaded])));
      expect(current().currentAccount).toEqual(reloaded);
    },
  );

  // The first case gives customer 2 the same EE2 that was selected before, yet expects EE3: a
  // selection is not carried over between customers, even when the account exists for both.
  test.each([
    ['defaults to the first one for another customer', profile('2', [account('EE3'), second]), 'EE3'],
    ['falls back to the first one when it no longer exists', profile('1', [first]), 'EE1'],
    ['is null where there are no accounts', profile('1', []), undefined],
  ])('%s', (_, next, accountNumber) => {
    dispatch(selectProfile(profile('1', [first, second])));
    dispatch(selectCurrentAccount(second));
    dispatch(selectProfile(next));
    // Optional chaining turns a null account into undefined, which is what the last case expects.
    expect(current().currentAccount?.accountNumber).toBe(accountNumber);
  });

  test('follows updates to its entry in the list; an unknown account leaves the list unchanged', () => {
    dispatch(selectProfile(profile('1', [first, second])));
    // Nothing was selected explicitly, so the current account is the first one. Updating its list
    // entry has to reach the separately held current account as well.
    dispatch(updateAccount({ ...first, accountName: 'Puhkus' }));
    dispatch(updateAccount(account('EE9')));
    expect(current().currentAccount?.accountName).toBe('Puhkus');
    expect(current().currentProfile.accounts.map(({ accountName }) => accountName)).toEqual(['Puhkus', null]);
  });
});

test.each([
  ['a reload of the same customer keeps', '1', 'KEPT'],
  ['a switch to another customer resets', '2', undefined],
  ['a switch to a loyalty-only profile resets', '', undefined],
])('%s the per-customer state, and nothing else', (_, customerNumber, kept) => {
  dispatch(selectProfile(profile('1', [])));
  dispatch(setOffers({ applicationId: 'KEPT' }));
  dispatch(setBrazeContentCards([contentCard({ id: 'KEPT' })]));
  dispatch(setGoogleWalletId('wallet'));
  dispatch(selectProfile(profile(customerNumber, [])));
  // The misc slice is reset only in part: its content cards belong to the customer, while the
  // wallet id has to survive all the cases.
  const { ccOffer, misc } = getState();
  expect([ccOffer.ccOffer.applicationId, misc.contentCards[0]?.id, misc.googleWalletId]).toEqual([
    kept,
    kept,
    'wallet',
  ]);
});

/** What each slice holds of the selected customer: all of it, or these fields. Enter a new slice here. */
const ofCustomer = {
  cards: 'all',
  ccOffer: 'all',
  donation: 'all',
  lastPayments: 'all',
  limitsAndRights: 'all',
  loans: 'all',
  paymentOrder: 'all',
  reservations: 'all',
  selectedPayment: 'all',
  misc: ['contentCards', 'currentMonthTransactionsCount'],
  profile: ['ovBonusPoints'],
  // Of the person, or of the phone.
  authentication: [],
  bio: [],
  namePayment: [],
  search: [],
  settings: [],
  tokens: [],
  userActivityReducer: [],
} satisfies Record<keyof RootState, 'all' | string[]>;

/**
 * Looks a slice up by plain text, which suits the table's string keys. An unknown name gives an
 * empty object.
 */
const sliceOf = (name: string): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(getState()).flatMap(([slice, state]) => (slice === name ? Object.entries(state) : [])),
  );

// Slices with an empty list are skipped. The text 'all' passes the same length test, as its length
// is 3.
test.each(Object.entries(ofCustomer).filter(([, fields]) => fields.length > 0))(
  "a switch to another customer leaves nothing of the last one's %s",
  (slice, fields) => {
    dispatch(selectProfile(profile('1', [])));
    const before = sliceOf(slice);
    // The extra field is absent from the slice's initial state, so a slice marked 'all' passes
    // only if its whole state is replaced, not just its known fields.
    const names = fields === 'all' ? [...Object.keys(before), 'added'] : fields;
    const filled = Object.fromEntries(names.map((name) => [name, 'of the last customer']));
    // Writes into the live state object and bypasses the reducers, so every field can be filled
    // whatever its type and whether or not an action sets it.
    Object.assign(getState(), { [slice]: { ...before, ...filled } });

    dispatch(selectProfile(profile('2', [])));
    const after = sliceOf(slice);
    expect(names.filter((name) => after[name] === 'of the last customer')).toEqual([]);
  },
);

test('a profile list without an agreement is ignored', () => {
  // The logout before each test has emptied the agreements, so there is none for these profiles to
  // join.
  dispatch(updateProfiles([profile('1', [])]));
  expect(current().agreements).toEqual([]);
});

describe('an address', () => {
  const home = { countryCode: 'EE', postalCode: '10111', place: 'Pärna 1', location: 'Tallinn' };

  // The line is built as place, location, postal code. In the second case the other address is
  // used whole, hence 'Kase 2'; the missing postal code is not patched into the first. A null
  // first address gives an empty line and does not fall back.
  test.each([
    ['is joined into one line', home, null, 'Pärna 1, Tallinn, 10111'],
    [
      'that is incomplete falls back to the other one',
      { ...home, postalCode: null },
      { ...home, place: 'Kase 2' },
      'Kase 2, Tallinn, 10111',
    ],
    ['that is missing counts as an empty one', null, home, ''],
  ])('%s', (_, primary, other, full) => {
    expect(generateAddressForProfile(primary, other).full).toBe(full);
  });

  test('stays in its place when the profile is stored again, though both lack a part', () => {
    // Without a country code neither address is complete, so neither may stand in for the other.
    const customerAddress = { ...home, countryCode: null };
    const customerPostalAddress = { ...customerAddress, place: 'Kase 2' };
    dispatch(selectProfile({ ...profile('1', []), customerAddress, customerPostalAddress }));
    // Each pass stores the result of the previous one with a changed flag, so an address that
    // swaps or overwrites its neighbour on storing would show up.
    for (const hasMessages of [true, false]) {
      dispatch(selectProfile({ ...current().currentProfile, hasMessages }));
      expect(current().currentProfile).toMatchObject({ customerAddress, customerPostalAddress });
    }
  });
});

test('new phone number lookups evict the oldest', () => {
  // Five entries fit. The second '2' adds nothing and keeps its place, '5' fills the list, and '6'
  // pushes out '1'. Had the repeat moved '2' to the end, the result would start with '3'.
  for (const alias of ['1', '2', '3', '2', '4', '5', '6']) {
    dispatch(addNamePaymentMatch({ alias, beneficiaryName: '', beneficiaryAccount: account('EE1') }));
  }
  expect(getState().namePayment.matches.map(({ alias }) => alias)).toEqual(['2', '3', '4', '5', '6']);
});

/**
 * Counted in the component bodies, so each number is the count of actual renders.
 */
const renders = { name: 0, accounts: 0 };

const NameReader = () => {
  renders.name += 1;
  return useAuthenticatedNameSelector();
};

const AccountsReader = () => {
  renders.accounts += 1;
  return `${useCustomerNumberSelector()}: ${useAccountsEurSelector().length}`;
};

test('a component re-renders only when its selected state changes', () => {
  // The account in dollars makes the euro filter drop something. If that filter returned a new
  // array on every call, the unrelated dispatch below would re-render the accounts reader.
  dispatch(selectProfile(profile('1', [account('EE1'), account('EE1', 'USD')])));
  // The two readers are siblings without a Provider or a stateful parent, so a re-render can only
  // come from their own selectors.
  const { container } = render([<NameReader key="1" />, <AccountsReader key="2" />]);
  // A copy, because the counters keep changing in place.
  const before = { ...renders };

  act(() => dispatch(setBioType(BiometricsType.android)));
  expect(renders).toEqual(before);
  act(() => dispatch(setAuthenticatedName('Mari')));
  expect(renders).toEqual({ ...before, name: before.name + 1 });
  act(() => dispatch(selectProfile(profile('1', []))));
  // The texts of both readers run together: 'Mari' and then '1: 0'. The count fell from 1 to 0
  // while the customer number stayed, so the account list alone triggered this update.
  expect(container.textContent).toBe('Mari1: 0');
});
