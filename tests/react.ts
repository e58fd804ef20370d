// React as customers get it. With its development build the tests take 15 % longer, but that alone has `act`. This one
// does the same: when it ends, all is rendered, and what nobody has caught is thrown.
import { createRequire } from 'node:module';

const requireForReact = createRequire(import.meta.resolve('react-dom'));
const scheduler = requireForReact('scheduler/unstable_mock');

const { queueMicrotask, reportError, setImmediate } = globalThis;
const nextTurn = () => new Promise((resolve) => setImmediate(resolve));

/** React's own, which must have run, too, when an `act` without a promise ends. */
const microtasks = new Set<() => void>();
const errors: unknown[] = [];
let depth = 0;

const render = () => {
  if (depth > 0) return;
  do {
    for (const task of microtasks) {
      microtasks.delete(task);
      task();
    }
    // React would hold back for a while what has loaded just after something else.
    scheduler.unstable_advanceTime(1000);
  } while (scheduler.unstable_flushAllWithoutAsserting() || microtasks.size > 0);
  if (errors.length > 0) throw errors.splice(0)[0];
};

const finish = async (work: Promise<unknown>) => {
  try {
    return await work;
  } finally {
    depth--;
    do {
      render();
      await nextTurn();
    } while (scheduler.unstable_hasPendingWork());
  }
};

const act = (callback: () => unknown) => {
  depth++;
  let result: unknown;
  try {
    result = callback();
  } finally {
    if (!(result instanceof Promise)) {
      depth--;
      render();
    }
  }
  return result instanceof Promise ? finish(result) : undefined;
};

if (process.env.NODE_ENV === 'production') {
  requireForReact.cache[requireForReact.resolve('scheduler')] =
    requireForReact.cache[requireForReact.resolve('scheduler/unstable_mock')];
  // React keeps these two from when it is loaded.
  globalThis.queueMicrotask = (task) => {
    microtasks.add(task);
    queueMicrotask(() => microtasks.delete(task) && task());
  };
  globalThis.reportError = (error) => errors.push(error);
  requireForReact('react-dom/client');
  Object.assign(globalThis, { queueMicrotask, reportError });
  requireForReact('react').act = act;
}
