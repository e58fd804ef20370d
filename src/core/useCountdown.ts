import { useEffect, useState } from 'react';

/** The whole seconds that are left, from the mount down to 0. */
export const useCountdown = (seconds: number, { isPaused = false } = {}) => {
  const [remaining, setRemaining] = useState(seconds);
  const isStill = isPaused || remaining <= 0;
  useEffect(() => {
    if (isStill) return;
    const timer = setInterval(() => setRemaining((last) => Math.max(last - 1, 0)), 1000);
    return () => clearInterval(timer);
  }, [isStill]);
  return remaining;
};
