// Loads the scripts that a browser fetches on demand. On the phone they are all in the bundle.

import { createListeners } from './listeners';
import { log } from './values';
import { wait } from './wait';

const RETRY_DELAY = 2000;
const OVERDUE_AFTER = 4000;

const failures = createListeners();

/** Retries until the script has arrived. */
export const loadWithRetry = async <Module>(load: () => Promise<Module>): Promise<Module> => {
  try {
    return await load();
  } catch (error) {
    log(error);
    failures.notify();
    await wait(RETRY_DELAY);
    return loadWithRetry(load);
  }
};

const overdue = new Set<Promise<unknown>>();
const { subscribe, notify } = createListeners();

/**
 * Marks a load that the user is waiting for, as opposed to a prefetch: they are told when it takes too long, or as soon
 * as nothing can be loaded.
 */
export const reportIfOverdue = <Result>(loading: Promise<Result>) => {
  const report = () => {
    overdue.add(loading);
    notify();
  };
  const timer = setTimeout(report, OVERDUE_AFTER);
  const stopWatching = failures.subscribe(report);
  return loading.finally(() => {
    clearTimeout(timer);
    stopWatching();
    if (overdue.delete(loading)) notify();
  });
};

export const isScriptOverdue = () => overdue.size > 0;

export const subscribeToOverdueScripts = subscribe;
