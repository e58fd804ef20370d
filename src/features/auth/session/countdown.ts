// When a session's token is renewed, and when an idle user is warned and signed out. All times are in seconds.

import { USUAL_LIFETIME } from '@/core/network/tokens';

/** The last seconds of an idle session, in which the user is asked whether to go on. */
export const SESSION_WARNING_DURATION = 70;

/** How long before its expiry a token is renewed at the latest, and in the middle of a signing, which takes two minutes. */
const EARLY = 300;
const LATE = 120;

interface Token {
  /** Its expiry. */
  exp: number;
  /** How long it lasts in all. */
  lifetime: number;
}

/** `isBusy`: a session that can't be renewed would end in the middle of what the user is signing or deciding on. */
export const isRenewalDue = ({ exp, lifetime }: Token, now: number, isBusy: boolean) =>
  exp - now <= Math.min(isBusy ? LATE : EARLY, lifetime / 2);

/** Whoever leaves after less than this, in seconds, loses nothing worth a request. */
const SHORT_USE = 60;

/** In the background nothing renews the token, so whoever leaves gets its whole lifetime to come back. */
export const isRenewalDueOnLeaving = ({ exp, lifetime }: Token, now: number) =>
  exp - now < lifetime - SHORT_USE;

/**
 * An idle user may stay for as long as a token lives, also where it is renewed earlier, or never. Undefined while it is
 * too early to warn them.
 */
export const countDown = (secondsValid: number, secondsIdle: number) => {
  // Where the bank doesn't say how long they live, it is as long as usual.
  const longest = secondsValid || USUAL_LIFETIME;
  const secondsLeft = longest - secondsIdle;
  return secondsLeft <= Math.min(SESSION_WARNING_DURATION, longest / 2) ? secondsLeft : undefined;
};
