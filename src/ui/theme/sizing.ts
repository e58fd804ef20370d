// Spacing, radii, and helpers that scale sizes from the 375 by 812 design to the actual screen.
import { display } from './display';

const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 812;
const TABLET_CONTENT_WIDTH = 600;

export const spacer = {
  micro: 2,
  macro: 4,
  extraSmall: 6,
  small: 8,
  medium: 12,
  mediumBase: 14,
  base: 16,
  largeBase: 24,
  large: 32,
  xlargeBase: 48,
  xlarge: 56,
  xxlarge: 64,
} as const;

export const borderRadius = { small: 8, base: 16, largeBase: 24, large: 32, max: 9999 } as const;

export const bubbleSize = { small: 92, base: 184, large: 252 } as const;

export const Sizing = { spacer, borderRadius, bubbleSize } as const;

/** A screen's header. */
export const HEADER_HEIGHT = 56;

export const IS_TABLET = display.isTablet;
export const SCREEN_HEIGHT = display.height;
export const SCREEN_WIDTH = IS_TABLET ? TABLET_CONTENT_WIDTH : display.width;
export const WINDOW_HEIGHT = display.windowHeight;
export const IS_COMPACT = display.width <= DESIGN_WIDTH;
/** Too narrow for a card number or a long Russian word at the usual font size. */
export const IS_NARROW = SCREEN_WIDTH < 360;
/** A phone at 200 %, where two words seldom stand side by side. */
export const IS_TINY = SCREEN_WIDTH < 240;
/** A phone too low for a large picture above what somebody has to read before they confirm it. At 200 %, an amount fills its bubble. */
export const IS_SHORT = SCREEN_HEIGHT < 700 && !IS_TINY;

export const getValueFromPercentage = (value: number, percentage: number) => value * (percentage / 100);

/** Scales a design height to this screen. */
export const fh = (height: number) => getValueFromPercentage(SCREEN_HEIGHT, (height * 100) / DESIGN_HEIGHT);

/** Scales a design width to this screen. */
export const fw = (width: number) => getValueFromPercentage(SCREEN_WIDTH, (width * 100) / DESIGN_WIDTH);

/** A width as a fraction of the design's width. */
export const fwc = (width: number) => width / DESIGN_WIDTH;
