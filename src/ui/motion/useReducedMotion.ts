// The system's reduced-motion setting.
import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const listeners = new Set<() => void>();

const update = (value: boolean) => {
  isReduced = value;
  for (const listener of listeners) listener();
};

AccessibilityInfo.isReduceMotionEnabled().then(update);
AccessibilityInfo.addEventListener('reduceMotionChanged', update);

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

export const useReducedMotion = () => useSyncExternalStore(subscribe, () => isReduced);
