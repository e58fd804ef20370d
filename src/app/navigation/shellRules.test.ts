/*
 * Checks the rules by which the shell picks its screens and tabs: the forced update, the reminder,
 * the start screen of a returning user, the offer after sign-in and the open tabs. The rules are
 * called as plain functions, without rendering. Most tables start from a base set of facts that
 * gives a known answer, and a row overrides just the facts it is about. The clock is frozen,
 * because a stored deadline is compared with the present.
 */
import { debitCard } from '@tests/cards';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { findOffer } from '@/app/session/signInOffer';
import { findKnownUserRoute } from '@/app/startup/knownUserRoute';
import { isTabOpen, type Tab } from '@/app/tabs/tabRules';
import { isUpdateRequired } from '@/app/updates/updateGate';
import { isReminderDue } from '@/app/updates/versionReminder';
import type { LastPerson } from '@/core/configuration/configuration';
import { type ProfileState, profileInitialState } from '@/core/store/profile';
import { getState } from '@/core/store/store';

// The case of the expired ninety days depends on this moment: its bioEnabledTimer of 11:59:59 lies
// one second in the past.
beforeEach(() => vi.useFakeTimers({ now: new Date('2026-06-15T12:00:00Z') }));
afterEach(() => vi.useRealTimers());

/**
 * Differs from 0 days left: 0 closes the app, while this value leaves it open.
 */
const NO_DEADLINE = -999;

// Either condition is enough to close the app: no days left, or a version below the oldest.
// Version 4 of at least 5 is closed despite 90 days left, while version 5 of at least 5 stays
// open, so the minimum itself is still accepted.
test.each([
  { days: 0, version: 10, oldest: 5, isClosed: true },
  { days: NO_DEADLINE, version: 10, oldest: 5, isClosed: false },
  { days: 1, version: 5, oldest: 5, isClosed: false },
  { days: 90, version: 4, oldest: 5, isClosed: true },
  { days: 90, version: 4, oldest: 1, isClosed: false },
])('with $days days left, version $version of at least $oldest: closed $isClosed', (gate) => {
  expect(isUpdateRequired(gate.days, gate.version, gate.oldest)).toBe(gate.isClosed);
});

test('the reminder shows in the last thirty days', () => {
  // Both ends belong to the range: 1 and 30 pass, 0 and 31 don't. As filter also hands over the
  // index, a second parameter added to isReminderDue would receive it here.
  expect([NO_DEADLINE, 0, 1, 30, 31].filter(isReminderDue)).toEqual([1, 30]);
});

/**
 * Has no bioEnabled, bioEnabledTimer or manualLogout, so a row adds the ones it tests.
 */
const person: LastPerson = {
  authenticationMethod: 'sid',
  personalCode: '48704152716',
  personalCodeCountry: 'EE',
  phoneNumber: '',
  name: 'Kadri',
};
const noneDisabled = { SMART_ID: false, MOBILE_ID: false };
const enrolled = { hasSensor: true, isEnrolled: true };

// An undefined route means that no screen for a known user applies. The rows also fix which rule
// wins: signing out and an expired timer beat enabled biometrics, and enabled biometrics beat
// disabled methods. One disabled method is enough for undefined, even MOBILE_ID for a person who
// last used 'sid'.
test.each([
  ['an unknown user', { lastPerson: undefined, biometrics: enrolled }, undefined],
  [
    'a returning user, while biometrics are being checked',
    { biometrics: undefined },
    'AuthenticationKnownUserViewLoading',
  ],
  ['a returning user', {}, 'AuthenticationKnownUserView'],
  [
    'a user with a disabled sign-in method',
    { disabledAuthMethod: { SMART_ID: false, MOBILE_ID: true } },
    undefined,
  ],
  [
    'a user whose phone has lost its sensor, while Smart-ID is disabled',
    {
      lastPerson: { ...person, bioEnabled: true },
      biometrics: { hasSensor: false, isEnrolled: false },
      disabledAuthMethod: { SMART_ID: true, MOBILE_ID: false },
    },
    undefined,
  ],
  [
    'a user who last signed in with biometrics',
    { lastPerson: { ...person, authenticationMethod: 'bio' } },
    'AuthenticateWithBiometricsView',
  ],
  [
    'a user with biometrics enabled',
    { lastPerson: { ...person, bioEnabled: true } },
    'AuthenticateWithBiometricsView',
  ],
  [
    'a user with biometrics enabled, while the other methods are disabled',
    { lastPerson: { ...person, bioEnabled: true }, disabledAuthMethod: { SMART_ID: true, MOBILE_ID: true } },
    'AuthenticateWithBiometricsView',
  ],
  [
    'a user who signed out',
    { lastPerson: { ...person, bioEnabled: true, manualLogout: true } },
    'UserLoggedOutAuthentication',
  ],
  [
    'a user whose ninety days have expired',
    { lastPerson: { ...person, bioEnabled: true, bioEnabledTimer: '2026-06-15T11:59:59Z' } },
    'UserLoggedOutAuthentication',
  ],
  [
    'a user whose fingerprint is no longer enrolled',
    {
      lastPerson: { ...person, authenticationMethod: 'bio' },
      biometrics: { hasSensor: true, isEnrolled: false },
    },
    'AuthenticationKnownUserView',
  ],
] as [string, Partial<Parameters<typeof findKnownUserRoute>[0]>, string | undefined][])(
  'the start screen for %s',
  (_, facts, route) => {
    // The row's facts come last, so an explicit undefined replaces the default too. The unknown
    // user and the unfinished biometrics check rely on that.
    const all = { lastPerson: person, disabledAuthMethod: noneDisabled, biometrics: enrolled, ...facts };
    expect(findKnownUserRoute(all)).toBe(route);
  },
);

/**
 * Gives a profile that has finished loading. Fields of the current profile belong in the second
 * argument: currentProfile is written after the changes, so one passed among them would be lost.
 */
const profileWith = (
  changes: Partial<ProfileState>,
  current: Partial<ProfileState['currentProfile']> = {},
): ProfileState => ({
  ...profileInitialState,
  profileLoaded: true,
  agreementsLoading: false,
  ...changes,
  currentProfile: { ...profileInitialState.currentProfile, ...current },
});

/**
 * The certificate check has three outcomes: true allows biometrics, false leads to the long
 * session, and undefined holds back both.
 */
const able = { certificateCheckPassed: true, biometricHardwareAvailable: true, secureStoreReady: true };
const neverAsked = { lastPerson: person, biometricsLoginOfferedCount: 0, extendedLoginIsOffered: false };
const facts = {
  phone: able,
  configuration: neverAsked,
  profile: profileWith({}),
  askedEnableBiometrics: false,
};

// Biometrics may be offered twice: counts of 0 and 1 still give BiometricLogin, 2 gives nothing,
// not even the long session. The long session is for phones that can't have biometrics, and is
// offered once. Without a ready secure store neither is offered.
test.each([
  ['biometrics, on a phone that supports them', {}, 'BiometricLogin'],
  [
    'biometrics a second time',
    { configuration: { ...neverAsked, biometricsLoginOfferedCount: 1 } },
    'BiometricLogin',
  ],
  [
    'nothing more after two refusals',
    { configuration: { ...neverAsked, biometricsLoginOfferedCount: 2 } },
    undefined,
  ],
  ['nothing more in the same session', { askedEnableBiometrics: true }, undefined],
  [
    'nothing to a user who already has biometrics',
    { configuration: { ...neverAsked, lastPerson: { ...person, bioEnabled: true } } },
    undefined,
  ],
  [
    'nothing to a holder of the loyalty card alone',
    { profile: profileWith({}, { isFakeVarnelProfile: true }) },
    undefined,
  ],
  ['nothing yet while the profile loads', { profile: profileWith({ agreementsLoading: true }) }, undefined],
  [
    'the long session, when device attestation fails',
    { phone: { ...able, certificateCheckPassed: false } },
    'ExtendedLogin',
  ],
  [
    'nothing, when the bank has not answered the device attestation',
    { phone: { ...able, certificateCheckPassed: undefined } },
    undefined,
  ],
  [
    'the long session only once',
    {
      phone: { ...able, biometricHardwareAvailable: false },
      configuration: { ...neverAsked, extendedLoginIsOffered: true },
    },
    undefined,
  ],
  [
    'nothing on a rooted phone',
    { phone: { ...able, certificateCheckPassed: false, secureStoreReady: false } },
    undefined,
  ],
] as [string, Partial<Parameters<typeof findOffer>[0]>, string | undefined][])(
  'offers %s',
  (_, changes, offer) => {
    // The merge is shallow: a row replaces a whole fact such as phone, which is why the rows
    // spread able and neverAsked again.
    expect(findOffer({ ...facts, ...changes })).toBe(offer);
  },
);

/**
 * The order counts, since filter keeps it and the expected lists are compared in it.
 */
const tabs: Tab[] = ['overviewTab', 'paymentsTab', 'cardsTab', 'loans', 'moreTab'];
/**
 * The filter narrows a nullable account for the compiler. The cases need the initial account to
 * exist, since an empty list would make this an adult without accounts.
 */
const customer = {
  accounts: [profileInitialState.currentAccount].filter((account) => account !== null),
  rights: { ...profileInitialState.currentProfile.rights, canViewAccounts: true },
};
const ovContract = { ...profileInitialState.ovContract, hasContract: true };

// With accounts, age makes no difference; without them an adult keeps loans and a minor has the
// overview alone. A required data update, a failed profile or a loading one closes everything
// else, whatever accounts or contract the row adds.
test.each([
  ['a customer', profileWith({}, customer), tabs],
  ['a minor with accounts', profileWith({}, { ...customer, isUnderage: true }), tabs],
  ['a holder of the loyalty card', profileWith({ ovContract }), ['overviewTab', 'cardsTab', 'loans']],
  ['an adult without accounts', profileWith({}, { ...customer, accounts: [] }), ['overviewTab', 'loans']],
  [
    'somebody who may not see the accounts',
    profileWith({}, { ...customer, rights: profileInitialState.currentProfile.rights }),
    ['overviewTab', 'loans'],
  ],
  ['a minor without accounts', profileWith({}, { isUnderage: true }), ['overviewTab']],
  [
    'a customer who must update their data',
    profileWith({ showClientDetailsUpdate: true }, customer),
    ['overviewTab'],
  ],
  [
    'a customer whose profile failed',
    profileWith({ agreementRequestFailed: true, ovContract }, customer),
    ['overviewTab'],
  ],
  ['a customer whose profile loads', profileWith({ agreementsLoading: true, ovContract }), ['overviewTab']],
] as [string, ProfileState, Tab[]][])('the tabs of %s', (_, profile, open) => {
  expect(tabs.filter((tab) => isTabOpen(tab, { ...getState(), profile }))).toEqual(open);
});

test('a card on somebody else’s account opens the cards tab to whoever has no account', () => {
  // The profile has neither accounts nor a loyalty contract, so the card is what opens the tab.
  const cards = { ...getState().cards, allCards: [debitCard()] };
  expect(isTabOpen('cardsTab', { profile: profileWith({}), cards })).toBe(true);
});
