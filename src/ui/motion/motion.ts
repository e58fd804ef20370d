// Movements that the platform runs by itself, without a line of script per frame.
import Animated from 'react-native-reanimated';

export type Keyframes = Record<string, { transform?: string; opacity?: number }>;

/** The view that movements are styles of. */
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
