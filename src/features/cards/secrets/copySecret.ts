import { onSignOut } from '@/core/store/onSignOut';
import { noop } from '@/core/values';
import * as appState from '@/platform/appState';
import { copyText, readText } from '@/platform/clipboard';

const LIFETIME = 60_000;
/** The application returns before its window has the focus, without which the clipboard looks empty. */
const TIME_TO_FOCUS = 500;

let stopWaiting = noop;

/** Leaves what the user has copied since. What can't be read, as in a browser, counts as the secret. */
const removeFromClipboard = async (secret: string) => {
  const current = await readText().catch(() => '');
  if (!current || current === secret) await copyText('');
};

/**
 * Copies a text that leaves the clipboard after a minute, when the user signs out, and when they return from the
 * application that they have copied it for: timers stand still meanwhile.
 */
export const copySecret = async (secret: string) => {
  await copyText(secret, { isSecret: true });
  stopWaiting();
  const remove = () => {
    stopWaiting();
    removeFromClipboard(secret).catch(noop);
  };
  let timer = setTimeout(remove, LIFETIME);
  const unsubscribe = onSignOut(remove);
  const subscription = appState.addListener((state) => {
    if (state !== 'active') return;
    clearTimeout(timer);
    timer = setTimeout(remove, TIME_TO_FOCUS);
  });
  stopWaiting = () => {
    clearTimeout(timer);
    unsubscribe();
    subscription.remove();
  };
};
