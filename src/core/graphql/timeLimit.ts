import { NETWORK_TIMED_OUT } from '@/platform/http';
import type { Stage } from './stages';

/** Ends an operation that takes too long, its retries included. What its caller has left has no end. */
export const limitTime: Stage = (send) => (operation) =>
  new Promise((resolve, reject) => {
    const { signal, timeLimit } = operation;
    const end = () => signal.aborted || reject(new TypeError(NETWORK_TIMED_OUT));
    const timer = timeLimit && setTimeout(end, timeLimit);
    send(operation)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
