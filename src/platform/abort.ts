// Stands in for `AbortSignal.any` and `AbortSignal.timeout`, which Hermes lacks.

type Limits = {
  /** Any of them ends the task. */
  signals: readonly (AbortSignal | null | undefined)[];
  /** In milliseconds. */
  timeLimit?: number;
  /** What a task that takes longer rejects with. */
  timeoutMessage: string;
};

/** Runs the task until it ends or a limit is reached. The task's own signal aborts then. */
export const runWithin = async <Result>(
  { signals, timeLimit, timeoutMessage }: Limits,
  task: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> => {
  const controller = new AbortController();
  let interrupt: (error: Error) => void;
  const interruption = new Promise<never>((_, reject) => {
    interrupt = reject;
  });
  const abort = () => interrupt(new Error('The request was aborted'));
  const timer = timeLimit && setTimeout(() => interrupt(new TypeError(timeoutMessage)), timeLimit);
  for (const signal of signals) signal?.addEventListener('abort', abort);
  if (signals.some((signal) => signal?.aborted)) abort();
  try {
    return await Promise.race([interruption, task(controller.signal)]);
  } finally {
    clearTimeout(timer);
    for (const signal of signals) signal?.removeEventListener('abort', abort);
    controller.abort();
  }
};
