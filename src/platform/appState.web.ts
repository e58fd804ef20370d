/*
 * Translates the browser phone's lifecycle into application states: it is either active or in the
 * background, never inactive.
 */
import { addLifecycleListener, isInForeground } from './browserPhone/lifecycle';

export type ApplicationState = 'active' | 'background' | 'inactive';

export const currentState = (): ApplicationState => (isInForeground() ? 'active' : 'background');

export const addListener = (listener: (state: ApplicationState) => void) =>
  addLifecycleListener(() => listener(currentState()));

export const showsInBackground = true;
