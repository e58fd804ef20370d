import { onAction } from './onAction';
import { getState } from './store';

/**
 * Calls the listener when a signed-in user signs out, before the store resets. `isAutomatic`: without their request.
 * Returns the unsubscribe function.
 */
export const onSignOut = (listener: (isAutomatic: boolean) => void) =>
  onAction((action) => {
    if (action.type === 'LOGOUT' && getState().authentication.authenticated)
      listener(action.isAutomatic === true);
  });
