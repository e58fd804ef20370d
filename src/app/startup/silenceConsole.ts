import { noop } from '@/core/values';

/** Nothing that a person does in a released application ends up in the phone's log. */
export const silenceConsole = () => {
  const silent = { info: noop, log: noop, assert: noop, warn: noop, debug: noop, error: noop };
  Object.assign(console, silent, { time: noop, timeEnd: noop });
};
