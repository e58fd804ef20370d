// Stands in for `AbortSignal.any` and `AbortSignal.timeout`, which Hermes lacks.

type Limits = {
  /** Any of them ends the task. */
  signals: readonly (AbortSignal | null | undefined)[];
  /** In milliseconds. */
  timeLimit?: number;
  /** What a task that takes longer rejects with. */
  timeoutMessage?: string;
};

/**
 * Runs the task until it ends or a limit is reached. Then the task's own signal aborts. If one of `signals`
 * has aborted before, the task never starts.
 */
export const runWithin = async <Result>(
  { signals, timeLimit, timeoutMessage }: Limits,
  task: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> => {
  const aborted = new Error('The request was aborted');
  if (signals.some((signal) => signal?.aborted)) throw aborted;
  const controller = new AbortController();
  let interrupt: (error: Error) => void;
  const interruption = new Promise<never>((_, reject) => {
    interrupt = reject;
  });
  const abort = () => interrupt(aborted);
  const timer = timeLimit && setTimeout(() => interrupt(new TypeError(timeoutMessage)), timeLimit);
  for (const signal of signals) signal?.addEventListener('abort', abort);
  try {
    return await Promise.race([interruption, task(controller.signal)]);
  } finally {
    clearTimeout(timer);
    for (const signal of signals) signal?.removeEventListener('abort', abort);
    controller.abort();
  }
};
