/*
 * Tests the notification settings, from the pure rules to the whole application running against a
 * simulated bank. Most cases open the sheet through `openNotifications`, act on it as a user
 * would, and then compare the screen with the bank's own records. Requests can be held, refused,
 * lost or given a fixed answer, which makes overlapping and failed changes repeatable. Those
 * controls have to be set before the press whose request they are meant to affect.
 */
import { pushSettingsOf } from '@bank/features/settings/pushSettings';
import type { Customer } from '@bank/people/types';
import { roleFor } from '@bank/server/access';
import { act, fireEvent, screen } from '@testing-library/react';
import {
  control,
  field,
  notSee,
  openApp,
  press,
  pressBackKey,
  pressKeys,
  see,
  type,
  until,
  wait,
} from '@tests/app';
import { describe, expect, test } from 'vitest';
import { CLIENT_PUSH_NOTIFICATION_SETTINGS, getParsedItem } from '@/core/storage';
import { initialPushNotificationSettings } from '@/core/store/settings';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';
import { changeSettings } from '@/platform/browserPhone/settings.web';
import { ruleOf, withMinimum, withSwitch } from './pushRules';

/**
 * The operation by which the bank's controls pick out the saving request, and by which the tests
 * count how often it was sent.
 */
const SAVE = 'setPushNotificationSettings';
const AMOUNT = /^Amount, from which/;

/**
 * `settingsFor` gives the bank's own record for this person acting for a given customer. It is not
 * a copy: one test below writes to it and later reads the saved changes from the same object.
 */
const openNotifications = async (options?: Parameters<typeof openApp>[0]) => {
  const app = await openApp(options);
  await press('Profile and settings');
  await press('Notifications');
  const settingsFor = ({ number }: Customer) => pushSettingsOf(roleFor(app.person, number));
  return { ...app, settingsFor };
};

const toggle = (name: string) => screen.getByRole('switch', { name });
const isOn = (name: string) => toggle(name).getAttribute('aria-checked') === 'true';
/**
 * Waits for the rows to be on the screen, then clicks with a pause on either side. It doesn't
 * check that the switch moved, so it can also be used where the click must have no effect.
 */
const flip = async (name: string) => {
  await see('Outgoings');
  await wait(500);
  fireEvent.click(toggle(name));
  await wait(500);
};

describe('the payload of a change', () => {
  // The third row shows the rule best: with `moneyOut` switched off, `unconfirmedPayments` is
  // still on, yet the overall switch is off.
  test.each([
    { on: [], type: 'moneyIn', to: true, overall: true },
    { on: ['moneyIn', 'moneyOut'], type: 'moneyIn', to: false, overall: true },
    { on: ['moneyOut', 'unconfirmedPayments'], type: 'moneyOut', to: false, overall: false },
    { on: [], type: 'unconfirmedPayments', to: true, overall: false },
    { on: ['moneyIn'], type: 'unconfirmedPayments', to: false, overall: true },
  ] as const)('with $on on, $type to $to leaves the overall switch $overall', ({ on, type, to, overall }) => {
    // The starting state is built with `withSwitch` itself, so its overall switch already agrees
    // with the names in `on`.
    let settings = initialPushNotificationSettings;
    for (const name of on) settings = withSwitch(settings, name, true);
    const changed = withSwitch(settings, type, to);
    expect([changed.isActive, ruleOf(changed, type).isActive]).toEqual([overall, to]);
  });

  // The untouched side keeps its initial text `0.00`, while the emptied one becomes `0`. The
  // difference shows that only one of them was rewritten.
  test('an emptied minimum is zero, and the other one is sent as it was', () => {
    const { incoming, outgoing } = withMinimum(initialPushNotificationSettings, 'moneyIn', '');
    expect([incoming.minAmount.value, outgoing.minAmount.value]).toEqual(['0', '0.00']);
  });
});

test('the bank applies the minimum and the switch when money arrives', async () => {
  const { bank, person } = await openNotifications();
  // Makes a payment arrive and counts the pushes reported as missed for the person's first device.
  // The expected counts of 0, 1 and then 0 are per call, not a running total.
  const notified = async (amount: number) => {
    await bank.demo('events/incoming-payment', { personalCode: person.personalCode, amount });
    const [deviceId] = bank.world.push.devicesOf(person.personalCode);
    const response = await bank.fetch(
      new Request(`${location.origin}/demo/push/missed?deviceId=${deviceId}`),
    );
    return (await response.json()).length;
  };

  // `1499,6` is refused because the field takes whole units only, while the space in `1 500` is
  // accepted as a separator.
  await press(/from amount 0/);
  await type(AMOUNT, '1499,6');
  await see(/^Enter a whole number:/);
  expect(await control('Confirm')).toBeDisabled();
  await type(AMOUNT, '1 500');
  await press('Confirm');
  await see(/from amount 1\s500,00\sEUR/);
  // The limit itself is included: 1499.99 stays below it and gives no notification, and exactly
  // 1500 gives one.
  expect([await notified(1499.99), await notified(1500)]).toEqual([0, 1]);

  // Incomings were on, so this turns them off and the minimum's line goes with them. Neither money
  // switch is then on, so the stored overall switch is false too.
  await flip('Incomings');
  await notSee(/from amount/);
  expect(await notified(2000)).toBe(0);
  expect(await getParsedItem(CLIENT_PUSH_NOTIFICATION_SETTINGS)).toMatchObject({ isActive: false });
});

test('each minimum with cents, set elsewhere, is rounded to be confirmed', async () => {
  const { bank, settingsFor } = await openNotifications({
    // The cents are written straight into the bank's records before the application opens, since
    // this field can't produce them. Outgoings are switched on as well, because a switched-off row
    // shows no minimum to press.
    prepare: ({ person }) => {
      for (const { incoming, outgoing } of person.roles.map(pushSettingsOf)) {
        Object.assign(incoming, { minCents: 12_50 });
        Object.assign(outgoing, { minCents: 47_20, isActive: true });
      }
    },
  });
  // Nothing is typed here: the rounded amount is already in the field and can be confirmed as it
  // is. 12,50 goes up to 13 and 47,20 goes down to 47.
  const confirm = async (minimum: RegExp, rounded: string) => {
    await press(minimum);
    expect(await field(AMOUNT)).toHaveProperty('value', rounded);
    await press('Confirm');
    await see('Outgoings');
  };
  await confirm(/from amount 12,50/, '13');
  await confirm(/from amount 47,20/, '47');
  await see(/from amount 47,00/);
  expect(settingsFor(bank.world.cast.kadri.customer)).toMatchObject({
    incoming: { minCents: 13_00 },
    outgoing: { minCents: 47_00 },
  });
});

test('a press selects the old minimum at once, not what has been typed since', async () => {
  await openNotifications();
  await press(/from amount/);
  await press(AMOUNT);
  const input = await field(AMOUNT);
  const selected = () => input.value.slice(input.selectionStart ?? 0, input.selectionEnd ?? 0);
  expect(selected()).toBe('0');
  // The key replaces the selected `0`. After the pause nothing may be selected, or the next key
  // would overwrite the `2`.
  pressKeys('2');
  await wait(100);
  expect(selected()).toBe('');
});

test('a refused minimum keeps the pane open, and two presses send one request', async () => {
  const { bank } = await openNotifications();
  await press(/from amount/);
  // Thirteen nines pass the field's own check but are refused by the bank, so the error has to
  // come back from the request.
  await type(AMOUNT, '9'.repeat(13));
  // Holding the request keeps the first save unfinished while Enter submits again. Without the
  // hold, the second press could come after the response and prove nothing.
  const release = bank.hold(SAVE);
  await press('Confirm');
  fireEvent.keyDown(await field(AMOUNT), { key: 'Enter' });
  release();
  await see('The amount is not valid.');
  expect(bank.sent(SAVE)).toHaveLength(1);
  expect(await control('Confirm')).not.toBeDisabled();
});

// Both ways back are tried while the save is held. The later flip of Outgoings must still find the
// minimum of 20, stored as 2000 cents, which a change built on older settings would have reset.
test('the sheet cannot be left during a save, so the next change builds on its result', async () => {
  const { bank, settingsFor } = await openNotifications();
  await press(/from amount/);
  await type(AMOUNT, '20');
  const release = bank.hold(SAVE);
  await press('Confirm');
  expect(await control('Back')).toBeDisabled();
  await pressBackKey();
  await wait(1000);
  release();
  await flip('Outgoings');
  expect(settingsFor(bank.world.cast.kadri.customer)).toMatchObject({
    incoming: { minCents: 2000 },
    outgoing: { isActive: true },
  });
});

test('a switch keeps what was switched before it: on another phone, and without a response', async () => {
  const { bank, settingsFor } = await openNotifications();
  await see('Outgoings');
  const settings = settingsFor(bank.world.cast.kadri.customer);
  // Written after the sheet has loaded, so the screen still has the old minimum, just as if
  // another phone had changed it.
  settings.incoming.minCents = 700;
  // The bank carries out the change but its response is lost, so the application can't tell
  // whether the switch was saved.
  bank.lose(SAVE, { afterEffect: true });
  await flip('Outgoings');
  await see(/could not find out/, { within: 120 });
  bank.restore();
  // Once the bank answers again, the sheet has to show what was really saved: the switch is on,
  // and the minimum from the other phone has appeared.
  await until(() => expect(isOn('Outgoings')).toBe(true));
  await see(/from amount 7,00 EUR/);
  // This change must be built on the settings just read. Otherwise it would undo the 700 cents or
  // the Outgoings switch.
  await flip('Incomings');
  await until(() => expect(isOn('Incomings')).toBe(false));
  expect(settings).toMatchObject({
    incoming: { isActive: false, minCents: 700 },
    outgoing: { isActive: true },
  });
});

// A refused load must leave no switch on the screen, because a change made there would start from
// settings that aren't the customer's.
test('nothing can be changed until the settings have loaded', async () => {
  const { bank } = await openNotifications({
    prepare: ({ bank }) => bank.refuse('getPushNotificationSettings'),
  });
  await control('Try again');
  expect(screen.queryByRole('switch')).toBeNull();
  bank.restore();
  await press('Try again');
  await see('Outgoings');
  // Two and not three, because the row for unconfirmed payments is for companies alone.
  expect(screen.getAllByRole('switch')).toHaveLength(2);
});

test('one change runs at a time, and a false response is a failure, which still reads so after a look at another application', async () => {
  const { bank, settingsFor } = await openNotifications({ as: 'Rein', profile: 'Emajõe Sadam AS' });
  // While the first save is held, the second flip meets a disabled switch, so just one request is
  // counted below.
  const release = bank.hold(SAVE);
  await flip('Outgoings');
  await flip('Unconfirmed payments');
  expect(await control(/from amount/)).toBeDisabled();
  release();
  await until(() => expect(isOn('Outgoings')).toBe(true));
  expect(bank.sent(SAVE)).toHaveLength(1);
  // The same person has separate settings for each customer. The company's record changes and the
  // person's own doesn't.
  expect(settingsFor(bank.world.cast.rein.companies.harbour).outgoing.isActive).toBe(true);
  expect(settingsFor(bank.world.cast.rein.customer).outgoing.isActive).toBe(false);

  // The request itself succeeds but its answer is `false`, which has to be treated as a failure.
  // The switch therefore stays on.
  bank.answer(SAVE, { setPushNotificationSettings: false });
  await flip('Unconfirmed payments');
  await see('Technical error');
  expect(isOn('Unconfirmed payments')).toBe(true);

  await wait(2000);
  // Counting registrations shows that the return to the application was really noticed. Only then
  // does it mean something that the error is still on the screen.
  const registrations = () => bank.sent('setPushNotificationToken').length;
  const before = registrations();
  act(goHome);
  act(openApplication);
  await until(() => expect(registrations()).toBeGreaterThan(before));
  await wait(1000);
  await see('Technical error');
});

test("without the phone's permission a switch opens the phone's settings", async () => {
  const { bank } = await openNotifications();
  await see('Outgoings');
  // Withdrawn after the sheet has opened, so it is the check at the flip, not the one on opening,
  // that has to notice it.
  changeSettings({ notifications: 'denied' });
  await flip('Outgoings');
  expect(document.body.textContent).toContain('Application permissions');
  expect(bank.sent(SAVE)).toEqual([]);
});

test("whoever refuses notifications is sent to the phone's settings once, and gets them on return from there", async () => {
  const { bank } = await openApp({ prepare: async () => changeSettings({ notifications: 'denied' }) });
  await press('Profile and settings');
  await press('Notifications');
  // Leaves the application for the given time and returns, then pauses so that anything the return
  // starts can show itself.
  const leaveFor = async (seconds: number) => {
    act(goHome);
    await wait(seconds * 1000);
    act(openApplication);
    await wait(3000);
  };
  await press('Done');
  // The permission is still refused on this return, so neither the phone's settings nor a
  // registration may follow.
  await leaveFor(90);
  await notSee('Application permissions', { within: 0 });
  expect(bank.sent('setPushNotificationToken')).toEqual([]);
  // Now the return finds the permission granted, and a single registration is sent without any
  // press in the sheet.
  changeSettings({ notifications: 'granted' });
  await leaveFor(5);
  expect(bank.sent('setPushNotificationToken')).toHaveLength(1);
});

test('whoever has no settings at the bank yet can switch them on', async () => {
  const { bank, settingsFor } = await openNotifications({
    // `null` stands for a customer without a record. The sheet must still offer its switches, and
    // the first change must leave Incomings off.
    prepare: (app) => app.bank.answer('getPushNotificationSettings', { getPushNotificationSettings: null }),
  });
  await flip('Outgoings');
  expect(settingsFor(bank.world.cast.kadri.customer)).toMatchObject({
    incoming: { isActive: false },
    outgoing: { isActive: true },
  });
});
