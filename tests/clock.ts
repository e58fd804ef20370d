// The fake clock. Imports, cryptography and the bank take real time: the clock stands still until they are done, so
// a test runs the same on a busy machine as on an idle one.
import { act, cleanup } from '@testing-library/react';
import type { EvaluatedModules } from 'vite/module-runner';
import { afterEach, beforeEach, vi } from 'vitest';

declare const __vitest_worker__: { evaluatedModules: EvaluatedModules; resolvingModules: Set<string> };

const { setImmediate: realSetImmediate } = globalThis;
const nextTurn = () => new Promise((resolve) => realSetImmediate(resolve));

const running = new Set<Promise<unknown>>();

/** Holds the clock until the work is done. */
export const trackRealWork = <Result>(work: Promise<Result>) => {
  const forget = () => running.delete(work);
  running.add(work);
  work.then(forget, forget);
  return work;
};

const isImporting = () => {
  const { evaluatedModules, resolvingModules } = __vitest_worker__;
  if (resolvingModules.size > 0) return true;
  for (const { promise, evaluated } of evaluatedModules.idToModuleMap.values())
    if (promise && !evaluated) return true;
  return false;
};

const finishRealWork = async () => {
  do {
    await Promise.allSettled(running);
    await nextTurn();
    // Called without an import, it would sleep all the same, for a third of each test's time.
    if (isImporting()) await vi.dynamicImportSettled();
  } while (running.size > 0 || isImporting());
};

/** In milliseconds. Steps grow with the wait, but stay shorter than anything that a person could read. */
const stepAfter = (elapsed: number) => Math.min(Math.max(50, Math.round(elapsed / 4)), 1000);

const advance = (milliseconds: number) =>
  act(async () => {
    await finishRealWork();
    await vi.advanceTimersByTimeAsync(milliseconds);
    await finishRealWork();
  });

/** Advances the clock, rendering on the way. */
export const wait = async (milliseconds: number) => {
  let elapsed = 0;
  do {
    const step = Math.min(stepAfter(elapsed), milliseconds - elapsed);
    await advance(step);
    elapsed += step;
  } while (elapsed < milliseconds);
};

/** Runs the clock until `check` stops throwing, and returns its result. */
export const until = async <Found>(
  check: () => Found | Promise<Found>,
  limitInSeconds = 60,
): Promise<Found> => {
  const start = Date.now();
  while (Date.now() - start < limitInSeconds * 1000) {
    try {
      return await check();
    } catch {
      await advance(stepAfter(Date.now() - start));
    }
  }
  return check();
};

/** Runs the clock until the promise settles, and returns its result. */
export const settled = async <Result>(promise: Promise<Result>) => {
  const onSettled = vi.fn();
  promise.then(onSettled, onSettled);
  await until(() => {
    if (onSettled.mock.calls.length === 0) throw new Error('The promise is still pending');
  });
  return promise;
};

/**
 * Gives each test of a file that renders parts a fake clock. What a test has begun ends with it: the next file uses the
 * same modules.
 */
export const fakeClock = () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(async () => {
    cleanup();
    await vi.advanceTimersByTimeAsync(60_000);
    vi.useRealTimers();
  });
};
