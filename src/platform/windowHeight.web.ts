import { useSyncExternalStore } from 'react';

const watch = (onChange: () => void) => {
  window.addEventListener('resize', onChange);
  return () => window.removeEventListener('resize', onChange);
};

// React Native's own shrinks with the on-screen keyboard, and what is pinned would move from under the finger.
export const useWindowHeight = () => useSyncExternalStore(watch, () => window.innerHeight);
