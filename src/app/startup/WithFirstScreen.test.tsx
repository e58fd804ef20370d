import { act, fireEvent, screen } from '@testing-library/react';
import { lastPersonOf, openApp, press, see, startApp, wait } from '@tests/app';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { receiveEarlyPresses } from '@/features/auth/screens/returning/earlyPresses';
import { WithFirstScreen } from './WithFirstScreen';

const content = (
  <WithFirstScreen hasLongSession={false}>
    <Text>What follows</Text>
  </WithFirstScreen>
);

const open = () =>
  openApp({ signedIn: false, content, prepare: () => changeConfiguration({ tourHasShown: false }) });

test('the intro advances page by page to the next screen, and is marked as seen on the first press', async () => {
  await open();
  await press('Next');
  expect(getConfiguration().tourHasShown).toBe(true);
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
  expect(getConfiguration().tourHasShown).toBe(true);

  await startApp(content);
  await see('What follows');
  expect(screen.queryByRole('button')).toBeNull();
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
  act(() => emit(Events.SCREEN_CHANGED));
  fireEvent.pointerUp(logIn);
  await wait(500);
  expect(logIn.isConnected).toBe(true);
  fireEvent.click(logIn);
  expect(onPress.mock.calls).toEqual([['logIn']]);
  await wait(1);
  expect(logIn.isConnected).toBe(false);
});
