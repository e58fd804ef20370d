// Adds the session's access token to every request. The stored one may be another person's: of another tab, or from
// before the storage was full.
import { readAuthorization } from '@/core/network/sessionToken';
import type { Stage } from './stages';

export const addAuthorization: Stage = (send) => (operation) =>
  send({ ...operation, headers: { ...operation.headers, ...readAuthorization() } });
