// The controlled clock of the tests.
import { setTimeout as reallyWait } from 'node:timers/promises';
import { vi } from 'vitest';

/** Lets the controlled clock run until something is so. Cryptography takes its real time meanwhile. */
export const until = async <Found>(
  find: () => Found | Promise<Found>,
  limitInSeconds = 60,
): Promise<Found> => {
  const end = Date.now() + limitInSeconds * 1000;
  while (Date.now() < end) {
    try {
      return await find();
    } catch {
      await vi.advanceTimersByTimeAsync(100);
      await reallyWait(2);
    }
  }
  return find();
};
