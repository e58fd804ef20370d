/*
 * Drives the settings sheet through the whole app against a simulated bank. Tests start the app as
 * one of the bank's people, press rows by their visible text, and then check what is on screen,
 * the current route, the store and the requests the bank received. Failures are staged either at
 * the bank, by refusing, delaying or replacing an answer, or by spying on a platform module. Many
 * checks come after a wait, because sheets, storage and answers settle asynchronously.
 */
import { defaultAccountOf } from '@bank/features/accounts/accounts';
import { owner } from '@bank/people/roles';
import { act } from '@testing-library/react';
import {
  control,
  currentRoute,
  field,
  notSee,
  openApp,
  press,
  pressBackKey,
  see,
  settled,
  texts,
  type,
  until,
  wait,
} from '@tests/app';
import { describe, expect, test, vi } from 'vitest';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import { getConfiguration, loadConfiguration } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { setItemData } from '@/core/storage';
import { getState } from '@/core/store/store';
import { getActiveLongSessionToken } from '@/features/auth/tokens/longSession';
import { changeSettings } from '@/platform/browserPhone/settings.web';
import * as clipboard from '@/platform/clipboard';
import * as device from '@/platform/device';
import * as secureStore from '@/platform/secureStore';
import * as updates from '@/platform/updates';

/**
 * Taken from the helper's own signature, so the two can't drift apart.
 */
type Options = Parameters<typeof openApp>[0];

/**
 * Presses one row after another, since each row is found on the page that the previous press
 * opened. With 'Settings' and 'Default profile' that makes three presses, the first of which opens
 * the sheet.
 */
const openSheet = async (options?: Options, ...rows: string[]) => {
  const app = await openApp(options);
  for (const row of ['Profile and settings', ...rows]) await press(row);
  return app;
};

/**
 * A function, so that each call reads the store afresh; a stored value would miss a switch of
 * profile.
 */
const profile = () => getState().profile.currentProfile;

describe('the main page', () => {
  // The full set of rows under test. The filter keeps this order, so the expected lists must
  // follow it too.
  const menu = ['Notifications', 'Offers', 'My contribution', 'Limits and rights'];
  test.each([
    { as: 'Kadri', rows: menu },
    { as: 'Tiit', rows: ['Notifications', 'Offers', 'Limits and rights'] },
    { as: 'Oskar', rows: ['Notifications', 'Offers', 'Limits and rights'] },
    { as: 'Rein', profile: 'Tartu Purjeklubi MTÜ', rows: ['Offers'] },
    { as: 'Rein', profile: 'Maarja Kaasik', rows: ['Notifications', 'Limits and rights'] },
  ])('offers $as, for $profile, $rows', async ({ rows, ...options }) => {
    await openSheet(options);
    // Waits for the page first, because texts() reads the screen once and a missing row would
    // otherwise prove nothing.
    await see('Log out');
    expect(menu.filter((row) => texts().includes(row))).toEqual(rows);
  });

  test('searches a long list of profiles, and switches', async () => {
    await openSheet({ as: 'Maire' }, 'Change role');
    await type('Find', 'nobody');
    await see('No profile was found.');
    await see('The "nobody" search produced no results.');
    // Lower case and a trailing space must still match 'Õunaaed OÜ'.
    await type('Find', 'õunaaed oü ');
    await notSee('Kiviaed OÜ');
    await press('Õunaaed OÜ');
    await notSee('Log out', { within: 5 });
    expect(profile().customerName).toBe('Õunaaed OÜ');
  });

  test('offers a restart only once an update has been downloaded', async () => {
    // A placeholder until the promise below is made. Its executor runs at once, so finish is the
    // real resolver before the app opens.
    let finish = (_: boolean) => {};
    vi.spyOn(updates, 'downloadUpdate').mockReturnValue(
      new Promise((resolve) => {
        finish = resolve;
      }),
    );
    // Replaced so that the press is only counted and nothing restarts.
    const restart = vi.spyOn(updates, 'restartWithUpdate').mockResolvedValue();
    await openSheet();
    await see('Log out');
    // The download is still pending here, so the button must be absent until finish(true) resolves
    // it.
    await notSee('Restart');
    finish(true);
    await press('Restart');
    await notSee('Log out');
    expect(restart).toHaveBeenCalledOnce();
  });
});

// The last three cases show the fallbacks of firstPlace: EDIT_AMOUNT opens the notification
// settings, ACCOUNT_SETTINGS without an account opens the list of accounts, and 42, which is no
// known step, opens the main page.
test.each([
  [SettingsSteps.THEME, 'App theme'],
  [SettingsSteps.EDIT_AMOUNT, 'Notifications settings'],
  [SettingsSteps.ACCOUNT_SETTINGS, 'Current accounts'],
  [42, 'Log out'],
])('opened at step %i without a record, the sheet shows "%s"', async (step, text) => {
  await openApp();
  act(() => emit(Events.OPEN_PROFILE_SETTINGS_SHEET, step));
  await see(text);
});

// Each case names a text that tells which page reopened. Rows of the main page return to 'Log
// out', while a row of the settings page returns to 'App settings'.
test.each([
  { rows: ['Offers'], route: 'Partners', reopensAt: 'Log out' },
  { rows: ['My contribution'], route: 'Charity', reopensAt: 'Log out' },
  { rows: ['Limits and rights'], route: 'LimitsAndRightsOverview', reopensAt: 'Log out' },
  { rows: ['Settings', 'Payments to phone number'], route: 'NamePaymentSettings', reopensAt: 'App settings' },
])('the sheet leads to $route, and going back reopens it', async ({ rows, route, reopensAt }) => {
  await openSheet({}, ...rows);
  await notSee(reopensAt);
  expect(currentRoute()?.name).toBe(route);
  await wait(1000);
  await pressBackKey();
  await see(reopensAt);
  expect(currentRoute()?.name).not.toBe(route);
});

// The person is given a second role before the app opens, and the profile that comes with it is
// loyalty-only. Pressing it must send a single request, which carries the current customer's
// number and isDefault false.
test('a loyalty-only profile becomes the default when the bank is told that the current one is not', async () => {
  const { bank, person } = await openSheet(
    { prepare: ({ bank, person }) => void person.roles.push(owner(bank.world.cast.liis.customer)) },
    'Settings',
    'Default profile',
    'Liis Sepp',
  );
  await until(() => expect(profile()).toMatchObject({ isFakeVarnelProfile: true }));
  await notSee('Default profile');
  await notSee('Technical error');
  expect(bank.sent('setProfileData')).toMatchObject([
    { profileCustomerNumber: person.customerNumber, isDefault: false },
  ]);
  expect(person.defaultCustomer).toBe(profile().customerNumber);
});

// The refusal hits only the opening of the profile, after the bank has already stored the new
// default. The default and the open profile therefore differ, which is the state this test needs.
test('a new default account does not undo a new default profile that failed to open', async () => {
  const { bank, person } = await openSheet({ as: 'Maire' }, 'Settings', 'Default profile');
  bank.refuse('getProfileData', { localizedMessage: 'Not now', once: true });
  await press('Aiakunst OÜ');
  await see('Not now');
  const chosen = person.defaultCustomer;
  expect(chosen).not.toBe(profile().customerNumber);

  // Opens an account of the profile that stayed open, not of the new default one.
  act(() => emit(Events.OPEN_PROFILE_SETTINGS_SHEET, SettingsSteps.ACCOUNT_SETTINGS, profile().accounts[0]));
  await press('Default account');
  await wait(1000);
  // One request came from the default profile and one from the default account; the second must
  // leave the person's default as it was.
  expect(bank.sent('setProfileData')).toHaveLength(2);
  expect(person.defaultCustomer).toBe(chosen);
});

// The first answer arrives without an error but says false, which must count as a failure: the row
// stays unchecked. After restore the same press succeeds and also opens the profile.
test('the default profile changes only when the bank confirms it', async () => {
  const { bank, person } = await openSheet({ as: 'Rein' }, 'Settings', 'Default profile');
  bank.answer('setProfileData', { setProfileData: false });
  await press('Emajõe Sadam AS');
  await see('Technical error');
  expect(await control('Emajõe Sadam AS')).not.toBeChecked();

  bank.restore();
  await press('Emajõe Sadam AS');
  await until(() => expect(profile().customerName).toBe('Emajõe Sadam AS'));
  expect(await control('Emajõe Sadam AS')).toBeChecked();
  expect(person.defaultCustomer).toBe(profile().customerNumber);
});

// The answer takes 20 seconds and the dialog is closed before it comes. The notice that follows
// uses the name given to the action, the setting's title plus the customer's name. The checked row
// shows that the store was updated although the dialog had gone.
test('a new default profile shows as such, also when its answer comes after the dialog was left', async () => {
  const { bank } = await openSheet({ as: 'Rein' }, 'Settings', 'Default profile');
  bank.answerLate('setProfileData', 20_000);
  await press('Emajõe Sadam AS');
  await see(/^The bank has not answered yet/);
  await press('Close');
  await see('Default profile Emajõe Sadam AS: done');
  await press('Profile and settings');
  await press('Settings');
  await press('Default profile');
  expect(await control('Emajõe Sadam AS')).toBeChecked();
});

test('balance blurring persists across a restart', async () => {
  await openSheet({}, 'Settings', 'Blur account balance');
  // Leaves time for the setting to be written before the configuration is loaded again, which
  // takes the place of a restart.
  await wait(100);
  await act(loadConfiguration);
  expect(getConfiguration()).toMatchObject({ blurredBalance: true });
});

// The label is read from the dialog that is already open, so it has to change in place and not
// just at the next opening.
test("the sheet's accessible name follows the language", async () => {
  await openSheet({}, 'Settings');
  await press(/^Language/);
  await press('Eesti keel');
  await until(() =>
    expect(document.querySelector('[role="dialog"]')?.getAttribute('aria-label')).toBe('Profiil ja seaded'),
  );
});

test('a rooted phone is offered neither biometrics nor the long session', async () => {
  await openSheet();
  // Set after the sheet has opened but before the settings page, because useIsRooted asks once,
  // when the page mounts.
  vi.spyOn(device, 'isRooted').mockResolvedValue(true);
  await press('Settings');
  await see('Language');
  // The rows are also hidden while the check runs, so their absence counts only after it has had
  // time to finish.
  await wait(500);
  expect(texts().filter((text) => /Biometrics|Logging in/.test(text))).toEqual([]);
});

describe("an account's settings", () => {
  test('rename it, copy its number and make it the default', async () => {
    const { bank, person } = await openSheet({}, 'Settings', 'Current accounts', 'Tagavara');
    // Looks the account up by its new name at each call, so it gives undefined until the bank has
    // made the change.
    const account = () => bank.world.cast.kadri.customer.accounts.find(({ name }) => name === 'Suvila');
    // Refuses once: the typed name must survive the error, so that Confirm can send it again
    // without retyping.
    bank.refuse('modifyAccountName', { localizedMessage: 'Not now', once: true });
    await press(/^Change account name/);
    await type('Account name', 'Suvila', { submit: true });
    await see('Not now');
    expect((await field('Account name')).value).toBe('Suvila');
    await press('Confirm');
    await see('Suvila');

    const copy = vi.spyOn(clipboard, 'copyText').mockResolvedValue();
    await press(/^Copy/);
    await see('Account number copied.');
    expect(copy).toHaveBeenCalledWith(account()?.iban);

    await press('Default account');
    await wait(1000);
    expect(await control('Default account')).toBeChecked();
    // Compares whole lists, so it also shows that the person has one role and that its default is
    // this account.
    expect(person.roles.map(defaultAccountOf)).toEqual([account()]);
  });

  // Going back must restore the sheet at the same account, not merely at the same step.
  test('lead to payments to a phone number and back', async () => {
    await openSheet(
      { as: 'Maire' },
      'Settings',
      'Current accounts',
      'Arvelduskonto',
      'Payments to phone number',
    );
    await notSee('Current account settings');
    expect(currentRoute()?.name).toBe('NamePaymentSignup');
    await wait(1000);
    await pressBackKey();
    await see('Current account settings');
    await see('Arvelduskonto');
  });

  // Leaves the sheet and returns three times: by going back, after moving the number to an
  // account, and after unlinking it. The first two return to the account, the last to the settings
  // page.
  test('lead to a linked number, from which going back, moving or unlinking it returns to the sheet', async () => {
    await openSheet({}, 'Settings', 'Current accounts', 'Tagavara', 'Linked phone number');
    await notSee('Current account settings');
    await wait(1000);
    await pressBackKey();
    await see('Current account settings');

    for (const name of ['Linked phone number', 'Change', 'Tagavara', 'Next', 'Agree', 'Not right now'])
      await press(name);
    await press('Close');
    await see('Current account settings');

    for (const name of ['Linked phone number', 'Unlink', 'Yes']) await press(name);
    await until(() => expect(currentRoute()?.name).toBe('NamePaymentSettings'));
    await wait(1000);
    await pressBackKey();
    await see('App settings');
  });

  // Linked numbers that failed to load are not the same as none: the page offers another try
  // instead of an invitation to link.
  test('list its cards, and do not invite to link a number when the linked ones failed to load', async () => {
    await openSheet({ prepare: ({ bank }) => bank.refuse('findOwnAliases') }, 'Settings', 'Current accounts');
    await press('Igapäevane', { index: -1 });
    await see('Linked cards');
    await control('Try again');
    await notSee('Payments to phone number');
  });
});

describe('the long session', () => {
  const SWITCH = 'Keep me logged in';
  // Without a fingerprint sensor the phone offers no biometrics, and only then does the settings
  // page show the row for the long session.
  const openLogInSettings = (screenLock = true) =>
    openSheet(
      { prepare: () => changeSettings({ fingerprintSensor: false, screenLock }) },
      'Settings',
      'Logging in settings',
    );

  test('stays on when it cannot be deleted', async () => {
    await openLogInSettings();
    await settled(setItemData('clientId', 'kadri'));
    await press(SWITCH);
    await wait(1000);
    // Deleting fails only from here on, after the session was turned on. The failed change reads
    // the token again, finds it and puts the switch back on.
    vi.spyOn(secureStore, 'deleteItemAsync').mockRejectedValue(new Error('Locked'));
    vi.spyOn(console, 'warn').mockReturnValue();
    await press(SWITCH);
    await see('Technical error');
    expect(await control(SWITCH)).toBeChecked();
    expect(await settled(getActiveLongSessionToken())).not.toBe('');
  });

  // The switch moves on at the press. After the bank's error no token is stored, so it returns to
  // off.
  test('goes off again when the bank does not create it', async () => {
    const { bank } = await openLogInSettings();
    bank.fail('/eapi/authentication/long-session', { status: 500 });
    await press(SWITCH);
    await see('Technical error');
    expect(await control(SWITCH)).not.toBeChecked();
  });

  test('shows its last position when an earlier change fails late', async () => {
    const { bank } = await openLogInSettings();
    await settled(setItemData('clientId', 'kadri'));
    let requests = 0;
    bank.on('/eapi/authentication/long-session', async (request, forward) => {
      // Only the first request is held for 4 seconds and then failed; the counter is above 0 for
      // later ones, which reach the bank.
      if (requests++ > 0) return forward(request);
      await new Promise((resolve) => setTimeout(resolve, 4000));
      return new Response(null, { status: 500 });
    });
    for (const _ of ['on', 'off', 'on']) await press(SWITCH);
    // Outlasts the 4 seconds of the first change plus the two queued behind it. The late failure
    // must not move the switch, since the last press asked for on.
    await wait(6000);
    expect(await settled(getActiveLongSessionToken())).not.toBe('');
    expect(await control(SWITCH)).toBeChecked();
  });

  // Without a screen lock the press leads to the explaining screen instead of turning the session
  // on.
  test('needs a screen lock', async () => {
    await openLogInSettings(false);
    await press(SWITCH);
    await until(() => expect(currentRoute()?.name).toBe('ExtendedLoginNotAllowed'));
  });
});
