// Declarative animations that the platform runs, with no JavaScript per frame.
import Animated from 'react-native-reanimated';

export type Keyframes = Record<string, { transform?: string; opacity?: number }>;

/** The view that accepts animation styles. */
export const MotionView = Animated.View;

const movement = (keyframes: Keyframes, duration: number) => ({
  animationName: keyframes,
  animationDuration: duration,
  animationTimingFunction: 'ease-in-out' as const,
  animationFillMode: 'both' as const,
});

export const once = movement;

export const endlessly = (keyframes: Keyframes, duration: number) => ({
  ...movement(keyframes, duration),
  animationIterationCount: 'infinite' as const,
});
