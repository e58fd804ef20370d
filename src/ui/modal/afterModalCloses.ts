import { onAction } from '@/core/store/onAction';
import { SLIDE_DURATION } from './surfaces';

const DEFAULT_DELAY = SLIDE_DURATION + 150;

const cancellations = new Set<() => void>();

/** True while the callers of the modals that a sign-out closed are being resumed. */
let isSigningOut = false;

onAction(({ type }) => {
  if (type === 'AUTH_SUCCESS') isSigningOut = false;
  if (type !== 'LOGOUT') return;
  for (const cancel of cancellations) cancel();
  cancellations.clear();
});

const schedule = (delay: number, onDue: () => void, onCancelled?: () => void) => {
  if (isSigningOut) return onCancelled?.();
  const timer = setTimeout(() => {
    cancellations.delete(cancel);
    onDue();
  }, delay);
  const cancel = () => {
    clearTimeout(timer);
    onCancelled?.();
  };
  cancellations.add(cancel);
};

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
export const afterModalCloses = (followUp: () => void, delay = DEFAULT_DELAY) => schedule(delay, followUp);

/** `afterModalCloses` for async flows: resolves to false when the user has signed out meanwhile. */
export const waitForModalToClose = (delay = DEFAULT_DELAY) =>
  new Promise<boolean>((resolve) =>
    schedule(
      delay,
      () => resolve(true),
      () => resolve(false),
    ),
  );
