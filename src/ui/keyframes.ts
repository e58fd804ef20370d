// Endless movements, run by the platform without a line of script per frame.
import Animated from 'react-native-reanimated';

type Keyframes = Record<string, { transform?: string; opacity?: number }>;

export const KeyframedView = Animated.View;

export const endlessly = (keyframes: Keyframes, duration: number) => ({
  animationName: keyframes,
  animationDuration: duration,
  animationTimingFunction: 'ease-in-out' as const,
  animationIterationCount: 'infinite' as const,
});
