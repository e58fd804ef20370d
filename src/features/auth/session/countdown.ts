// When a session is renewed, when its user counts as idle, and when it ends.
import { REFRESH_BEFORE_EXPIRE_IN_SECONDS } from '@/core/network/tokens';

/** The last seconds of an idle session, in which the user is asked whether to go on. */
export const SESSION_WARNING_DURATION = 70;

/** How long a user may leave the screen untouched; not above 0 while nobody is signed in. */
export const idleTimeInMilliseconds = (secondsValid: number) =>
  (secondsValid - SESSION_WARNING_DURATION) * 1000;

type Moment = {
  now: number;
  /** When the access token expires. */
  exp: number;
  /** When the user became idle; nothing while they are active or may stay away. */
  idleSince?: number;
};

export type Step = { type: 'renew' | 'end' | 'nothing' } | { type: 'warn'; secondsLeft: number };

/** What a second of the session calls for. All times are in seconds since 1970. */
export const nextStep = ({ now, exp, idleSince }: Moment): Step => {
  if (exp - now <= REFRESH_BEFORE_EXPIRE_IN_SECONDS) return { type: 'renew' };
  if (idleSince === undefined) return { type: 'nothing' };
  const secondsLeft = SESSION_WARNING_DURATION - (now - idleSince);
  return secondsLeft <= 0 ? { type: 'end' } : { type: 'warn', secondsLeft };
};
