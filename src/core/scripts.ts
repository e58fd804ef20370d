// Loads the scripts that a browser fetches on demand. On the phone they are all in the bundle.

import { downloadUpdate } from '@/platform/updates';
import { createListeners } from './listeners';
import { log } from './values';
import { wait } from './wait';

const RETRY_DELAY = 2000;
const OVERDUE_AFTER = 4000;

const failures = createListeners();
const { subscribe, notify } = createListeners();

let isReplaced = false;

/** The server drops a version's scripts when it gets the next version. */
const checkVersion = async () => {
  isReplaced = await downloadUpdate();
  notify();
};

/** Retries until the script arrives. If the server has a new version, it won't: the user is offered that. */
export const loadWithRetry = async <Module>(load: () => Promise<Module>): Promise<Module> => {
  try {
    return await load();
  } catch (error) {
    log(error);
    void checkVersion().catch(log).finally(failures.notify);
    await wait(RETRY_DELAY);
    return isReplaced ? new Promise(() => undefined) : loadWithRetry(load);
  }
};

const overdue = new Set<symbol>();

/**
 * Call when the user begins to wait for a script, as opposed to a prefetch: they are told when it takes too
 * long, or as soon as nothing can be loaded. Returns the function that ends the wait.
 */
export const beginScriptWait = () => {
  const id = Symbol();
  const report = () => {
    overdue.add(id);
    notify();
  };
  const timer = setTimeout(report, OVERDUE_AFTER);
  const stopWatching = failures.subscribe(report);
  return () => {
    clearTimeout(timer);
    stopWatching();
    if (overdue.delete(id)) notify();
  };
};

/** For a script that the user waits for wherever they are. */
export const reportIfOverdue = <Result>(loading: Promise<Result>) => loading.finally(beginScriptWait());

export const isScriptOverdue = () => overdue.size > 0;

export const isVersionReplaced = () => isReplaced;

export const subscribeToOverdueScripts = subscribe;
