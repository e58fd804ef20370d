// How long the user has done nothing.
import { nowInSeconds } from '@/core/network/tokens';

let lastActivity = nowInSeconds();

/** Call when the user does something, or has just signed in. */
export const noteActivity = () => {
  lastActivity = nowInSeconds();
};

export const secondsIdle = () => nowInSeconds() - lastActivity;
