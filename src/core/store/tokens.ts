// The tokens of the session.

import { type AuthTokens, addTokens } from '@/core/network/tokens';
import { removeItemData } from '@/core/storage';
import { onAction } from './onAction';
import type { Action } from './store';

/**
 * Either token may be missing, as at the start and after a logout, but the two numbers are present
 * throughout.
 */
type TokensState = Partial<Pick<AuthTokens, 'accessToken' | 'refreshToken'>> &
  Pick<AuthTokens, 'exp' | 'secondsValid'>;

export type TokensAction = {
  type: 'REFRESH_TOKENS';
  payload: Partial<Pick<AuthTokens, 'accessToken' | 'refreshToken'>>;
};

const initialState: TokensState = { secondsValid: 0, exp: 0 };

export const tokensReducer = (state = initialState, action: Action): TokensState => {
  switch (action.type) {
    case 'REFRESH_TOKENS':
      // Fields that `addTokens` leaves out of its result keep their previous values.
      return { ...state, ...addTokens(action.payload) };
    case 'LOGOUT':
      return initialState;
    default:
      return state;
  }
};

// The reducer has to stay pure, so storage is cleared here. The removal isn't awaited: `dispatch`
// goes on while it runs.
onAction(({ type }) => {
  if (type === 'LOGOUT') void removeItemData('accessToken');
});
