// The countdown to the end of an idle session.
import type { Action } from './store';

type UserActivityState = { sessionActivity: { logoutCounter: number } };

export type UserActivityAction = { type: 'REFRESH_COUNTDOWN'; payload: { logoutCounter: number } };

/**
 * The count that a new session starts from, and that a logout restores.
 */
const initialState: UserActivityState = { sessionActivity: { logoutCounter: 70 } };

export const userActivityReducer = (state = initialState, action: Action): UserActivityState => {
  switch (action.type) {
    case 'REFRESH_COUNTDOWN':
      // The payload replaces the whole object. Nothing is counted down here: whoever dispatches
      // sends the new number.
      return { sessionActivity: action.payload };
    case 'LOGOUT':
      return initialState;
    default:
      return state;
  }
};
