import { useSyncExternalStore } from 'react';

const watch = (onChange: () => void) => {
  window.addEventListener('resize', onChange);
  return () => window.removeEventListener('resize', onChange);
};

// React Native's own follows the on-screen keyboard: a pinned button would move from under the finger.
export const useWindowHeight = () => useSyncExternalStore(watch, () => window.innerHeight);
