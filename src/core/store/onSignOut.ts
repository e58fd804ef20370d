import { onAction } from './onAction';
import { getState } from './store';

/** Calls the listener when a signed-in user signs out, before the store resets. Returns the unsubscribe function. */
export const onSignOut = (listener: () => void) =>
  onAction(({ type }) => {
    if (type === 'LOGOUT' && getState().authentication.authenticated) listener();
  });
