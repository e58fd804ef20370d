// Adds the session's access token to every request. The stored one may be another person's: of another tab, or from
// before the storage was full.
import { getState } from '@/core/store/store';
import type { Stage } from './stages';

/** The header that carries the token; none while nobody is signed in. */
export const readAuthorization = () => {
  const { accessToken } = getState().tokens;
  return accessToken ? { authorization: `Bearer ${accessToken}` } : undefined;
};

export const addAuthorization: Stage = (send) => (operation) =>
  send({ ...operation, headers: { ...operation.headers, ...readAuthorization() } });
