/*
 * Plays the start of the application as a user meets it: the intro on a first start, the welcome
 * of a returning user, and what lies behind either. WithFirstScreen picks its screen once, when it
 * mounts, so the configuration that decides it is set in prepare. From there a test presses
 * buttons or emits events, and checks what is left on the screen, in the configuration or among
 * the bank's requests.
 */
import { act, cleanup, createEvent, fireEvent, render, screen } from '@testing-library/react';
import { control, lastPersonOf, openApp, press, see, startApp, wait } from '@tests/app';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { App } from '@/app/App';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { noop } from '@/core/values';
import { receiveEarlyPresses } from '@/features/auth/screens/returning/earlyPresses';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { openSession } from '@/features/auth/session/openSession';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Dialog } from '@/ui/modal/Dialog';
import { WithFirstScreen } from './WithFirstScreen';

/**
 * The child has no button, so a button found on the screen belongs to what WithFirstScreen lays
 * over it.
 */
const content = (
  <WithFirstScreen hasLongSession={false}>
    <Text>What follows</Text>
  </WithFirstScreen>
);

/**
 * With tourHasShown false, findFirstScreen answers 'intro' before it looks at the last person or
 * the long session.
 */
const open = () =>
  openApp({ signedIn: false, content, prepare: () => changeConfiguration({ tourHasShown: false }) });

test('the intro advances page by page to the next screen, and is marked as seen on the first press', async () => {
  await open();
  await press('Next');
  expect(getConfiguration()).toMatchObject({ tourHasShown: true });
  // Presses it on pages 2, 3 and 4. With the press above that makes four, which lead to page 5,
  // where "Log in" takes the place of "Next".
  for (let page = 2; page < 5; page += 1) await press('Next');
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
  await press('Log in');
  await see('What follows');
  expect(screen.queryByRole('button')).toBeNull();
});

test('the intro can be skipped, and is not shown again', async () => {
  await open();
  await press('Skip intro');
  await see('What follows');
  expect(screen.queryByRole('button')).toBeNull();
  expect(getConfiguration()).toMatchObject({ tourHasShown: true });

  // The second start mounts WithFirstScreen anew, so it reads tourHasShown again, which is true by
  // now.
  await startApp(content);
  await see('What follows');
  expect(screen.queryByRole('button')).toBeNull();
});

test('a double tap on the way out of the intro does not reach what it has covered', async () => {
  const onPress = vi.fn();
  await openApp({
    signedIn: false,
    content: (
      <WithFirstScreen hasLongSession={false}>
        <PrimaryButton title="Privacy policy" handleClick={onPress} />
      </WithFirstScreen>
    ),
    prepare: () => changeConfiguration({ tourHasShown: false }),
  });
  // Longer than the head start of 300 ms, so the covered button is already mounted, but hidden,
  // when the intro goes.
  await wait(1000);
  // Both taps land on the same point. An event's timeStamp is read-only, so a property of its own
  // has to hide the inherited one for the test to choose the time.
  const tap = (name: string, time: number) => {
    const button = screen.getByRole('button', { name });
    const click = createEvent.click(button, { detail: 1, clientX: 100, clientY: 700 });
    fireEvent(button, Object.defineProperty(click, 'timeStamp', { value: time }));
  };
  tap('Skip intro', 10_000);
  // Comes 130 ms after the first tap, so it counts as the second half of a double tap and must be
  // swallowed.
  tap('Privacy policy', 10_130);
  expect(onPress).not.toHaveBeenCalled();
  await wait(1500);
  // At 2000 ms after the first tap this is a press of its own. It shows that the guard lets go
  // again.
  tap('Privacy policy', 12_000);
  expect(onPress).toHaveBeenCalledOnce();
});

test('no window opens behind the intro, whatever opens it', async () => {
  await openApp({
    signedIn: false,
    content: (
      <WithFirstScreen hasLongSession={false}>
        <Dialog visible title="An error" onClose={() => {}}>
          <Text>It happened at the start</Text>
        </Dialog>
      </WithFirstScreen>
    ),
    prepare: () => changeConfiguration({ tourHasShown: false }),
  });
  // The content has mounted by then, and its dialog asks to be visible from its first render.
  // ShownTree is false as long as the intro is open.
  await wait(1000);
  expect(screen.queryByRole('dialog')).toBeNull();
  await press('Skip intro');
  // The dialog was held back and not dropped: it opens without being asked again.
  await see('It happened at the start');
});

test('a press that begins before the application is ready is not lost when it ends after that', async () => {
  await openApp({
    signedIn: false,
    content,
    prepare: ({ person }) => changeConfiguration({ tourHasShown: true, lastPerson: lastPersonOf(person) }),
  });
  const onPress = vi.fn();
  receiveEarlyPresses(onPress);
  const logIn = screen.getByRole('button', { name: 'Log in with Smart-ID' });

  fireEvent.pointerDown(logIn);
  // Tells WithFirstScreen that the application has its own screen. The welcome would go at once,
  // but the press that has begun keeps it open.
  act(() => emit(Events.SCREEN_CHANGED));
  fireEvent.pointerUp(logIn);
  // The click comes after the finger has lifted. If the button went in between, the click would
  // have no target, so it has to outlast this gap too.
  await wait(500);
  expect(logIn.isConnected).toBe(true);
  fireEvent.click(logIn);
  expect(onPress.mock.calls).toEqual([['logIn']]);
  await wait(1);
  expect(logIn.isConnected).toBe(false);
});

test('a press before the application was ready does not start a sign-in after the next sign-out', async () => {
  let onReady = noop;
  const { bank, person } = await openApp({
    signedIn: false,
    prepare: async (context) => {
      changeConfiguration({ tourHasShown: true, lastPerson: lastPersonOf(context.person) });
      await context.bank.demo('conditions', { disabledAuthMethod: { SMART_ID: true, MOBILE_ID: false } });
      // Holds back the bank's answer until onReady is called, so that the press below falls into
      // the time before the application is ready.
      onReady = context.bank.hold('/expo/cfg/');
    },
  });
  await press('Log in with Smart-ID');
  onReady();
  await see('Log in with Mobile-ID');

  const tokens = bank.signIn(person.personalCode);
  await keepTokens(tokens, () => false);
  act(() => openSession(tokens));
  await see('Available funds');
  // Smart-ID has to be available again, or a press left over from the start could not begin a
  // sign-in and the last check would prove nothing.
  changeConfiguration({ disabledAuthMethod: { SMART_ID: false, MOBILE_ID: false } });
  act(() => dispatch(logout()));
  await control('Log in with Smart-ID');
  await wait(3000);
  expect(bank.sent('/authorize/sid/start')).toEqual([]);
});

test('a window that Android opens anew shows a signed-in user no "Log in"', async () => {
  await openApp();
  // Takes down the window but not the modules: isSignedIn in WithFirstScreen stays true, as when
  // Android keeps the process.
  cleanup();
  render(<App />);
  await wait(1);
  expect(screen.queryByRole('button', { name: 'Log in with Smart-ID' })).toBeNull();
});
