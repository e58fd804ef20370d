// Another phone changes the terms between the moment that they are shown and the press, or the bank's answer.
import { see, wait } from '@tests/app';
import { expect } from 'vitest';
import type { ShownAmount } from './change';
import type { Trial } from './trial';

/** Finds "1 234,56" by its last digits, with the currency or, as in a payment's bubble, without. */
const shownAs = (cents: number) => new RegExp(`${Math.floor(cents / 100) % 1000},${String(cents).slice(-2)}`);

export const tryShown = async (trial: Trial, shown: ShownAmount) => {
  const { app, change, fail, decide, isDone } = trial;
  const { cents, raise, effect, isInDocument } = shown;
  const { bank } = app;
  const before = new Map<number, number>();
  const count = (amount: number) => effect(app, amount) - (before.get(amount) ?? 0);
  const raiseTo = async (from: number, to: number) => {
    before.set(to, effect(app, to));
    await raise(app, { from, to });
  };
  const seeNewTerms = (amount: number) => !isInDocument && see(shownAs(amount));
  before.set(cents, effect(app, cents));

  await wait(1000);
  let amount = cents + 1_00;
  await raiseTo(cents, amount);
  await fail(change.commit);
  await seeNewTerms(amount);
  expect([cents, amount].map(count), 'Changed before the press').toEqual([0, 0]);

  // Then just before the first request that the press sends arrives, before the second, and so on until it succeeds.
  for (let turn = 1; !isDone(); turn++) {
    const next = amount + 1_00;
    let requests = 0;
    bank.intercept(async (request, forward) => {
      if (++requests === turn) await raiseTo(amount, next);
      return forward(request);
    });
    await decide(change.commit);
    bank.restore();
    const isChanged = !isDone();
    expect([amount, next].map(count), `Changed before request ${turn}`).toEqual([isChanged ? 0 : 1, 0]);
    if (isChanged) await seeNewTerms(next);
    amount = next;
  }
};
