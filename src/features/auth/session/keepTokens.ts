import { addTokens } from '@/core/network/tokens';
import { removeItemData, setItemData } from '@/core/storage';
import type { TokenResponse } from '@/features/auth/tokens/tokenEndpoint';

/**
 * Stores a new pair of tokens for the next start, and returns whether it may be used now. Tokens that arrive after the caller has ended,
 * usually because of a sign-out, are discarded.
 */
export const keepTokens = async ({ accessToken, refreshToken }: TokenResponse, isOver: () => boolean) => {
  if (isOver()) return false;
  // If the storage is full, it keeps none, rather than another person's.
  await removeItemData('accessToken');
  await setItemData('accessToken', addTokens({ accessToken, refreshToken }));
  if (!isOver()) return true;
  await removeItemData('accessToken');
  return false;
};
