import { screen } from '@testing-library/react';
import { openApp, press, see, startApp } from '@tests/app';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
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
