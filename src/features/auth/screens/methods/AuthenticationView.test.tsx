/*
 * Drives the sign-in screen as a user would, against a simulated bank that can refuse, delay its
 * answer or switch methods off. `open` prepares the bank and the stored configuration before the
 * screen appears; the cases then type and press by visible label. Results are read from the page,
 * from the bank's list of requests and from the store's authentication state. Much of this arrives
 * asynchronously, so the checks often wait with `until` or `see` before anything is read at once.
 */
import { screen } from '@testing-library/react';
import {
  control,
  field,
  lastPersonOf,
  notSee,
  openApp,
  press,
  see,
  startApp,
  type,
  until,
  wait,
} from '@tests/app';
import { describe, expect, test, vi } from 'vitest';
import type { LastPerson } from '@/core/configuration/configuration';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { getState } from '@/core/store/store';
import { AuthenticationView } from './AuthenticationView';

const CODE = 'Personal code or username';
const NUMBER = 'Phone number';

/**
 * The personal code of the person who can sign in; the stored last person has the same one, so it
 * is also the value that a prefilled form shows.
 */
const KADRI = '48704152716';

/**
 * Leaving out `lastPerson` means that nobody has signed in on this phone. An empty object is
 * different: it stores the default person without changes.
 */
type Start = { switchedOff?: { SMART_ID: boolean; MOBILE_ID: boolean }; lastPerson?: Partial<LastPerson> };

const open = ({ switchedOff, lastPerson }: Start = {}) =>
  openApp({
    signedIn: false,
    content: <AuthenticationView />,
    // Both settings are made before the screen opens, so it meets them from its first render.
    prepare: ({ bank, person }) => {
      if (switchedOff) bank.answer('/restrictionsInfo', { disabledAuthMethod: switchedOff });
      if (lastPerson) changeConfiguration({ lastPerson: { ...lastPersonOf(person), ...lastPerson } });
    },
  });

const typedInto = (label: string) => screen.getByLabelText<HTMLInputElement>(label).value;
const logInButton = () => screen.getByRole<HTMLButtonElement>('button', { name: 'Log in' });
/**
 * Reads the store and not the page, so the check does not depend on what is shown after signing
 * in.
 */
const untilSignedIn = () =>
  until(() => expect(getState().authentication).toMatchObject({ authenticated: true }));

test('signs in with Smart-ID', async () => {
  await open();
  await press('Log in with Smart-ID');
  await type(CODE, '48704152716');
  await press('Log in');
  // Four digits alone are the control code, which must appear before the sign-in completes.
  await see(/^\d{4}$/);
  await untilSignedIn();
});

test('signs in with Mobile-ID, whatever format the number is pasted in', async () => {
  await open();
  await press('Log in with Mobile-ID');
  await press('Log in');
  await see('This field is required.');
  await type(CODE, '48704152716');
  await type(NUMBER, '55');
  await press('Log in');
  await see('Invalid phone number');
  // A failed check moves the focus to the field with the mistake, so the user can correct it at
  // once.
  expect(document.activeElement).toBe(screen.getByLabelText(NUMBER));
  await type(NUMBER, '+372 5550 1001');
  // The country prefix and the spaces are dropped as the number is pasted: `+372 5550 1001`
  // becomes `55501001`.
  expect(typedInto(NUMBER)).toBe('55501001');
  await press('Log in');
  await untilSignedIn();
});

describe("keeps the form's values", () => {
  const tryToSignIn = async (code: string) => {
    const app = await open();
    await press('Log in with Smart-ID');
    await type(CODE, code);
    await press('Log in');
    return app;
  };

  // Waits for the button to be enabled again, which marks the end of the attempt, and then checks
  // that the code is still there and that nobody was signed in.
  const expectForm = async (code: string) => {
    await until(() => expect(logInButton().disabled).toBe(false));
    expect(typedInto(CODE)).toBe(code);
    expect(getState().authentication).toMatchObject({ authenticated: false });
  };

  test.each([
    { what: 'a refusal', code: '39001010011', message: 'You cancelled logging in with Smart-ID.' },
    { what: 'a timeout', code: '39001010033', message: 'Time for entering PIN expired!' },
    { what: 'a person without Smart-ID', code: '38001085718', message: /^No Smart-ID user was found/ },
  ])('after $what', async ({ code, message }) => {
    await tryToSignIn(code);
    await see(message);
    await expectForm(code);
  });

  test('when there is no connection', async () => {
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
    const { bank } = await tryToSignIn(KADRI);
    await see('No Internet connection');
    await expectForm(KADRI);
    // Without a connection the attempt must stop on the phone, before any authorization request is
    // sent.
    expect(bank.sent('/authorize/')).toEqual([]);
  });

  test('after a cancel, without an error', async () => {
    await tryToSignIn(KADRI);
    await see(/^\d{4}$/);
    await press('Cancel');
    await expectForm(KADRI);
    // The same check is made again after a pause, so that a late result of the cancelled attempt
    // would be noticed if it signed the user in or changed the form.
    await wait(5000);
    await expectForm(KADRI);
    expect(screen.queryByRole('alert')).toBeNull();
  });
});

test('a user who waits for the control code is told that the bank is late, until it answers', async () => {
  const { bank } = await open();
  // `hold` keeps the bank's answer back until the returned function is called, which lets the test
  // place the late-answer message before the control code.
  const answer = bank.hold('/authorize/');
  await press('Log in with Smart-ID');
  await type(CODE, KADRI);
  await press('Log in');
  await see(/^The bank has not answered yet/, { within: 17 });
  answer();
  await see(/^\d{4}$/);
  await notSee(/^The bank has not answered yet/);
});

test("a form's error goes with its cause, and comes back with it", async () => {
  const { setOnline } = await open();
  await press('Log in with Smart-ID');
  // The first code is repeated at the end on purpose: an error that was cleared by typing must
  // show again when its cause returns. Each round checks that typing removes the old message
  // before the next attempt.
  for (const code of ['38001085718', 'STRANGER', '38001085718']) {
    await type(CODE, code);
    await notSee(/^No Smart-ID user|^Invalid/);
    await press('Log in');
    await see(/^No Smart-ID user|^Invalid/);
  }
  await press('Back');
  await press('Log in with Mobile-ID');
  // An error belongs to the method that caused it and must not follow the user to another form.
  await notSee(/^No Smart-ID user/);

  await type(CODE, KADRI);
  await type(NUMBER, '55501001');
  setOnline(false);
  await press('Log in');
  await see('No Internet connection');
  // Here the cause is the connection and not a value, so the message has to go without any typing.
  setOnline(true);
  await notSee('No Internet connection');
});

test('the form is prefilled from the last successful sign-in', async () => {
  await open({ lastPerson: {} });
  await press('Log in with Mobile-ID');
  await until(() => expect(typedInto(NUMBER)).toBe('55501001'));
  // Spaces are removed while typing. The result ends in 7 where the stored code ends in 6, so the
  // two can be told apart after reopening.
  await type(CODE, ' 4870 415 2717 ');
  expect(typedInto(CODE)).toBe('48704152717');

  await press('Back');
  // The form stays mounted while the sheet closes. Reopening before it is gone would find the
  // edited value instead of a form filled afresh.
  await until(() => expect(screen.queryByLabelText(CODE)).toBeNull());
  await press('Log in with Mobile-ID');
  await until(() => expect(typedInto(CODE)).toBe(KADRI));
  expect(logInButton().disabled).toBe(false);
});

test.each([
  { disabled: 'Smart-ID', other: 'Mobile-ID', switchedOff: { SMART_ID: true, MOBILE_ID: false } },
  { disabled: 'Mobile-ID', other: 'Smart-ID', switchedOff: { SMART_ID: false, MOBILE_ID: true } },
])('while the bank has disabled $disabled, only $other can be chosen', async (row) => {
  await open(row);
  // The restrictions come in the bank's answer, so the button may still be enabled for a moment
  // after opening.
  await until(async () => expect(await control(`Log in with ${row.disabled}`)).toBeDisabled());
  await press(`Log in with ${row.other}`);
  await field(CODE);
});

test('with all methods disabled only biometric sign-in works', async () => {
  await open({ switchedOff: { SMART_ID: true, MOBILE_ID: true }, lastPerson: { bioEnabled: true } });
  // The biometric button could be present before the restrictions arrive. The pause gives them
  // time to take effect, so that the button is seen to survive them.
  await wait(1000);
  await until(() => screen.getByRole('button', { name: 'Log in with biometrics' }));

  // Switching biometrics off takes away the last way in, so after the restart the screen must show
  // the message instead of the bubbles.
  changeConfiguration(({ lastPerson }) => ({
    lastPerson: lastPerson && { ...lastPerson, bioEnabled: false },
  }));
  await startApp(<AuthenticationView />);
  await see('The mobile bank is unable to be accessed at present.');
  await see('Dear Kadri');
});
