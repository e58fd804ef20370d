// Shared by the sign-in screens and the control-code view: the sign-in methods and their animation styles.
import { PixelRatio } from 'react-native';
import { SCREEN_HEIGHT } from '@/ui/theme/sizing';

export const MOBILE_ID = 'MOBILE_ID';
export const SMART_ID = 'SMART_ID';
export const BIO = 'BIO';
/** The development sign-in. */
export const MAGIC = 'MAGIC';
export type AuthFormType = typeof MOBILE_ID | typeof SMART_ID | typeof BIO | typeof MAGIC;

export const ANIMATION_DURATION = 400;

const SMALLEST_ROOMY_DISPLAY = 600;
/** There is no room for a header above a form. */
export const IS_LOW_DISPLAY = SCREEN_HEIGHT * PixelRatio.get() < SMALLEST_ROOMY_DISPLAY;

// Each takes the animation's progress, from 0 to 1. The styled view transitions between the values.

export const getMoveTransform = (progress: number, dx: number, dy: number) => [
  { translateX: dx * progress },
  { translateY: dy * progress },
];

export const getBubbleScaleTransform = (progress: number, scale = 1) => {
  const current = 1 + ((scale || 1) - 1) * progress;
  return [{ scaleX: current }, { scaleY: current }];
};

export const getAuthFormMoveTransform = (progress: number, from: number, to: number) => [
  { translateY: from + (to - from) * progress },
];
