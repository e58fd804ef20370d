import { useEffect, useRef } from 'react';

/** Returns what gives a request its signal, which aborts when this input changes or the component unmounts. */
export const useAbortOnChange = (input: string) => {
  const controller = useRef<AbortController>(undefined);
  useEffect(() => {
    const current = new AbortController();
    controller.current = current;
    return () => current.abort();
  }, [input]);
  return () => controller.current?.signal;
};
