import { dispatch } from '@/core/store/store';
import type { TokenResponse } from '@/features/auth/tokens/tokenEndpoint';
import { noteActivity } from './activity';

/** Stores the tokens before marking the user as signed in: the first screens send requests at once. */
export const openSession = ({ accessToken, refreshToken }: TokenResponse) => {
  noteActivity();
  dispatch({ type: 'REFRESH_TOKENS', payload: { accessToken, refreshToken } });
  dispatch({ type: 'AUTH_SUCCESS' });
};
