/*
 * Declines the offer once by the button and once by the Back key, and expects the same from both:
 * Overview opens, the count rises and the store remembers that the user was asked.
 */
import { openApp, press, pressBackKey, see } from '@tests/app';
import { expect, test } from 'vitest';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { getState } from '@/core/store/store';
import { AskEnableBiometricsView } from './AskEnableBiometricsView';

test.each([
  { way: '"No thanks"', decline: () => press('No thanks') },
  { way: 'the Back key', decline: pressBackKey },
])(
  '$way declines the offer until the next sign-in, and counts towards its last time',
  async ({ decline }) => {
    await openApp({
      content: <AskEnableBiometricsView />,
      exits: ['Overview'],
      // A known start makes the expected 1 below prove exactly one increment.
      prepare: () => changeConfiguration({ biometricsLoginOfferedCount: 0 }),
    });
    await decline();
    await see('The page Overview');
    expect(getConfiguration()).toMatchObject({ biometricsLoginOfferedCount: 1 });
    expect(getState().misc).toMatchObject({ askedEnableBiometrics: true });
  },
);
