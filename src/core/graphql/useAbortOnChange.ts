import { useEffect, useRef } from 'react';

/**
 * For a request about the user's current input: the returned function creates a signal that aborts when
 * `input` changes or the component unmounts, so that a late response is dropped.
 */
export const useAbortOnChange = (input: string) => {
  const controller = useRef<AbortController>(undefined);
  useEffect(() => {
    const current = new AbortController();
    controller.current = current;
    return () => current.abort();
  }, [input]);
  return () => controller.current?.signal;
};
