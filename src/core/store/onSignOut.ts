import { onAction } from './onAction';

/**
 * Calls the listener when a signed-in user signs out, before the store resets. `isAutomatic`: without their
 * request. Returns the unsubscribe function.
 */
export const onSignOut = (listener: (isAutomatic: boolean) => void) =>
  onAction((action, { authentication }) => {
    if (action.type === 'LOGOUT' && authentication.authenticated) listener(action.isAutomatic === true);
  });
