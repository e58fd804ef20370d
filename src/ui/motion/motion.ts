// Declarative animations that the platform runs, with no JavaScript per frame.
import Animated from 'react-native-reanimated';

export type Keyframes = Record<string, { transform?: string; opacity?: number }>;

/** The view that accepts animation styles. */
export const MotionView = Animated.View;

const animation = (keyframes: Keyframes, duration: number) => ({
  animationName: keyframes,
  animationDuration: duration,
  animationTimingFunction: 'ease-in-out' as const,
  animationFillMode: 'both' as const,
});

export const once = animation;

export const looping = (keyframes: Keyframes, duration: number) => ({
  ...animation(keyframes, duration),
  animationIterationCount: 'infinite' as const,
});
