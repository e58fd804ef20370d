import { useEffectEvent, useLayoutEffect, useRef } from 'react';

/** Returns a function whose promise resolves when the load of that `attempt` has ended, or at the unmount. */
export const useWhenLoaded = (loading: boolean, attempt: number) => {
  /** Undefined while unmounted, since nothing would end the wait. */
  const waiting = useRef<(() => void)[]>(undefined);
  const release = useEffectEvent(() => {
    for (const resolve of waiting.current?.splice(0) ?? []) resolve();
  });

  useLayoutEffect(() => {
    waiting.current = [];
    return () => {
      release();
      waiting.current = undefined;
    };
  }, []);
  // A layout effect, so that no reload can begin between the end of the last one and this.
  useLayoutEffect(() => {
    if (!loading) release();
  }, [loading, attempt]);

  return () =>
    new Promise<void>((resolve) => {
      if (waiting.current) waiting.current.push(resolve);
      else resolve();
    });
};
