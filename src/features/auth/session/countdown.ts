// When a session is renewed, when its user counts as idle, and when it ends.
import { REFRESH_BEFORE_EXPIRE_IN_SECONDS } from '@/core/network/tokens';

/** The last seconds of an idle session, in which the user is asked whether to go on. */
export const SESSION_WARNING_DURATION = 70;

/** How long before its expiry, in seconds, a token is refreshed in the middle of a signing, which takes two minutes. */
const LATEST_REFRESH = 120;

/** The idle timeout; zero or less while signed out. */
export const idleTimeInMilliseconds = (secondsValid: number) =>
  (secondsValid - SESSION_WARNING_DURATION) * 1000;

type Moment = {
  now: number;
  /** When the access token expires. */
  exp: number;
  /** When the user became idle; undefined while they are active or exempt from the timeout. */
  idleSince?: number;
  /** They are signing or deciding on something. A session that can't be renewed would end in the middle of it. */
  isBusy?: boolean;
};

export type Step = { type: 'renew' | 'end' | 'nothing' } | { type: 'warn'; secondsLeft: number };

/** Decides what to do on each one-second tick. All times are Unix seconds. */
export const nextStep = ({ now, exp, idleSince, isBusy }: Moment): Step => {
  if (exp - now <= (isBusy ? LATEST_REFRESH : REFRESH_BEFORE_EXPIRE_IN_SECONDS)) return { type: 'renew' };
  if (idleSince === undefined) return { type: 'nothing' };
  const secondsLeft = SESSION_WARNING_DURATION - (now - idleSince);
  return secondsLeft <= 0 ? { type: 'end' } : { type: 'warn', secondsLeft };
};
