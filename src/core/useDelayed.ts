import { useEffect, useState } from 'react';

/** Follows a value so many milliseconds behind. */
export const useDelayed = <Value>(value: Value, delay: number): Value => {
  const [delayed, setDelayed] = useState(value);
  useEffect(() => {
    const end = setTimeout(() => setDelayed(value), delay);
    return () => clearTimeout(end);
  }, [value, delay]);
  return delayed;
};
