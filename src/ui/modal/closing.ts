// The modals that are sliding out, whoever renders them, and the callers that wait until they have gone.
import { useEffect, useState, useSyncExternalStore } from 'react';
import { onAction } from '@/core/store/onAction';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { SLIDE_DURATION } from './surfaces';
import { useSlidePhase } from './useSlidePhase';

type Resume = (isSignedIn: boolean) => void;

let state: { closing: readonly symbol[]; waiting: readonly Resume[] } = { closing: [], waiting: [] };
const listeners = new Set<() => void>();

const update = (changes: Partial<typeof state>) => {
  state = { ...state, ...changes };
  for (const listener of [...listeners]) listener();
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const resumeAll = (isSignedIn: boolean) => {
  const { waiting } = state;
  if (waiting.length === 0) return;
  update({ waiting: [] });
  for (const resume of waiting) resume(isSignedIn);
};

const forget = (modal: symbol) => {
  if (state.closing.includes(modal)) update({ closing: state.closing.filter((other) => other !== modal) });
};

/** True while the callers of the modals that a sign-out removed are being resumed. */
let isSigningOut = false;

onAction(({ type }) => {
  if (type !== 'LOGOUT') return;
  isSigningOut = true;
  setTimeout(() => {
    isSigningOut = false;
  });
  resumeAll(false);
});

/**
 * Resolves once no modal is closing any more, those included that have been asked to close in the same tick.
 * A modal that stays open, or opens meanwhile, doesn't hold it up. False: the user has signed out meanwhile.
 */
export const whenClosed = () =>
  new Promise<boolean>((resolve) => {
    if (isSigningOut) resolve(false);
    else update({ waiting: [...state.waiting, resolve] });
  });

/** Resumes the callers of `whenClosed`. Used once, above every modal. */
export const useWaitingCallers = () => {
  const current = useSyncExternalStore(subscribe, () => state);
  // An effect, because a modal that its parent renders starts to close in the next render.
  useEffect(() => {
    if (current === state && state.closing.length === 0) resumeAll(true);
  }, [current]);
};

interface Options {
  visible: boolean;
  /** A close has started. */
  onLeaving?: () => void;
  /** A close has completed. */
  onHidden?: () => void;
}

/** The phases of a modal, which the callers of `whenClosed` wait for. */
export const useModalPhase = ({ visible, onLeaving, onHidden }: Options) => {
  const [modal] = useState(() => Symbol());
  const duration = useReducedMotion() ? 0 : SLIDE_DURATION;
  const onClosing = () => {
    update({ closing: [...state.closing, modal] });
    onLeaving?.();
  };
  const slide = useSlidePhase({ visible, duration, onLeaving: onClosing, onHidden });
  const isGone = slide.phase === 'hidden';

  // Also when it unmounts while it slides out.
  useEffect(() => (isGone ? undefined : () => forget(modal)), [isGone, modal]);

  return slide;
};
