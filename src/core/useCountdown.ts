import { useEffect, useState } from 'react';

/** The whole seconds that are left, from the mount down to 0. */
export const useCountdown = (seconds: number) => {
  const [remaining, setRemaining] = useState(seconds);
  const isOver = remaining <= 0;
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setRemaining((last) => Math.max(last - 1, 0)), 1000);
    return () => clearInterval(timer);
  }, [isOver]);
  return remaining;
};
