// Loads the scripts that a browser fetches on demand. On the phone they are all in the bundle.

import { downloadUpdate } from '@/platform/updates';
import { createListeners } from './listeners';
import { log } from './values';
import { wait } from './wait';

/** In milliseconds, as all of these. */
const RETRY_DELAY = 2000;
const REPLACED_DELAY = 60_000;
const OVERDUE_AFTER = 4000;
const SILENT_AFTER = 20_000;

const failures = createListeners();
const { subscribe, notify } = createListeners();

let isReplaced = false;

/** The server drops a version's scripts when it gets the next version. */
const checkVersion = async () => {
  try {
    isReplaced = await downloadUpdate();
    notify();
  } catch (error) {
    log(error);
  }
  failures.notify();
};

/** Shared by all scripts that are still to come. */
let pause: Promise<void> | undefined;

/** Resolves when scripts may be requested again. */
const pauseLoading = async () => {
  void checkVersion();
  await wait(RETRY_DELAY);
  while (isReplaced) {
    await wait(REPLACED_DELAY);
    await checkVersion();
  }
  pause = undefined;
};

type Trouble = 'silence' | 'failure';
/** Of scripts that are still to come. */
const troubles = new Map<symbol, Trouble>();

/**
 * Retries until the script arrives. The server has none of a replaced version: the user is offered the new one, and
 * the script is requested again only if that version has been taken back.
 */
export const loadWithRetry = async <Module>(load: () => Promise<Module>): Promise<Module> => {
  const id = Symbol();
  const report = (trouble: Trouble) => {
    troubles.set(id, trouble);
    notify();
  };
  for (;;) {
    const timer = setTimeout(report, SILENT_AFTER, 'silence');
    try {
      const module = await load().finally(() => clearTimeout(timer));
      if (troubles.delete(id)) notify();
      return module;
    } catch (error) {
      log(error);
      report('failure');
      pause ??= pauseLoading();
      await pause;
    }
  }
};

/**
 * Whether only loading the application anew can help: a browser sends no second request for a script while the first is
 * pending. Not while others fail, as the application couldn't be loaded either.
 */
export const isScriptSilent = () => {
  const found = [...troubles.values()];
  return found.includes('silence') && !found.includes('failure');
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
