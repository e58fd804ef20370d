// The four digits by which people tell the request that they have made from others made in their name.
import { randomInt } from 'node:crypto';
import { createExpiring } from '../server/expiring.ts';
import { MINUTE } from '../server/values.ts';

const COUNT = 10_000;
const toCode = (number: number) => String(number).padStart(4, '0');

/** The longest that a request waits for its person. */
const LIFETIME = 5 * MINUTE;

/**
 * No two requests that wait for a person have the same code: whoever knows theirs could repeat his own until it has that
 * one. `end` ends the request whose code is needed again, the oldest, once all are in use.
 */
export const createControlCodes = (now: () => number) => {
  const requests = new Map<string, ReturnType<typeof createExpiring<() => unknown>>>();

  return (personalCode: string, end: () => unknown) => {
    const waiting = requests.get(personalCode) ?? createExpiring<() => unknown>(now, LIFETIME);
    requests.set(personalCode, waiting);
    const [oldest, endOldest] = waiting.find(() => true) ?? [];
    const isFull = waiting.values().length === COUNT;
    let number = randomInt(COUNT);
    while (!isFull && waiting.get(toCode(number))) number = (number + 1) % COUNT;
    if (isFull) endOldest?.();
    const code = isFull && oldest ? oldest : toCode(number);
    waiting.set(code, end);
    return code;
  };
};

export type ControlCodes = ReturnType<typeof createControlCodes>;
