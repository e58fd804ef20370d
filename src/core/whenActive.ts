import { addListener, currentState } from '@/platform/appState';
import { wait } from './wait';

/** Resolves once the application is in the foreground. */
export const whenActive = () =>
  new Promise<void>((resolve) => {
    if (currentState() === 'active') return resolve();
    const subscription = addListener((state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });

/** In milliseconds: how long the cover that hides the content from the application switcher takes to go. */
const UNCOVERING = 100;

/** Resolves once the user sees the application again, and no longer the cover that hides it while away. */
export const whenUncovered = async () => {
  if (currentState() === 'active') return;
  await whenActive();
  await wait(UNCOVERING);
};
