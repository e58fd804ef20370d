import { useRef } from 'react';
import { noop } from '@/core/values';

/** A request resolves once: confirmed, declined or timed out, whichever comes first. */
export const useOneAnswer = () => {
  const isAnswered = useRef(false);
  return () => {
    const isFirst = !isAnswered.current;
    isAnswered.current = true;
    return isFirst;
  };
};

/** Takes a press at once and leaves out those that follow too soon after it. */
export const useSpaced = (interval: number, step: () => Promise<void>) => {
  const lastPress = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    if (Date.now() - lastPress.current < interval) return;
    lastPress.current = Date.now();
    step().catch(noop);
  };
};
