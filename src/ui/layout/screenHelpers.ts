// Small helpers that screens of several features share.

import { createRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { exitApp } from '@/platform/application';
import { display } from '@/ui/theme/display';
import { getValueFromPercentage } from '@/ui/theme/sizing';

export const closeApp = () => exitApp();

/** A point of the screen, given in percent of its width and height. */
export const getAnimationPoints = (xPercent: number, yPercent: number) => ({
  x: getValueFromPercentage(display.width, xPercent),
  y: getValueFromPercentage(display.height, yPercent),
});

export const utilizeFocusAndBlur = () => {
  const ref = createRef<TextInputInstance>();
  return { ref, setFocus: () => ref.current?.focus(), setBlur: () => ref.current?.blur() };
};
