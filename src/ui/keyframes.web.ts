/*
 * Describes a CSS animation that repeats without end. The duration is a number of milliseconds, so
 * 900 becomes `900ms`. The moving view itself takes no presses.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';

type Keyframes = Record<string, { transform?: string; opacity?: number }>;

export const KeyframedView = View;

export const endlessly = (keyframes: Keyframes, duration: number): ViewStyle => {
  const movement = {
    pointerEvents: 'none' as const,
    animationKeyframes: keyframes,
    animationDuration: `${duration}ms`,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
  };
  return StyleSheet.create({ movement }).movement;
};
