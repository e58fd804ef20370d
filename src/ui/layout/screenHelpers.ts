// Small helpers that screens of several features share.

import { createRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { bankTime } from '@/core/clock';
import { exitApp } from '@/platform/application';
import { display } from '@/ui/theme/display';
import { getValueFromPercentage } from '@/ui/theme/sizing';

export const closeApp = () => exitApp();

/** A point of the screen, given in percent of its width and height. */
export const getAnimationPoints = (xPercent: number, yPercent: number) => ({
  x: getValueFromPercentage(display.width, xPercent),
  y: getValueFromPercentage(display.height, yPercent),
});

/** A request counts as timed out one second early, so that a confirmation still reaches the bank in time. */
export const hasBioAuthRequestTimedOut = (expiry: string | number | Date) => {
  const end = new Date(expiry).getTime();
  return !end || (end - bankTime()) / 1000 - 1 <= 0;
};

export const utilizeFocusAndBlur = () => {
  const ref = createRef<TextInputInstance>();
  return { ref, setFocus: () => ref.current?.focus(), setBlur: () => ref.current?.blur() };
};
