import { useEffect, useState } from 'react';

const createTimeout = () => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isMounted = true;
  const cancel = () => clearTimeout(timer);
  const start = (callback: () => void, delay: number) => {
    cancel();
    if (isMounted) timer = setTimeout(callback, delay);
  };
  const mount = () => {
    isMounted = true;
    return () => {
      isMounted = false;
      cancel();
    };
  };
  return { controls: { start, cancel }, mount };
};

/** A timer that ends with its component. `start` replaces a pending run; the result is a stable reference. */
export const useTimeout = () => {
  const [{ controls, mount }] = useState(createTimeout);
  useEffect(() => mount(), [mount]);
  return controls;
};
