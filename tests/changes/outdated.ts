// Another phone changes a record while its screen is open here. The user's change is refused, the new record shows,
// and the next try works.
import { field, openApp, see, until, wait } from '@tests/app';
import type { Match } from '@tests/page';
import { expect, test } from 'vitest';
import { type App, type Step, walk } from './runner';

export type Outdated = {
  of: string;
  open?: Parameters<typeof openApp>[0];
  reach: Step[];
  /** What the other phone does. */
  elsewhere: (app: App) => unknown;
  commit: Step[];
  /** How the user is told, where the bank doesn't say that the record has changed. */
  refusal?: Match;
  /** After the refusal, where that differs from `commit`. */
  retry?: Step[];
  /** How the screen shows what has changed: a text, or a field with its value. */
  shows: Match | [label: string, value: string];
  done: Match;
  /** Expects both changes at the bank. */
  result: (app: App) => unknown;
};

const OUTDATED = /changed (in the )?mean(time|while)/;

export const found = <Item>(item: Item | undefined) => {
  if (!item) throw new Error('The bank lacks the record');
  return item;
};

export const tryOutdated = (cases: Outdated[]) =>
  test.each(cases)('$of', async (change) => {
    const {
      open,
      reach,
      elsewhere,
      commit,
      refusal = OUTDATED,
      retry = commit,
      shows,
      done,
      result,
    } = change;
    const app = await openApp(open);
    await walk(app, reach);
    // The screen has its own reload, which it begins with, behind it.
    await wait(1000);
    await elsewhere(app);
    await walk(app, commit);
    await see(refusal);
    if (Array.isArray(shows)) await until(async () => expect((await field(shows[0])).value).toBe(shows[1]));
    else await see(shows);
    await walk(app, retry);
    await see(done);
    result(app);
  });
