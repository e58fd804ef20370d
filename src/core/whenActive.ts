import { addListener, currentState } from '@/platform/appState';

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
