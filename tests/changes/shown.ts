// Another phone changes the terms between the moment that they are shown and the press, or the bank's answer.
import { see, wait } from '@tests/app';
import { expect } from 'vitest';
import type { ShownAmount } from './change';
import { waitFor } from './steps';
import type { Trial } from './trial';

/** As "1 234,56" and its parts: the bubble shows them apart from the currency. */
const shownAs = (cents: number) => new RegExp(`${Math.floor(cents / 100) % 1000},${String(cents).slice(-2)}`);

export const tryShown = async (trial: Trial, shown: ShownAmount) => {
  const { app, change, fail, send, isDone } = trial;
  const { cents, raise, effect, actsOn = change.operation, isInDocument } = shown;
  const { bank } = app;
  const [first, last] = [cents + 1_00, cents + 2_00];
  const before = [cents, first, last].map((amount) => effect(app, amount));
  const effects = () =>
    [cents, first, last].map((amount, index) => effect(app, amount) - (before[index] ?? 0));
  const seeNewTerms = (amount: number) => !isInDocument && see(shownAs(amount));

  await wait(1000);
  await raise(app, { from: cents, to: first });
  await fail(change.commit);
  await seeNewTerms(first);
  expect(effects(), 'Changed before the press').toEqual([0, 0, 0]);

  const raiseOnTheWay = async (request: Request, forward: (request: Request) => Promise<Response>) => {
    await raise(app, { from: first, to: last });
    return forward(request);
  };
  bank.on(actsOn, raiseOnTheWay, { once: true });
  await fail(change.commit);
  await seeNewTerms(last);
  expect(effects(), 'Changed after the press').toEqual([0, 0, 0]);

  await send(change.commit);
  await waitFor('the success', isDone);
  expect(effects()).toEqual([0, 0, 1]);
};
