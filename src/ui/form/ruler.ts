// The scale of a ruler slider.

const MAX_STEPS = 5000;

export type Range = { min: number; max: number; step: number };

export const safeStepLength = ({ min, max, step }: Range) =>
  Math.ceil(Math.max(step, (max - min) / MAX_STEPS));

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

/** Ticks stand at multiples of the step; the first and the last one are the ends of the range. */
export const rulerScale = (range: Range) => {
  const step = safeStepLength(range);
  const first = Math.floor(range.min / step);
  const lastTick = Math.max(Math.ceil(range.max / step) - first, 0);
  return {
    lastTick,
    valueAt: (tick: number) => clamp((first + tick) * step, range.min, range.max),
    /** A value between two ticks takes the higher one. */
    tickOf: (value: number) => (value <= range.min ? 0 : clamp(Math.ceil(value / step) - first, 0, lastTick)),
  };
};
