// A day begins under an open application. React Compiler keeps what a component has computed from the last one, and only
// the built application goes through it.
import { beforeEach, test } from 'vitest';
import { addDays, startOf } from '../bank/server/days.ts';
import { isoDate, MINUTE } from '../bank/server/values.ts';
import { setUpJourneys } from './journey';
import { signIn } from './phone';

const midnight = startOf(addDays(isoDate(Date.now()), 1));
let lead = 0;
const now = () => Date.now() + lead;
// Also for a repetition: the first try has moved it on, and taken time.
beforeEach(() => {
  lead = midnight - 3 * MINUTE - Date.now();
});

const openApp = setUpJourneys({ now });

test('what was due today is overdue once the next day has begun', async () => {
  const { page, person, press, see, startClock } = await openApp({ signedOut: true });
  await startClock(now());
  await signIn(page, person.personalCode);
  await press('Payments');
  await see('unpaid, due date today');

  const rest = midnight + MINUTE - now();
  lead += rest;
  await page.clock.fastForward(rest);
  await see('unpaid, due date yesterday');
  await press('Home');
  await see('Last transactions');
});
