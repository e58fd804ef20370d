import { noop } from '@/core/values';

/** Keeps user activity out of the system log in release builds. */
export const silenceConsole = () => {
  const silent = { info: noop, log: noop, assert: noop, warn: noop, debug: noop, error: noop };
  Object.assign(console, silent, { time: noop, timeEnd: noop });
};
