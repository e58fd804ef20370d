import { StyleSheet, View, type ViewStyle } from 'react-native';

export type Keyframes = Record<string, { transform?: string; opacity?: number }>;

type MovingStyle = ViewStyle & {
  animationKeyframes: Keyframes;
  animationDuration: string;
  animationTimingFunction: string;
  animationFillMode: string;
  animationIterationCount: number | 'infinite';
};

export const MotionView = View;

const animation = (keyframes: Keyframes, duration: number, repetitions: number | 'infinite'): ViewStyle => {
  const style: MovingStyle = {
    animationKeyframes: keyframes,
    animationDuration: `${duration}ms`,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'both',
    animationIterationCount: repetitions,
  };
  return StyleSheet.create({ style }).style;
};

export const once = (keyframes: Keyframes, duration: number) => animation(keyframes, duration, 1);

export const looping = (keyframes: Keyframes, duration: number) => animation(keyframes, duration, 'infinite');
