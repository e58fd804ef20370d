// The system's reduced-motion setting.

import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { createListeners } from '@/core/listeners';

/**
 * False until the platform has answered, so what renders before that may still move.
 */
let isReduced = false;
const { subscribe, notify } = createListeners();

const update = (value: boolean) => {
  isReduced = value;
  notify();
};

AccessibilityInfo.isReduceMotionEnabled().then(update);
AccessibilityInfo.addEventListener('reduceMotionChanged', update);

/**
 * Callers share one value and one platform listener, and render again when the setting changes.
 */
export const useReducedMotion = () => useSyncExternalStore(subscribe, () => isReduced);
