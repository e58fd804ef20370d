// What opens or changes by itself ignores presses for its first second: they were meant for what it covers.
import { useLayoutEffect } from 'react';
import { createListeners } from '@/core/listeners';

/** In milliseconds. */
const DURATION = 1000;

let isPaused = false;
let timer: ReturnType<typeof setTimeout>;
const { subscribe, notify } = createListeners();

const setPaused = (value: boolean) => {
  isPaused = value;
  notify();
};

export const isPressPaused = () => isPaused;

export const onPressPauseChange = subscribe;

/** Call when something opens or changes by itself. */
export const pausePresses = () => {
  clearTimeout(timer);
  setPaused(true);
  timer = setTimeout(() => setPaused(false), DURATION);
};

/** For a view that opens by itself, and again whenever `shown` changes by itself. */
export const usePressPause = (shown?: unknown) => {
  useLayoutEffect(pausePresses, [shown]);
};
