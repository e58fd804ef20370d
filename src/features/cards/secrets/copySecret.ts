import { onSignOut } from '@/core/store/onSignOut';
import { noop } from '@/core/values';
import { copyText, readText } from '@/platform/clipboard';

const LIFETIME = 60_000;

let stopWaiting = noop;

/** Leaves what the user has copied since. What can't be read, as in a browser, counts as the secret. */
const removeFromClipboard = async (secret: string) => {
  const current = await readText().catch(() => '');
  if (!current || current === secret) await copyText('');
};

/** Copies a text that leaves the clipboard after a minute, and when the user signs out. */
export const copySecret = async (secret: string) => {
  await copyText(secret);
  stopWaiting();
  const remove = () => {
    stopWaiting();
    removeFromClipboard(secret).catch(noop);
  };
  const timer = setTimeout(remove, LIFETIME);
  const unsubscribe = onSignOut(remove);
  stopWaiting = () => {
    clearTimeout(timer);
    unsubscribe();
  };
};
