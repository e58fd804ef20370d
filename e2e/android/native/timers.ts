// The application's timers, on a clock that only the test moves.
export type Clock = { now: number };

type Timer = { at: number; run: () => void; interval?: number };

const FRAME = 16;

/** `areRunning` tells whether due timers run, or wait. */
export const createTimers = (clock: Clock, areRunning: () => boolean) => {
  const timers = new Map<number, Timer>();
  const startedAt = clock.now;
  let lastId = 0;

  const add = (timer: Timer) => {
    lastId += 1;
    timers.set(lastId, timer);
    return lastId;
  };
  const clear = (id: number) => void timers.delete(id);
  const uptime = () => clock.now - startedAt;

  return {
    globals: {
      setTimeout: (run: (...values: unknown[]) => void, delay = 0, ...values: unknown[]) =>
        add({ at: clock.now + (Number(delay) || 0), run: () => run(...values) }),
      setInterval: (run: () => void, delay = 0) =>
        add({ at: clock.now + delay, run, interval: Math.max(1, delay) }),
      requestAnimationFrame: (run: (time: number) => void) =>
        add({ at: clock.now + FRAME, run: () => run(uptime()) }),
      clearTimeout: clear,
      clearInterval: clear,
      cancelAnimationFrame: clear,
      nativePerformanceNow: uptime,
    },
    /** Whether one should have run earlier, as after a return from the background. */
    isLate: () => areRunning() && [...timers.values()].some(({ at }) => at < clock.now),
    /** Moves the clock to the first timer due by `limit` and returns its callback. */
    takeNext: (limit: number) => {
      if (!areRunning()) return undefined;
      const [next] = [...timers].filter(([, { at }]) => at <= limit).sort(([, a], [, b]) => a.at - b.at);
      if (!next) return undefined;
      const [id, timer] = next;
      clock.now = Math.max(clock.now, timer.at);
      if (timer.interval) timer.at = clock.now + timer.interval;
      else timers.delete(id);
      return timer.run;
    },
  };
};
