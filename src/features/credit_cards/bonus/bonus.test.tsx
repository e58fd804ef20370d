/*
 * Checks the ring arithmetic on its own, then the bonus screens in the running app: reached by
 * button, route or link, and with a bonus record that is complete, odd, absent, late or refused.
 * The simulated bank's answers are changed per test.
 */
import { control, currentRoute, navigate, notSee, openApp, press, see, until, wait } from '@tests/app';
import { expect, test } from 'vitest';
import { levels, progressOf } from './bonusLevels';

// Level 1 with 40 to go is (100 - 40) * 100 / 100 = 60. Level 3 with 600 to go would fall below
// zero, as level 4 begins at 500, and is held at 0. A missing sum leaves the held level empty but
// the passed one full.
test.each([
  [1, 40, [60, 0, 0, 0]],
  [2, 150, [100, 50, 0, 0]],
  [3, 600, [100, 100, 0, 0]],
  [4, 0, [100, 100, 100, 0]],
  [2, undefined, [100, 0, 0, 0]],
])('at level %i with %s to go, the rings are filled %j', (achievedLevel, sumToNextLevel, fills) => {
  expect(levels.map(({ level }) => progressOf(level, { achievedLevel, sumToNextLevel }))).toEqual(fills);
});

test('a person with only the loyalty card reaches their bonus money and its levels', async () => {
  await openApp({ as: 'Liis', route: ['OVCardCreditSettings', { cardNumber: '9080003000002290' }] });
  await press(/Ruvo bonus/);
  await see('of which 2,40 EUR expires on 29.04.2026');
  await see('Spend another 64,20 EUR to get to level 3.');
  await press(/Bonus programme levels/);
  await see('Your level at present is 2.');
});

test('the top level has nothing left to reach', async () => {
  await openApp({ as: 'Signe', route: ['BonusPointsView'] });
  await see('1 234,50');
  await see('4. level');
  await notSee(/Spend another|expires/);
});

// Level 9 isn't in the table, so the level card has nothing to show.
test('an unknown level shows the balance alone', async () => {
  const bonus = { personalCode: '1', bonusBalance: 3, achievedLevel: 9, sumToNextLevel: 0, expireDate: null };
  const points = { expiringAmount: 0, expiringAmountPoints: 0, bonusBalancePoints: 3000 };
  await openApp({
    as: 'Liis',
    route: ['BonusPointsView'],
    prepare: ({ bank }) => bank.answer('getBonusPoints', { getBonusPoints: { ...bonus, ...points } }),
  });
  await see('3,00');
  await notSee(/level/);
});

test('without a bonus record the cards tab opens', async () => {
  await openApp({ as: 'Joosep' });
  await wait(1000);
  await navigate('BonusPointsStatesView');
  await until(() => expect(currentRoute()?.name).toBe('cardsTab'));
});

// The link opens the screen first, so this covers the wait for the store's record as well as the
// record itself.
test('a link waits for a bonus record that loads after the cards', async () => {
  await openApp({
    link: 'BonusPointsView',
    prepare: ({ bank }) => bank.delay('getBonusPointsForSelectedProfile', 3000),
  });
  await see('17,85');
  expect(currentRoute()?.name).toBe('BonusPointsView');
});

test('a bonus record that fails to load can be retried', async () => {
  const { bank } = await openApp({
    as: 'Liis',
    route: ['BonusPointsView'],
    prepare: ({ bank }) => bank.refuse('getBonusPoints'),
  });
  // Waits for the retry button while the bank still refuses, so that the failure has been shown
  // before the bank recovers.
  await control('Try again');
  bank.restore();
  await press('Try again');
  await see('17,85');
});
