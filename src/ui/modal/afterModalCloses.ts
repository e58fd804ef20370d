import { onAction } from '@/core/store/onAction';
import { SLIDE_DURATION } from './surfaces';

const DEFAULT_DELAY = SLIDE_DURATION + 150;

const timers = new Set<ReturnType<typeof setTimeout>>();

const cancelAll = () => {
  for (const timer of timers) clearTimeout(timer);
  timers.clear();
};

/** True while the callers of the modals that a sign-out closed are being resumed. */
let isSigningOut = false;

onAction(({ type }) => {
  if (type === 'LOGOUT') cancelAll();
});

/** Drops the follow-ups that callers schedule in reaction to `closeModals`. */
export const withoutFollowUps = (closeModals: () => void) => {
  isSigningOut = true;
  closeModals();
  setTimeout(() => {
    isSigningOut = false;
  });
};

/**
 * Runs a follow-up (the next modal, a toast, a navigation) once a closing modal has slid out.
 * It still runs after the calling screen has unmounted, but never after a sign-out.
 */
export const afterModalCloses = (followUp: () => void, delay = DEFAULT_DELAY) => {
  if (isSigningOut) return;
  const timer = setTimeout(() => {
    timers.delete(timer);
    followUp();
  }, delay);
  timers.add(timer);
};
