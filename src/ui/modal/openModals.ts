// The open modals, whoever renders them, and the callers that wait until those that are closing have gone.

import { useEffect, useState, useSyncExternalStore } from 'react';
import { createListeners } from '@/core/listeners';
import { onAction } from '@/core/store/onAction';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { SLIDE_DURATION } from './surfaces';
import { useSlidePhase } from './useSlidePhase';

interface Modal {
  id: symbol;
  isClosing: boolean;
  /** Where a notice lies over it, in points from the top, so that its header stays free. */
  noticeTop?: number;
}

type Resume = (isSignedIn: boolean) => void;

let state: { modals: readonly Modal[]; waiting: readonly Resume[] } = { modals: [], waiting: [] };
const { subscribe, notify } = createListeners();

const update = (changes: Partial<typeof state>) => {
  state = { ...state, ...changes };
  notify();
};

const without = (id: symbol) => state.modals.filter((modal) => modal.id !== id);

const resumeAll = (isSignedIn: boolean) => {
  const { waiting } = state;
  if (waiting.length === 0) return;
  update({ waiting: [] });
  for (const resume of waiting) resume(isSignedIn);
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
    if (current === state && !state.modals.some(({ isClosing }) => isClosing)) resumeAll(true);
  }, [current]);
};

/** The modal in front, unless it is closing. */
export const useFrontModal = () =>
  useSyncExternalStore(subscribe, () => state.modals.findLast(({ isClosing }) => !isClosing));

interface Options extends Pick<Modal, 'noticeTop'> {
  visible: boolean;
  /** A close has started. */
  onLeaving?: () => void;
  /** A close has completed. */
  onHidden?: () => void;
}

/** The phases of a modal, which the callers of `whenClosed` wait for. */
export const useModalPhase = ({ visible, noticeTop, onLeaving, onHidden }: Options) => {
  const [id] = useState(() => Symbol());
  const duration = useReducedMotion() ? 0 : SLIDE_DURATION;
  const onClosing = () => {
    update({ modals: [...without(id), { id, isClosing: true }] });
    onLeaving?.();
  };
  const slide = useSlidePhase({ visible, duration, onLeaving: onClosing, onHidden });
  const isGone = slide.phase === 'hidden';

  useEffect(() => {
    if (isGone) return;
    update({ modals: [...without(id), { id, isClosing: false, noticeTop }] });
    // Also when it unmounts while it slides out.
    return () => update({ modals: without(id) });
  }, [isGone, id, noticeTop]);

  return slide;
};
