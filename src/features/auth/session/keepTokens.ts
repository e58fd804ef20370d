import { addTokens } from '@/core/network/tokens';
import { removeItemData, setItemData } from '@/core/storage';
import type { TokenResponse } from '@/features/auth/tokens/tokenEndpoint';

/**
 * Stores a new pair of tokens and tells whether it may be used. What arrives once its receiver is gone, as a rule
 * because the user has signed out, leaves nothing behind.
 */
export const keepTokens = async ({ accessToken, refreshToken }: TokenResponse, isOver: () => boolean) => {
  if (isOver()) return false;
  await setItemData('accessToken', addTokens({ accessToken, refreshToken }));
  if (!isOver()) return true;
  await removeItemData('accessToken');
  return false;
};
