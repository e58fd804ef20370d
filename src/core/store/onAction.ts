// Side effects of dispatched actions. Reducers stay pure.
import { createListeners } from '@/core/listeners';
import type { Action, RootState } from './store';

const { subscribe, notify } = createListeners<[action: Action, before: RootState]>();

/** Calls the listener with every action, before the reducers run. Returns the unsubscribe function. */
export const onAction = subscribe;

export const notifyActionListeners = notify;
