/*
 * Describes keyframe animations as plain style objects, which `MotionView` turns into registered
 * styles only when it renders them. `once` and `looping` cost next to nothing; `compile` does the
 * slow step and keeps its result by the identity of the style object. So create an animation
 * outside of render: a new object each time would be compiled each time.
 */
import { type ComponentProps, createElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type Keyframes = Record<string, { transform?: string; opacity?: number }>;

type MovingStyle = ViewStyle & {
  animationKeyframes: Keyframes;
  animationDuration: string;
  animationTimingFunction: string;
  animationFillMode: string;
  animationIterationCount: number | 'infinite';
};

/**
 * The keyframes tell an animation from an ordinary style, which is passed on as it is.
 */
const isMoving = (style: object): style is MovingStyle => 'animationKeyframes' in style;

const compiled = new WeakMap<MovingStyle, ViewStyle>();

/** Compiles an animation when it is first shown: each adds rules to the page, which a slow phone takes long over. */
const compile = (style: StyleProp<ViewStyle>): StyleProp<ViewStyle> => {
  // Style lists may be nested, so each entry goes through the same check.
  if (Array.isArray(style)) return style.map(compile);
  if (!style || !isMoving(style)) return style;
  const known = compiled.get(style) ?? StyleSheet.create({ style }).style;
  compiled.set(style, known);
  return known;
};

export const MotionView = ({ style, ...props }: ComponentProps<typeof View>) =>
  createElement(View, { ...props, style: compile(style) });

const animation = (keyframes: Keyframes, duration: number, repetitions: number | 'infinite'): ViewStyle => {
  const style: MovingStyle = {
    animationKeyframes: keyframes,
    animationDuration: `${duration}ms`,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'both',
    animationIterationCount: repetitions,
  };
  return style;
};

export const once = (keyframes: Keyframes, duration: number) => animation(keyframes, duration, 1);

export const looping = (keyframes: Keyframes, duration: number) => animation(keyframes, duration, 'infinite');
