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

/** In milliseconds: for the cover to go that hides the content in the application switcher. */
const UNCOVERING = 100;

/** While the application is away, its cover lies in front of what the user has left there. */
export const whenUncovered = async () => {
  if (currentState() === 'active') return;
  await whenActive();
  await wait(UNCOVERING);
};
