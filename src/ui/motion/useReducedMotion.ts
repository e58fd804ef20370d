// The system's reduced-motion setting.
import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const readers = new Set<() => void>();

const note = (value: boolean) => {
  isReduced = value;
  for (const reader of readers) reader();
};

AccessibilityInfo.isReduceMotionEnabled().then(note);
AccessibilityInfo.addEventListener('reduceMotionChanged', note);

const subscribe = (reader: () => void) => {
  readers.add(reader);
  return () => {
    readers.delete(reader);
  };
};

export const useReducedMotion = () => useSyncExternalStore(subscribe, () => isReduced);
