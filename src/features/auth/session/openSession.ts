import { dispatch } from '@/core/store/store';
import type { TokenResponse } from '@/features/auth/tokens/tokenEndpoint';

/** Lets the user in. The tokens come first: the screens behind the door ask the bank at once. */
export const openSession = ({ accessToken, refreshToken }: TokenResponse) => {
  dispatch({ type: 'REFRESH_TOKENS', payload: { accessToken, refreshToken } });
  dispatch({ type: 'AUTH_SUCCESS' });
};
