// One identification runs at a time. A new one or a sign-out supersedes it, and its late responses are ignored.
import { onAction } from '@/core/store/onAction';
import { dispatch, getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { forgetFailure } from '@/features/auth/failureMessage';
import { cancelMobileIdAuthentication } from '@/features/auth/identification/mobileId';
import type { Purpose } from '@/features/auth/identification/purpose';
import { cancelSmartIdAuthentication } from '@/features/auth/identification/smartId';
import { activateBackend, Backend } from '@/features/auth/tokens/tokenExchange';
import { randomUUID, sha256 } from '@/platform/cryptography';
import { setUser } from '@/platform/errorReports';

const cancelRemoteIdentifications = () => {
  cancelSmartIdAuthentication();
  cancelMobileIdAuthentication();
};

let lastRun = 0;
let cancelledRun: number | undefined;

export const cancelRun = () => {
  cancelledRun = lastRun;
  cancelRemoteIdentifications();
};

export const endRun = () => {
  lastRun += 1;
  cancelRemoteIdentifications();
};

onAction(({ type }) => {
  if (type === 'LOGOUT') endRun();
});

/** Error reports identify the user only by a digest. */
const reportAs = async (personalCode: string) => {
  const digest = await sha256(personalCode);
  const username = Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('');
  setUser({ username });
};

export type Run = {
  requestId: string;
  isOver: () => boolean;
  /** The user has cancelled. Unlike a superseded run, it still has to report its end. */
  isCancelled: () => boolean;
};

export const beginRun = (personalCode: string, purpose: Purpose): Run => {
  endRun();
  forgetFailure();
  const run = lastRun;
  // Whoever is signed in identifies themselves again.
  if (getState().authentication.authenticated) dispatch({ type: 'SET_REAUTHENTICATE' });
  if (purpose) activateBackend(Backend.EAPI);
  reportAs(personalCode).catch(noop);
  return { requestId: randomUUID(), isOver: () => run !== lastRun, isCancelled: () => run === cancelledRun };
};
