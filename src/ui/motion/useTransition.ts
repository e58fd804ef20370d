// Transition styles for a `MotionView`, run by the platform.
import { useReducedMotion } from './useReducedMotion';

type Property = 'backgroundColor' | 'height' | 'minHeight' | 'opacity' | 'paddingBottom' | 'transform';

export const useTransition = (properties: Property[], duration: number) => {
  const isStill = useReducedMotion();
  return {
    transitionProperty: properties,
    transitionDuration: isStill ? 0 : duration,
    transitionTimingFunction: 'ease-in-out' as const,
  };
};
