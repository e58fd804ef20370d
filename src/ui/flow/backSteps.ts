// Back goes one step: by the phone's key, by the header's button and, out of a sheet, by a swipe. Whatever would lose
// something entered is asked about first.
import { createContext, type RefObject, use, useLayoutEffect, useRef, useState } from 'react';
import { Events, emit } from '@/core/events';
import { noop } from '@/core/values';
import type { PlainTextKey } from '@/i18n/keys';
import { ModalPlace, noteDeparture, usePlace } from '@/ui/navigation/place';

export type Answer = 'yes' | 'no' | 'closed';

/** Asked in place of the general question about leaving. */
export interface OwnQuestion {
  title: PlainTextKey;
  details?: PlainTextKey;
  /** Whether to confirm what was entered: "Yes" stays, and "No" leaves without it. */
  isToConfirm?: boolean;
  onAnswer?: (answer: Answer) => void;
}

interface BackStep {
  /** Where Back leads from here. Without it, Back goes past this step. */
  onBack?: () => void;
  /** Something has been entered here that is lost when Back goes past it. */
  hasEntries?: boolean;
  question?: OwnQuestion;
}

/** Outermost first. */
const createSteps = () => {
  const steps: RefObject<BackStep>[] = [];
  return {
    register: (step: RefObject<BackStep>) => {
      steps.push(step);
      return () => void steps.splice(steps.indexOf(step), 1);
    },
    current: () => steps.map((step) => step.current),
  };
};

interface Host {
  isModal: boolean;
  hasEntries: () => boolean;
  leaveFor: (next: () => void) => void;
}

/** The open screens and sheets, the last in front. */
const hosts: RefObject<Host>[] = [];

const findEntries = ({ inModals = false } = {}) =>
  hosts.findLast(({ current }) => current.hasEntries() && (current.isModal || !inModals));

/** Whether something has been entered that would be lost with what is open. */
export const hasOpenEntries = () => findEntries() !== undefined;

/**
 * Call before what is open makes way for something else: asks when that would lose something entered. With `inModals`, only
 * the modals make way.
 */
export const leaveFor = (next: () => void, options?: { inModals: true }) => {
  const asking = findEntries(options);
  if (asking) asking.current.leaveFor(next);
  else next();
};

const BackStepsContext = createContext({
  register: (_step: RefObject<BackStep>) => noop as () => void,
  lock: noop as () => () => void,
  goBack: noop,
  isLocked: false,
});

export const BackSteps = BackStepsContext.Provider;

/** For the sheet or screen that the steps are in. `leave` is what Back does at the first of them. */
export const useBackSteps = (leave: () => void) => {
  const place = usePlace();
  const isModal = use(ModalPlace) !== undefined;
  const [{ register, current }] = useState(createSteps);
  const [lockCount, setLockCount] = useState(0);
  const [asked, setAsked] = useState<{ go: () => void; own?: OwnQuestion }>();
  const [isAsking, setAsking] = useState(false);
  const isLocked = lockCount > 0;

  /** False when it has to ask first, or may not go. */
  const go = (next: () => void, passed: BackStep[]) => {
    if (isLocked) return false;
    const depart = () => {
      noteDeparture(place);
      emit(Events.WENT_ON);
      next();
    };
    const losing = passed.findLast(({ hasEntries }) => hasEntries);
    if (losing) setAsked({ go: depart, own: losing.question });
    else depart();
    setAsking(losing !== undefined);
    return !losing;
  };

  const close = () => go(leave, current());

  const host = useRef<Host>({ isModal, hasEntries: () => false, leaveFor: noop });
  useLayoutEffect(() => {
    host.current = {
      isModal,
      hasEntries: () => current().some(({ hasEntries }) => hasEntries),
      leaveFor: (next) => void go(next, current()),
    };
  });
  useLayoutEffect(() => {
    hosts.push(host);
    return () => void hosts.splice(hosts.indexOf(host), 1);
  }, []);

  const goBack = () => {
    const steps = current();
    const index = steps.findLastIndex(({ onBack }) => onBack);
    const { onBack = leave } = steps[index] ?? {};
    go(onBack, steps.slice(Math.max(index, 0)));
  };

  const [lock] = useState(() => () => {
    setLockCount((count) => count + 1);
    return () => setLockCount((count) => count - 1);
  });

  return {
    steps: { register, lock, goBack, isLocked },
    goBack,
    close,
    isLocked,
    question: {
      visible: isAsking,
      own: asked?.own,
      onLeave: () => {
        setAsking(false);
        asked?.go();
      },
      onStay: () => setAsking(false),
    },
  };
};

export const useBack = () => use(BackStepsContext);

/** Tells the sheet or screen around the caller where Back leads from here, and whether something would be lost. */
export const useBackStep = (step: BackStep) => {
  const { register } = useBack();
  const latest = useRef(step);
  useLayoutEffect(() => {
    latest.current = step;
  });
  useLayoutEffect(() => register(latest), [register]);
};
