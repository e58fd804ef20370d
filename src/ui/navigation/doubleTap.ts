// Recognises the rest of a double tap, or of an impatient burst, that would land on something new: what was
// under the finger has changed, at once or after a late answer. Taps elsewhere, and repeated taps on a
// control that stays, pass at any speed.

import { phoneTime } from '@/core/clock';

export interface Tap {
  x: number;
  y: number;
  /** The event's own timestamp: a slow render between two taps must not stretch their interval. */
  time: number;
}

/** Android's double-tap timeout, plus the time that a finger stays down. */
export const DOUBLE_TAP_INTERVAL = 350;
/** Less than the distance between two tabs or two rows. */
const DOUBLE_TAP_RADIUS = 32;
/** Nobody has read what appeared less than so many milliseconds ago, and decided to press it. */
const REACTION_TIME = 250;

/** Whoever presses again, as nothing seems to happen, does so within this time, and doesn't read what has opened. */
export const READING_TIME = 1500;

let lastTap: Tap | undefined;
let isInSamePlace = false;
let hasViewChanged = false;
let changedAt = 0;

/** Call when other controls take the place of the current ones: a screen, a modal, a step of a flow. */
export const guardAgainstDoubleTap = () => {
  hasViewChanged = true;
  changedAt = phoneTime();
};

const isWhereTheLastWas = (tap: Tap) =>
  lastTap !== undefined && Math.hypot(tap.x - lastTap.x, tap.y - lastTap.y) < DOUBLE_TAP_RADIUS;

export const isStrayTap = (tap: Tap) =>
  hasViewChanged &&
  lastTap !== undefined &&
  (tap.time - lastTap.time < DOUBLE_TAP_INTERVAL || phoneTime() - changedAt < REACTION_TIME) &&
  isWhereTheLastWas(tap);

/**
 * In milliseconds: how long the present press is too early for a button that appeared at this time, or that the last
 * change has uncovered. It was meant for what stood in its place.
 */
export const timeUntilRead = (appearedAt: number) =>
  isInSamePlace ? Math.max(0, Math.max(appearedAt, changedAt) + READING_TIME - phoneTime()) : 0;

/** Returns whether to drop a tap, or a key press, that begins. */
export const filterTap = (tap?: Tap) => {
  isInSamePlace = tap !== undefined && isWhereTheLastWas(tap);
  if (!tap) return false;
  hasViewChanged = isStrayTap(tap);
  return hasViewChanged;
};

/** Call when a tap has ended. */
export const rememberTap = (tap: Tap) => {
  lastTap = tap;
};
