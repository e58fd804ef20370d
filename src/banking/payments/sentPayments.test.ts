/*
 * Sends a payment once or twice with rememberSent, lets time pass, and checks whether
 * isWantedAgain asks about it. Both work through marks in storage, which is therefore emptied
 * before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createBank } from '@/core/graphql/bank';
import { beginWait, endWait } from '@/core/network/waits';
import { getParsedItem, setItemData } from '@/core/storage';
import { getAllKeys } from '@/platform/keyValueStore';
import { createEmptyOrder } from './orderModel';
import { isWantedAgain, rememberSent } from './sentPayments';

const payment = createEmptyOrder(null, 'Marko');
const HOUR = 3_600_000;

/** The application's next run finds another's marks. */
const restart = async () => {
  // The module's run id stays the same throughout the tests, so a restart is imitated by rewriting
  // the run in each mark. The time of sending is kept.
  for (const key of await getAllKeys())
    await setItemData(key, { ...Object(await getParsedItem(key)), run: 'the last one' });
};
const send = async (answer?: { isRefused: boolean }) => {
  // The mark is written here. If the returned function is never called, the answer counts as lost.
  const settle = await rememberSent([payment]);
  if (answer) await settle(answer);
};

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
});
afterEach(() => void vi.useRealTimers());

test.each([
  { what: 'has had no answer in this run', sends: [undefined], restarts: false, isAsked: false },
  { what: 'has had no answer before a restart', sends: [undefined], isAsked: true },
  { what: 'has had no answer for more than a day', sends: [undefined], hours: 25, isAsked: false },
  { what: 'has been made', sends: [{ isRefused: false }], isAsked: false },
  { what: 'has been refused', sends: [{ isRefused: true }], isAsked: false },
  { what: 'has been made after a lost answer', sends: [undefined, { isRefused: false }], isAsked: false },
  { what: 'has been refused after a lost answer', sends: [undefined, { isRefused: true }], isAsked: true },
])('whoever pays again what $what is asked first: $isAsked', async (row) => {
  const { sends, restarts = true, hours = 1, isAsked } = row;
  for (const answer of sends) {
    await send(answer);
    // A second send then finds the first one's mark as an earlier try. A refusal puts that mark
    // back, so the user is still asked.
    if (restarts) await restart();
  }
  // 25 hours are 90,000,000 ms, past the limit of 86,400,000; the usual one hour is well within
  // it.
  vi.advanceTimersByTime(hours * HOUR);
  // The question is answered with no, so isWantedAgain gives false exactly when it was asked.
  const action = beginWait({ askAgain: async () => false });
  expect(await isWantedAgain(createBank(action), payment)).toBe(!isAsked);
  endWait(action);
});
