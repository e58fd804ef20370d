/*
 * Returns the first value at once and a later one only after it has stayed unchanged for the whole
 * delay.
 */
import { useEffect, useState } from 'react';

/** The value, debounced by `delay` milliseconds. */
export const useDelayed = <Value>(value: Value, delay: number): Value => {
  const [delayed, setDelayed] = useState(value);
  useEffect(() => {
    const end = setTimeout(() => setDelayed(value), delay);
    // Runs before the next effect too, so a newer value cancels the pending one.
    return () => clearTimeout(end);
  }, [value, delay]);
  return delayed;
};
