// Finger-sized touch targets for small controls, without moving their neighbours.

/** The minimum size of a touch target. */
export const MIN_TOUCH_SIZE = 44;

const overhang = (size: number) => Math.max(0, (MIN_TOUCH_SIZE - size) / 2);

/** For a control of the given visible size, whose own style has no margin and no padding. */
export const touchArea = (width: number, height = width) => ({
  paddingHorizontal: overhang(width),
  marginHorizontal: -overhang(width),
  paddingVertical: overhang(height),
  marginVertical: -overhang(height),
});
