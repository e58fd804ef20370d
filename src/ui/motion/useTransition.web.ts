/*
 * Builds a CSS transition from style property names, which CSS wants hyphenated. With reduced
 * motion it lasts 0s, so changes apply at once. Otherwise `['height', 'minHeight']` and 200 give
 * "height, min-height" and "200ms".
 */
import type { ViewStyle } from 'react-native';
import { useReducedMotion } from './useReducedMotion';

type TransitionStyle = ViewStyle & {
  transitionProperty: string;
  transitionDuration: string;
  transitionTimingFunction: string;
};

/**
 * Its keys are also the properties that callers may name.
 */
const cssNames = {
  backgroundColor: 'background-color',
  height: 'height',
  minHeight: 'min-height',
  opacity: 'opacity',
  paddingBottom: 'padding-bottom',
  transform: 'transform',
};

export const useTransition = (properties: (keyof typeof cssNames)[], duration: number): ViewStyle => {
  const isStill = useReducedMotion();
  const style: TransitionStyle = {
    transitionProperty: properties.map((property) => cssNames[property]).join(', '),
    transitionDuration: isStill ? '0s' : `${duration}ms`,
    transitionTimingFunction: 'ease-in-out',
  };
  return style;
};
