// Side effects of dispatched actions. Reducers stay pure.
import { createListeners } from '@/core/listeners';
import type { Action } from './store';

const { subscribe, notify } = createListeners<[action: Action]>();

/** Calls the listener with every action, before the reducers run. Returns the unsubscribe function. */
export const onAction = subscribe;

export const notifyActionListeners = notify;
