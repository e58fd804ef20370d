import { useRef } from 'react';
import { phoneTime } from '@/core/clock';
import { noop } from '@/core/values';
import { noteDecision } from './pushedRequest';

/** A request resolves once: confirmed, declined or timed out, whichever comes first. */
export const useResolveOnce = (sessionId: string) => {
  const isResolved = useRef(false);
  return () => {
    const isFirst = !isResolved.current;
    isResolved.current = true;
    noteDecision(sessionId);
    return isFirst;
  };
};

/** Leading-edge throttle: ignores presses that follow the first too soon. */
export const useThrottled = (interval: number, step: () => Promise<void>) => {
  const lastPress = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    if (phoneTime() - lastPress.current < interval) return;
    lastPress.current = phoneTime();
    step().catch(noop);
  };
};
